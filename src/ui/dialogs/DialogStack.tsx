import { Suspense, useEffect, useRef, useState, type ReactNode } from 'react'
import { Animated, BackHandler, Easing, StyleSheet, View } from 'react-native'
import { DIALOGS, type DialogRow } from '@/app/dialogs'
import { MODALS } from '@/app/routes'
import { useFrame, useNativeDriver } from '../theme'
import { closeModal, dialogs, drop, type OpenDialog } from './stack'

/** The open dialogs over what the app shows. */
export function DialogStack({ children }: { children: ReactNode }) {
  const open = dialogs.use()
  const top = open.findLast(({ closing }) => !closing)
  const content = useRef<View>(null)
  const covered = !!top && top.name !== MODALS.loader

  useEffect(() => {
    if (!top) return
    const { back } = DIALOGS[top.name] as DialogRow
    const heard = BackHandler.addEventListener('hardwareBackPress', () => {
      if (back) closeModal(top.name)
      top.params?.onBack?.()
      return true
    })
    return () => heard.remove()
  }, [top])

  useEffect(() => {
    // in a browser the keyboard stays inside the dialog
    if (content.current && 'inert' in content.current) content.current.inert = covered
  }, [covered])

  return (
    <View style={styles.fill}>
      <View style={styles.fill} ref={content} aria-hidden={covered}>
        {children}
      </View>
      {open.map((dialog) => (
        <Dialog key={dialog.id} dialog={dialog} />
      ))}
    </View>
  )
}

function Dialog({ dialog }: { dialog: OpenDialog }) {
  const { component: Content, place, backdrop = 0.6 } = DIALOGS[dialog.name] as DialogRow
  const { height } = useFrame()
  const [shown] = useState(() => new Animated.Value(0))
  const sheet = place === 'sheet'

  useEffect(() => {
    const move = Animated.timing(shown, {
      toValue: dialog.closing ? 0 : 1,
      duration: sheet ? 500 : 150,
      easing: Easing.inOut(Easing.exp),
      useNativeDriver,
    })
    move.start(({ finished }) => finished && dialog.closing && drop(dialog))
    return () => move.stop()
  }, [dialog, shown, sheet])

  const slide = { transform: [{ translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }] }
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents={dialog.closing ? 'none' : 'auto'} aria-modal>
      <Animated.View
        style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: Animated.multiply(shown, backdrop) }]}
      />
      <Animated.View style={[styles.fill, styles[place], sheet ? slide : { opacity: shown }]} pointerEvents="box-none">
        <Suspense>
          <Content modal={dialog} />
        </Suspense>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { backgroundColor: '#000' },
  sheet: { justifyContent: 'flex-end' },
  centre: { justifyContent: 'center', alignItems: 'center' },
})
