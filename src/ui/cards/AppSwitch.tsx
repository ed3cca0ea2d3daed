import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, SHADOW, useNativeDriver } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'

type Props = {
  /** A screen reader always reads the label. With `showLabel` it also shows before the switch. */
  label: Words
  showLabel?: boolean
  value: boolean

  onChange: (value: boolean) => void
}

const TRAVEL = 18

/**
 * The switch moves only when `value` changes.
 * The system's switch flips at the press, and would show a state that the server may refuse.
 */
export function AppSwitch({ label, showLabel, value, onChange }: Props) {
  const say = useSay()
  const toValue = value ? TRAVEL : 0
  const [translateX] = useState(() => new Animated.Value(toValue))
  useEffect(() => {
    const slide = Animated.timing(translateX, { toValue, duration: 120, useNativeDriver })
    slide.start()
    return slide.stop
  }, [translateX, toValue])

  return (
    <Touch
      role="switch"
      aria-label={say(label)}
      aria-checked={value}

      hitSlop={6}
      style={styles.row}
      onPress={() => onChange(!value)}
    >
      {showLabel && (
        <AppText color={COLORS.label} style={styles.label}>
          {say(label)}
        </AppText>
      )}
      <View style={[styles.track, value && styles.on]}>
        <Animated.View style={[styles.thumb, { transform: [{ translateX }] }]} />
      </View>
    </Touch>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 36 },
  label: { flexGrow: 1, flexShrink: 1 },
  track: { width: 24 + TRAVEL, padding: 2, borderRadius: 12, backgroundColor: COLORS.gray },
  on: { backgroundColor: COLORS.primary },
  thumb: { width: 20, height: 20, borderRadius: 10, backgroundColor: COLORS.white, ...SHADOW.shadow1 },
})
