/*
 * Shows a student's lectures and exams for one day, in two tabs under a strip of days. A single
 * request brings both kinds. They are merged into one list of tagged entries, then split again by
 * tag for the tabs, so both tabs share one loading state, one failure and one refresh.
 */
import { useGetSchedulesMutation, type StudentLecture, type StudentScheduleExam } from '@/api/endpoints/attendance'
import { timeRange, wire } from '@/base/dates'
import { useAuthState } from '@/session/useAuthState'
import { TabPages } from '@/ui/controls/TabPages'
import { useDay } from '@/ui/hooks/useDay'
import { useHeader } from '@/ui/hooks/useHeader'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import { StripCalendar } from '@/ui/selection/StripCalendar'
import { TimeTableSlotCard } from '../timetables/TimeTableSlotCard'
import { ExamItemCard } from './ExamItemCard'

/**
 * The tag tells `EntryCard` which of the two shapes it holds, and is also the name of the tab.
 */
type Entry = { tab: 'lectures'; lecture: StudentLecture } | { tab: 'exams'; exam: StudentScheduleExam }

export default function Schedules() {
  const { userId } = useAuthState()
  const [date, setDate] = useDay()
  useHeader('schedules')
  const list = useWholeList({
    call: useGetSchedulesMutation(),
    body: { studentId: userId, date: wire(date, 'MM-DD-YYYY') },
    // Either part may be missing from the reply and then counts as empty. Three lectures and no
    // `examList` give three entries, all in the first tab.
    read: ({ schedule, examList }): Entry[] => [
      ...(schedule ?? []).map((lecture) => ({ tab: 'lectures' as const, lecture })),
      ...(examList ?? []).map((exam) => ({ tab: 'exams' as const, exam })),
    ],
  })

  // Each title does three jobs: it names the tab, picks its rows and selects the text for an empty
  // list. It must therefore match the tags in `Entry` exactly.
  const tabs = (['lectures', 'exams'] as const).map((title) => {
    const rows = list.rows.filter(({ tab }) => tab === title)
    return { title, page: <ListScreen list={{ ...list, rows }} card={EntryCard} empty={title} /> }
  })
  return (
    <>
      <StripCalendar selectedDate={date} onDatePress={setDate} />
      <TabPages tabs={tabs} />
    </>
  )
}

function EntryCard({ row }: CardProps<Entry>) {
  if (row.tab === 'exams') return <ExamItemCard exam={row.exam} />
  const { subjectName, batchName, facultyName, startTime, endTime } = row.lecture
  return (
    <TimeTableSlotCard {...{ subjectName, batchName, facultyName }} time={timeRange(startTime?.date, endTime?.date)} />
  )
}
