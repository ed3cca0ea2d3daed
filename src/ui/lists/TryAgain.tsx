import { View, type StyleProp, type ViewStyle } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'

type Props = {
  /** The school's own `reason`, if it gave one, replaces "Something went wrong". */
  load: { reload: () => void; reason?: string }
  style?: StyleProp<ViewStyle>
}

export function TryAgain({ load: { reload, reason }, style }: Props) {
  const styles = useTryAgainStyle()
  const say = useSay()
  return (
    <View style={[styles.failed, style]}>
      <AppText color={COLORS.text}>{reason ?? say('something_went_wrong')}</AppText>
      <Touch onPress={() => reload()} style={styles.again}>
        <AppText fontWeight="medium" color={COLORS.primary}>
          {say('try-again')}
        </AppText>
      </Touch>
    </View>
  )
}

const useTryAgainStyle = makeStyle(() => ({
  failed: { alignItems: 'center', padding: 24, gap: 4 },
  again: { padding: 12 },
}))
