import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useGetNewExamListMutation, type ExamRecord } from '@/api/endpoints/exams'
import { DATE_FORMAT, showDate, type DateRange } from '@/app/dates'
import { num } from '@/app/format'
import { navigation } from '@/app/navigation/open'
import { ROUTES } from '@/app/routes'
import { addAlphaToHex, COLORS, makeStyle } from '@/ui/theme'
import { fromToday, PeriodField, periodQuery, WEEK } from './period'
import { bracketed, Line, NameLines } from './pieces'
import { StaffSection, type Table } from './StaffSection'
import { nested, useSectionList, type SectionProps } from './useSectionList'

const ALL_MARKS_ENTERED = 3

// coming back reloads the dashboard anyway
const gotoExam = ({ id }: ExamRecord) => navigation.navigate(ROUTES.examDetails, { examId: id, updatePage: () => {} })

const useExams = (query: object, refreshCount: number) =>
  useSectionList({
    call: useGetNewExamListMutation(),
    read: (reply) => nested(reply, 'recordsTotal'),
    query,
    refreshCount,
  })

function MarksState({ row }: { row: ExamRecord }) {
  const style = useExamMarksStyle()
  const isEntered = num(row.result_status) >= ALL_MARKS_ENTERED
  return (
    <View style={[style.state, { backgroundColor: addAlphaToHex(isEntered ? COLORS.green : COLORS.toastError, 0.7) }]}>
      <Line size={12} fontWeight="semiBold" color={COLORS.white}>
        {isEntered ? 'Entered' : 'Not Entered'}
      </Line>
    </View>
  )
}

const MARKS: Table<ExamRecord> = {
  zebra: 0.2,
  columns: [
    {
      title: 'dashboard.name',
      width: 60,
      Cell: ({ row }) => <NameLines name={row.exam_name} under={bracketed(row.class_name)} />,
    },
    { title: 'status', width: 40, align: 'center', Cell: MarksState },
  ],
}

export function ExamMarks({ refreshCount }: SectionProps) {
  const [period = fromToday(), setPeriod] = useState<DateRange>()
  const list = useExams(periodQuery(period), refreshCount)
  return (
    <StaffSection
      icon="filePen"
      title="dashboard.exam-marks"
      emptyWord="exams"
      height={390}
      filters={<PeriodField isWhole period={period} onChoose={setPeriod} then={list.restart} />}
      list={list}
      table={MARKS}
      onRowPress={gotoExam}
    />
  )
}

function ExamDays({ row }: { row: ExamRecord }) {
  const { t } = useTranslation()
  const days = [row.start_date, row.end_date].map((date) => showDate(date?.slice(0, 10), DATE_FORMAT.DD_MM))
  return (
    <Line size={12} numberOfLines={2}>
      {days.filter(Boolean).join(` ${t('to')} `)}
    </Line>
  )
}

const UPCOMING: Table<ExamRecord> = {
  zebra: 0.4,
  isPlain: true,
  columns: [
    {
      title: 'exam.exam',
      width: 62,
      Cell: ({ row }) => (
        <NameLines name={row.exam_name} under={[row.class_name, row.batch_name].filter(Boolean).join(', ')} />
      ),
    },
    { title: 'date', width: 34, Cell: ExamDays },
  ],
}

export function UpcomingExams({ refreshCount }: SectionProps) {
  const [period = fromToday(WEEK), setPeriod] = useState<DateRange>()
  const list = useExams(periodQuery(period, WEEK), refreshCount)
  return (
    <StaffSection
      icon="filePen"
      title="dashboard.upcoming-exams"
      emptyWord="exams"
      height={400}
      filters={<PeriodField period={period} onChoose={setPeriod} then={list.restart} />}
      list={list}
      table={UPCOMING}
      onRowPress={gotoExam}
    />
  )
}

const useExamMarksStyle = makeStyle(() => ({
  state: { width: 100, alignItems: 'center', paddingVertical: 3, borderRadius: 20 },
}))
