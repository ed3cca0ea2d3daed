/*
 * Counts down to a fixed end time and calls `onEnd` when it is reached. The time left is always
 * taken from the clock, not from the number of ticks, so a late or paused timer can't make it
 * drift.
 */
import { memo, useEffect, useEffectEvent, useState } from 'react'
import { AppState, View } from 'react-native'
import { readDate } from '@/base/dates'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { twoDigits } from '../examTimes'

type Props = { endDateAndTime?: string; onEnd: () => void }

export const CountdownTimer = memo(function CountdownTimer({ endDateAndTime, onEnd }: Props) {
  const styles = useCountdownTimerStyle()
  const end = readDate(endDateAndTime)?.valueOf()
  const [now, setNow] = useState(Date.now)
  const isOver = end !== undefined && now >= end

  useEffect(() => {
    if (end === undefined || isOver) return
    const look = () => setNow(Date.now())
    let timer: ReturnType<typeof setTimeout>
    // Wakes just after the shown second changes: with 12,345 ms left it waits 346 ms, and at
    // 11,999 ms the display turns from 12 to 11.
    const wait = () => (timer = setTimeout(tick, (Math.max(end - Date.now(), 0) % 1000) + 1))
    function tick() {
      look()
      wait()
    }
    wait()
    // A phone pauses timers while the app is in the background.
    const listener = AppState.addEventListener('change', look)
    return () => {
      clearTimeout(timer)
      listener.remove()
    }
  }, [end, isOver])

  // Calls the latest `onEnd` without being a dependency, so a new callback doesn't report the end
  // again.
  const tellEnd = useEffectEvent(onEnd)
  useEffect(() => {
    if (isOver) tellEnd()
  }, [isOver])

  if (end === undefined) return null
  // Never below zero, even if the end has passed. 3,725 seconds become 1, 2 and 5: one hour, two
  // minutes, five seconds.
  const seconds = Math.max(0, Math.floor((end - now) / 1000))
  const parts = [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), seconds % 60].map(twoDigits)
  return (
    <View role="timer" style={styles.face}>
      {parts.map((part, i) => (
        <AppText key={i} size={18} fontWeight="semiBold" color={COLORS.primary} style={styles.part}>
          {i < 2 ? `${part} :` : part}
        </AppText>
      ))}
    </View>
  )
})

const useCountdownTimerStyle = makeStyle(() => ({
  face: { flex: 1, flexDirection: 'row', justifyContent: 'center', marginRight: 40, gap: 2 },
  part: { minWidth: 34 },
}))
