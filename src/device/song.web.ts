import type { Song, SongEvents } from './song'

export function loadSong(uri: string, { onLoad, onFail }: SongEvents): Song {
  const audio = new Audio(uri)
  audio.onloadeddata = onLoad
  audio.onerror = onFail
  return {
    play(repeats) {
      Object.assign(audio, { loop: repeats, currentTime: 0 })
      // A browser refuses to play audio before the user has interacted with the page.
      audio.play().catch(onFail)
    },
    stop: () => audio.pause(),
    release() {
      audio.onloadeddata = audio.onerror = null
      audio.pause()
      audio.removeAttribute('src')
    },
  }
}
