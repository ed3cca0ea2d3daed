/*
 * Turns an exam's flags and result status, together with the user's rights, into what a card shows
 * and allows. Chips and remark depend on the exam alone, while the steps and the edit, delete and
 * switch permissions also ask the rights.
 */
import type { ExamRecord } from '@/api/endpoints/exams'
import { isSet, num } from '@/base/format'
import { present } from '@/base/present'
import type { TextKey } from '@/base/texts/words'
import type { Access } from '@/session/rights/access'

const [AMBER, BLUE, ORANGE, GREEN] = ['#FCBC20', '#2779D9', '#D47504', '#58976D']

export type Step = 'publish' | 'attendance' | 'marks' | 'declare'
type Tinted = { label: TextKey; tint: string }

/** Works out the status that an exam's card shows, and the steps that it offers to this user. */
export function examStage(exam: ExamRecord, can: Access['can']) {
  const isPublished = isSet(exam.is_published)
  // Attendance is awaited only after publishing, so an unpublished exam never asks for it.
  const awaitsAttendance = isPublished && !isSet(exam.is_attendance)
  const status = num(exam.result_status)

  // The order matters: missing attendance outranks the status. A published exam with status 3 and
  // no attendance asks for attendance, although its marks are filled.
  function remark(): TextKey {
    if (awaitsAttendance) return 'exam.exam_published_take_attendance'
    if (status === 3) return 'exam.all_marks_entered_pls_edit_or_declare'
    if (status === 4) return 'exam.exam_result_declared'
    return isPublished ? 'exam.exam_published_enter_marks' : 'exam.exam_create_success_publish_exam'
  }

  // The blue chip gives way to status 3 or 4, but the created chip stays beside them. A published
  // and attended exam with status 3 shows Marks Filled and offers Edit Marks and Declare Result.
  // Entering needs status 2 and editing at least 3, so the marks step can't appear twice, and
  // cards may use the step as a key.
  return {
    remark: remark(),
    chips: present<Tinted>([
      !isPublished && { label: 'exam.exam_created', tint: AMBER },
      isPublished && status !== 3 && status !== 4 && { label: 'exam.exam_published', tint: BLUE },
      status === 3 && { label: 'exam.marks_filled', tint: ORANGE },
      status === 4 && { label: 'exam.result_declared', tint: GREEN },
    ]),
    steps: present<Tinted & { step: Step }>([
      !isPublished && can('examPublish') && { step: 'publish', label: 'exam.publish_exam', tint: AMBER },
      awaitsAttendance &&
        can('examAttendance', 'has_create') && { step: 'attendance', label: 'take_attendance', tint: GREEN },
      status === 2 && can('examMarks', 'has_create') && { step: 'marks', label: 'exam.enter_marks', tint: GREEN },
      status >= 3 && can('examMarks', 'has_edit') && { step: 'marks', label: 'edit_marks', tint: GREEN },
      status === 3 && can('examResultDeclare') && { step: 'declare', label: 'exam.declare_result', tint: ORANGE },
    ]),
    mayEdit: isSet(exam.is_editable) && can('exams', 'has_edit'),
    mayDelete: can('exams', 'has_delete'),
    maySwitch: can('examMarksVisibility'),
  }
}
