/*
 * Draws one report card of the fees dashboard, used for both collections and refunds, with `field`
 * choosing the amount that the pie counts. The figures come from the parent, and the card keeps
 * only two things itself: the reply its table was opened on, and whether it is shown at all. Both
 * are checked against the current figures on each render, so no effect is needed to reset them.
 */
import { useState } from 'react'
import { ActivityIndicator, ScrollView, View } from 'react-native'
import type { BranchModeRow, PayModeBreakdown } from '@/api/endpoints/fees'
import { getIndianCurrency } from '@/base/format'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { BranchesToggle } from '@/ui/charts/BranchTotals'
import { PieChart } from '@/ui/charts/PieChart'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { TryAgain } from '@/ui/lists/TryAgain'
import type { Figures } from '../useFigures'
import { modeSlices, PAY_MODE_COLUMNS, type AmountField } from './reportRules'

type Props = { title: Words; heading: Words; field: AmountField; figures: Figures<PayModeBreakdown> }

/** Shows collections or refunds by payment mode as a pie, and on demand as a table of branches. */
export function PayModeReport({ title, heading, field, figures: { data, isBusy, failed, ...load } }: Props) {
  const styles = usePayModeReportStyle()
  const say = useSay()
  const modes = data?.mode_wise_collection ?? []
  const branches = data?.branch_wise_collection ?? []
  // The table belongs to the reply it was opened on, so a new reply closes it.
  const [openedOn, setOpenedOn] = useState<PayModeBreakdown>()
  // Replies are compared by identity, so equal figures from a reload close the table as well.
  // Before the first reply both sides are undefined and would match, which is why `data` is tested
  // first.
  const isOpen = !!data && openedOn === data
  // The card stays shown or hidden while a request is pending, so that the page doesn't jump.
  const [isShown, setShown] = useState(false)
  // A failure counts as content, because a hidden card would offer no way to try again. A reply
  // with neither modes nor branches hides the card.
  const hasContent = failed || modes.length + branches.length > 0
  // State is set while rendering, and only when it differs, so the render that follows finds both
  // equal and stops. As the state starts as false, the card stays away until the first request has
  // settled.
  if (!isBusy && isShown !== hasContent) setShown(hasContent)
  // This return has to stay below the hooks, which React needs to run in the same order on each
  // render.
  if (!isShown) return null

  return (
    <Enter duration={700} delay={100}>
      <Card>
        <AppText role="heading" size={16} fontWeight="semiBold" color={COLORS.black}>
          {say(title)}
        </AppText>
        <View style={styles.chart}>
          {failed ? (
            <TryAgain load={load} />
          ) : isBusy ? (
            <ActivityIndicator size="large" color={COLORS.primary} aria-label={say('loading')} />
          ) : (
            <PieChart slices={modeSlices(modes, field)} size={230} heading={heading} />
          )}
        </View>
        {!failed && (
          <BranchesToggle of={title} isOpen={isOpen} onPress={() => setOpenedOn(isOpen ? undefined : data)} />
        )}
        {isOpen && <ModeTable branches={branches} />}
      </Card>
    </Enter>
  )
}

function ModeTable({ branches }: { branches: BranchModeRow[] }) {
  const styles = usePayModeReportStyle()
  const say = useSay()
  // The head and the rows are built by the same helper, so their columns line up: the name takes
  // 230 and each amount 100.
  const line = (name: string, cells: string[], fontWeight?: 'semiBold') => (
    <>
      <AppText size={13} fontWeight={fontWeight} numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      {cells.map((cell, index) => (
        <AppText key={index} size={13} fontWeight={fontWeight} style={styles.cell}>
          {cell}
        </AppText>
      ))}
    </>
  )
  // The outer scroll moves the head and the rows sideways together. The inner one moves only the
  // rows, so the column names stay in view above them.
  return (
    <ScrollView horizontal persistentScrollbar nestedScrollEnabled>
      <View>
        <View style={[styles.row, styles.head]}>
          {line(say('fees-dashboard.branch-name'), PAY_MODE_COLUMNS, 'semiBold')}
        </View>
        <ScrollView nestedScrollEnabled style={styles.rows}>
          {branches.map(({ branch_name, modes }, index) => (
            <View key={index} style={styles.row}>
              {line(
                branch_name,
                PAY_MODE_COLUMNS.map((column) => getIndianCurrency(modes?.[column])),
              )}
            </View>
          ))}
        </ScrollView>
      </View>
    </ScrollView>
  )
}

/**
 * The chart's minimum height equals the pie's size of 230, so the card doesn't shrink below it
 * while a spinner or `TryAgain` stands in the pie's place.
 */
const usePayModeReportStyle = makeStyle(() => ({
  chart: { minHeight: 230, justifyContent: 'center' },
  head: { backgroundColor: '#FBF6F6' },
  rows: { height: 170 },
  row: { flexDirection: 'row', padding: 8 },
  name: { width: 230 },
  // A column is wide enough for a crore with its paise on one line.
  cell: { width: 100, textAlign: 'right' },
}))
