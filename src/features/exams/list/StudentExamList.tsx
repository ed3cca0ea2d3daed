/*
 * Shows a student's exams with filters for exam type, status and period. The chosen status is
 * translated into request fields, which go to the shared list hook along with the other filters.
 * Its cards can open an exam or save its result as a PDF.
 */
import { useNavigation } from '@react-navigation/native'
import { useDownloadExamResultMutation, type ExamRecord } from '@/api/endpoints/exams'
import { ROUTES } from '@/base/routes'
import { usePlace } from '@/session/scope'
import { savePdf } from '@/ui/files/savePdf'
import { EXAM_TYPE, PERIOD } from '@/ui/filters/commonChips'
import { FilterRow } from '@/ui/filters/FilterPanel'
import { useFilters, type FilterRule } from '@/ui/filters/useFilters'
import { ListScreen } from '@/ui/lists/ListScreen'
import { StudentExamCard } from './ExamListCard'
import { useExamList } from './useExamList'

/**
 * The values here are the keys of STATUS_FIELDS, so an item added to one needs its entry in the
 * other.
 */
const STATUS = {
  id: 'examStatus',
  name: 'exam.exam_status',
  title: 'exam.select_exam_status',
  items: [
    { value: 1, label: 'exam.marks_published' },
    { value: 2, label: 'exam.result_declared' },
  ],
} as const satisfies FilterRule
/**
 * Key 0 stands for no chosen status and adds no field. Choosing 2 sends only result_declared,
 * without mark_published.
 */
const STATUS_FIELDS = { 0: {}, 1: { mark_published: 1 }, 2: { result_declared: 1 } } as const

export default function StudentExamList() {
  const place = usePlace()
  const { navigate } = useNavigation()
  const filters = useFilters([EXAM_TYPE, STATUS, PERIOD])
  const list = useExamList(filters.values, STATUS_FIELDS[filters.values.examStatus?.value ?? 0])
  const [askSheet] = useDownloadExamResultMutation()

  // The marks flag travels with the id, so the details screen has it from the start.
  const view = ({ id, exam_marks_enable_for_student }: ExamRecord) =>
    navigate(ROUTES.studentExamDetails, { examId: id, exam_marks_enable_for_student })
  // The exam's id is sent as exam_name_id. A missing type leaves a bare underscore, so the exam
  // 'Unit' is saved as 'Unit_'.
  const download = ({ id, exam_name, exam_type_name }: ExamRecord) =>
    savePdf(askSheet({ ...place, exam_name_id: id }), `${exam_name}_${exam_type_name ?? ''}`)

  return (
    <ListScreen
      title="exam_list"
      buttons={[{ icon: 'examIcon', label: 'upcoming_exam', onPress: () => navigate(ROUTES.upcomingExam) }]}
      filters={<FilterRow filters={filters} />}
      list={list}
      card={StudentExamCard}
      on={{ view, download }}
      empty="exams"
    />
  )
}
