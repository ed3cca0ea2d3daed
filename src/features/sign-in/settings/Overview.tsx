import { Image, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useGetOverviewMutation } from '@/api/endpoints/school'
import { useLoad } from '@/api/useLoad'
import { IMAGES } from '@/base/images'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { HtmlPage } from '@/device/HtmlPage'
import { useHeader } from '@/ui/hooks/useHeader'

export default function Overview() {
  const styles = useOverviewStyle()
  const say = useSay()
  const { bottom } = useSafeAreaInsets()
  useHeader('overview')
  const html = useLoad(useGetOverviewMutation(), {}).data?.data?.overview

  return (
    <View style={[styles.page, { paddingBottom: 16 + bottom }]}>
      <Image source={IMAGES.logo} resizeMode="contain" style={styles.logo} />
      {!!html && <HtmlPage html={html} title={say('overview')} />}
    </View>
  )
}

const useOverviewStyle = makeStyle(({ colors, hp }) => ({
  page: { flex: 1, padding: 16, gap: 8, backgroundColor: colors.white },
  logo: { width: hp(150), height: hp(150), alignSelf: 'center' },
}))
