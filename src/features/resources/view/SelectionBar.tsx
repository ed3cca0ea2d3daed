/*
 * Counts the ticked students among the rows on show and offers the actions for them. The ticks
 * live in a store shared with the rows, so this bar subscribes to it and renders again on its own,
 * without its parent.
 */
import { useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import type { StudentNoteStatus } from '@/api/endpoints/resources'
import { useSay } from '@/base/texts/words'
import { AppText } from '@/ui/controls/AppText'
import { TickLine } from '@/ui/controls/CheckBox'
import { PillButton } from './StudentStatusRow'
import type { Ticks } from './ticks'
import { isSubmitted } from './viewRules'

type Props = Record<'changeStatus' | 'changeRemark' | 'filterByRead', () => void> & {
  /** Only the rows that the search leaves are counted and chosen. */
  rows: StudentNoteStatus[]
  /**
   * Tells whether the unsearched list has students, so "select all" doesn't vanish just because a
   * search matches nobody.
   */
  hasStudents: boolean
  mayUpdate: boolean
  ticks: Ticks
}

export function SelectionBar({ rows, hasStudents, mayUpdate, ticks, ...on }: Props) {
  const say = useSay()
  // The snapshot is a number, so a change of ticks that leaves the count alone causes no render. A
  // filtered array would be new on each call, which `useSyncExternalStore` would take for an
  // endless change. With 5 ticks of which the search leaves 2, the count is 2.
  const count = useSyncExternalStore(ticks.watch, () => rows.filter(({ id }) => ticks.get().has(id)).length)
  const hasAll = count === rows.length
  // The change buttons need both the right to update and at least one ticked row on show.
  const mayChange = mayUpdate && count > 0
  return (
    <View style={styles.bar}>
      <View style={styles.all}>
        {hasStudents && (
          <TickLine
            label={hasAll ? 'unselect_all' : 'select_all'}
            on={hasAll}
            onPress={() => ticks.tick(rows, !hasAll)}
          />
        )}
        {count > 0 && <AppText size={12}>{`( ${count} ${say('selected')} )`}</AppText>}
      </View>
      <View style={styles.buttons}>
        {mayChange && <PillButton label="resources.change_status" onPress={on.changeStatus} />}
        {mayChange && rows.every(isSubmitted) && (
          <PillButton label="resources.select-remark" onPress={on.changeRemark} />
        )}
        <PillButton label="read_status" onPress={on.filterByRead} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  all: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  buttons: { maxWidth: '55%', gap: 6 },
})
