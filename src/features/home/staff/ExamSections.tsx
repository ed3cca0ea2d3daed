/*
 * Shows two exam cards, one on whether marks are entered and one on upcoming exams. Both send the
 * same request through `useExams`, each with its own period, and give the resulting list to
 * `StaffSection` with a constant table. Pressing a row in either card opens that exam's details.
 */
import dayjs from 'dayjs'
import { useGetNewExamListMutation, type ExamRecord } from '@/api/endpoints/exams'
import { DATE_FORMAT, showDate, wire, type DateRange } from '@/base/dates'
import { num } from '@/base/format'
import { navigation } from '@/base/navigation'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { firstDayOnly, PeriodField } from '../FilterField'
import type { SectionProps } from '../HomePage'
import { bracketed, fromToday, joined, WEEK } from '../lines'
import { Line, NameLines, Tag } from '../pieces'
import { StaffSection, type Table } from './StaffSection'
import { nested, periodQuery, useChoice, useSectionList } from './useSectionList'

const ALL_MARKS_ENTERED = 3

// `updatePage` has nothing to do, because coming back reloads the dashboard anyway.
const gotoExam = ({ id }: ExamRecord) => navigation.navigate(ROUTES.examDetails, { examId: id, updatePage: () => {} })

/**
 * Each call creates its own mutation and list, so the two cards load, page and fail separately.
 */
const useExams = (period: DateRange, refreshCount: number) =>
  useSectionList({
    call: useGetNewExamListMutation(),
    read: (reply) => nested(reply, 'recordsTotal'),
    query: periodQuery(period),
    refreshCount,
  })

function MarksState({ row }: { row: ExamRecord }) {
  const styles = useExamMarksStyle()
  // A `result_status` of 3 or more gives the green tag, and 2 gives the red one.
  const isEntered = num(row.result_status) >= ALL_MARKS_ENTERED
  return (
    <Tag
      fill={addAlphaToHex(isEntered ? COLORS.green : COLORS.toastError, 0.7)}
      size={12}
      fontWeight="semiBold"
      color={COLORS.white}
      box={styles.state}
    >
      {isEntered ? 'Entered' : 'Not Entered'}
    </Tag>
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
  // The default applies only while no period is chosen. It is worked out at each render, so an
  // untouched filter isn't tied to the day on which the card was mounted.
  const [period = fromToday(), setPeriod, choices] = useChoice<DateRange>()
  // Adding the two counts makes a rise in either one change the sum: a refresh count of 2 with no
  // choices gives 2, and the first choice makes it 3.
  const list = useExams(period, refreshCount + choices)
  return (
    <StaffSection
      icon="filePen"
      title="dashboard.exam-marks"
      emptyWord="exams"
      height={390}
      filters={<PeriodField period={period} tell={(first, last) => `${first} to ${last}`} onChoose={setPeriod} />}
      list={list}
      table={MARKS}
      onRowPress={gotoExam}
    />
  )
}

function ExamDays({ row }: { row: ExamRecord }) {
  const say = useSay()
  // Cutting to ten characters keeps the date of an ISO timestamp and drops the time, so a time
  // zone can't move the day.
  const days = [row.start_date, row.end_date].map((date) => showDate(date?.slice(0, 10), DATE_FORMAT.DD_MM))
  return (
    <Line size={12} numberOfLines={2}>
      {joined(days, ` ${say('to')} `)}
    </Line>
  )
}

/**
 * The widths are flex weights and needn't add up to 100. Here 62 and 34 give the first column
 * about 65% of the room.
 */
const UPCOMING: Table<ExamRecord> = {
  zebra: 0.4,
  isPlain: true,
  columns: [
    {
      title: 'exam.exam',
      width: 62,
      Cell: ({ row }) => <NameLines name={row.exam_name} under={joined([row.class_name, row.batch_name], ', ')} />,
    },
    { title: 'date', width: 34, Cell: ExamDays },
  ],
}

export function UpcomingExams({ refreshCount }: SectionProps) {
  const [period = fromToday(WEEK), setPeriod, choices] = useChoice<DateRange>()
  // The request reaches a week past the chosen end, so an end of 10 March asks for exams up to 17
  // March. The longer range stays out of `period`, because the filter would otherwise receive the
  // extended end.
  const weekAfter = wire(dayjs(period.endDate).add(WEEK, 'day'))
  const list = useExams({ ...period, endDate: weekAfter }, refreshCount + choices)
  return (
    <StaffSection
      icon="filePen"
      title="dashboard.upcoming-exams"
      emptyWord="exams"
      height={400}
      filters={<PeriodField period={period} tell={firstDayOnly} onChoose={setPeriod} />}
      list={list}
      table={UPCOMING}
      onRowPress={gotoExam}
    />
  )
}

/**
 * The fixed width keeps the tag the same size for both of its texts.
 */
const useExamMarksStyle = makeStyle(() => ({
  state: { width: 100, alignSelf: 'center', alignItems: 'center', paddingHorizontal: 0, borderRadius: 20 },
}))
