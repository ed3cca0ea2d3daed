/*
 * Shows one student's fee figures in a teacher's list, with buttons for the details and, where
 * allowed, for paying. The card decides nothing itself: both buttons hand the whole row back to
 * the screen, which does the navigation.
 */
import { View } from 'react-native'
import type { LegacyStudentFeeRow } from '@/api/endpoints/fees'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { Badge } from '@/ui/cards/Badge'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppButton } from '@/ui/controls/AppButton'
import type { CardProps } from '@/ui/lists/PagedList'

/** The payment request carries this text, with two spaces where the middle name is missing. */
export const nameOf = (row: LegacyStudentFeeRow) =>
  `${row.firstname ?? ''} ${row.middleName ?? ''} ${row.lastname ?? ''}`

/**
 * The handlers get the full row because the payment screen needs the amounts and the name as well
 * as the id.
 */
type Open = (row: LegacyStudentFeeRow) => void

/**
 * `onPayFees` is false when the user may not take payments, and the second button is then not
 * drawn. The amounts and the due date are shown as the server sent them, without reformatting.
 */
export function StudentFeeCard({
  row,
  goToDetails,
  onPayFees,
}: CardProps<LegacyStudentFeeRow, { goToDetails: Open; onPayFees: Open | false }>) {
  const styles = useStudentFeeCardStyle()
  const say = useSay()
  // Shared by both buttons so that they stay alike in size and colour.
  const button = { labelColor: COLORS.white, fontSize: 14, style: styles.button }
  return (
    <InfoCard
      title={<CapitalisedTitle>{nameOf(row)}</CapitalisedTitle>}
      badge={<Badge label={{ text: `${say('roll_no')} :${row.rollno ?? ''}` }} tint={COLORS.text} />}
      rows={[
        ['due_date', row.duedate],
        ['total_fees', row.totalfees],
        ['paid_fees', row.paidfees],
        ['remaining_fees', row.remaingfees],
        ['discount', row.discount],
      ]}
    >
      <View style={styles.buttons}>
        <AppButton {...button} label="fee.view_details" onPress={() => goToDetails(row)} />
        {onPayFees && <AppButton {...button} label="fee.pay_fees" onPress={() => onPayFees(row)} />}
      </View>
    </InfoCard>
  )
}

/**
 * The automatic width lets the two buttons stand side by side at the right edge, and `minHeight`
 * is set along with `height` so that both agree on 40.
 */
const useStudentFeeCardStyle = makeStyle(() => ({
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
  button: { width: 'auto', height: 40, minHeight: 40, marginVertical: 0, paddingHorizontal: 16 },
}))
