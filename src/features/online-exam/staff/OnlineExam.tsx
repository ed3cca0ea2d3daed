/*
 * Shows staff the numbered list of online exams, with swipe actions to edit or delete a row and a
 * button to create one. The user's rights decide which actions are enabled, and editing is also
 * limited to exams that haven't started. The list's reload is handed to the delete action and,
 * through the route, to the exam form, so a finished change brings fresh rows.
 */
import { useNavigation } from '@react-navigation/native'
import { useReducer } from 'react'
import { isNotRefused } from '@/api/call'
import { useDeleteExamMutation, useShowExamMutation, type McqExamRow } from '@/api/endpoints/onlineExams'
import { columnsOf } from '@/api/paged'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { deleteAction, editAction } from '@/ui/cards/actions'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useNumberedList } from '@/ui/lists/useNumberedList'
import { examPhase } from '../examTimes'
import { OnlineExamCard } from './OnlineExamCard'

const isEditable = (row: McqExamRow) => examPhase(row.start_time, row.end_time) === 'before'

export default function OnlineExam() {
  const place = usePlace()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)

  // The order refers to its column by position, so `id` has to stay first in `columns` for the
  // highest ids to come first.
  const list = useNumberedList({
    call: useShowExamMutation(),
    body: { ...place, draw: 5, order: [{ column: 0, dir: 'desc' }], columns: columnsOf(['id']) },
  })
  const onRefresh = list.reload
  const [remove] = useAction(useDeleteExamMutation(), {
    confirm: 'online_exams.sure_to_delete_exam',
    accept: isNotRefused,
    ok: 'online_exams.exam_delete_success',
    refused: 'online_exams.exam_already_in_use',
    onDone: onRefresh,
  })

  const goToCreateExam = () => navigate(ROUTES.addExam, { onRefresh })
  // The exam may have started since its row was drawn.
  const edit = (row: McqExamRow) =>
    isEditable(row) ? navigate(ROUTES.addExam, { id: row.id, mode: 'edit', onRefresh }) : drawAgain()
  // Whether a row is editable is worked out when this runs. A late press on edit therefore draws
  // the screen again instead of navigating, which lets the action turn disabled.
  const swipe = (row: McqExamRow) => [
    {
      ...deleteAction(() => remove({ id: row.id, branch_id: place.branch_id })),
      disabled: !can('onlineExam', 'has_delete'),
    },
    { ...editAction(() => edit(row)), disabled: !can('onlineExam', 'has_edit') || !isEditable(row) },
  ]

  return (
    <ListScreen
      title="online_exam"
      add={can('onlineExam', 'has_create') && goToCreateExam}
      list={list}
      card={OnlineExamCard}
      swipe={swipe}
      empty="online_exam"
      reloadsRights
    />
  )
}
