/*
 * Draws one fee receipt as a card with its amount, facts, fee categories and action buttons. A
 * button needs two things: a handler from the screen that owns the list, and, for most actions,
 * permission. Permission comes from the user's rights, the school's settings and the receipt
 * itself, combined by `receiptActions`. The handlers receive the whole receipt, and only the edit
 * history is opened by the card itself.
 */
import { StyleSheet, View } from 'react-native'
import type { FeePermissions, FeeReceipt } from '@/api/endpoints/fees'
import { showDate, wire } from '@/base/dates'
import { openModal } from '@/base/dialogStack'
import { isSet, showRupees } from '@/base/format'
import { MODALS } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import type { IconAction } from '@/ui/cards/IconRow'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import type { CardProps } from '@/ui/lists/PagedList'
import { Stamp } from '@/ui/cards/Stamp'
import { receiptActions, wholeRupees } from './receiptRules'

type Action = (receipt: FeeReceipt) => void

/** An action that is not given has no button. */
type On = { isPermission?: FeePermissions; generatePdf: Action } & Partial<
  Record<'editFees' | 'cancelFees' | 'deleteFees' | 'getAttachments', Action>
>

/**
 * The rest parameter `on` holds the handlers. A screen that passes only `generatePdf` gets no
 * edit, cancel or delete button, even for a user who has those rights.
 */
export function FeesHistoryCard({ row, index, isPermission, ...on }: CardProps<FeeReceipt, On>) {
  const say = useSay()
  const { can, DT_FORMAT } = useAccess()
  const { isStudent } = useAuthState()
  const rights = { edit: can('collectFees', 'has_edit'), delete: can('collectFees', 'has_delete') }
  // Today's date is passed in, so the outcome for the same receipt can depend on the day on which
  // the card is drawn.
  const may = receiptActions(row, isPermission, rights, wire(new Date()))
  const edits = row.fees_edit_history ?? []

  // Gives undefined when the screen passed no handler, which leaves the button out.
  const button = (action: Action | undefined, icon: IconAction['icon'], label: IconAction['label'], color?: string) =>
    action && { icon, label, color, onPress: () => action(row) }
  // The title takes the receipt number from the first entry, so the button for this is offered
  // only when there is at least one.
  const showEditHistory = () =>
    openModal(MODALS.viewFeesEditHistory, {
      title: ['fee.edit_history_of_receipt', { rNo: edits[0]?.receipt_no }],
      data: edits,
    })

  // Students may download without any further right, while staff need `has_download`. The
  // attachment button depends on its handler alone. The payment mode is hidden from students, and
  // the discount line appears only when the receipt has a discount.
  return (
    <Enter by="left" index={index}>
      <InfoCard
        title={say('paid_amount')}
        badge={
          <AppText size={16} fontWeight="semiBold" color={COLORS.toastSuccess} style={styles.amount}>
            {wholeRupees(row.total_amount)}
          </AppText>
        }
        rows={[
          !!row.discount && [
            'discount',
            <AppText key="discount" fontWeight="medium" color={COLORS.toastError} style={styles.amount}>
              {showRupees(row.discount)}
            </AppText>,
          ],
          ['payment_date', showDate(row.payment_date, DT_FORMAT)],
          ['receipt_no', row.receipt_no],
          ['taken_by', row.taken_by || '-'],
          !isStudent && ['payment_mode', row.payment_mode?.name?.toUpperCase() || '-'],
        ]}
        actions={[
          may.edit && button(on.editFees, 'penSolidIcon', 'edit'),
          may.cancel && button(on.cancelFees, 'xmark', 'cancel', COLORS.toastError),
          may.delete && button(on.deleteFees, 'trashSolidIcon', 'delete', COLORS.toastError),
          (isStudent || can('collectFees', 'has_download')) && button(on.generatePdf, 'downloadSolidIcon', 'download'),
          button(on.getAttachments, 'attachment', 'attachment'),
          edits.length > 0 && button(showEditHistory, 'filePen', { text: 'Edit History' }),
        ]}
      >
        <View style={styles.heads}>
          <AppText size={13} color={COLORS.muted}>{`${say('category')} : `}</AppText>
          <AppText size={12} color={COLORS.label} style={styles.names}>
            {row.category_names}
          </AppText>
        </View>
        {isSet(row.is_cancelled) && <Stamp label="cancelled" />}
      </InfoCard>
    </Enter>
  )
}

const styles = StyleSheet.create({
  amount: { paddingHorizontal: 8, borderRadius: 6, backgroundColor: COLORS.antiFlashWhite },
  heads: { flexDirection: 'row', alignItems: 'baseline' },
  names: { flex: 1 },
})
