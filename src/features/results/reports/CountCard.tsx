/*
 * Shows a group of counts as coloured tiles, with a pie chart of the parts and a table per branch
 * under the tile that is open. The open tile belongs to the parent, so that several cards can
 * share it: a press reports the tile upwards, and the card draws the table if that tile is one of
 * its own. If loading fails or brings no data, a retry card takes the place of everything.
 */
import { ActivityIndicator, View } from 'react-native'
import type { Figure, ServerReply } from '@/api/replies'
import { getIndianCurrency, num } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { BranchesToggle, BranchTotals } from '@/ui/charts/BranchTotals'
import { PieChart } from '@/ui/charts/PieChart'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { TryAgain } from '@/ui/lists/TryAgain'
import type { CountTile, CountTiles } from './countTiles'

/**
 * One shape serves both the totals and the row of a branch, which also carries `branch_name`. The
 * keys are the tiles' `field` values.
 */
type Counts = Partial<Record<string, Figure>>

type Props = CountTiles & {
  load: { data?: ServerReply; isLoading: boolean; isReloading: boolean; failed: boolean; reload: () => void }
  totals?: Counts
  branches?: Counts[]
  /** This is the tile whose table is open, on this card or another. */
  open?: CountTile
  onPressViewAll: (tile: CountTile) => void
}

export function CountCard({ whole, parts, load, totals, branches, open, onPressViewAll }: Props) {
  const styles = useCountCardStyle()
  // A reload counts as loading too, so old figures give way to spinners, and a retry after a
  // failure shows the tiles again instead of the retry card.
  const isLoading = load.isLoading || load.isReloading
  if (!isLoading && (load.failed || !load.data?.data))
    return (
      <Card>
        <TryAgain load={load} />
      </Card>
    )

  // Draws one row of tiles and, directly beneath it, the table if the open tile is in this row.
  // Tiles are compared by identity, so `open` must be the very object from `whole` or `parts`; a
  // copy would not match.
  const line = (tiles: CountTile[]) => (
    <>
      <View style={styles.tiles}>
        {tiles.map((tile, index) => (
          <Enter key={tile.field} index={index} style={styles.grow}>
            <BoxView
              tile={tile}
              value={totals?.[tile.field]}
              isLoading={isLoading}
              isAll={tile === open}
              onPressViewAll={onPressViewAll}
            />
          </Enter>
        ))}
      </View>
      {open && tiles.includes(open) && (
        <BranchTotals key={open.field} fill={open.tableFill} branches={branchesOf(open, branches ?? [])} />
      )}
    </>
  )
  const slices = parts.map(({ label, field, fill }) => ({
    label,
    value: totals?.[field],
    color: fill,
    amount: getIndianCurrency(totals?.[field]),
  }))
  // A pie needs a `whole` tile, a figure for every part and at least one above zero. Parts of 5
  // and 0 give a pie; 0 and 0 do not, nor do 5 and undefined. Before any totals have arrived this
  // is false, so the pie's spinner appears only while earlier figures are still held.
  const hasPie =
    !!whole && slices.every(({ value }) => value !== undefined) && slices.some(({ value }) => num(value) > 0)

  return (
    <Card>
      {whole && line([whole])}
      {line(parts)}
      {hasPie &&
        (isLoading ? (
          <ActivityIndicator size="large" color={COLORS.primary} />
        ) : (
          <PieChart slices={slices} size={230} />
        ))}
    </Card>
  )
}

type BoxProps = Pick<Props, 'onPressViewAll'> & { tile: CountTile; value?: Figure; isLoading: boolean; isAll: boolean }

/**
 * The toggle for the branch table is left out while loading and for a count that isn't above zero.
 */
function BoxView({ tile, value, isLoading, isAll, onPressViewAll }: BoxProps) {
  const styles = useCountCardStyle()
  const say = useSay()

  return (
    <View style={[styles.tile, { backgroundColor: tile.fill }]}>
      <AppText size={13} color={COLORS.label}>
        {say(tile.label)}
      </AppText>
      {isLoading ? (
        <ActivityIndicator color={tile.spinner} style={styles.spinner} />
      ) : (
        <AppText size={20} fontWeight="semiBold" color={COLORS.black}>
          {getIndianCurrency(value)}
        </AppText>
      )}
      {!isLoading && num(value) > 0 && (
        <BranchesToggle of={tile.label} isOpen={isAll} onPress={() => onPressViewAll(tile)} />
      )}
    </View>
  )
}

/**
 * Picks the tile's own figure out of each branch. With amounts of 4 and 0, a tile with
 * `listsZeros` keeps both branches, and another tile keeps only the first.
 */
const branchesOf = ({ field, listsZeros }: CountTile, branches: Counts[]) =>
  branches
    .map((branch) => ({ name: branch.branch_name, amount: branch[field] }))
    .filter(({ amount }) => listsZeros || num(amount) > 0)

const useCountCardStyle = makeStyle(() => ({
  grow: { flex: 1 },
  tiles: { flexDirection: 'row', gap: 10 },
  tile: { flexGrow: 1, minHeight: 96, padding: 12, borderRadius: 12 },
  spinner: { alignSelf: 'flex-start', marginTop: 6 },
}))
