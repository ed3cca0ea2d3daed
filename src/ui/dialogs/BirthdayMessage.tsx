/*
 * Shows a birthday greeting and plays a song with it when one is given. The song hook holds one
 * state, and both the screen and the player follow it: a spinner while loading, then the card,
 * with a play or pause button unless there is no song. Loading and playback are separate effects,
 * so the button only changes the state and the playback effect starts or stops the sound.
 */
import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { closeModal } from '@/base/dialogStack'
import { num } from '@/base/format'
import { MODALS } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { loadSong, type Song } from '@/device/song'
import { AppText } from '../controls/AppText'
import { IconButton, Touch } from '../controls/Touch'
import { MODAL } from './modal'

type Params = {
  song?: string
  /** The duration is in seconds. Without one the song repeats. */
  duration?: number | string
  message?: string
}

const PURPLE = '#8A2BE2'
/** On a bad network the greeting waits at most this long for its song. */
const PATIENCE = 5000

/**
 * The state starts as `loading` with an address and as `none` without one. `playing` and `stopped`
 * alternate through the button, the time limit or a failure.
 */
function useSong(address: string | undefined, seconds: number) {
  const [state, setState] = useState<'loading' | 'none' | 'playing' | 'stopped'>(address ? 'loading' : 'none')
  const song = useRef<Song>(undefined)

  useEffect(() => {
    if (!address) return
    // The check on the current state keeps a late timer from silencing a song that already plays.
    // A song that loads after the wait still moves from `none` to `playing`, and its button then
    // appears.
    const giveUp = () => setState((now) => (now === 'loading' ? 'none' : now))
    const timer = setTimeout(giveUp, PATIENCE)
    const loaded = loadSong(address, {
      onLoad: () => setState('playing'),
      // A failure before the song ever played leaves the greeting without a button. A later one
      // counts as a stop, so the button stays.
      onFail: () => setState((now) => (now === 'loading' || now === 'none' ? 'none' : 'stopped')),
    })
    song.current = loaded
    return () => {
      clearTimeout(timer)
      // On unmount this cleanup runs before the one of the playback effect. Clearing the ref first
      // means that `stop` isn't called on a released song.
      song.current = undefined
      loaded.release()
    }
  }, [address])

  useEffect(() => {
    if (state !== 'playing') return
    // Zero seconds means no limit, so the song repeats. With a duration of 30 it plays without
    // repeat and the timer stops it after 30,000 ms. Each new start gets the full time again.
    song.current?.play(!seconds)
    const timer = seconds ? setTimeout(() => setState('stopped'), seconds * 1000) : undefined
    // This runs whenever the state leaves `playing`, so a pause, the time limit and closing all
    // silence the song here.
    return () => {
      clearTimeout(timer)
      song.current?.stop()
    }
  }, [state, seconds])

  return { state, toggle: () => setState(state === 'playing' ? 'stopped' : 'playing') }
}

export default function BirthdayMessage({ modal }: { modal: { params: Params; closing?: true } }) {
  const styles = useBirthdayMessageStyle()
  const say = useSay()
  const { song, duration, message } = modal.params
  // Dropping the address as soon as the dialog starts to close releases the song while the card is
  // still fading out. The state is kept, so the card doesn't turn into a spinner.
  const { state, toggle } = useSong(modal.closing ? undefined : song, num(duration))
  const close = () => closeModal(MODALS.birthdayMessage)

  if (state === 'loading') return <ActivityIndicator size="large" color={COLORS.white} />
  return (
    <View style={styles.card} role="dialog" {...MODAL}>
      <AppText size={22} fontWeight="bold" color={PURPLE} style={styles.text}>
        🎉 {say('happy_birthday')} 🎉
      </AppText>
      {!!message && (
        <AppText fontWeight="bold" color={PURPLE} style={styles.text}>
          {message}
        </AppText>
      )}
      {state !== 'none' && (
        <IconButton
          icon={state === 'playing' ? 'pause' : 'play'}
          label={state === 'playing' ? 'Pause' : 'Play'}
          size={30}
          color={COLORS.white}
          style={styles.play}
          onPress={toggle}
        />
      )}
      <View style={styles.buttons}>
        <Touch style={[styles.button, { backgroundColor: COLORS.platinumGray }]} onPress={close}>
          <AppText fontWeight="semiBold" color={COLORS.black} textTransform="capitalize">
            close
          </AppText>
        </Touch>
        <Touch style={[styles.button, { backgroundColor: PURPLE }]} onPress={close}>
          <AppText fontWeight="semiBold" color={COLORS.white}>
            {say('thanks')} 🎉
          </AppText>
        </Touch>
      </View>
    </View>
  )
}

const useBirthdayMessageStyle = makeStyle(({ colors, width }) => ({
  card: {
    width: width - 58,
    padding: 20,
    gap: 16,
    alignItems: 'center',
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  text: { textAlign: 'center' },
  play: {
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FF1493',
  },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 12, marginTop: 4 },
  button: { flex: 1, height: 46, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
}))
