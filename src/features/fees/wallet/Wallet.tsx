/*
 * Lists the students' wallets, with the totals on top and the ways to add money, switch a wallet,
 * open its history or save that as a PDF. The user's place and the chosen filters form the request
 * body of the paged list. Whatever may change a wallet gets `list.reload`, so that the balances
 * are read again afterwards.
 */
import { useNavigation } from '@react-navigation/native'
import {
  useGenerateWalletHistoryPdfMutation,
  useGetWalletListMutation,
  useUpdateWalletStatusMutation,
  type WalletAccount,
} from '@/api/endpoints/fees'
import { isSet } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { savePdf } from '@/ui/files/savePdf'
import { useFilters } from '@/ui/filters/useFilters'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'
import { useAudience } from '@/ui/selection/useAudience'
import { WalletCard } from './WalletCard'
import { STATUS_CHIP, WALLET_LEVELS, walletQuery } from './walletChips'
import { WalletTop } from './WalletTop'

export default function Wallet() {
  const place = usePlace()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const filters = useFilters([...useAudience(WALLET_LEVELS).chips, STATUS_CHIP])
  const body = { ...place, ...walletQuery(filters.values) }
  const search = { wait: 500, lower: true, firstPageOnly: true }
  const list = usePagedList({ call: useGetWalletListMutation(), body, search, draw: true })
  const [setStatus] = useAction(useUpdateWalletStatusMutation(), { onDone: list.reload })
  const [askHistory] = useGenerateWalletHistoryPdfMutation()

  // The form runs `updatePage` after a save, and also when it is left with the outcome in doubt.
  const add = () => navigate(ROUTES.addWallet, { mode: 'create', updatePage: list.reload })
  const onHistory = ({ student_unique_id }: WalletAccount) =>
    navigate(ROUTES.walletHistory, { stud_unique_id: student_unique_id, onChange: list.reload })
  // The switch stays visible without the right to update and answers with a message instead of a
  // request. With the right it sends the opposite of the row's status: a wallet at 1 is sent '0'.
  const onSwitch = ({ id, status }: WalletAccount) =>
    can('wallet', 'has_update')
      ? setStatus({ id, status: isSet(status) ? '0' : '1' })
      : showToaster(say('you_dont_have_permission'), 'E')
  // `savePdf` gets the pending request itself, not its result.
  const download = ({ student_unique_id }: WalletAccount) =>
    savePdf(askHistory({ ...place, start_date: '', end_date: '', student_unique_id }), 'Wallet History')

  // A missing right puts false in the place of `add` or `onDownload`, and the button is then left
  // out.
  return (
    <ListScreen
      title="teacher_menu.wallet"
      add={can('wallet', 'has_create') && add}
      filters={filters}
      top={list.reply && <WalletTop reply={list.reply} hasRows={list.rows.length > 0} />}
      list={list}
      card={WalletCard}
      on={{ onHistory, onSwitch, onDownload: can('wallet', 'has_download') && download }}
      empty="wallet.wallet_data"
      reloadsRights
    />
  )
}
