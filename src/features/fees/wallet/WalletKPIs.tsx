/*
 * Draws a wallet's money totals as tiles. One set of four tiles is built from the props, and
 * `isActiveWallet` decides whether the wallet count is among those shown. The amounts share one
 * rounding step, and the component is memoized, so it is drawn again on changed props or on a
 * change in the hooks it uses.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { num, showRupees } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { StatTiles, type Tile } from '@/ui/cards/StatTiles'
import { AppText } from '@/ui/controls/AppText'

type Props = {
  totalAmount?: number
  creditedAmount?: number
  debitedAmount?: number
  /** When this is set, a tile counts the wallets. Otherwise the balance takes the whole left column. */
  isActiveWallet?: boolean
  activeWallet?: number
  inActiveWallet?: number
}

/**
 * Rounds to two decimals, then turns the text back into a number, which drops trailing zeros:
 * 10.456 gives 10.46, and 1200.5 passes through "1200.50" back to 1200.5.
 */
const rounded = (amount: unknown) => showRupees(Number(num(amount).toFixed(2)))

export const WalletKPIs = memo(function WalletKPIs(props: Props) {
  const styles = useWalletKPIsStyle()
  const say = useSay()
  // Both counts sit in one text, split by a line break. A missing count shows as 0.
  const counts = (
    <AppText fontWeight="semiBold" color={COLORS.black} style={styles.counts}>
      {`${say('active')} : ${props.activeWallet ?? 0}\n${say('in_active')} : ${props.inActiveWallet ?? 0}`}
    </AppText>
  )
  const wallets: Tile = { label: 'wallet.wallet2', value: counts, tint: COLORS.lightRed, icon: 'userSolidIcon' }
  const balance: Tile = {
    label: 'wallet.balance',
    value: rounded(props.totalAmount),
    tint: COLORS.paleLavenderBlue,
    icon: 'indianRupeeSignSolidIcon',
  }
  const credit: Tile = {
    label: 'wallet.cr_amt',
    value: rounded(props.creditedAmount),
    tint: COLORS.crAmount,
    icon: 'wallet',
  }
  const debit: Tile = {
    label: 'wallet.db_amt',
    value: rounded(props.debitedAmount),
    tint: COLORS.dbAmount,
    icon: 'moneyBill',
  }

  // The order matters here: taken two to a row, wallets and credit come first, then balance and
  // debit.
  if (props.isActiveWallet) return <StatTiles across={2} tiles={[wallets, credit, balance, debit]} />
  return (
    <View style={styles.columns}>
      <StatTiles tiles={[balance]} style={styles.column} />
      <StatTiles across={1} tiles={[credit, debit]} style={styles.column} />
    </View>
  )
})

const useWalletKPIsStyle = makeStyle(({ fs }) => ({
  columns: { flexDirection: 'row', gap: 8 },
  column: { flex: 1 },
  counts: { fontSize: fs(14) },
}))
