import { memo, useEffect, useRef, type ComponentType, type ReactNode } from 'react'
import { ScrollView, View, type FlexAlignType } from 'react-native'
import type { IconName } from '@/base/icons'
import { useSay, type Words } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle, SHADOW, useResponsiveScreen } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import type { List } from '@/ui/lists/list'
import { NoRows, ViewAll } from '../pieces'

export type Column<Row> = {
  /** A table without any titles has no header row. */
  title?: Words
  /** The width is the column's share of the row. */
  width: number
  align?: FlexAlignType
  Cell: ComponentType<{ row: Row }>
}

/** Declare a section's table as a constant, so that each row is rendered only once. */
export type Table<Row> = {
  columns: Column<Row>[]
  /** Every second row is tinted grey by this much, from 0 to 1. */
  zebra?: number
  /** When this is set, the header row isn't put in capitals. */
  isPlain?: boolean
  /** The next page is requested when less than this share of the list's height is left to scroll. */
  threshold?: number
}

type ListProps<Row> = {
  list: List<Row>
  table: Table<Row>
  /** This callback must keep its identity between renders. */
  onRowPress?: (row: Row) => void
}

type Props<Row> = ListProps<Row> & {
  icon: IconName
  title: Words
  emptyWord: Words
  /** The height is in design points. */
  height: number
  /** This is the opacity of the title band's colour. */
  tint?: number
  right?: ReactNode
  onViewAll?: () => void
  filters?: ReactNode
}

const placeOf = ({ width, align }: Omit<Column<never>, 'Cell'>) => ({ flex: width, minWidth: 0, alignItems: align })

const loadOf = ({ status, reason, more }: List<unknown>) => ({
  isLoading: status === 'loading' || status === 'idle',
  failed: status === 'failed',
  reason,
  reload: more,
})

/** A section's height is fixed, so that the page doesn't move while the sections fill. */
export function StaffSection<Row>({
  icon,
  title,
  emptyWord,
  height,
  tint = 0.21,
  right,
  onViewAll,
  filters,
  ...rest
}: Props<Row>) {
  const styles = useStaffSectionStyle()
  const { hp } = useResponsiveScreen()
  const say = useSay()
  const { list, table } = rest

  return (
    <View role="region" aria-label={say(title)} style={[styles.card, { height: hp(height) }]}>
      <View style={[styles.band, { backgroundColor: addAlphaToHex(COLORS.primary, tint) }]}>
        <View style={styles.icon}>
          <AppIcon name={icon} size={hp(16)} color={COLORS.primary} />
        </View>
        <AppText role="heading" fontWeight="semiBold" color={COLORS.black} numberOfLines={1} style={styles.title}>
          {say(title)}
        </AppText>
        {right}
        {onViewAll && <ViewAll isPill title={say(title)} onPress={onViewAll} />}
      </View>
      {filters && <View style={styles.filters}>{filters}</View>}
      <View style={styles.frame}>
        {table.columns.some((column) => column.title) && (
          <View style={[styles.row, styles.head]}>
            {table.columns.map((column, at) => (
              <View key={at} style={placeOf(column)}>
                <AppText fontWeight="semiBold" size={11} textTransform={table.isPlain ? 'none' : 'uppercase'}>
                  {column.title && say(column.title)}
                </AppText>
              </View>
            ))}
          </View>
        )}
        {list.rows.length ? (
          <Rows {...rest} />
        ) : (
          <NoRows load={loadOf(list)} emptyWord={emptyWord} style={styles.blank} />
        )}
      </View>
    </View>
  )
}

/**
 * This is a plain scroll view: rows come ten at a time, and nine recycling lists cost more to start than they would
 * save.
 */
function Rows<Row>({ list, table, onRowPress }: ListProps<Row>) {
  const { rows, status, refreshing, more } = list
  const styles = useStaffSectionStyle()
  const view = useRef<ScrollView>(null)
  const place = useRef({ visible: 0, whole: 0, offset: 0, wasNearEnd: false })

  useEffect(() => {
    if (refreshing) view.current?.scrollTo({ y: 0, animated: false })
  }, [refreshing])

  function watchEnd(change: Partial<typeof place.current>) {
    const { visible, whole, offset, wasNearEnd } = Object.assign(place.current, change)
    const isNearEnd = visible > 0 && whole > 0 && whole - offset - visible < (table.threshold ?? 0.2) * visible
    // A failed page is requested again only when the end is reached anew, not at every scroll event there.
    if (isNearEnd && (status === 'ready' || !wasNearEnd)) more()
    place.current.wasNearEnd = isNearEnd
  }

  return (
    <ScrollView
      ref={view}
      nestedScrollEnabled
      scrollEventThrottle={100}
      onLayout={({ nativeEvent }) => watchEnd({ visible: nativeEvent.layout.height })}
      onContentSizeChange={(_width, whole) => watchEnd({ whole })}
      onScroll={({ nativeEvent }) =>
        watchEnd({ offset: nativeEvent.contentOffset.y, whole: nativeEvent.contentSize.height })
      }
    >
      {rows.map((row, index) => (
        <TableRow key={index} row={row} index={index} table={table} onRowPress={onRowPress} />
      ))}
      {status !== 'ready' && <NoRows load={loadOf(list)} style={styles.foot} />}
    </ScrollView>
  )
}

type RowProps<Row> = Omit<ListProps<Row>, 'list'> & { row: Row; index: number }

const TableRow = memo(function TableRow({ row, index, table, onRowPress }: RowProps<unknown>) {
  const styles = useStaffSectionStyle()
  const stripe = { backgroundColor: addAlphaToHex(COLORS.lightGray, index % 2 ? (table.zebra ?? 0) : 0) }
  const look = [styles.row, index > 0 && styles.lined, stripe]
  const cells = table.columns.map(({ Cell, ...column }, at) => (
    <View key={at} style={placeOf(column)}>
      <Cell row={row} />
    </View>
  ))
  return onRowPress ? (
    <Touch style={look} onPress={() => onRowPress(row)}>
      {cells}
    </Touch>
  ) : (
    <View style={look}>{cells}</View>
  )
}) as <Row>(props: RowProps<Row>) => ReactNode

const useStaffSectionStyle = makeStyle(({ colors, hp, fs }) => ({
  card: { borderRadius: 8, backgroundColor: colors.white, ...SHADOW.shadow2 },
  band: {
    height: hp(52),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 10,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  icon: {
    width: hp(32),
    height: hp(32),
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  title: { flex: 1, fontSize: fs(16) },
  filters: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8, marginTop: 10, marginHorizontal: 10 },
  frame: { flex: 1, margin: 10, borderWidth: 1, borderColor: colors.platinumGray, borderRadius: 8, overflow: 'hidden' },
  row: { minHeight: 42, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 8, paddingVertical: 6 },
  head: { minHeight: 0, backgroundColor: addAlphaToHex(colors.gray, 0.3) },
  lined: { borderTopWidth: 1, borderColor: colors.brightGray },
  blank: { flex: 1, height: 'auto' },
  foot: { height: 84 },
}))
