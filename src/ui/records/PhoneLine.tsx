/*
 * The icon, the accessible name and the action of this row all follow `whatsapp`. The +91 is
 * display text only, and the link functions get `number` as it was passed.
 */
import { COLORS, makeStyle } from '@/base/theme'
import { openPhone, openWhatsapp } from '@/device/links'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'

/** A press dials the number, or opens it in WhatsApp. */
export function PhoneLine({ number, whatsapp }: { number: string | number; whatsapp?: boolean }) {
  const styles = usePhoneLineStyle()
  return (
    <Touch
      role="link"
      aria-label={whatsapp ? `WhatsApp +91 ${number}` : undefined}
      hitSlop={8}
      style={styles.line}
      onPress={() => void (whatsapp ? openWhatsapp : openPhone)(number)}
    >
      <AppIcon name={whatsapp ? 'whatsappIcon' : 'phoneSolidIcon'} color={COLORS.toastSuccess} />
      <AppText fontWeight="medium" style={styles.number}>
        +91 {number}
      </AppText>
    </Touch>
  )
}

/**
 * `flex-start` keeps the press area as wide as the content. With the `hitSlop` of 8 on both sides,
 * the height of 28 gives a target of 44.
 */
const usePhoneLineStyle = makeStyle(({ colors, fs }) => ({
  line: { height: 28, flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8 },
  number: { fontSize: fs(15), color: colors.black },
}))
