/*
 * Shows the history of one wallet as a list with a period filter, PDF downloads and an optional
 * cancel action. The caller runs the hook and hands its result to the screen as `ledger`, so the
 * caller can also read the loaded list. The filter values feed a single query, which both the list
 * and the history PDF use. Each entry is drawn by a card that receives its handlers through the
 * list's `on` prop.
 */
import type { ReactElement } from 'react'
import { View } from 'react-native'
import {
  useGenerateWalletHistoryPdfMutation,
  useGenerateWalletReceiptMutation,
  useGetWalletDetailsByIdMutation,
  type WalletTransaction,
} from '@/api/endpoints/fees'
import { columnsOf } from '@/api/paged'
import type { BranchYearScope } from '@/api/replies'
import { showDate } from '@/base/dates'
import { isSet, showRupees } from '@/base/format'
import type { Maybe } from '@/base/present'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { downloadAction } from '@/ui/cards/actions'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import { savePdf } from '@/ui/files/savePdf'
import { FilterRow } from '@/ui/filters/FilterPanel'
import { useFilters } from '@/ui/filters/useFilters'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import { Stamp } from '@/ui/cards/Stamp'

/**
 * The sort order in `useWalletLedger` names its column by position, and position 0 is `id`. A new
 * column in front of it would change what the list is sorted by.
 */
const COLUMNS = columnsOf(['id', 'receipt_no', 'date', 'type', 'amount', 'note'])

/** Loads one student's wallet entries, and provides their period filter and their PDF files. */
export function useWalletLedger(place: BranchYearScope, student_unique_id: string) {
  const filters = useFilters([{ id: 'period', name: 'select_date', date: 'period' }])
  const { period } = filters.values
  const [historyPdf] = useGenerateWalletHistoryPdfMutation()
  const [receiptPdf] = useGenerateWalletReceiptMutation()
  // Without a chosen period both dates are sent as empty strings. The history PDF gets this same
  // object, so it follows the period that is set in the filter.
  const query = { ...place, start_date: period?.startDate ?? '', end_date: period?.endDate ?? '', student_unique_id }
  // Entries are asked for by descending `id`, so the highest id comes first. The order and the
  // columns belong to the list request alone and stay out of `query`.
  const list = usePagedList({
    call: useGetWalletDetailsByIdMutation(),
    body: { ...query, order: [{ column: 0, dir: 'desc' }], columns: COLUMNS },
    read: 'nested',
    search: { wait: 500, lower: true },
  })
  return {
    list,
    filters,
    // `void` marks the promise as deliberately not awaited, so the button handler returns at once.
    saveHistory: () => void savePdf(historyPdf(query), 'Wallet History'),
    // A receipt is requested with both its number and the id of its entry, along with the branch
    // and year scope. The period plays no part.
    saveReceipt: ({ id, receipt_no }: WalletTransaction) =>
      void savePdf(receiptPdf({ ...place, receipt_no, wallet_history_id: id }), 'Wallet Receipt'),
  }
}

/**
 * An action may be absent or false, and the card then leaves its button out.
 */
type EntryAction = Maybe<(entry: WalletTransaction) => void>

type Props = {
  ledger: ReturnType<typeof useWalletLedger>
  /** The totals are shown above the entries. */
  top: Maybe<ReactElement>
  empty: Words
  maySaveHistory: boolean
  maySaveReceipt: boolean
  add?: Maybe<() => void>
  cancel?: EntryAction
  reloadsRights?: boolean
}

/** Staff and students share this screen of a wallet's history. */
export function WalletLedger({ ledger, maySaveHistory, maySaveReceipt, cancel, ...screen }: Props) {
  // `top`, `empty`, `add` and `reloadsRights` are not read here. They travel in `screen` straight
  // to `ListScreen`.
  const { list, filters, saveHistory, saveReceipt } = ledger
  return (
    <ListScreen
      {...screen}
      title="wallet.wallet_history"
      buttons={[maySaveHistory && downloadAction(saveHistory)]}
      filters={<FilterRow filters={filters} />}
      list={list}
      card={EntryCard}
      on={{ cancel, save: maySaveReceipt && saveReceipt }}
    />
  )
}

function EntryCard({ row, cancel, save }: CardProps<WalletTransaction, { cancel: EntryAction; save: EntryAction }>) {
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  // Just 'dr' counts as a debit. An entry of another type is drawn in green and labelled as a
  // credit.
  const isDebit = row.type === 'dr'
  // A cancelled entry loses its cancel button and gets a stamp, but its receipt can still be
  // downloaded when `save` is given.
  const isCancelled = isSet(row.is_cancelled)
  const color = isDebit ? COLORS.toastError : COLORS.green
  return (
    <InfoCard
      title={
        <AppText size={18} fontWeight="semiBold" color={color}>
          {`${showRupees(row.amount)} `}
          <AppText size={12} fontWeight="medium" color={color} textTransform="uppercase">
            ({say(isDebit ? 'wallet.debit' : 'wallet.credit')})
          </AppText>
        </AppText>
      }
      badge={<AppText color={COLORS.muted}>{showDate(row.date, DT_FORMAT)}</AppText>}
      actions={[
        cancel &&
          !isCancelled && { icon: 'xmark', label: 'cancel', color: COLORS.toastError, onPress: () => cancel(row) },
        save && downloadAction(() => save(row)),
      ]}
    >
      <View>
        <AppText>{`${say('wallet.balance')} :  ${row.existing_amount ?? ''}`}</AppText>
        <AppText>{`${say('receipt_no')} :  ${row.receipt_no ?? ''}`}</AppText>
      </View>
      <IconLine icon="noteStickySolidIcon" text={row.note} capitalize />
      {isCancelled && <Stamp label="cancelled" />}
    </InfoCard>
  )
}
