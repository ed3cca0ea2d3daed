/*
 * Shows how many students of each batch are present or absent for a chosen session and day, and
 * leads from a batch to the screen where its attendance is taken. Session, day and refresh count
 * feed useSectionList, whose list StaffSection draws through the table. The two pickers change the
 * query, and a press on a row hands the shown session and day on to the next screen. The day is
 * kept as a choice that may be missing, and a missing one means today.
 */
import { useCallback, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useGetDashboardAttendanceReportMutation, type BatchAttendanceSummary } from '@/api/endpoints/attendance'
import { showDate, wire } from '@/base/dates'
import { isSet, num } from '@/base/format'
import { navigation } from '@/base/navigation'
import { ROUTES } from '@/base/routes'
import { ATTENDANCE_SESSIONS } from '@/base/tables'
import { type Words, useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { pickDay, pickOne } from '@/ui/dialogs/questions'
import { FilterField } from '../FilterField'
import type { SectionProps } from '../HomePage'
import { joined } from '../lines'
import { Line } from '../pieces'
import { StaffSection, type Column, type Table } from './StaffSection'
import { nested, useChoice, useSectionList } from './useSectionList'

type Batch = BatchAttendanceSummary

/**
 * The rows and the legend both take their colour from here, so they can't drift apart.
 */
const colorOf = (taken: Batch['taken']) => (isSet(taken) ? COLORS.toastSuccess : COLORS.toastError)

/**
 * Makes a narrow column of numbers. It is called while the table is set up, not during a render,
 * so the cells keep their component type.
 */
const count = (title: Words, of: (row: Batch) => number): Column<Batch> => ({
  title,
  width: 20,
  align: 'center',
  Cell: ({ row }) => <Line>{of(row)}</Line>,
})

/**
 * The widths add up to 100: one of 40 and three of 20. Leave counts as absence, and num comes
 * before the sum because counts may arrive as texts: "2" and "1" must give 3, not "21".
 */
const TABLE: Table<Batch> = {
  threshold: 0.4,
  columns: [
    {
      title: 'batch',
      width: 40,
      // A row without a class shows the batch alone, with no arrow before it.
      Cell: ({ row }) => (
        <Line fontWeight="semiBold" textTransform="capitalize" color={addAlphaToHex(colorOf(row.taken), 0.7)}>
          {joined([row.class?.name, row.batch?.name], ' → ')}
        </Line>
      ),
    },
    count({ text: 'Total' }, (row) => num(row.total_students)),
    count({ text: 'Present' }, (row) => num(row.total_present)),
    count({ text: 'Absent' }, (row) => num(row.total_absent) + num(row.total_leave)),
  ],
}

function Labels() {
  const say = useSay()
  return [true, false].map((taken) => (
    <Line key={String(taken)} size={11}>
      <Line size={11} color={colorOf(taken)}>
        ●
      </Line>{' '}
      {say(taken ? 'dashboard.taken' : 'dashboard.not-taken')}
    </Line>
  ))
}

export function AttendanceSection({ refreshCount }: SectionProps) {
  const { can, DT_FORMAT } = useAccess()
  const styles = useAttendanceSection()
  const { t } = useTranslation()
  const today = wire(new Date())
  const [session, setSession] = useState(ATTENDANCE_SESSIONS[0]!)
  // The default is worked out at each render, so without a choice the date moves on with the
  // calendar.
  const [date = today, showDay, choices] = useChoice<string | undefined>()
  // Opening a batch may change its counts, so the rows are hidden until coming back has reloaded them.
  const [leftAt, setLeftAt] = useState<number>()
  // If a batch is opened at a refresh count of 3, leftAt becomes 3 and the query is null. Once the
  // count reaches 4 the two differ, and the query is back. The choices are added to the count so
  // that a change in either reaches the list.
  const list = useSectionList({
    call: useGetDashboardAttendanceReportMutation(),
    read: (reply) => nested(reply, 'recordsFiltered'),
    query: leftAt === refreshCount ? null : { date, session: session.value },
    refreshCount: refreshCount + choices,
  })

  async function openSessionPicker() {
    const chosen = await pickOne({
      title: { text: t('Select Session') },
      items: ATTENDANCE_SESSIONS,
      selected: session.value,
    })
    // A picker closed without a choice leaves both session and day as they were.
    if (!chosen) return
    // A new session starts from today: yesterday in session 1 becomes today in session 2.
    setSession(chosen)
    showDay(undefined)
  }

  async function openDatePicker() {
    // The latest day is worked out at the press, since the last render may date from before
    // midnight.
    const day = await pickDay({ selected: date, max: wire(new Date()) })
    if (!day) return
    // Without a choice the section goes on to the next day, even when it stays open overnight.
    if (can('studentTakePrevAttendance')) showDay(day === today ? undefined : day)
    else showToaster(t('you_dont_have_permission'), 'E')
  }

  // The callback depends on the date and the session, because the next screen must open with the
  // values the rows were shown for.
  const goToTakeAttendance = useCallback(
    ({ batch }: Batch) => {
      // A row without a batch has no id to open, so the press does nothing.
      if (!batch) return
      setLeftAt(refreshCount)
      navigation.navigate(ROUTES.takeAttendance, {
        sessionId: session.value,
        batchId: batch.id,
        batchName: batch.name,
        date,
        // The next screen can call this to drop the chosen day, so that the list is of today on
        // the way back.
        getBatchData: () => showDay(undefined),
      })
    },
    [refreshCount, date, session, showDay],
  )

  return (
    <StaffSection
      icon="userPenSolid"
      title="dashboard.attendance"
      emptyWord="dashboard.attendance"
      height={390}
      right={<Labels />}
      filters={
        <>
          <FilterField
            label={{ text: 'Select Session' }}
            value={t(session.label)}
            style={styles.field}
            onPress={openSessionPicker}
          />
          <FilterField
            label="select_date"
            icon="dashboardDate"
            value={showDate(date, DT_FORMAT)}
            style={styles.field}
            onPress={openDatePicker}
          />
        </>
      }
      list={list}
      table={TABLE}
      onRowPress={goToTakeAttendance}
    />
  )
}

const useAttendanceSection = makeStyle(() => ({ field: { flex: 1 } }))
