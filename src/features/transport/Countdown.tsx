/*
 * Shows a number and a shrinking ring, and reports when the time is up. The interval only drives
 * the display; a separate timeout calls onComplete.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { COLORS } from '@/base/theme'
import { Circle, Svg } from '@/device/svg'
import { AppText } from '@/ui/controls/AppText'

const SECONDS = 10
const SIZE = 38
const RING = { cx: SIZE / 2, cy: SIZE / 2, r: SIZE / 2 - 1, strokeWidth: 2, fill: 'none' }
/**
 * The radius is 18, so the ring is about 113 long; with 5 seconds left the dash covers half of it.
 */
const AROUND = 2 * Math.PI * RING.r

/** The ring counts down ten seconds. `onComplete` must keep its identity. */
export function Countdown({ onComplete }: { onComplete: () => void }) {
  const [left, setLeft] = useState(SECONDS)
  // A new onComplete would restart both timers while the number carried on from where it was.
  useEffect(() => {
    // Stops at 1, so 0 is not shown if the tenth tick precedes the end.
    const ticks = setInterval(() => setLeft((old) => Math.max(1, old - 1)), 1000)
    const end = setTimeout(onComplete, SECONDS * 1000)
    return () => {
      clearInterval(ticks)
      clearTimeout(end)
    }
  }, [onComplete])

  const color = left > 3 ? '#004777' : left > 2 ? '#F7B801' : '#A30000'
  return (
    <View role="timer" style={styles.box}>
      <View style={styles.ring}>
        <Svg width={SIZE} height={SIZE}>
          <Circle {...RING} stroke={COLORS.lightGray} />
          <Circle {...RING} stroke={color} strokeDasharray={`${(AROUND * left) / SECONDS} ${AROUND}`} />
        </Svg>
      </View>
      <AppText color={COLORS.white}>{left}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
})
