/*
 * Lets the user pick the questions for an exam from those of a subject and its chapters, and hands
 * the picked rows back through a callback from the route.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useGetQuestionListMutation, type McqQuestion } from '@/api/endpoints/onlineExams'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { usePlace } from '@/session/scope'
import { SelectionPage } from '@/ui/selection/SelectionPage'

type Props = StaticScreenProps<{
  subject?: Id
  /**
   * These are ids, whereas the selected items and the callback use whole question rows.
   */
  chapter?: Id[]
  classId?: Id
  selectedItems?: McqQuestion[]
  onQuestionSelect?: (rows: McqQuestion[]) => void
  type?: 'multi'
}>

export default function SelectQuestionList({ route }: Props) {
  // The null defaults make an absent subject or chapter list an explicit null in the request
  // instead of an undefined field.
  const { subject = null, chapter = null, selectedItems = [], onQuestionSelect } = route.params
  const { branch_id } = usePlace()
  const questions = useLoad(useGetQuestionListMutation(), { subjectId: subject, chapter, branchId: branch_id })

  return (
    <SelectionPage<McqQuestion>
      title={{ text: 'Select Question' }}
      items={questions.data}
      load={questions}
      selected={selectedItems}
      onApply={onQuestionSelect}
    />
  )
}
