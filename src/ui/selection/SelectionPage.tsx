import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { Id } from '@/base/people'
import { makeStyle } from '@/base/theme'
import { ApplyBar } from './ApplyBar'
import { ListSelect, type ListSelectProps, type SelectListItem } from './ListSelect'
import { useChoiceScreen } from './useChoiceScreen'

/** What was chosen before: a row, or several rows or their ids. */
export type Selected<Row> = Partial<Row> | (Partial<Row> | Id)[] | null

type Props<Row> = Omit<ListSelectProps<Row>, 'selectedItem' | 'onSelectItem'> & {
  title: string
  selected?: Selected<Row>
  /** hears the row, in multiple choice the rows; when nothing was touched, `selected` as it came */
  onApply?(choice: Row | Row[]): void
  hasFooter?: boolean
}

/** A whole screen to choose rows on: Apply answers and goes back, Cancel only goes back. */
export function SelectionPage<Row extends SelectListItem>({
  title,
  selected,
  onApply,
  hasFooter = true,
  ...list
}: Props<Row>) {
  const style = useSelectionPageStyle()
  const { t } = useTranslation()
  const leave = useChoiceScreen(title)
  const [choice, setChoice] = useState(selected)
  const ids = Array.isArray(choice) ? choice.map((row) => (typeof row === 'object' ? row.id : row)) : choice?.id

  function answer() {
    if (ids != null) onApply?.(choice as Row | Row[])
  }

  return (
    <View style={style.page}>
      <ListSelect {...list} selectedItem={ids as Id | Id[]} onSelectItem={(_ids, rows) => setChoice(rows)} />
      {hasFooter && <ApplyBar other={{ label: t('cancel'), onPress: () => leave() }} onApply={() => leave(answer)} />}
    </View>
  )
}

const useSelectionPageStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
}))
