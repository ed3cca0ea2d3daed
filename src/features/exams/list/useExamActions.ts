/*
 * Provides the handlers for the buttons of a staff exam card. Some open another screen and pass on
 * the list's reload, and the others send a request. Publishing and declaring first ask who is to
 * be told; after them and after a delete the list is reloaded, whereas the visibility switch
 * patches just its own row.
 */
import { useNavigation } from '@react-navigation/native'
import {
  useDeleteMultiExamMutation,
  useExamMarksStatusUpdateMutation,
  useExamStatusUpdateMutation,
  type ExamRecord,
} from '@/api/endpoints/exams'
import { isSet } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { usePlace } from '@/session/scope'
import { useAction } from '@/ui/hooks/useAction'
import type { List } from '@/ui/lists/list'
import { askWhoHears } from '../facts'

export function useExamActions({ reload: updatePage, patch }: List<ExamRecord>) {
  const place = usePlace()
  const { navigate } = useNavigation()
  // Publishing and declaring use the same mutation, wrapped twice so that each has its own success
  // message.
  const [publish] = useAction(useExamStatusUpdateMutation(), { ok: 'exam.exam_published', onDone: updatePage })
  const [declare] = useAction(useExamStatusUpdateMutation(), { ok: 'exam.result_declared', onDone: updatePage })
  const [remove] = useAction(useDeleteMultiExamMutation(), {
    confirm: 'online_exams.sure_to_delete_exam',
    ok: 'online_exams.exam_delete_success',
    onDone: updatePage,
  })
  // The question depends on the state being asked for, not on the present one. There is no reload
  // here, because flip updates the row.
  const [setVisible] = useAction(useExamMarksStatusUpdateMutation(), {
    confirm: ({ visible_for_student }) => ({
      message: visible_for_student ? 'exam.exam_toggle_on_message' : 'exam.exam_toggle_off_message',
      no: 'cancel',
    }),
    ok: 'exam.exam_mark_status_updated_for_stud',
  })

  return {
    view: ({ id, class_id }: ExamRecord) => navigate(ROUTES.examDetails, { examId: id, classId: class_id, updatePage }),
    edit: ({ id }: ExamRecord) => navigate(ROUTES.createMultiExam, { isEdit: true, examId: id, updatePage }),
    attendance: ({ id }: ExamRecord) => navigate(ROUTES.takeNewExamAttendance, { examId: id, updatePage }),
    marks: ({ id }: ExamRecord) => navigate(ROUTES.takeMultiExamMarks, { examId: id, updatePage }),
    remove: ({ id }: ExamRecord) => remove({ examId: id, branch_id: place.branch_id, branchId: place.branch_id }),

    async publish({ id }: ExamRecord) {
      // Without an answer nothing is sent; otherwise its fields are merged into the request.
      const who = await askWhoHears('exam.publish_exam')
      if (who) await publish({ ...place, examId: id, exam_status: 1, ...who })
    },
    async declare({ id }: ExamRecord) {
      const who = await askWhoHears('exam.declare_result')
      // Status 4 is the one that the card shows as a declared result.
      if (who) await declare({ ...place, examId: id, exam_status: 4, ...who })
    },
    async flip({ id, active_for_student }: ExamRecord) {
      // The request asks for the opposite of the present state: an exam with 1 sends false, and
      // its row is then patched to 0.
      const visible_for_student = !isSet(active_for_student)
      // The row changes only after a truthy result, so until then the switch keeps showing the old
      // state.
      if (await setVisible({ ...place, visible_for_student, examId: id }))
        patch(id, { active_for_student: visible_for_student ? 1 : 0 })
    },
  }
}
