import { createAudioPlayer, setAudioModeAsync } from 'expo-audio'

/** `onFail` is called when the song can't be loaded or can't be played. */
export type SongEvents = { onLoad(): void; onFail(): void }
/** `play` always starts from the beginning of the song. */
export type Song = { play(repeats: boolean): void; stop(): void; release(): void }

export function loadSong(uri: string, { onLoad, onFail }: SongEvents): Song {
  setAudioModeAsync({ playsInSilentMode: true }).catch(() => undefined)
  const player = createAudioPlayer({ uri })
  let isLoaded = false
  let isWanted = false
  const heard = player.addListener('playbackStatusUpdate', (status) => {
    if (status.error) return onFail()
    if (isLoaded || !status.isLoaded) return
    isLoaded = true
    onLoad()
  })

  function stop() {
    isWanted = false
    player.pause()
  }
  return {
    play(repeats) {
      isWanted = true
      player.loop = repeats
      player
        .seekTo(0)
        .then(() => isWanted && player.play())
        .catch(onFail)
    },
    stop,
    release() {
      heard.remove()
      stop()
      player.remove()
      player.release()
    },
  }
}
