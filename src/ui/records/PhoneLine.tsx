import { COLORS, makeStyle } from '@/base/theme'
import { openPhone } from '@/device/links'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'

/** A number that is dialled when it is pressed. */
export function PhoneLine({ number }: { number: string | number }) {
  const style = usePhoneLineStyle()
  return (
    <Touch role="link" hitSlop={8} style={style.line} onPress={() => void openPhone(number)}>
      <AppIcon name="phoneSolidIcon" color={COLORS.toastSuccess} />
      <AppText fontWeight="medium" style={style.number}>
        +91 {number}
      </AppText>
    </Touch>
  )
}

const usePhoneLineStyle = makeStyle(({ colors, fs }) => ({
  line: { height: 28, flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8 },
  number: { fontSize: fs(15), color: colors.black },
}))
