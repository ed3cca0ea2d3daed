import { useTranslation } from 'react-i18next'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'

export function TryAgain({ onPress, style }: { onPress: () => void; style?: StyleProp<ViewStyle> }) {
  const styles = useTryAgainStyle()
  const { t } = useTranslation()
  return (
    <View style={[styles.failed, style]}>
      <AppText color={COLORS.text}>{t('something_went_wrong')}</AppText>
      <Touch onPress={onPress} style={styles.again}>
        <AppText fontWeight="medium" color={COLORS.primary}>
          {t('try-again')}
        </AppText>
      </Touch>
    </View>
  )
}

const useTryAgainStyle = makeStyle(() => ({
  failed: { alignItems: 'center', padding: 24, gap: 4 },
  again: { padding: 12 },
}))
