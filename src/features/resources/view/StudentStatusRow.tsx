/*
 * Renders one student of a task with a tick box, the read mark and, for staff who may update,
 * buttons for status and remark. The tick is read from and written to the shared store, while the
 * two changes go to callbacks with the row itself, so they concern this student whatever is
 * ticked. The button is exported because the selection bar uses it for the ticked students.
 */
import { useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import type { StudentNoteStatus } from '@/api/endpoints/resources'
import { isSet } from '@/base/format'
import { type TextKey, useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, darken } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { ReadMark } from '@/ui/cards/ReadMark'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { CheckBox } from '@/ui/controls/CheckBox'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'
import type { Ticks } from './ticks'
import { remarkOf, statusOf } from './viewRules'

type Props = CardProps<StudentNoteStatus> & {
  mayUpdate: boolean
  /**
   * The store is passed and not the ticked state, so this prop stays the same object while
   * students are being ticked.
   */
  ticks: Ticks
  changeStatus: (row: StudentNoteStatus) => void
  changeRemark: (row: StudentNoteStatus) => void
}

export function StudentStatusRow({ row, index, ticks, mayUpdate, ...on }: Props) {
  // The snapshot is a boolean, so a tick renders again just the rows whose own state has changed.
  // "Select all" over 20 rows with 19 ticked renders one row for this reason.
  const isSelected = useSyncExternalStore(ticks.watch, () => ticks.get().has(row.id))
  // A missing or empty roll number drops the dash as well: roll 12 gives "12 - " before the name,
  // and no roll gives the name alone.
  const roll = row.student_roll_number?.rollno

  // The touch area of the tick box covers the name but not the line below, so pressing a status or
  // remark button doesn't tick the student.
  return (
    <Enter by="left" duration={400} index={index}>
      <Card style={styles.card}>
        <Touch
          role="checkbox"
          aria-checked={isSelected}
          style={styles.name}
          onPress={() => ticks.tick([row], !isSelected)}
        >
          <CheckBox on={isSelected} />
          <AppText fontWeight="medium" numberOfLines={1} style={styles.shrink}>
            {`${roll ? `${roll} - ` : ''}${row.full_name ?? ''}`}
          </AppText>
        </Touch>
        <View style={styles.line}>
          {mayUpdate && <PillButton {...statusOf(row)} onPress={() => on.changeStatus(row)} />}
          {mayUpdate && (
            <PillButton {...remarkOf(row, 'resources.select-remark')} onPress={() => on.changeRemark(row)} />
          )}
          <ReadMark isRead={isSet(row.is_view)} style={styles.ticks} />
        </View>
      </Card>
    </Enter>
  )
}

type PillProps = { label: TextKey; tint?: string; onPress: () => void }

/**
 * `onPress` is called without arguments on purpose. The selection bar passes `changeStatus` and
 * `changeRemark` directly, and these also accept a row, so a forwarded press event would arrive in
 * the row's place. Without a tint the primary colour is used for background, text and arrow alike.
 */
export function PillButton({ label, tint = COLORS.primary, onPress }: PillProps) {
  const say = useSay()
  return (
    <Touch style={[styles.pill, { backgroundColor: addAlphaToHex(tint, 0.1) }]} onPress={() => onPress()}>
      <AppText size={12} fontWeight="medium" color={darken(tint)} style={styles.shrink}>
        {say(label)}
      </AppText>
      <AppIcon name="chevronDownSolidIcon" size={10} color={tint} />
    </Touch>
  )
}

const styles = StyleSheet.create({
  card: { gap: 2, paddingTop: 4, paddingBottom: 10 },
  name: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrink: { flexShrink: 1 },
  ticks: { marginLeft: 'auto' },
  pill: {
    flexShrink: 1,
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 18,
  },
})
