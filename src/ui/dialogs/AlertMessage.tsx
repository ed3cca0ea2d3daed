import type { ComponentType } from 'react'
import { View } from 'react-native'
import { MODALS } from '@/app/routes'
import { AppButton } from '../controls/AppButton'
import { AppText } from '../controls/AppText'
import { COLORS, makeStyle } from '../theme'
import { finish } from './answer'

export type AlertMessageParams = {
  title?: string
  message: string | ComponentType
  successLabel?: string
  dismissLabel?: string
  hideCancelButton?: boolean
  /** after the confirming button */
  callback?: () => void
}

export default function AlertMessage({ modal }: { modal: { params: AlertMessageParams } }) {
  const { title, message: Message, hideCancelButton, callback } = modal.params
  const { successLabel = 'Got it', dismissLabel = 'Cancel' } = modal.params
  const style = useAlertMessageStyle()
  const button = hideCancelButton ? style.wide : style.half
  return (
    <View style={style.card} role="alertdialog" aria-label={title || undefined}>
      {!!title && (
        <AppText size={18} fontWeight="semiBold" color={COLORS.primary} style={style.text}>
          {title}
        </AppText>
      )}
      {typeof Message === 'string' ? <AppText style={style.text}>{Message}</AppText> : <Message />}
      <View style={style.buttons}>
        {!hideCancelButton && (
          <AppButton
            label={dismissLabel}
            backgroundColor={COLORS.platinumGray}
            style={button}
            onPress={() => finish(MODALS.alertMessage)}
          />
        )}
        <AppButton
          label={successLabel}
          labelColor={COLORS.white}
          style={button}
          onPress={() => finish(MODALS.alertMessage, callback)}
        />
      </View>
    </View>
  )
}

const useAlertMessageStyle = makeStyle(({ colors, width }) => ({
  card: { width: width - 54, padding: 20, gap: 12, borderRadius: 16, backgroundColor: colors.white },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: '46%' },
  wide: { width: '100%' },
}))
