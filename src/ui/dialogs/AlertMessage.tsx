/*
 * Shows a centred alert card with a message and up to two buttons. Both buttons go through
 * `finish`, and only the confirm button hands it the caller's callback. A long message scrolls
 * inside the card while the buttons stay below it.
 */
import type { ComponentType } from 'react'
import { ScrollView, View } from 'react-native'
import { MODALS } from '@/base/routes'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { finish } from './answer'
import { SheetButtons } from './SheetButtons'
import { MODAL } from './modal'

type AlertMessageParams = {
  title?: Words
  /**
   * Plain words are translated through `say`. A function or class is rendered as a component
   * instead, without props.
   */
  message: Words | ComponentType
  successLabel?: Words
  dismissLabel?: Words
  hideCancelButton?: boolean
  /** This runs after the confirm button is pressed. */
  callback?: () => void
}

export default function AlertMessage({ modal }: { modal: { params: AlertMessageParams } }) {
  // The capital letter in `Message` matters, because JSX would take a lowercase tag for a built-in
  // element.
  const { title, message: Message, hideCancelButton, callback } = modal.params
  const { successLabel = { text: 'Got it' }, dismissLabel = { text: 'Cancel' } } = modal.params
  const styles = useAlertMessageStyle()
  const say = useSay()
  return (
    <View style={styles.card} role="alertdialog" {...MODAL} aria-label={title && say(title)}>
      <ScrollView contentContainerStyle={styles.body}>
        {!!title && (
          <AppText size={18} fontWeight="semiBold" color={COLORS.primary} style={styles.text}>
            {say(title)}
          </AppText>
        )}
        {typeof Message === 'function' ? <Message /> : <AppText style={styles.text}>{say(Message)}</AppText>}
      </ScrollView>
      <SheetButtons
        cancelLabel={dismissLabel}
        onCancel={hideCancelButton ? undefined : () => finish(MODALS.alertMessage)}
        label={successLabel}
        onPress={() => finish(MODALS.alertMessage, callback)}
      />
    </View>
  )
}

/**
 * On a screen 390 wide the card is 336 wide.
 */
const useAlertMessageStyle = makeStyle(({ colors, width }) => ({
  card: { width: width - 54, maxHeight: '90%', borderRadius: 16, backgroundColor: colors.white },
  body: { gap: 12, padding: 20, paddingBottom: 4 },
  text: { textAlign: 'center' },
}))
