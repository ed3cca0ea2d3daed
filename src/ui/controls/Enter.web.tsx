import { useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { EnterProps } from './Enter'
import { stagger } from './stagger'

const from = (transform: string) =>
  ({
    animationKeyframes: [{ '0%': { opacity: 0, transform } }],
    animationTimingFunction: 'cubic-bezier(0.33, 1, 0.68, 1)',
    animationFillMode: 'backwards',
  }) as ViewStyle

const MOVES = StyleSheet.create({
  zoom: from('scale(0.3)'),
  left: from('translateX(-100px)'),
  right: from('translateX(100px)'),
  top: from('translateY(-100px)'),
  bottom: from('translateY(100px)'),
  pulse: { animationKeyframes: [{ '50%': { transform: 'scale(1.05)' } }] } as ViewStyle,
})

const isMotionWanted = !matchMedia('(prefers-reduced-motion: reduce)').matches

/** A CSS animation runs in the browser by itself, whereas `Animated` would render again for each frame. */
export function Enter({ by = 'zoom', duration = 500, delay = 0, index, step = 100, style, children }: EnterProps) {
  // Without this flag the animation would replay when a covered screen is shown again.
  const [isDone, setDone] = useState(!isMotionWanted)
  const [wait] = useState(() => delay + stagger(index, step))
  const timing = { animationDuration: `${duration}ms`, animationDelay: `${wait}ms` } as ViewStyle
  useEffect(() => {
    const timer = setTimeout(() => setDone(true), wait + duration + 200)
    return () => clearTimeout(timer)
  }, [wait, duration])
  return <View style={[style, !isDone && [MOVES[by], timing]]}>{children}</View>
}
