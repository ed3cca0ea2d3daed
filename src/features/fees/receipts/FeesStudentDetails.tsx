/*
 * Lays out a student's fees as cards: first the year's fees, then a heading with the total due and
 * one card for each entry of the remaining fees. `feeCards` turns the reply into plain card data,
 * and the components here only draw it, each card ending in its total below a rule.
 */
import type { ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import type { FeeDetails } from '@/api/endpoints/fees'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { useBottomInset } from '@/ui/hooks/useBottomInset'
import type { Figures } from '../useFigures'
import { feeCards, type FeeCard, type FeeLine } from './feeCards'

/** Shows a student's fees by fee head. While they load, or after a failure, only `top` is shown. */
export function FeesStudentDetails({ details, top }: { details: Figures<FeeDetails>; top?: ReactNode }) {
  const styles = useFeesStudentDetailsStyle()
  const say = useSay()
  const inset = useBottomInset()
  const { fees, totalDue, remaining } = feeCards(details.data)
  // Data that is already there stays visible during a reload. When there is no data but also no
  // request running or failed, the cards are drawn from what `feeCards` makes of undefined.
  const isAwaited = !details.data && (details.isBusy || details.failed)
  // The bottom padding replaces that of `cards`, so the last card clears the screen's inset: an
  // inset of 34 gives 50.
  return (
    <ScrollView tabIndex={0} style={styles.page} contentContainerStyle={[styles.cards, { paddingBottom: 16 + inset }]}>
      {top}
      {!isAwaited && (
        <>
          <YearCard {...fees} />
          <AppText role="heading" size={16} fontWeight="semiBold" color={COLORS.black}>
            {`${say('remaining_fees')} `}
            <AppText size={13} color={COLORS.muted}>{`(${say('total_due')}: ${totalDue})`}</AppText>
          </AppText>
          {remaining.map((card, index) => (
            <YearCard key={index} {...card} />
          ))}
        </>
      )}
    </ScrollView>
  )
}

/**
 * The heading and the total's label are text keys and are translated here, while the labels in
 * `lines` are drawn as they come.
 */
function YearCard({ year, heading, lines, total: [totalLabel, total] }: FeeCard) {
  const styles = useFeesStudentDetailsStyle()
  const say = useSay()
  return (
    <Card>
      <AppText role="heading" size={15} fontWeight="semiBold" color={COLORS.primary}>
        {`${year ?? ''} - ${say(heading)}`}
      </AppText>
      {lines.map((line, index) => (
        <Line key={index} line={line} />
      ))}
      <View style={styles.rule} />
      <Line line={[say(totalLabel), total]} />
    </Card>
  )
}

function Line({ line: [label, amount] }: { line: FeeLine }) {
  const styles = useFeesStudentDetailsStyle()
  // `accessible` joins the label, icon and amount into one element, so a screen reader reads them
  // together.
  return (
    <View accessible style={styles.line}>
      <AppText color={COLORS.muted} style={styles.label}>
        {label}
      </AppText>
      <AppIcon name="indianRupeeSignSolidIcon" size={12} color={COLORS.primary} />
      <AppText fontWeight="medium" color={COLORS.black}>
        {amount}
      </AppText>
    </View>
  )
}

const useFeesStudentDetailsStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
  cards: { gap: 14, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { flex: 1 },
  rule: { height: 1, backgroundColor: colors.platinumGray },
}))
