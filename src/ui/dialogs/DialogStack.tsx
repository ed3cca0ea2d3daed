import { memo, useEffect, useRef, useState, type ComponentType, type ReactNode } from 'react'
import { Animated, Easing, KeyboardAvoidingView, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import { closeModal, dialogs, drop, type DialogName, type OpenDialog } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { NO_OUTLINE, useFrame, useNativeDriver } from '@/base/theme'
import { holdBack, holdFocus } from '@/device/dialogKeys'

export type DialogRow = {
  /** Each dialog has props of its own, hence the `any`. `openModal` checks them through `DialogParams`. */
  component: ComponentType<any>
  place: 'sheet' | 'centre'
  /** When this is set, the phone's back button closes the dialog. */
  back?: true
  backdrop?: number
}

const ENTER = { duration: 300, easing: Easing.out(Easing.cubic) }
const FADE = { duration: 150 }
// Most replies arrive before the loader darkens the screen, which would look like a flash. It catches touches earlier.
const LOADER_DELAY = 600
const LOADER_CATCHES = 300
// After this time the back button closes the loader, so that a reply that doesn't come can't lock the phone.
const LOADER_PATIENCE = 10_000
const MOTIONS = {
  sheet: { enter: ENTER, leave: { duration: 500, easing: Easing.inOut(Easing.exp) } },
  centre: { enter: ENTER, leave: FADE },
  loader: { enter: { duration: 200, delay: LOADER_DELAY }, leave: { ...FADE, easing: Easing.in(Easing.cubic) } },
}

export function DialogStack({ rows, children }: { rows: Record<DialogName, DialogRow>; children: ReactNode }) {
  const all = dialogs.use()
  const open = all.filter(({ closing }) => !closing)
  const top = open.at(-1)
  // The loader never takes the focus, so the user can keep typing a search.
  const focused = open.findLast(({ name }) => name !== MODALS.loader)

  useEffect(() => {
    if (!top) return
    return holdBack(() => {
      const isStuck = top.name === MODALS.loader && Date.now() - top.openedAt >= LOADER_PATIENCE
      if (rows[top.name].back || isStuck) closeModal(top.name)
      top.params?.onBack?.()
    })
  }, [top, rows])

  return (
    <View style={styles.fill}>
      <Layer isTop={!focused}>{children}</Layer>
      {all.map((dialog) => (
        <Dialog key={dialog.id} dialog={dialog} row={rows[dialog.name]} isTop={dialog === focused} />
      ))}
    </View>
  )
}

/** Only the top layer, be it the app or a dialog, can be reached by keyboard and screen reader. */
function Layer({ isTop, style, ...view }: ViewProps & { isTop: boolean }) {
  const layer = useRef<View>(null)
  useEffect(() => holdFocus(layer.current, isTop), [isTop])
  return <View ref={layer} aria-hidden={!isTop} collapsable={false} style={[styles.fill, style]} {...view} />
}

const Dialog = memo(function Dialog({ dialog, row, isTop }: { dialog: OpenDialog; row: DialogRow; isTop: boolean }) {
  const { component: Content, place, backdrop = 0.6 } = row
  const { height } = useFrame()
  const [shown] = useState(() => new Animated.Value(0))
  const [hasArrived, setArrived] = useState(false)
  const isLoader = dialog.name === MODALS.loader
  const isMoving = !hasArrived || dialog.closing
  const { enter, leave } = MOTIONS[isLoader ? 'loader' : place]

  const mountedAt = useRef<number>(undefined)
  useEffect(() => {
    mountedAt.current ??= Date.now()
    // A loader that never became visible isn't faded out, which would slow the frames that draw the reply.
    if (isLoader && dialog.closing && Date.now() - mountedAt.current < LOADER_DELAY) return drop(dialog)
    const motion = dialog.closing ? { ...leave, toValue: 0 } : { ...enter, toValue: 1 }
    const move = Animated.timing(shown, { ...motion, useNativeDriver })
    move.start(({ finished }) => finished && (dialog.closing ? drop(dialog) : setArrived(true)))
    return () => move.stop()
  }, [dialog, isLoader, shown, enter, leave])

  useEffect(() => {
    if (!isLoader) return
    const timer = setTimeout(() => setArrived(true), LOADER_CATCHES)
    return () => clearTimeout(timer)
  }, [isLoader])

  const [fade] = useState(() => ({ opacity: Animated.multiply(shown, backdrop) }))
  const slide = { transform: [{ translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }] }
  const content = <Content modal={dialog} />
  return (
    <View collapsable={false} style={[StyleSheet.absoluteFill, isLoader && isMoving && styles.letThrough]}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, fade]} />
      <Animated.View style={[styles.fill, place === 'sheet' ? slide : { opacity: shown }]}>
        {isLoader ? (
          content
        ) : (
          <KeyboardAvoidingView behavior="padding" style={styles.fill}>
            {/* The content brings its own dialog role, so the layer is modal only to a phone's screen reader. */}
            <Layer isTop={isTop} accessibilityViewIsModal={isTop} tabIndex={-1} style={[styles[place], NO_OUTLINE]}>
              {content}
            </Layer>
          </KeyboardAvoidingView>
        )}
      </Animated.View>
      {/* This view catches the second tap of a double tap, so that it reaches no row and nothing below. */}
      {!isLoader && isMoving && <View collapsable={false} style={[StyleSheet.absoluteFill, styles.shield]} />}
    </View>
  )
})

const styles = StyleSheet.create({
  fill: { flex: 1 },
  letThrough: { pointerEvents: 'none' },
  // Otherwise a double click would select all the dialog's text.
  shield: { userSelect: 'none' } as ViewStyle,
  backdrop: { backgroundColor: '#000' },
  sheet: { justifyContent: 'flex-end' },
  centre: { justifyContent: 'center', alignItems: 'center' },
})
