import { View, type StyleProp, type ViewStyle } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'

type Load = { reload: () => void; reason?: string }
type Props = {
  /** The school's own `reason`, if it gave one, replaces "Something went wrong". */
  load: Load
  /** When this is set, nothing else is there, and this stands where the empty view would. */
  isAlone?: boolean
  style?: StyleProp<ViewStyle>
}

export function TryAgain({ load: { reload, reason }, isAlone, style }: Props) {
  const styles = useTryAgainStyle()
  const say = useSay()
  return (
    <View style={[styles.failed, isAlone && styles.alone, style]}>
      <AppText size={18} fontWeight="medium" color={COLORS.black} style={styles.reason}>
        {reason ?? say('something_went_wrong')}
      </AppText>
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

const useTryAgainStyle = makeStyle(({ colors, hp }) => ({
  failed: { alignItems: 'center', justifyContent: 'center', padding: 16, gap: 12 },
  alone: { minHeight: hp(300) },
  reason: { textAlign: 'center' },
  again: {
    height: 44,
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.primary,
  },
}))
