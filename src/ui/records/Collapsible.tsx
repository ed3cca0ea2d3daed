/*
 * The children are laid out at their natural height in an absolute view, so the clipping window
 * around them can animate between 0 and that height without squeezing them.
 */
import { useEffect, useState, type ReactNode } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'

/** Unfolds to the height of its children, which are unmounted while it is folded. */
export function Collapsible({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const [height] = useState(() => new Animated.Value(0))
  // This is 0 until the first layout, and again once a fold has run to its end. A fold interrupted
  // by reopening keeps the height, so the children stay mounted.
  const [full, setFull] = useState(0)

  useEffect(() => {
    if (!full) return
    const toValue = isOpen ? full : 0
    const move = Animated.timing(height, { toValue, duration: 400, easing: Easing.linear, useNativeDriver: false })
    move.start(({ finished }) => finished && !isOpen && setFull(0))
    return () => move.stop()
  }, [height, isOpen, full])

  return (
    <Animated.View style={[styles.window, { height }]} aria-hidden={!isOpen}>
      {(isOpen || full > 0) && (
        <View style={styles.content} onLayout={({ nativeEvent }) => setFull(nativeEvent.layout.height)}>
          {children}
        </View>
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
})
