/*
 * Shows the fee totals as coloured boxes and, for the open one, its amounts by branch. Which box
 * is open is the parent's state: a press reports the box, or undefined when it was open already,
 * and the parent passes the result back as `open`. A failed load replaces all the boxes with a
 * single way to try again.
 */
import { Fragment } from 'react'
import { ActivityIndicator, View } from 'react-native'
import type { FeesDashboardTotals } from '@/api/endpoints/fees'
import { getIndianCurrency } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { Card } from '@/ui/cards/Card'
import { BranchesToggle, BranchTotals } from '@/ui/charts/BranchTotals'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { TryAgain } from '@/ui/lists/TryAgain'
import type { Figures } from '../useFigures'
import { BOXES, figuresOf, type Box } from './reportRules'

type Props = { totals: Figures<FeesDashboardTotals>; open?: Box; onOpen: (box: Box | undefined) => void }

/** The totals are shown in pairs, and the open one has its table of branches under its pair. */
export function TotalBoxes({ totals, open, onOpen }: Props) {
  const styles = useTotalBoxesStyle()
  const { hasInsModuleAccess } = useAccess()
  if (totals.failed)
    return (
      <Card>
        <TryAgain load={totals} />
      </Card>
    )

  // The boxes are filtered before they are paired, so one whose module is missing leaves no gap:
  // five boxes left of six give pairs of 2, 2 and 1. `filter` and `slice` keep the same objects,
  // which the comparisons with `open` rely on.
  const boxes = BOXES.filter(({ module }) => hasInsModuleAccess(module))
  // The three slices hold up to six boxes. With fewer, a later pair has one box or none.
  const pairs = [0, 2, 4].map((first) => boxes.slice(first, first + 2))
  return pairs.map((pair, index) => (
    <Fragment key={index}>
      <View style={styles.pair}>
        {pair.map((box) => (
          <BoxView
            key={box.label}
            box={box}
            amount={totals.isBusy ? undefined : figuresOf(totals.data, box).amount}
            isOpen={box === open}
            onPress={() => onOpen(box === open ? undefined : box)}
          />
        ))}
      </View>
      {open && pair.includes(open) && (
        <BranchTotals key={open.label} fill={open.colors[2]} branches={figuresOf(totals.data, open).branches} />
      )}
    </Fragment>
  ))
}

/** A box shows a spinner until it has an amount. */
function BoxView({ box, amount, ...toggle }: { box: Box; amount?: number; isOpen: boolean; onPress: () => void }) {
  // An undefined amount means that it is still loading, while 0 is a real total. A box with 0
  // shows its amount but offers no branches to open.
  const styles = useTotalBoxesStyle()
  const say = useSay()
  // The third colour isn't used here: it fills the table of branches that `TotalBoxes` draws under
  // the pair.
  const [backgroundColor, spinner] = box.colors
  // The position counts in the whole of `BOXES`, not among the boxes on view. The first box enters
  // with a duration of 200 and a delay of 50, the third with 600 and 150, so they appear one after
  // another.
  const position = BOXES.indexOf(box) + 1
  return (
    <Enter duration={position * 200} delay={position * 50} style={[styles.box, { backgroundColor }]}>
      <AppText fontWeight="semiBold" color={COLORS.black}>
        {say(box.label)}
      </AppText>
      {amount === undefined ? (
        <ActivityIndicator color={spinner} aria-label={say('loading')} style={styles.grow} />
      ) : (
        <AppText fontWeight="medium" color={COLORS.black} style={[styles.grow, styles.amount]}>
          {getIndianCurrency(amount)}
        </AppText>
      )}
      {(amount ?? 0) > 0 && <BranchesToggle of={box.label} {...toggle} />}
    </Enter>
  )
}

/**
 * Two boxes of 48.5% leave 3% of the width between them. A box without a partner keeps its width
 * and stands at the start of the row.
 */
const useTotalBoxesStyle = makeStyle(({ fs }) => ({
  pair: { flexDirection: 'row', justifyContent: 'space-between' },
  box: { width: '48.5%', minHeight: 110, gap: 4, padding: 12, paddingBottom: 6, borderRadius: 14 },
  grow: { flexGrow: 1 },
  amount: { fontSize: fs(19) },
}))
