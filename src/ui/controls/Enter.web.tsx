/*
 * Plays the entrance through the browser's own animation interface, once for each mounted
 * component.
 */
import { useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import type { EnterProps } from './Enter'
import { stagger } from './stagger'

/**
 * The end keyframe is left out, so the browser animates towards the element's own style.
 */
const from = (transform: string): Keyframe[] => [
  { offset: 0, opacity: 0, transform, easing: 'cubic-bezier(0.33, 1, 0.68, 1)' },
]

const MOVES = {
  zoom: from('scale(0.3)'),
  left: from('translateX(-100px)'),
  right: from('translateX(100px)'),
  top: from('translateY(-100px)'),
  bottom: from('translateY(100px)'),
  pulse: { transform: ['none', 'scale(1.05)', 'none'], easing: 'ease' },
}

/**
 * This is read once on loading, so a later change of the setting has no effect until a reload.
 */
const isMotionWanted = !matchMedia('(prefers-reduced-motion: reduce)').matches

/** The browser runs the animation by itself, whereas `Animated` would render again for each frame. */
export function Enter({ by = 'zoom', duration = 500, delay = 0, index, step = 100, style, children }: EnterProps) {
  const box = useRef<View & HTMLElement>(null)
  const motion = useRef<Animation>(undefined)
  // A layout effect runs before the browser paints, so the content doesn't flash in its final
  // place. It runs after every render, and `motion` stops a second start.
  useLayoutEffect(() => {
    if (!isMotionWanted || motion.current) return
    // During the delay, `backwards` holds the first keyframe, which keeps a waiting row invisible.
    const timing = { duration, delay: delay + stagger(index, step), fill: 'backwards' } as const
    motion.current = box.current?.animate(MOVES[by], timing)
  })
  return (
    <View ref={box} style={style}>
      {children}
    </View>
  )
}
