/*
 * Shows one student's wallet transactions for a period, with a summary on top, and lets a user
 * with the rights add an entry or cancel a receipt. The ledger hook loads the rows and
 * `WalletLedger` draws them, while this screen supplies the rights and the actions. Both actions
 * end in `updatePage`, which refreshes this ledger and the list of wallets behind it.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useCancelWalletReceiptMutation, type WalletHistoryReply, type WalletTransaction } from '@/api/endpoints/fees'
import { num } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { useAction, useOneAtATime } from '@/ui/hooks/useAction'
import { askReceiptReason } from '../askReceiptReason'
import { WalletKPIs } from './WalletKPIs'
import { useWalletLedger, WalletLedger } from './WalletLedger'

/** `onChange` reloads the list of wallets, whose old balance would invite a second entry. */
type Props = StaticScreenProps<{ stud_unique_id: string; onChange?: () => void }>

export default function WalletHistory({ route }: Props) {
  const { stud_unique_id, onChange } = route.params
  const place = usePlace()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const ledger = useWalletLedger(place, stud_unique_id)
  const { reply, reload } = ledger.list
  // The name is kept in state, because the reply is cleared with each new period.
  const [student_name, setName] = useState<string>()
  // State is set during the render, which React allows for a component's own state and follows
  // with a new render at once. The comparison is what ends this: without it each render would ask
  // for another. An absent name is ignored, so the last known one stays.
  if (reply?.student_name && reply.student_name !== student_name) setName(reply.student_name)

  // Both reloads are needed, as an entry changes the rows here and the balance in the list.
  // `onChange` may be absent.
  function updatePage() {
    reload()
    onChange?.()
  }
  const [cancel] = useAction(useCancelWalletReceiptMutation(), { onDone: updatePage })
  // The guard spans the question and the request, so a second press while the reason is being
  // asked opens no second dialog. Without a reason nothing is cancelled.
  const [cancelReceipt] = useOneAtATime(async ({ id, receipt_no }: WalletTransaction) => {
    const reason = await askReceiptReason('fee.cancellation', receipt_no)
    if (reason) await cancel({ ...place, reason, wallet_history_id: id })
  })
  // 'edit' keeps the student fixed in the form. Before the first reply the name is still
  // undefined, and the form then shows an empty one; the id is enough to book.
  const add = () => navigate(ROUTES.addWallet, { mode: 'edit', updatePage, stud_unique_id, student_name })

  // A missing right turns `add` or `cancel` into false instead of a handler. The summary waits for
  // a reply with data, so it goes away while a new period loads.
  return (
    <WalletLedger
      ledger={ledger}
      top={reply?.data && <Summary reply={reply} />}
      empty="wallet.transactions"
      maySaveHistory={can('wallet', 'has_download')}
      maySaveReceipt={can('wallet', 'has_download')}
      add={can('wallet', 'has_create') && add}
      cancel={can('wallet', 'has_delete') && cancelReceipt}
    />
  )
}

/**
 * `num` turns the reply's sums into numbers before the tiles get them, and a missing name, branch
 * or class leaves its line with the label only.
 */
function Summary({ reply }: { reply: WalletHistoryReply }) {
  const say = useSay()
  return (
    <View style={styles.summary}>
      <WalletKPIs
        totalAmount={num(reply.amount)}
        creditedAmount={num(reply.creditedAmount)}
        debitedAmount={num(reply.debitedAmount)}
      />
      <Card style={styles.names}>
        <AppText>{`${say('name')} : ${reply.student_name ?? ''}`}</AppText>
        <AppText>{`${say('branch_name')} : ${reply.branch ?? ''}`}</AppText>
        <AppText>{`${say('class')} : ${reply.class ?? ''}`}</AppText>
      </Card>
    </View>
  )
}

const styles = StyleSheet.create({ summary: { gap: 12 }, names: { gap: 4 } })
