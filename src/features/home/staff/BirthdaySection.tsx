/*
 * Lists the birthdays of staff or of students within a period, with a picture, a second line and
 * the date for each person. The "from" prop picks the mutation, the title and the table, while the
 * period and the drawing of a row are shared. The period comes from two quick pills or from the
 * period field, goes into the query and so decides which rows are loaded. Each kind's table turns
 * its own fields into the same shape, so that one component can draw both.
 */
import { View } from 'react-native'
import {
  useGetFacultyBirthdayDatatableMutation,
  useGetStudentBirthdayDatatableMutation,
  type FacultyBirthday,
  type StudentBirthday,
} from '@/api/endpoints/dashboards'
import type { DataTablesReply } from '@/api/paged'
import { showDate, type DateRange } from '@/base/dates'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { Touch } from '@/ui/controls/Touch'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { viewImages } from '@/ui/dialogs/questions'
import { firstDayOnly, PeriodField } from '../FilterField'
import type { SectionProps } from '../HomePage'
import { bracketed, fromToday, WEEK } from '../lines'
import { AccentLine, NameLines, Pill } from '../pieces'
import { StaffSection, type Table } from './StaffSection'
import { atTop, periodQuery, useChoice, useSectionList } from './useSectionList'

/**
 * The type joins both kinds so that they can share a table type, but a row at run time has the
 * fields of its own kind. Each entry in TABLES must read just those.
 */
type Person = FacultyBirthday & StudentBirthday
type Shown = { picture?: string | null; under: string; day?: string | null }

function Birthday({ row, picture, under, day }: Shown & { row: Person }) {
  const { DT_FORMAT } = useAccess()
  const styles = useBirthdaySectionStyle()
  const say = useSay()
  // A missing day must come out as an empty text for the calendar line to be left out. Without a
  // picture the touch is disabled, so the viewer isn't opened with nothing to show.
  const date = showDate(day, DT_FORMAT)
  const viewProfileImage = () => viewImages([picture])
  return (
    <View style={styles.row}>
      <Touch aria-label={say('view_image')} disabled={!picture} onPress={viewProfileImage}>
        <UserAvatar uri={picture} gender={row.gender} width={44} height={44} />
      </Touch>
      <View style={styles.names}>
        <NameLines name={row.full_name} under={under} />
      </View>
      {!!date && <AccentLine icon="calendarRegularIcon" accent={COLORS.primary} text={date} size={12} />}
    </View>
  )
}

/**
 * Called once for each kind as the module loads, so a redraw of the section keeps the same cell
 * components.
 */
const tableOf = (show: (row: Person) => Shown): Table<Person> => ({
  columns: [{ width: 100, Cell: ({ row }) => <Birthday row={row} {...show(row)} /> }],
})
const TABLES = {
  staff: tableOf((row) => ({ picture: row.profile, under: row.role ?? '', day: row.birth_date })),
  student: tableOf((row) => ({ picture: row.image, under: bracketed(row.class_room?.name), day: row.date_of_birth })),
}

export function BirthdaySection({ from = 'staff', refreshCount }: SectionProps & { from?: 'staff' | 'student' }) {
  const styles = useBirthdaySectionStyle()
  // Until a period is chosen it runs from today to today, worked out at each render.
  const [period = fromToday(), setPeriod, choices] = useChoice<DateRange>()
  // Both hooks run on each render, as React needs the same hooks in the same order. Just the one
  // for "from" is passed on.
  const calls = { staff: useGetFacultyBirthdayDatatableMutation(), student: useGetStudentBirthdayDatatableMutation() }
  const list = useSectionList({
    call: calls[from],
    // The reply is typed as Person for either call, so one read serves both.
    read: (reply: DataTablesReply<Person>) => atTop(reply),
    query: periodQuery(period),
    refreshCount: refreshCount + choices,
  })

  // On 1 March, "upcoming" gives 1 to 8 March. A second press gives the same dates in a new
  // object, so the dates are compared and the list is reloaded instead of the period being set
  // again.
  function showNext(days: number) {
    const next = fromToday(days)
    if (next.startDate === period.startDate && next.endDate === period.endDate) list.reload()
    else setPeriod(next)
  }
  const onPressUpcoming = () => showNext(WEEK)
  const onPressToday = () => showNext(0)

  return (
    <StaffSection
      icon="cake"
      title={`dashboard.${from}-birthday`}
      emptyWord={{ text: 'birthday' }}
      height={390}
      filters={
        <>
          <Pill label="dashboard.upcoming-birthdays" style={styles.quick} onPress={onPressUpcoming} />
          <Pill label="dashboard.today" style={[styles.quick, styles.last]} onPress={onPressToday} />
          <PeriodField period={period} tell={firstDayOnly} onChoose={setPeriod} />
        </>
      }
      list={list}
      table={TABLES[from]}
    />
  )
}

/**
 * The automatic margin after the second pill takes up the free width and pushes the period field
 * to the far side.
 */
const useBirthdaySectionStyle = makeStyle(() => ({
  quick: { borderRadius: 6 },
  last: { marginRight: 'auto' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  names: { flex: 1 },
}))
