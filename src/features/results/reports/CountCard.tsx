import { ActivityIndicator, ScrollView, View } from 'react-native'
import type { Figure, ServerReply } from '@/api/replies'
import { getIndianCurrency, num } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { PieChart } from '@/ui/charts/PieChart'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'
import { TryAgain } from '@/ui/lists/TryAgain'
import type { CountTile, CountTiles } from './countTiles'

type Counts = Partial<Record<string, Figure>>

type Props = CountTiles & {
  load: { data?: ServerReply; isLoading: boolean; isReloading: boolean; failed: boolean; reload: () => void }
  totals?: Counts
  branches?: Counts[]
  /** The tile whose table is open, on this card or another. */
  open?: CountTile
  onPressViewAll: (tile: CountTile) => void
}

export function CountCard({ whole, parts, load, totals, branches, open, onPressViewAll }: Props) {
  const style = useCountCardStyle()
  const isLoading = load.isLoading || load.isReloading
  if (!isLoading && (load.failed || !load.data?.data))
    return (
      <Card>
        <TryAgain onPress={load.reload} />
      </Card>
    )

  const line = (tiles: CountTile[]) => (
    <>
      <View style={style.tiles}>
        {tiles.map((tile, index) => (
          <Enter key={tile.field} index={index} style={style.grow}>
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
      {open && tiles.includes(open) && <BranchTable key={open.field} tile={open} branches={branches ?? []} />}
    </>
  )
  const slices = parts.map(({ label, field, fill }) => ({
    label,
    value: totals?.[field],
    color: fill,
    amount: getIndianCurrency(totals?.[field]),
  }))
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

function BoxView({ tile, value, isLoading, isAll, onPressViewAll }: BoxProps) {
  const style = useCountCardStyle()
  const say = useSay()
  const color = isAll ? COLORS.primary : COLORS.black
  return (
    <View style={[style.tile, { backgroundColor: tile.fill }]}>
      <AppText size={13} color={COLORS.label}>
        {say(tile.label)}
      </AppText>
      {isLoading ? (
        <ActivityIndicator color={tile.spinner} style={style.spinner} />
      ) : (
        <AppText size={20} fontWeight="semiBold" color={COLORS.black}>
          {getIndianCurrency(value)}
        </AppText>
      )}
      {!isLoading && num(value) > 0 && (
        <Touch
          aria-label={`${say('view-all')}: ${say(tile.label)}`}
          aria-expanded={isAll}
          hitSlop={14}
          style={style.viewAll}
          onPress={() => onPressViewAll(tile)}
        >
          <AppText size={12} fontWeight="medium" color={color}>
            {say('view-all')}
          </AppText>
          <AppIcon name={isAll ? 'chevronDownSolidIcon' : 'chevronRightSolidIcon'} size={10} color={color} />
        </Touch>
      )}
    </View>
  )
}

function BranchTable({ tile, branches }: { tile: CountTile; branches: Counts[] }) {
  const style = useCountCardStyle()
  const say = useSay()
  const line = (name: Figure | undefined, count: string, fontWeight?: 'semiBold') => (
    <View style={style.line}>
      <AppText size={13} fontWeight={fontWeight} numberOfLines={1} style={style.grow}>
        {name}
      </AppText>
      <AppText size={13} fontWeight={fontWeight}>
        {count}
      </AppText>
    </View>
  )
  return (
    <Enter by="left" style={[style.table, { backgroundColor: tile.tableFill }]}>
      {line(say('fees-dashboard.branch-name'), say('total'), 'semiBold')}
      <ScrollView nestedScrollEnabled persistentScrollbar style={style.lines}>
        {branches
          .filter((branch) => tile.listsZeros || num(branch[tile.field]) > 0)
          .map((branch, at) => (
            <View key={at}>{line(branch.branch_name, getIndianCurrency(branch[tile.field]))}</View>
          ))}
      </ScrollView>
    </Enter>
  )
}

const useCountCardStyle = makeStyle(({ colors }) => ({
  grow: { flex: 1 },
  tiles: { flexDirection: 'row', gap: 10 },
  tile: { flexGrow: 1, minHeight: 96, padding: 12, borderRadius: 12 },
  spinner: { alignSelf: 'flex-start', marginTop: 6 },
  viewAll: { alignSelf: 'flex-end', marginTop: 'auto', flexDirection: 'row', alignItems: 'center', gap: 4 },
  table: { paddingVertical: 4, borderRadius: 12 },
  lines: { maxHeight: 130, borderTopWidth: 1, borderColor: colors.darkGray },
  line: { flexDirection: 'row', gap: 10, paddingHorizontal: 12, paddingVertical: 6 },
}))
