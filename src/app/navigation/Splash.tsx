import { ActivityIndicator, View } from 'react-native'
import { VersionFooter } from '@/ui/controls/VersionFooter'
import { COLORS, makeStyle } from '@/ui/theme'

/** While a returning student's profile is on its way. */
export function Splash() {
  const style = useSplashStyle()
  return (
    <View style={style.page}>
      <VersionFooter fontWeight="bold" color={COLORS.primary} size={24} />
      <ActivityIndicator size="large" color={COLORS.primary} />
    </View>
  )
}

const useSplashStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, backgroundColor: colors.white },
}))
