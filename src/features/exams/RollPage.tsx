/*
 * Joins a paged list with a save bar, for screens where something is entered for each student. The
 * list supplies the loaded rows, while the `filled` store holds the rows with their entries.
 * `FilledCard` stands between the two and draws the screen's own card with the entered row.
 */
import { useMemo, useSyncExternalStore, type ComponentProps, type ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Store } from '@/base/createStore'
import type { Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useHeader } from '@/ui/hooks/useHeader'
import { PagedList, type CardProps, type PagedListProps } from '@/ui/lists/PagedList'
import { SaveBar } from '@/ui/lists/SaveBar'

type Props<Row, On> = PagedListProps<Row, On> &
  ComponentProps<typeof SaveBar> & { title: Words; list: { filled: Store<Row[]> } }

/** Shows the students to fill in, above the buttons that save them. */
export function RollPage<Row, On extends object>({ title, buttons, card, on, ...page }: Props<Row, On>) {
  useHeader(title)
  const { filled } = page.list
  // The memo keeps `roll` the same object between renders, so the cards don't get a new prop each
  // time.
  const roll = useMemo(() => ({ card, filled }) as Roll<Row>, [card, filled])
  return (
    <View style={styles.page}>
      <PagedList {...page} card={FilledCard<Row>} on={{ ...on, roll }} holdsInput />
      <SaveBar buttons={buttons} />
    </View>
  )
}

type Roll<Row> = { card: ComponentType<CardProps<Row>>; filled: Store<Row[]> }

/** Gives the screen's card its row with what has been entered. */
function FilledCard<Row>({ roll: { card: Card, filled }, ...props }: CardProps<Row, { roll: Roll<Row> }>) {
  // Rows are matched by index, so the store must keep the list's order. A row without an entry
  // falls back to the loaded one. React compares snapshots by identity, so an edit has to put a
  // new object in the store.
  const row = useSyncExternalStore(filled.watch, () => filled.get()[props.index] ?? props.row)
  return <Card {...props} row={row} />
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLORS.mainBg } })
