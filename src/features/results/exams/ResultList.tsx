/*
 * Shows the signed-in student's own result for one exam as a striped table. The exam id and the
 * two marks come from the route, the name and roll number from the signed-in user, and the
 * obtained marks from the reply. The request names the exam but no student, so the rows are
 * narrowed down after they arrive.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useGetExamGraphReportMutation } from '@/api/endpoints/results'
import type { Figure } from '@/api/replies'
import { getFullName, sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { useAuthState } from '@/session/useAuthState'
import { useHeader } from '@/ui/hooks/useHeader'
import { useWholeList } from '@/ui/lists/useWholeList'
import { StripedTable } from '../StripedTable'

type Params = {
  examId?: Id
  totalMarks?: Figure
  passingMarks?: Figure
  from?: string
  onRefreshNotification?: () => void
}

export default function ResultList({ route }: StaticScreenProps<Params | undefined>) {
  const { examId, totalMarks, passingMarks } = route.params ?? {}
  const { user, userId, isStudent } = useAuthState()
  useHeader('result_list')
  // A link opens this screen for staff too, and a staff id can equal a student's.
  const ownId = isStudent ? userId || user?.studentId : undefined
  const list = useWholeList({
    call: useGetExamGraphReportMutation(),
    body: { examId },
    // Without an own id, as for staff, every row is dropped. The table gets no `empty` text, so
    // its header then stands alone.
    read: (reply) => reply.examResult?.filter((row) => !!ownId && sameId(row.studentId, ownId)),
  })

  return (
    <StripedTable
      list={list}
      columns={[
        { title: { text: 'No' }, width: 10, cell: () => user?.studentRollNo },
        {
          title: { text: 'Student' },
          width: 36,
          cell: () => getFullName(user?.firstName, user?.middleName, user?.lastName),
        },
        { title: { text: 'Total Marks' }, width: 18, cell: () => totalMarks },
        { title: { text: 'Passing Marks' }, width: 18, cell: () => passingMarks },
        { title: { text: 'Obtain Marks' }, width: 18, cell: (row) => row.obtainMarks },
      ]}
    />
  )
}
