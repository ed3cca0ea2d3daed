/*
 * Puts the wallet totals above a list of student wallets. The figures come straight from the
 * list's reply, and the tiles are asked to include the wallet counts.
 */
import { View } from 'react-native'
import type { WalletListReply } from '@/api/endpoints/fees'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { WalletKPIs } from './WalletKPIs'

/**
 * `hasRows` controls the subtitle alone: with no rows the tiles stay, and no heading stands over
 * an empty list.
 */
export function WalletTop({ reply, hasRows }: { reply: WalletListReply; hasRows: boolean }) {
  const styles = useWalletStyle()
  const say = useSay()
  // The reply names its counts in the plural, while the tiles take `activeWallet` and
  // `inActiveWallet`.
  const { totalAmount, creditedAmount, debitedAmount, activeWallets, inActiveWallets } = reply
  return (
    <View>
      <WalletKPIs
        totalAmount={totalAmount}
        creditedAmount={creditedAmount}
        debitedAmount={debitedAmount}
        isActiveWallet
        activeWallet={activeWallets}
        inActiveWallet={inActiveWallets}
      />
      {hasRows && (
        <AppText role="heading" fontWeight="semiBold" color={COLORS.black} style={styles.subtitle}>
          {say('wallet.stud_wallet_details')}
        </AppText>
      )}
    </View>
  )
}

const useWalletStyle = makeStyle(({ fs }) => ({ subtitle: { marginTop: 14, fontSize: fs(16) } }))
