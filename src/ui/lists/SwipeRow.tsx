import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useEffect, useRef, type ReactNode } from 'react'
import { View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable'
import { present, type Maybe } from '@/base/present'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useScreenReader } from '@/device/screenReader'
import { IconRow, type IconAction } from '../cards/IconRow'
import { IconButton } from '../controls/Touch'

const HINT = { opens: 2000, closes: 2900 }
const LEAST_DRAG = 10

let openRow: { current: SwipeableMethods | null } | undefined
// A screen shows the swipe hint only once, and not at all after the user has swiped a row on it.
const hinted = new WeakSet<object>()

/** Returns a callback that cancels the screen's swipe hint, unless that has already begun. */
export function useSkipHint() {
  const screen = useContext(NavigationContext)
  return () => void (screen && hinted.add(screen))
}

type Props = {
  /** An action's `color` fills its button, which is grey without one. */
  actions: Maybe<IconAction>[]
  /** This identifies the row's record, so that the row closes when it is recycled for another one. */
  id?: unknown
  /** The row opens and closes by itself, to show that rows can be swiped. */
  hint?: boolean
  children: ReactNode
}

/** The row slides to the left to uncover its actions. Only one row is open at a time. */
export function SwipeRow({ actions, id, hint, children }: Props) {
  const styles = useSwipeRowStyle()
  const say = useSay()
  const hasScreenReader = useScreenReader()
  const row = useRef<SwipeableMethods>(null)
  const pressedAt = useRef(NaN)
  const hintTimer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const isHinting = useRef(false)
  const screen = useContext(NavigationContext) ?? row
  const offered = present(actions)

  const closeOthers = useCallback(() => {
    hinted.add(screen)
    if (openRow !== row) openRow?.current?.close()
    openRow = row
  }, [screen])

  const dragStarted = useCallback(() => {
    clearTimeout(hintTimer.current)
    isHinting.current = false
    closeOthers()
  }, [closeOthers])

  useEffect(() => {
    if (openRow !== row) return
    // A reset moves the row back at once, but only a close hides its actions again.
    row.current?.reset()
    row.current?.close()
  }, [id])

  useEffect(() => {
    if (!hint) return
    function endHint() {
      clearTimeout(hintTimer.current)
      if (isHinting.current) row.current?.close()
      isHinting.current = false
    }
    hintTimer.current = setTimeout(() => {
      if (hinted.has(screen) || !row.current) return
      row.current.openRight()
      isHinting.current = true
      hintTimer.current = setTimeout(endHint, HINT.closes - HINT.opens)
    }, HINT.opens)
    // A reload can put another row first in the middle of the hint, and this one must not stay open.
    return endHint
  }, [hint, screen])

  // A screen reader uses swipes for its own navigation and skips covered buttons, so the actions are always shown.
  if (hasScreenReader || !offered.length)
    return (
      <View>
        {children}
        <IconRow actions={offered} style={styles.plain} />
      </View>
    )

  const drawActions = () => (
    <View style={styles.actions}>
      {offered.map(({ icon, label, color = COLORS.gray, disabled, onPress }) => (
        <IconButton
          key={say(label)}
          icon={icon}
          label={say(label)}
          size={20}
          color={COLORS.white}
          hitSlop={0}
          disabled={disabled}
          style={[styles.action, { backgroundColor: disabled ? COLORS.platinumGray : color }]}
          onFocus={() => row.current?.openRight()}
          onPressIn={(event) => (pressedAt.current = event.nativeEvent.pageX)}
          onPress={(event) => {
            // A browser fires a click at the end of a mouse drag that began on a button, so that click is ignored.
            if (Math.abs(event?.nativeEvent.pageX - pressedAt.current) > LEAST_DRAG) return
            row.current?.close()
            onPress()
          }}
        />
      ))}
    </View>
  )

  return (
    <GestureHandlerRootView style={styles.root}>
      <Swipeable
        ref={row}
        renderRightActions={drawActions}
        overshootRight={false}
        containerStyle={styles.row}
        onSwipeableOpenStartDrag={dragStarted}
        onSwipeableCloseStartDrag={dragStarted}
        onSwipeableWillOpen={closeOthers}
      >
        {children}
      </Swipeable>
    </GestureHandlerRootView>
  )
}

const useSwipeRowStyle = makeStyle(() => ({
  root: { flexGrow: 0 },
  // The card's shadow would be cut off at the row's edge.
  row: { overflow: 'visible' },
  plain: { justifyContent: 'flex-end' },
  actions: { flexDirection: 'row', borderRadius: 14, overflow: 'hidden' },
  action: { width: 75, alignItems: 'center', justifyContent: 'center' },
}))
