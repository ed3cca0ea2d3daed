/*
 * Lays out a fee account: three tiles on top and tabs for total, paid and unpaid lines below. The
 * callers prepare the lines, with labels and values already in display form, while the raw figures
 * go to the tiles. The tiles are also usable alone, above a list of students for instance.
 */
import type { ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import type { Figure } from '@/api/replies'
import { showRupees } from '@/base/format'
import { present, type Maybe } from '@/base/present'
import { useSay, type TextKey } from '@/base/texts/words'
import { ATTENDANCE_COLORS, makeStyle } from '@/base/theme'
import { StatTiles } from '@/ui/cards/StatTiles'
import { AppText } from '@/ui/controls/AppText'
import { EmptyView } from '@/ui/controls/EmptyView'
import { TabPages } from '@/ui/controls/TabPages'
import { useBottomInset } from '@/ui/hooks/useBottomInset'
import { paise, rupees } from '../money'

/**
 * Each figure may be missing or null, since replies do not always carry them all.
 */
type Figures = Partial<Record<'totalFee' | 'paidFee' | 'discount' | 'unpaidFee', Figure | null>>

/** Without `unpaidFee` the third tile shows what the others leave. `isTall` puts "Fees" under each label. */
export function FeesKPIs({ totalFee, paidFee, discount, unpaidFee, isTall }: Figures & { isTall?: boolean }) {
  const say = useSay()
  // The tall label is joined from two translated texts and passed as `text`, while the plain one
  // stays a key for the tile to translate.
  const tile = (key: TextKey, amount: Figure | null | undefined, { color }: { color: string }) => ({
    label: isTall ? { text: `${say(key)}\n${say('fees')}` } : key,
    value: showRupees(amount),
    tint: color,
  })
  // A given figure wins, even 0, since `??` passes over only null and undefined. Otherwise a total
  // of 1000.30 with 200.10 paid and a discount of 100 gives 100030 - 20010 - 10000 = 70020 paise,
  // or 700.2. The total must therefore be the fee before discount, or the discount is taken off
  // twice.
  const unpaid = unpaidFee ?? rupees(paise(totalFee) - paise(paidFee) - paise(discount))
  const { p, l, a } = ATTENDANCE_COLORS
  return <StatTiles tiles={[tile('total', totalFee, p), tile('paid', paidFee, l), tile('unpaid', unpaid, a)]} />
}

/**
 * An entry may be left out by a condition in place, because `present` drops the absent ones before
 * they are drawn.
 */
type Lines = Maybe<[label: string, value: ReactNode]>[]

/**
 * Everything except the three line lists is passed on to the tiles, so a caller that leaves out
 * `unpaidFee` gets the computed one. Only the paid tab has an empty view, as an account may have
 * no payments yet.
 */
export function FeeAccount({ total, paid, unpaid, ...figures }: Figures & Record<'total' | 'paid' | 'unpaid', Lines>) {
  const styles = useFeeAccountStyle()
  return (
    <View style={styles.page}>
      <View style={styles.tiles}>
        <FeesKPIs {...figures} isTall />
      </View>
      <TabPages
        tabs={[
          { title: 'total_fees', page: <FeeLines lines={total} /> },
          {
            title: 'paid_fees',
            page: paid.length ? <FeeLines lines={paid} /> : <EmptyView actionName="paid_fees" />,
          },
          { title: 'unpaid_fees', page: <FeeLines lines={unpaid} /> },
        ]}
      />
    </View>
  )
}

/**
 * The index is enough as a key because the lines hold no state, and labels such as payment dates
 * can repeat. The bottom inset keeps the last line clear of the screen's edge.
 */
function FeeLines({ lines }: { lines: Lines }) {
  const styles = useFeeAccountStyle()
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: useBottomInset() }}>
      {present(lines).map(([label, value], at) => (
        <View key={at} style={styles.line}>
          <AppText fontWeight="medium" style={styles.label}>
            {label}
          </AppText>
          <AppText fontWeight="medium">{value}</AppText>
        </View>
      ))}
    </ScrollView>
  )
}

const useFeeAccountStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.white },
  tiles: { padding: 16 },
  line: { flexDirection: 'row', gap: 16, marginHorizontal: 24, paddingVertical: 16 },
  label: { flex: 1 },
}))
