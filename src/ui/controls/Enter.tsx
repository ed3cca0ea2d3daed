import { useEffect, useState, type ReactNode } from 'react'
import { AccessibilityInfo, Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'
import { useNativeDriver } from '@/base/theme'

const from = (shown: Animated.Value, start: number, end: number) =>
  shown.interpolate({ inputRange: [0, 1], outputRange: [start, end] })

const MOVES = {
  zoom: (shown: Animated.Value) => ({ scale: from(shown, 0.3, 1) }),
  left: (shown: Animated.Value) => ({ translateX: from(shown, -100, 0) }),
  top: (shown: Animated.Value) => ({ translateY: from(shown, -100, 0) }),
}

let isMotionWanted = true
void AccessibilityInfo.isReduceMotionEnabled()?.then((isReduced) => (isMotionWanted = !isReduced))

export type EnterProps = {
  /** zooms in, or slides in from that side */
  by?: keyof typeof MOVES
  duration?: number
  delay?: number
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Brings what it holds onto the screen, once; its room is taken from the start. */
export function Enter({ by = 'zoom', duration = 500, delay = 0, style, children }: EnterProps) {
  const [{ shown, motion, look }] = useState(() => {
    const shown = new Animated.Value(isMotionWanted ? 0 : 1)
    const motion = Animated.timing(shown, {
      toValue: 1,
      duration,
      delay,
      easing: Easing.out(Easing.cubic),
      useNativeDriver,
    })
    return { shown, motion, look: { opacity: shown, transform: [MOVES[by](shown)] } }
  })
  useEffect(() => {
    if (isMotionWanted) motion.start()
    return () => shown.setValue(1)
  }, [shown, motion])
  return <Animated.View style={[style, look]}>{children}</Animated.View>
}
