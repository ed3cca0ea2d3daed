/*
 * Takes in attendance and marks for the sittings of an exam, publishes results and exports them as
 * PDF or Excel. The state lives in the exam book, where each sitting holds both records keyed by
 * student id. Exams are looked up through book.of(call), so one the caller may not see is treated
 * as if it did not exist. Marks have to be saved before publishing, and the exports turn them into
 * table rows through lines.
 */
import { GRADE_TYPE, gradeOf, makeExamBook, nameIn, takes, type Exam, type Pupil, type Sitting } from './examBook'
import { DENIED_IN_REPLY } from './exams'
import { excel } from './excel'
import { paper } from './paper'
import { batches, subjects, type Student } from './people'
import { byId, DENIED, done, narrow, NOT_FOUND, Refusal, refused, type Call, type Routes, type School } from './routes'

/**
 * The keys must match the fields of the rows that lines builds.
 */
const COLUMNS = { rollno: 'Roll no.', full_name: 'Student', subject: 'Subject', obtained: 'Marks', total: 'Out of' }
const NO_MARKS = new Refusal(404, refused('No marks are entered for this batch'))

const personOf = ({ id, rollno, full_name, gr_number }: Pupil) => ({
  student_id: id,
  roll_no: rollno,
  student_name: full_name,
  gr_number,
})

export function examMarks(school: School): Routes {
  const book = school.book(makeExamBook)
  const sittingOf = (call: Call) =>
    byId(
      book.of(call).flatMap((exam) => exam.sittings),
      call.body.subject_exam_id,
    )
  const pupilsOf = (call: Call, batch_id: unknown) => book.pupils(school.branchOf(call), { batch_id }, call.body.status)
  // The first save asks for the create right and later ones for update. Call it before setting up
  // empty records, since an empty object already counts as filled.
  const mayFill = (call: Call, right: string, isFilled: unknown) =>
    school.may(call, right, isFilled ? 'update' : 'create')

  function chosenSittings(call: Call) {
    const { exam_id, batch_id, subject_id } = call.body
    return narrow(byId(book.of(call), exam_id)?.sittings ?? [], { batch_id, subject_id })
  }

  function publish(call: Call, ids: unknown) {
    if (!school.may(call, 'student_marks_publish')) return DENIED
    const exam = byId(book.of(call), call.body.main_exam_id)
    if (!exam) return NOT_FOUND
    // A chosen sitting without marks ends up unpublished, and ids from another exam match nothing.
    for (const one of narrow(exam.sittings, { id: ids })) one.isResultPublished = !!one.marks
    return done('Marks published')
  }

  const lines = (pupils: Pupil[], sittings: Sitting[]) =>
    pupils.flatMap((pupil) =>
      sittings.flatMap((one) => {
        const mark = one.marks?.[pupil.id]
        if (!mark) return []
        // Absence wins over the marking type: a 0 with isAbsent gives 'Absent', a plain 0 gives 0.
        // Type 2 gives the grade's letter, and other types the number.
        const obtained = mark.isAbsent ? 'Absent' : one.exam_marking_type === 2 ? gradeOf(mark) : mark.mark
        return { ...pupil, obtained, subject: nameIn(subjects, one.subject_id), total: one.total_mark }
      }),
    )

  function file(call: Call, exam: Exam | undefined, wanted: { id?: unknown; batch_id?: unknown }) {
    // The first sitting's batch decides whose rows are written, so wanted has to select sittings
    // of a single batch. With no match, lines gets no sittings and the answer is NO_MARKS.
    const sittings = narrow(exam?.sittings ?? [], wanted)
    const batch = sittings[0]?.batch_id
    const rows = lines(pupilsOf(call, batch), sittings)
    if (!exam || !rows.length) return NO_MARKS
    return (call.params.kind === 'pdf' ? paper : excel)(`${exam.exam_name}, ${nameIn(batches, batch)}`, rows, COLUMNS)
  }
  // A PDF request is refused in the body of a normal reply, an Excel one with DENIED.
  const fileRefusal = ({ params }: Call) => (params.kind === 'pdf' ? DENIED_IN_REPLY : DENIED)

  return {
    'POST v1/api/exams/subject-exam/student/attendance/list': (call) => {
      const sitting = sittingOf(call)
      if (!sitting) return NOT_FOUND
      const attendance = pupilsOf(call, sitting.batch_id)
        .filter((pupil) => takes(pupil, sitting))
        .map((pupil) => ({ ...personOf(pupil), type: sitting.attendance?.[pupil.id] ?? null }))
      return done('Attendance', { subject_exam_id: sitting.id, attendance })
    },
    'POST v1/api/exams/subject-exam/student/attendance/store': (call) => {
      const sitting = sittingOf(call)
      if (!sitting) return NOT_FOUND
      if (!mayFill(call, 'student_exam_attendance', sitting.attendance)) return DENIED_IN_REPLY
      const attendance = (sitting.attendance ??= {})
      for (const { student_id, type } of call.body.attendance) attendance[student_id] = type
      return done('Attendance saved')
    },

    'POST v1/api/exams/fill-marks/list': (call) => {
      const sittings = chosenSittings(call)
      // The whole batch is listed against each chosen sitting. A saved 0 stays 0, and a pupil with
      // no mark gets null. Until attendance is saved a pupil counts as present; 'a' and 'l' both
      // give false.
      const marks = pupilsOf(call, call.body.batch_id).map((pupil) => ({
        ...personOf(pupil),
        subject_marks: sittings.map((one) => ({
          subject_id: one.subject_id,
          subject_name: nameIn(subjects, one.subject_id),
          exam_marking_type: one.exam_marking_type,
          total_mark: one.total_mark,
          passing_mark: one.passing_mark,
          subject_mark: one.marks?.[pupil.id]?.mark ?? null,
          grade_details_id: one.marks?.[pupil.id]?.grade_details_id ?? null,
          is_present: (one.attendance?.[pupil.id] ?? 'p') === 'p',
          is_optional: Number(takes(pupil, one)),
        })),
      }))
      return done('Marks', {
        marks,
        grade_id: sittings.some((one) => one.exam_marking_type > 1) ? GRADE_TYPE.id : null,
      })
    },
    'POST v1/api/exams/fill-marks/store': (call) => {
      const sittings = chosenSittings(call)
      if (!sittings.length) return NOT_FOUND
      // One sitting with marks is enough to make the whole save an update.
      if (
        !mayFill(
          call,
          'student_exam_marks',
          sittings.some((one) => one.marks),
        )
      )
        return DENIED
      for (const one of sittings) {
        const [marks, attendance] = [(one.marks ??= {}), (one.attendance ??= {})]
        for (const { student_id, subject_marks } of call.body.marks) {
          const [entry] = narrow<Call['body']>(subject_marks, { subject_id: one.subject_id })
          // A pupil without an entry for this subject keeps the former mark and attendance.
          if (!entry) continue
          marks[student_id] = {
            mark: entry.subject_mark,
            grade_details_id: entry.grade_details_id,
            isAbsent: entry.is_absent,
          }
          // Saving marks settles attendance too. An absent pupil already on 'l' keeps it and any
          // other absent one gets 'a', while a pupil who is not absent gets 'p' whatever was
          // stored.
          attendance[student_id] = !entry.is_absent ? 'p' : attendance[student_id] === 'l' ? 'l' : 'a'
        }
      }
      return done('Marks saved')
    },
    'POST v1/api/exams/subject-exam/publish/result': (call) => publish(call, call.body.subject_exam_id),
    'POST v1/api/exams/subject-exam/publish/multiple-result': (call) => publish(call, call.body.subject_exam_ids),

    'POST v1/api/exams/export-marks-list/:kind': (call) => {
      if (!school.may(call, 'student_exam', 'download')) return fileRefusal(call)
      const id = call.body.subject_exam_id
      return file(call, narrow(book.of(call), { sittings: id })[0], { id })
    },
    'POST v1/api/exams/export-marks-list/batch-wise/:kind': (call) =>
      school.may(call, 'student_marks_publish', 'download')
        ? file(call, byId(book.of(call), call.body.main_exam_id), { batch_id: call.body.batch_id })
        : fileRefusal(call),
    'POST v1/api/exams/export-exam-name-mark-sheet/pdf': (call) => {
      // The visibility check also catches an unknown id. The sheet holds just the caller's own
      // marks from published sittings.
      const exam = byId(book.of(call), call.body.exam_name_id)
      if (!exam?.isVisible) return DENIED_IN_REPLY
      const published = exam.sittings.filter((one) => one.isResultPublished)
      return paper(exam.exam_name, lines([school.caller(call) as Student], published), COLUMNS)
    },
  }
}
