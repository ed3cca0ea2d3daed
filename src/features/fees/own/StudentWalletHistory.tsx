/*
 * Shows the signed-in user's wallet ledger, looked up by `unique_id`, with the totals on top.
 */
import { num } from '@/base/format'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { WalletKPIs } from '../wallet/WalletKPIs'
import { useWalletLedger, WalletLedger } from '../wallet/WalletLedger'

export default function StudentWalletHistory() {
  const { user } = useAuthState()
  const ledger = useWalletLedger(usePlace(), user?.unique_id ?? '')
  // The totals stand on the reply beside its `data`, so the tiles wait for `data`, while saving
  // the history needs at least one row.
  const { reply, rows } = ledger.list
  return (
    <WalletLedger
      ledger={ledger}
      top={
        reply?.data && (
          <WalletKPIs
            totalAmount={num(reply.amount)}
            creditedAmount={num(reply.creditedAmount)}
            debitedAmount={num(reply.debitedAmount)}
          />
        )
      }
      empty="wallet.wallet_history"
      maySaveHistory={rows.length > 0}
      maySaveReceipt
      reloadsRights
    />
  )
}
