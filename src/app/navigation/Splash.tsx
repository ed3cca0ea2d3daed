import type { ReactNode } from 'react'
import { ActivityIndicator, Image, View } from 'react-native'
import { IMAGES } from '@/base/images'
import { getEnvConfig } from '@/base/settings'
import { COLORS, makeStyle, useResponsiveScreen } from '@/base/theme'
import { VersionFooter } from '@/ui/controls/VersionFooter'

/** The splash shows while a returning student's profile is loading, and says so if it can't be had. */
export function Splash({ children }: { children?: ReactNode }) {
  const styles = useSplashStyle()
  const { hp, wp } = useResponsiveScreen()
  // The font shrinks when the copyright line wouldn't fit on one line.
  const size = Math.min(hp(36), wp(620) / `© ${getEnvConfig('APP_NAME')} 0000`.length)
  return (
    <View style={styles.page}>
      <Image source={IMAGES.logo} style={styles.logo} resizeMode="contain" />
      <VersionFooter fontWeight="bold" color={COLORS.primary} size={size} />
      {children ?? <ActivityIndicator size="large" color={COLORS.primary} />}
    </View>
  )
}

const useSplashStyle = makeStyle(({ colors, hp }) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, backgroundColor: colors.white },
  logo: { width: hp(140), height: hp(140) },
}))
