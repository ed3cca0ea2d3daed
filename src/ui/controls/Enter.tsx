import { useEffect, useState, type ReactNode } from 'react'
import { AccessibilityInfo, Animated, Easing, type StyleProp, type ViewStyle } from 'react-native'
import { useNativeDriver } from '@/base/theme'
import { stagger } from './stagger'

const from = (shown: Animated.Value, start: number, end: number) =>
  shown.interpolate({ inputRange: [0, 1], outputRange: [start, end] })

const MOVES = {
  zoom: (shown: Animated.Value) => ({ scale: from(shown, 0.3, 1) }),
  left: (shown: Animated.Value) => ({ translateX: from(shown, -100, 0) }),
  right: (shown: Animated.Value) => ({ translateX: from(shown, 100, 0) }),
  top: (shown: Animated.Value) => ({ translateY: from(shown, -100, 0) }),
  bottom: (shown: Animated.Value) => ({ translateY: from(shown, 100, 0) }),
  pulse: (shown: Animated.Value) => ({
    scale: shown.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 1.05, 1] }),
  }),
}

let isMotionWanted = true
void AccessibilityInfo.isReduceMotionEnabled()?.then((isReduced) => (isMotionWanted = !isReduced))

export type EnterProps = {
  /** The content zooms in, slides in from the named side, or is visible from the start and pulses once. */
  by?: keyof typeof MOVES
  duration?: number
  delay?: number
  /** This is the row's position in its list. Each row enters `step` milliseconds after the one before. */
  index?: number
  step?: number
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Brings its children onto the screen when it is mounted, so a recycled row doesn't enter again. */
export function Enter({ by = 'zoom', duration = 500, delay = 0, index, step = 100, style, children }: EnterProps) {
  const [{ shown, motion, look }] = useState(() => {
    const shown = new Animated.Value(isMotionWanted ? 0 : 1)
    const motion = Animated.timing(shown, {
      toValue: 1,
      duration,
      delay: delay + stagger(index, step),
      easing: by === 'pulse' ? Easing.inOut(Easing.quad) : Easing.out(Easing.cubic),
      useNativeDriver,
    })
    return { shown, motion, look: { opacity: by === 'pulse' ? 1 : shown, transform: [MOVES[by](shown)] } }
  })
  useEffect(() => {
    if (isMotionWanted) motion.start()
    return () => shown.setValue(1)
  }, [shown, motion])
  return <Animated.View style={[style, look]}>{children}</Animated.View>
}
