/*
 * Shows one wallet as a card with the student, a status switch, the balance and the actions. It
 * holds no state and checks no rights: each press hands the whole row to the list screen, which
 * decides what happens.
 */
import { View } from 'react-native'
import type { WalletAccount } from '@/api/endpoints/fees'
import { isSet, showRupees, withCapitals } from '@/base/format'
import type { Maybe } from '@/base/present'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { downloadAction, viewAction } from '@/ui/cards/actions'
import { AppSwitch } from '@/ui/cards/AppSwitch'
import { InfoCard } from '@/ui/cards/InfoCard'
import { Initials } from '@/ui/cards/Initials'
import { AppText } from '@/ui/controls/AppText'
import type { CardProps } from '@/ui/lists/PagedList'

type Handler = (wallet: WalletAccount) => void
/**
 * Only the download may be missing, which removes its button. The switch needs a handler in any
 * case, because the screen answers a missing right with a message.
 */
type Props = CardProps<WalletAccount, { onHistory: Handler; onSwitch: Handler; onDownload: Maybe<Handler> }>

export function WalletCard({ row, onHistory, onSwitch, onDownload }: Props) {
  const styles = useWalletCardStyle()
  const say = useSay()
  const name = withCapitals(row.student_name)
  // `||` turns null, an absent sum and an empty one into 0, so a wallet with only a credit of 5
  // reads 'CR : 5, DB : 0'.
  const sums = `${say('wallet.cr')} : ${row.credited_amount || 0}, ${say('wallet.db')} : ${row.debited_amount || 0}`

  return (
    <InfoCard
      lead={<Initials names={[name]} />}
      title={name}
      subtitle={row.class_name}
      badge={<AppSwitch label={{ text: name }} value={isSet(row.status)} onChange={() => onSwitch(row)} />}
      foot={
        <View style={styles.balance}>
          <AppText fontWeight="semiBold" color={COLORS.black} style={styles.amount}>
            {showRupees(row.amount)}
          </AppText>
          <AppText color={COLORS.muted} style={styles.sums}>
            {say('wallet.total_balance')} ( {sums})
          </AppText>
        </View>
      }
      actions={[viewAction(() => onHistory(row)), onDownload && downloadAction(() => onDownload(row))]}
    />
  )
}

const useWalletCardStyle = makeStyle(({ fs }) => ({
  balance: { paddingTop: 4, paddingBottom: 8 },
  amount: { fontSize: fs(22) },
  sums: { fontSize: fs(13) },
}))
