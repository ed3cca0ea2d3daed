/*
 * Lists the student's exams of today, taken from the `today` part of the same reply that holds the
 * upcoming ones. Pressing a card leads to the result or to the exam's details.
 */
import { useNavigation } from '@react-navigation/native'
import { useGetOnlineExamListMutation, type StudentExamRow } from '@/api/endpoints/onlineExams'
import { ROUTES } from '@/base/routes'
import { useAuthState } from '@/session/useAuthState'
import { useReturn } from '@/ui/hooks/useReturn'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { StudentOnlineExamCard } from './StudentOnlineExamCard'

export default function ExamsToday() {
  const { userId } = useAuthState()
  const { navigate } = useNavigation()
  const call = useGetOnlineExamListMutation()
  const list = useWholeList({ call, body: { student_id: userId }, read: (reply) => reply.data?.today })
  useReturn(list.refresh)

  function goToExamDetails({ id, start_time, end_time, result }: StudentExamRow): void {
    // A result means that the exam was taken. `from: 'list'` makes the result page go back by one
    // step and leave out the congratulations. The details page needs both times to tell whether
    // the exam may start.
    if (result) navigate(ROUTES.studentOnlineExamResult, { id, from: 'list' })
    else navigate(ROUTES.studentOnlineExamDetails, { id, start_time, end_time })
  }

  return (
    <ListScreen
      list={list}
      card={StudentOnlineExamCard}
      on={{ goToExamDetails }}
      empty="online_exam_for_today"
      reloadsRights
    />
  )
}
