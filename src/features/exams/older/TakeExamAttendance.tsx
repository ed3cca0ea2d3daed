/*
 * Loads the students of one exam, lets the user set each one's status, and saves the whole roll in
 * one request. `useRoll` fetches the rows and keeps the edited copy in `filled`. A card writes to
 * that copy through `patch`, and saving reads it back. The SMS question comes before the request,
 * and without an answer nothing is sent.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useGetExamAttenStudListMutation, useSaveAttenForExamMutation, type ExamAttenStud } from '@/api/endpoints/exams'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { usePlace } from '@/session/scope'
import { askSmsTarget } from '@/ui/dialogs/questions'
import { useAction } from '@/ui/hooks/useAction'
import type { List } from '@/ui/lists/list'
import type { CardProps } from '@/ui/lists/PagedList'
import { PresenceCard } from '../PresenceCard'
import { RollPage } from '../RollPage'
import { useRoll } from '../useRoll'
import { attendanceDetails, inRollOrder, nameOf } from './olderExam'

type Props = StaticScreenProps<{ examId: Id; hasAttendance?: boolean; examName?: string; onRefresh?: () => void }>

export default function TakeExamAttendance({ route }: Props) {
  const { examId, hasAttendance, examName = ROUTES.takeExamAttendance, onRefresh } = route.params
  const branchId = usePlace().branch_id
  const list = useRoll({
    call: useGetExamAttenStudListMutation(),
    // The server reads this flag as "is still to be taken".
    body: { examId, hasAttendance: !hasAttendance, branchId },
    read: (reply): ExamAttenStud[] => inRollOrder(reply.students),
    idOf: (row) => row.id,
  })
  // The same mutation serves a first save and an update; `hasAttendance` chooses only the message.
  const [save, isLoading] = useAction(useSaveAttenForExamMutation(), {
    ok: hasAttendance ? 'attendance_update_success' : 'attendance_save_success',
    refused: 'attendance_not_saved',
    onDone: () => onRefresh?.(),
    back: true,
  })

  async function onSave() {
    const category = await askSmsTarget()
    // `filled` is read after the question is answered, so the JSON holds the statuses as they
    // stand then. `list.rows` would still give the loaded ones.
    if (category) await save({ branchId, examId, category, studentDetails: attendanceDetails(list.filled.get()) })
  }

  return (
    <RollPage
      title={{ text: examName }}
      list={list}
      card={StudentCard}
      on={{ patch: list.patch }}
      empty="records"
      buttons={[{ label: 'save', disabled: !list.reply?.students, isLoading, onPress: onSave }]}
    />
  )
}

function StudentCard({ row, index, patch }: CardProps<ExamAttenStud, Pick<List<ExamAttenStud>, 'patch'>>) {
  return (
    <PresenceCard
      name={nameOf(row)}
      index={index}
      value={row.status}
      onChange={(status) => patch(row.id, { status })}
    />
  )
}
