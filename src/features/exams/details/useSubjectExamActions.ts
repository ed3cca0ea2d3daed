/*
 * Builds the handlers behind the buttons of a subject exam card: saving its day and times, opening
 * the attendance and marks screens, exporting files and publishing. Each handler takes the row it
 * acts on, and the hook adds the place and the main exam where the request needs them. Saving and
 * publishing end in the same reload, and the screens that are opened get the reload callbacks in
 * their params.
 */
import { useNavigation } from '@react-navigation/native'
import {
  useDownloadExamMarksPdfMutation,
  usePublishExamResultMutation,
  useUpdateExamDateTimeMutation,
} from '@/api/endpoints/exams'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { saveExcel } from '@/ui/files/saveExcel'
import { savePdf } from '@/ui/files/savePdf'
import { useAction } from '@/ui/hooks/useAction'
import { reloadOpeners, type Reloads } from '../reloads'
import { askWhoHears } from '../facts'
import { momentFields, type ShownExam } from './subjectExams'

export function useSubjectExamActions(examId: Id, examName: string | undefined, reloads: Reloads) {
  const place = usePlace()
  const { navigate } = useNavigation()
  const onDone = () => reloadOpeners(reloads)
  const [saveMoments] = useAction(useUpdateExamDateTimeMutation(), { ok: false, onDone })
  const [publish] = useAction(usePublishExamResultMutation(), { ok: 'exam.result_published_for_exam', onDone })
  const [askPdf] = useDownloadExamMarksPdfMutation()

  // The callbacks travel with the route, so the entry screen can refresh the pages behind it after
  // its own save.
  const opening = (singleExamData: ShownExam) => ({ examId, singleExamData, ...reloads })
  // An exam Midterm with subject Maths and batch A gives Midterm_Maths_A.
  const fileOf = ({ subject_name, batch_name }: ShownExam) => `${examName}_${subject_name}_${batch_name}`
  const bodyOf = ({ exam_id }: ShownExam) => ({ ...place, subject_exam_id: exam_id })

  return {
    // Only the day is checked here. A row that is not in edit mode has no editing object and ends
    // in the same message.
    save: ({ exam_id, editing }: ShownExam) =>
      editing?.exam_date
        ? saveMoments({ ...place, ...momentFields(editing), exam_id })
        : showToaster(say('validations.date_required'), 'E'),
    attendance: (exam: ShownExam) =>
      navigate(ROUTES.takeNewExamAttendance, {
        ...opening(exam),
        isSingleAttendance: true,
        hasAttendnace: isSet(exam.is_attendance),
      }),
    marks: (exam: ShownExam) =>
      navigate(ROUTES.takeMultiExamMarks, {
        ...opening(exam),
        isSingleExam: true,
        hasMarks: isSet(exam.is_marks_filled),
      }),
    pdf: (exam: ShownExam) => savePdf(askPdf(bodyOf(exam)), fileOf(exam)),
    excel: (exam: ShownExam) =>
      saveExcel({ path: 'api/exams/export-marks-list/excel', body: bodyOf(exam), fileName: fileOf(exam) }),

    // The call inside reaches the mutation from useAction and not this method, as a method's name
    // is not in scope in its own body. Nothing is sent when the question yields no answer.
    async publish(exam: ShownExam) {
      const { batch_id, subject_id } = exam
      const who = await askWhoHears('exam.publish_marks')
      if (who) await publish({ ...bodyOf(exam), main_exam_id: examId, batch_id, subject_id, ...who })
    },
  }
}
