/*
 * Shows the exams to staff, filtered by section, class, batches, subjects, exam type and period.
 * The filter values become the query of the shared list hook, and the list that comes back is
 * handed to the actions, so that a change made from a card can reload or patch it. The add button
 * depends on the right to create exams.
 */
import { useNavigation } from '@react-navigation/native'
import examsApi from '@/api/endpoints/exams'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { EXAM_TYPE, PERIOD } from '@/ui/filters/commonChips'
import { useFilters } from '@/ui/filters/useFilters'
import { ListScreen } from '@/ui/lists/ListScreen'
import { BATCH, CLASS, SECTION, SUBJECT } from '@/ui/selection/levels'
import { useAudience, type Level } from '@/ui/selection/useAudience'
import { idsOf, optionsFrom } from '@/ui/selection/useOptions'
import { ExamListCard } from './ExamListCard'
import { useExamActions } from './useExamActions'
import { useExamList } from './useExamList'

/**
 * Only the first group of the reply is read; if it is absent there are no options.
 */
const subjectsOfClass = optionsFrom(
  examsApi.endpoints.getMultipleExamSubjectList,
  ({ place, ids }) => ({ ...place, class_id: ids('class'), activity_log: 1 as const }),
  (reply) => reply.data?.[0]?.subjects?.map(({ id, subject_name }) => ({ value: id, label: subject_name })),
)

/**
 * Subjects are loaded by class, not by batch. They therefore need what the batch needs, and a
 * change of batch clears nothing.
 */
const LEVELS = [
  SECTION,
  CLASS,
  { ...BATCH, many: true, clears: [] },
  { ...SUBJECT, many: true, needs: BATCH.needs, load: subjectsOfClass },
] as const satisfies Level[]

export default function TeacherExamList() {
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const filters = useFilters([...useAudience(LEVELS).chips, EXAM_TYPE, PERIOD])
  const chosen = filters.values
  // A section or class that isn't chosen is sent as empty text, so the keys are present in each
  // query.
  const list = useExamList(chosen, {
    section_id: chosen.section?.value ?? '',
    class_id: chosen.class?.value ?? '',
    batch_id: idsOf(chosen.batch),
    subject_ids: idsOf(chosen.subject),
  })
  const actions = useExamActions(list)
  // The form page receives the list's reload, so the list can be refreshed from there.
  const add = () => navigate(ROUTES.createMultiExam, { updatePage: list.reload })

  return (
    <ListScreen
      title="exam_list"
      add={can('exams', 'has_create') && add}
      filters={filters}
      list={list}
      card={ExamListCard}
      on={actions}
      empty="exams"
    />
  )
}
