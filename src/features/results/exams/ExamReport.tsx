/*
 * Shows a student's exam results for a period picked on a calendar. The route may supply the first
 * period, and day presses change it afterwards. The marks on the calendar and the period of the
 * request are kept apart: clearing the marks leaves the last period in the request. Pressing a
 * card's link opens the result list for that exam.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { useGetExamResultsMutation, type ExamResultEntry } from '@/api/endpoints/results'
import { convertDate, DATE_FORMAT, wire } from '@/base/dates'
import { ROUTES } from '@/base/routes'
import { useAuthState } from '@/session/useAuthState'
import { Card } from '@/ui/cards/Card'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { MonthCalendar } from '@/ui/selection/MonthCalendar'
import { periodMarks, tapPeriod } from '@/ui/selection/period'
import { ExamReportCard } from './ExamReportCard'

type Params = { startD?: string; endD?: string; metaData?: object }

export default function ExamReport({ route }: StaticScreenProps<Params | undefined>) {
  const { userId } = useAuthState()
  const { navigate } = useNavigation()
  const [period, setPeriod] = useState({
    startDate: convertDate(route.params?.startD),
    endDate: convertDate(route.params?.endD),
  })
  const [isMarked, setMarked] = useState(true)
  // The calendar and `tapPeriod` both get null while nothing is marked, so the next press doesn't
  // build on the old period that the list still uses.
  const marked = isMarked ? period : null
  // The request reads `period` and not `marked`, so it has dates even when no day is marked.
  const list = useWholeList({
    call: useGetExamResultsMutation(),
    body: {
      studentId: userId ?? '',
      startDate: wire(period.startDate, DATE_FORMAT.DD_MM_YYYY),
      endDate: wire(period.endDate, DATE_FORMAT.DD_MM_YYYY),
    },
    read: (reply) => reply.examResult,
  })

  // Unmarking the only marked day keeps the period, so that its cards stay.
  function onDayPress(day: string) {
    const next = tapPeriod(marked, day)
    setMarked(!!next)
    if (next) setPeriod(next)
  }
  // The marks travel along as parameters because the result list shows them from there and not
  // from its own reply.
  const goToViewResult = ({ examId, totalMarks, passingMarks }: ExamResultEntry) =>
    navigate(ROUTES.resultList, { examId, totalMarks, passingMarks })

  return (
    <ListScreen
      title="exam_report"
      top={
        <Card>
          <MonthCalendar marks={periodMarks(marked)} maxDate={wire(new Date())} onDayPress={onDayPress} />
        </Card>
      }
      list={list}
      card={ExamReportCard}
      on={{ goToViewResult }}
      empty="exam_report"
    />
  )
}
