import { useState } from 'react'
import { View } from 'react-native'
import { getFullName } from '@/base/format'
import type { Id } from '@/base/people'
import type { Words } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { useFind } from '../lists/useFind'
import { FindBox } from '../pickers/OptionList'
import { ApplyBar } from './ApplyBar'
import { ListSelect, type ListSelectProps, type SelectListItem } from './ListSelect'
import { useChoiceScreen } from './useChoiceScreen'

/** The previous choice is a row, several rows, or their ids. */
export type Selected<Row> = Partial<Row> | (Partial<Row> | Id)[] | null

type Props<Row> = Omit<ListSelectProps<Row>, 'selectedItem' | 'onSelectItem' | 'shown'> & {
  title: Words
  /** With this placeholder, the page gets a box that searches the rows' names. */
  search?: Words
  selected?: Selected<Row>
  /** This receives the chosen row or rows. If nothing was touched, it receives `selected` unchanged. */
  onApply?(choice: Row | Row[]): void
  hasFooter?: boolean
}

const nameOf = ({ name, firstName, lastName }: SelectListItem) => name ?? getFullName(firstName, lastName)

/** Apply returns the chosen rows and goes back, whereas Cancel only goes back. */
export function SelectionPage<Row extends SelectListItem>({
  title,
  search,
  selected,
  onApply,
  hasFooter = true,
  ...list
}: Props<Row>) {
  const styles = useSelectionPageStyle()
  const leave = useChoiceScreen(title)
  const find = useFind<Row>(list.items ?? [], { by: nameOf, wait: 500 })
  const [choice, setChoice] = useState(selected)
  const ids = Array.isArray(choice) ? choice.map((row) => (typeof row === 'object' ? row.id : row)) : choice?.id

  function answer() {
    if (ids != null) onApply?.(choice as Row | Row[])
  }

  return (
    <View style={styles.page}>
      {search && <FindBox find={find} placeholder={search} />}
      <ListSelect
        {...list}
        shown={find.shown}
        selectedItem={ids as Id | Id[]}
        onSelectItem={(_ids, rows) => setChoice(rows)}
      />
      {hasFooter && <ApplyBar other={{ label: 'cancel', onPress: () => leave() }} onApply={() => leave(answer)} />}
    </View>
  )
}

const useSelectionPageStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
}))
