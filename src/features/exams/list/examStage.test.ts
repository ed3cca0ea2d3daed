/*
 * Tests which chips, steps and remark an exam shows, for several mixes of publishing, attendance
 * and result status. Labels are turned into words and joined with commas to keep each case on one
 * line.
 */
import { say } from '@/base/texts/words'
import { examStage } from './examStage'

// In the last case two chips appear, as an unpublished exam can still have status 4.
test.each([
  [0, 0, 0, 'Exam Created', 'Publish Exam', 'exam.exam_create_success_publish_exam'],
  [1, 0, 2, 'Exam Published', 'Take Attendance,Enter Marks', 'exam.exam_published_take_attendance'],
  [1, 1, 2, 'Exam Published', 'Enter Marks', 'exam.exam_published_enter_marks'],
  [1, 0, 3, 'Marks Filled', 'Take Attendance,Edit Marks,Declare Result', 'exam.exam_published_take_attendance'],
  [0, 0, 4, 'Exam Created,Result Declared', 'Publish Exam,Edit Marks', 'exam.exam_result_declared'],
] as const)(
  'an exam with published %i, attended %i and status %i shows its chips and steps',
  (is_published, is_attendance, result_status, ...expected) => {
    const exam = { id: 1, exam_name: '', is_published, is_attendance, result_status }
    const { chips, steps, remark } = examStage(exam, () => true)
    expect([...[chips, steps].map((all) => all.map(({ label }) => say(label)).join()), remark]).toEqual(expected)
    // The same exam offers no step to a user without rights.
    expect(examStage(exam, () => false).steps).toEqual([])
  },
)
