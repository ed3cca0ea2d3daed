/*
 * Lists the student's upcoming exams from the same request as today's, with cards that can't be
 * opened, since no `goToExamDetails` is passed.
 */
import { useGetOnlineExamListMutation } from '@/api/endpoints/onlineExams'
import { useAuthState } from '@/session/useAuthState'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { StudentOnlineExamCard } from './StudentOnlineExamCard'

export default function UpcomingOnlineExam() {
  const { userId } = useAuthState()
  const call = useGetOnlineExamListMutation()
  const list = useWholeList({ call, body: { student_id: userId }, read: (reply) => reply.data?.upcoming })
  return <ListScreen list={list} card={StudentOnlineExamCard} empty={{ text: 'Online Exam' }} reloadsRights />
}
