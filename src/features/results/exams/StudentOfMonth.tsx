/*
 * Lists the students of the month by passing each group in the reply to a `MonthWinners` card.
 */
import { useGetStudentOfMonthMutation } from '@/api/endpoints/results'
import { useAuthState } from '@/session/useAuthState'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { MonthWinners } from './MonthWinners'

export default function StudentOfMonth() {
  const { userId } = useAuthState()
  // The request is tied to the user's id; while there is none, the body is undefined instead of an
  // object with a blank id.
  const list = useWholeList({
    call: useGetStudentOfMonthMutation(),
    body: userId ? { studentId: userId } : undefined,
    read: (reply) => reply.studentDetails,
  })
  return (
    <ListScreen
      title="student_of_month"
      list={list}
      card={MonthWinners}
      rowStyle={{ paddingVertical: 6 }}
      empty="student_of_month"
    />
  )
}
