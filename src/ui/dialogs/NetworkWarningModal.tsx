import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { isReachable } from '@/device/reachability'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'
import { COLORS, makeStyle } from '../theme'
import { closeNetworkWarning } from './network'

export default function NetworkWarningModal(_: { modal: { params?: undefined } }) {
  const style = useNetworkWarningStyle()
  const { t } = useTranslation()
  const retry = async () => {
    if (await isReachable()) closeNetworkWarning()
  }
  return (
    <View style={style.card} role="alertdialog">
      <AppText size={20} fontWeight="semiBold" textTransform="capitalize">
        {t('no-internet')}
      </AppText>
      <View style={style.picture}>
        <AppIcon name="noConnection" size={120} color={COLORS.lightPrimary} />
      </View>
      <AppText style={style.text}>{t('no-internet-warn')}</AppText>
      <Touch onPress={retry} style={style.button}>
        <AppText fontWeight="medium" color={COLORS.white}>
          {t('try-again')}
        </AppText>
      </Touch>
    </View>
  )
}

const useNetworkWarningStyle = makeStyle(({ colors, width, hp }) => ({
  card: {
    width: width - 64,
    padding: 24,
    gap: 16,
    alignItems: 'center',
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  picture: { height: hp(220), justifyContent: 'center' },
  text: { textAlign: 'center' },
  button: { paddingVertical: 12, paddingHorizontal: 32, borderRadius: 24, backgroundColor: colors.primary },
}))
