/*
 * Lists today's absent students, each with buttons to call or message the family. The section
 * hands its mutation to useSectionList, which reads the rows from the reply, and StaffSection
 * draws that list through a table of one wide column. A press on a button passes the whole row and
 * the chosen way to reachFamily.
 */
import { View } from 'react-native'
import { useGetTodaysAbsentStudentMutation, type AbsentStudentRecord } from '@/api/endpoints/dashboards'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { IconButton } from '@/ui/controls/Touch'
import type { SectionProps } from '../HomePage'
import { Line } from '../pieces'
import { reachFamily } from './reachFamily'
import { StaffSection, type Table } from './StaffSection'
import { nested, useSectionList } from './useSectionList'

/**
 * The const assertion keeps each way as a literal type, so the value passed to reachFamily is
 * checked as "call" or "whatsapp" and not as any text.
 */
const BUTTONS = [
  { way: 'call', label: 'call', icon: 'phoneSolidIcon', color: COLORS.toastError },
  { way: 'whatsapp', label: 'whatsapp', icon: 'whatsappIcon', color: COLORS.toastSuccess },
] as const

function AbsentStudent({ row }: { row: AbsentStudentRecord }) {
  // The name is a Line inside a Line, so both flow as one text and are cut off together. Below it
  // the room takes the free width, which keeps the buttons at the right edge. The student's name
  // in each button's label tells the rows apart for a screen reader.
  const styles = useAttendanceReportSectionStyle()
  const say = useSay()
  return (
    <>
      <Line fontWeight="semiBold">
        {say('name')} :{' '}
        <Line fontWeight="medium" textTransform="capitalize">
          {row.name}
        </Line>
      </Line>
      <View style={styles.line}>
        <Line size={12} style={styles.room}>
          {say('class')} : {row.class_name}, {say('batch')} : {row.batch_name}
        </Line>
        {BUTTONS.map(({ way, label, icon, color }) => (
          <IconButton
            key={way}
            icon={icon}
            label={`${say(label)}, ${row.name ?? ''}`}
            size={13}
            color={color}
            opacity={0.3}
            hitSlop={10}
            style={[styles.button, { backgroundColor: addAlphaToHex(color, 0.2) }]}
            onPress={() => reachFamily(row, way)}
          />
        ))}
      </View>
    </>
  )
}

/**
 * The table is made once, outside the component. A cell made anew during each render would be a
 * new component type to React, which would then rebuild the rows.
 */
const TABLE: Table<AbsentStudentRecord> = { zebra: 0.2, columns: [{ width: 100, Cell: AbsentStudent }] }

export function AttendanceReportSection({ refreshCount }: SectionProps) {
  const call = useGetTodaysAbsentStudentMutation()
  const list = useSectionList({ call, read: (reply) => nested(reply, 'recordsFiltered'), refreshCount })
  return (
    <StaffSection
      icon="userClock"
      title="dashboard.today-absent-stud"
      emptyWord="student"
      height={390}
      list={list}
      table={TABLE}
    />
  )
}

const useAttendanceReportSectionStyle = makeStyle(({ hp }) => {
  // The buttons grow with the screen but don't get smaller than 25, and a radius as long as the
  // side makes them round.
  const side = Math.max(25, hp(25))
  return {
    line: { flexDirection: 'row', alignItems: 'center', gap: 20 },
    room: { flex: 1 },
    button: { width: side, height: side, borderRadius: side, alignItems: 'center', justifyContent: 'center' },
  }
})
