import { View } from 'react-native'
import type { WalletAccount } from '@/api/endpoints/fees'
import { isSet } from '@/base/format'
import type { Maybe } from '@/base/present'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppSwitch } from '@/ui/cards/AppSwitch'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import type { CardProps } from '@/ui/lists/PagedList'

type Handler = (wallet: WalletAccount) => void
type Props = CardProps<WalletAccount, { onHistory: Handler; onSwitch: Handler; onDownload: Maybe<Handler> }>

export function WalletCard({ row, onHistory, onSwitch, onDownload }: Props) {
  const style = useWalletCardStyle()
  const say = useSay()
  const name = (row.student_name ?? '').replace(/(^|\s)\S/g, (start) => start.toUpperCase())
  const sums = `${say('wallet.cr')} : ${row.credited_amount || 0}, ${say('wallet.db')} : ${row.debited_amount || 0}`

  return (
    <InfoCard
      lead={
        <View aria-hidden style={style.initial}>
          <AppText fontWeight="semiBold" size={18} color={COLORS.white}>
            {name.charAt(0)}
          </AppText>
        </View>
      }
      title={name}
      subtitle={row.class_name}
      badge={<AppSwitch label={{ text: name }} value={isSet(row.status)} onChange={() => onSwitch(row)} />}
      foot={
        <View style={style.balance}>
          <AppText fontWeight="semiBold" color={COLORS.black} style={style.amount}>
            ₹ {row.amount || 0}
          </AppText>
          <AppText color={COLORS.muted} style={style.sums}>
            {say('wallet.total_balance')} ( {sums})
          </AppText>
        </View>
      }
      actions={[
        { icon: 'showEye', label: 'view', onPress: () => onHistory(row) },
        onDownload && { icon: 'downloadSolidIcon', label: 'download', onPress: () => onDownload(row) },
      ]}
    />
  )
}

const useWalletCardStyle = makeStyle(({ colors, fs }) => ({
  initial: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 21,
    backgroundColor: colors.primary,
  },
  balance: { paddingTop: 4, paddingBottom: 8 },
  amount: { fontSize: fs(22) },
  sums: { fontSize: fs(13) },
}))
