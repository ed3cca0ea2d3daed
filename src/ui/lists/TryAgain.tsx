import { View, type StyleProp, type ViewStyle } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'

type Load = { reload: () => void; reason?: string }
type Props = {
  /** The school's own `reason`, if it gave one, replaces "Something went wrong". */
  load: Load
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

/** Shows "Try Again" once for all the loads that have failed, and repeats only those. */
export function TryFailed({ loads }: { loads: (Load & { failed: boolean })[] }) {
  const failed = loads.filter((load) => load.failed)
  return failed[0] && <TryAgain load={{ ...failed[0], reload: () => failed.forEach(({ reload }) => reload()) }} />
}

const useTryAgainStyle = makeStyle(() => ({
  failed: { alignItems: 'center', padding: 24, gap: 4 },
  again: { padding: 12 },
}))
