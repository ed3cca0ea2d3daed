/*
 * Draws a list as a table with columns of fixed percentage widths. One helper, `cells`, builds
 * both the header and the rows, so their columns share the same widths and line up. The header
 * sits outside the scroll view. Below the rows comes either a retry block after a failure or, for
 * a finished list without rows, the caller's empty text.
 */
import type { ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { Plain } from '@/ui/cards/Plain'
import { EmptyView } from '@/ui/controls/EmptyView'
import { useBottomInset } from '@/ui/hooks/useBottomInset'
import type { List } from '@/ui/lists/list'
import { TryAgain } from '@/ui/lists/TryAgain'

/** `width` is a percentage. */
type Column<Row> = { title: Words; width: number; cell: (row: Row, index: number) => ReactNode }

/**
 * `NoInfer` makes `list` alone decide the row type, so the `cell` callbacks are checked against it
 * instead of widening it.
 */
type Props<Row> = {
  columns: Column<NoInfer<Row>>[]
  list: List<Row>
  /** Without this text, a table that has no rows shows only its header. */
  empty?: Words
}

/** The table's header stays in place while its rows scroll. */
export function StripedTable<Row>({ columns, list, empty }: Props<Row>) {
  const styles = useStripedTableStyle()
  const say = useSay()
  const paddingBottom = useBottomInset()
  // The caller passes what to draw for a column, either its title or its cell for one row. Widths
  // are shares of the row, so a table's columns should add up to 100, as in 16 + 64 + 20.
  const cells = (content: (column: Column<Row>) => ReactNode, isHeader?: boolean) =>
    columns.map((column, at) => (
      <View key={at} role={isHeader ? 'columnheader' : 'cell'} style={[styles.cell, { width: `${column.width}%` }]}>
        <Plain
          fontWeight={isHeader ? 'semiBold' : 'regular'}
          color={isHeader ? COLORS.white : COLORS.black}
          style={styles.text}
        >
          {content(column)}
        </Plain>
      </View>
    ))

  // Rows that were already loaded stay visible above the retry block, and `isAlone` is true when
  // there are none. Shading falls on odd indexes, which are the second, fourth and sixth rows.
  return (
    <View role="table" style={styles.table}>
      <View role="row" style={[styles.row, styles.header]}>
        {cells(({ title }) => say(title), true)}
      </View>
      <ScrollView bounces={false} contentContainerStyle={{ paddingBottom }}>
        {list.rows.map((row, index) => (
          <View key={index} role="row" style={[styles.row, index % 2 === 1 && styles.shaded]}>
            {cells(({ cell }) => cell(row, index))}
          </View>
        ))}
        {list.status === 'failed' && (
          <TryAgain load={{ reload: list.more, reason: list.reason }} isAlone={!list.rows.length} />
        )}
        {list.status === 'ready' && !list.rows.length && empty && <EmptyView actionName={empty} />}
      </ScrollView>
    </View>
  )
}

const useStripedTableStyle = makeStyle(({ colors, fs }) => ({
  table: { flex: 1, backgroundColor: colors.mainBg },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 4,
    backgroundColor: colors.white,
  },
  header: { backgroundColor: colors.primary },
  shaded: { backgroundColor: colors.antiFlashWhite },
  cell: { alignItems: 'center', paddingHorizontal: 2, paddingVertical: 6 },
  text: { fontSize: fs(14), textAlign: 'center' },
}))
