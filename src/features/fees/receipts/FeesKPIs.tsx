/*
 * Shows a student's fee totals as tiles, with a spinner in place of each figure until the details
 * arrive. After a failure, a retry takes the place of all the tiles.
 */
import { ActivityIndicator, StyleSheet } from 'react-native'
import type { FeeDetails } from '@/api/endpoints/fees'
import { num } from '@/base/format'
import { ATTENDANCE_COLORS, COLORS } from '@/base/theme'
import { StatTiles } from '@/ui/cards/StatTiles'
import { Enter } from '@/ui/controls/Enter'
import { TryAgain } from '@/ui/lists/TryAgain'
import type { Figures } from '../useFigures'
import { wholeRupees } from './receiptRules'

export function FeesKPIs({ details }: { details: Figures<FeeDetails> }) {
  if (details.failed) return <TryAgain load={details} style={styles.failed} />
  const totals = details.data?.total_fees
  // Tests for the reply, not for the amount, so a figure missing from a loaded reply doesn't leave
  // its tile spinning forever.
  const shown = (amount: unknown) =>
    details.data ? wholeRupees(amount) : <ActivityIndicator color={COLORS.muted} style={styles.spinner} />
  // The discount tile appears from 1 rupee upwards: 0.50 gets none. While loading there is no
  // discount yet, so three tiles are shown.
  return (
    <Enter delay={50}>
      <StatTiles
        valueFirst
        tiles={[
          { label: 'total', value: shown(totals?.total_fees), tint: ATTENDANCE_COLORS.p.color },
          { label: 'paid', value: shown(totals?.paid_fees), tint: ATTENDANCE_COLORS.l.color },
          { label: 'unpaid', value: shown(totals?.remaining_fees), tint: ATTENDANCE_COLORS.a.color },
          num(totals?.discount_on_fees) >= 1 && {
            label: 'discount',
            value: shown(totals?.discount_on_fees),
            tint: COLORS.darkBlue,
          },
        ]}
      />
    </Enter>
  )
}

const styles = StyleSheet.create({ failed: { padding: 0 }, spinner: { alignSelf: 'flex-start' } })
