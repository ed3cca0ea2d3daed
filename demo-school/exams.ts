/*
 * Takes an exam from creation to its declared result, and gives the lists and details that staff,
 * students and the dashboard read. Exams live in the exam book, which the marks routes also use;
 * handlers change them in place, and examRow derives dates, names and status at each read. Create
 * and update both turn a request into sittings through fieldsOf. Routes wrapped in withExam start
 * with the right checked and the exam found.
 */
import {
  dayStamp,
  distinct,
  examRow,
  GRADE_TYPE,
  gradeOf,
  GRADES,
  makeExamBook,
  nameIn,
  SKIPS_ATTENDANCE,
  stamp,
  type Exam,
  type Sitting,
} from './examBook'
import { batches, subjects, type Student } from './people'
import { byId, dayOf, DENIED, done, during, narrow, nested, nextId, NOT_FOUND, page, remove } from './routes'
import type { Call, Flag, Routes, School } from './routes'
import { addSettings } from './settings'

/** Some requests are refused in the body of a reply with HTTP 200. */
export const DENIED_IN_REPLY = { status: false, code: 403, message: 'Access denied' }

/**
 * '9:00 am' has seven characters and becomes '09:00 AM', the form that sittings store. An empty or
 * missing time passes unchanged, and stamp then gives null.
 */
const timeOf = (text: string) => text && text.toUpperCase().padStart(8, '0')

const subjectFields = (one: Sitting) => ({
  subject_id: one.subject_id,
  subject_name: nameIn(subjects, one.subject_id),
  start_time: stamp(one.day, one.start),
  end_time: stamp(one.day, one.end),
  total_mark: one.total_mark,
  passing_mark: one.passing_mark,
  exam_topic: one.exam_topic,
  is_result_published: Number(!!one.isResultPublished),
})

export function exams(school: School): Routes {
  // The settings get the same constant by which the exam book picks result status 2 or 1, so both
  // follow one rule for each branch.
  addSettings(school, { exam_attendance: SKIPS_ATTENDANCE })
  const book = school.book(makeExamBook)

  const withExam =
    (right: string, flag: Flag, answer: (exam: Exam, call: Call) => unknown, refusal: unknown = DENIED) =>
    (call: Call) => {
      // The right comes first, so a caller without it gets the refusal whether or not the exam
      // exists.
      if (!school.may(call, right, flag)) return refusal
      const exam = byId(book.of(call), call.params.id)
      return exam ? answer(exam, call) : NOT_FOUND
    }

  /** A subject exam that stays through an edit keeps its attendance and marks. */
  function fieldsOf(call: Call, former: Sitting[] = []) {
    const { body } = call
    // Makes one sitting for each pair of batch and subject: two batches with three subjects give
    // six. The order of the fields matters. A former sitting overrides the fresh id and brings its
    // attendance, marks and published flag, and the fields after it then replace its old date,
    // times and limits. A former pair missing from the request is dropped with its marks.
    const sittings = body.batch_id.flatMap((batch: unknown) =>
      body.subjects.map((subject: Call['body']): Sitting => ({
        id: book.sittingId(),
        ...narrow(former, { batch_id: batch, subject_id: subject.subject_id })[0],
        batch_id: Number(batch),
        subject_id: Number(subject.subject_id),
        day: dayOf(subject.start_date),
        start: timeOf(subject.start_time),
        end: timeOf(subject.end_time),
        exam_marking_type: Number(subject.exam_marking_type),
        total_mark: 'total_mark' in subject ? Number(subject.total_mark) : null,
        passing_mark: 'passing_mark' in subject ? Number(subject.passing_mark) : null,
        exam_topic: subject.exam_topic,
      })),
    )
    const { exam_name, description, exam_type_id, class_id } = body
    // The id, branch, creator and the published, declared and visible flags are left out, so an
    // update keeps them.
    return {
      exam_name,
      description,
      sittings,
      exam_type_id: Number(exam_type_id),
      class_id: Number(class_id),
      updated_by: school.caller(call).full_name,
    }
  }

  function resultOf(one: Sitting, { id }: Student) {
    // Marks that are entered but not yet published give undefined, the same as no marks at all.
    const mark = one.isResultPublished ? one.marks?.[id] : undefined
    return mark && (mark.isAbsent ? { mark: 'Absent', grade: 'Absent' } : { mark: mark.mark, grade: gradeOf(mark) })
  }

  function show(call: Call) {
    const person = school.caller(call)
    const student = 'batch_id' in person ? person : undefined
    const exam = byId(book.exams, call.params.id)
    if (!exam || (student && !exam.isPublished)) return NOT_FOUND
    const row = examRow(exam)
    // Holds the sittings of the student's own batch. For staff, or if that batch has none, it is
    // empty and the subjects fall back to the first sitting of each subject.
    const own = student ? narrow(exam.sittings, { batch_id: student.batch_id }) : []
    return done('Exam', {
      ...row,
      section_id: [row.section_id],
      class_id: [row.class_id],
      batch_details: row.batch_ids.map((batch_id) => ({ batch_id, batch_name: nameIn(batches, batch_id) })),
      batch_wise_exam: exam.sittings.map(({ id, batch_id, subject_id }) => ({
        batch_id,
        subject_id,
        subject_exam_id: id,
      })),
      subjects: (own.length ? own : distinct(exam, 'subject_id')).map((one) => ({
        ...subjectFields(one),
        start_date: dayStamp(one),
        exam_marking_type: one.exam_marking_type,
        ...(one.exam_marking_type > 1 && { grade_id: GRADE_TYPE.id, grade_name: GRADE_TYPE.name }),
        result: student && resultOf(one, student),
      })),
    })
  }

  const onDashboard = (call: Call) =>
    book.of(call).map((exam) => {
      const row = examRow(exam)
      // Times and marks come from the first stored sitting, so an exam needs at least one. Limits
      // of 50 and 17.5 are sent as '50.00' and '17.50', and a sitting without a total gives null.
      const { start, end, passing_mark, total_mark } = exam.sittings[0]!
      return {
        ...row,
        subjects: row.subject_names,
        start_date: row.start_date.slice(0, 10),
        end_date: row.end_date.slice(0, 10),
        start_time: start,
        end_time: end,
        exam_type: { name: row.exam_type_name },
        marks: total_mark ? { passing_mark: passing_mark?.toFixed(2), total_mark: total_mark.toFixed(2) } : null,
      }
    })

  return {
    'POST v1/api/exams/list': (call) => {
      const { start_date, end_date, section_id, class_id, batch_id, exam_type_id, subject_ids } = call.body
      // The published filter has to run on the exams, because examRow leaves the sittings out of
      // its rows.
      const exams = book
        .of(call)
        .filter((exam) => !call.body.mark_published || exam.sittings.some((one) => one.isResultPublished))
      // Since map makes a new array, reverse puts the latest added exam first without reordering
      // the book.
      const found = narrow(exams.map(examRow).reverse(), {
        ...{ section_id, class_id, exam_type_id, subject_ids },
        batch_ids: batch_id,
        result_status: call.body.result_declared ? 4 : '',
      })
      return nested(page(during(found, 'start_date', start_date, end_date), call, ['exam_name']))
    },
    'POST v1/api/dashboard/get-student-upcoming-exams': (call) => ({
      data: during(onDashboard(call), 'start_date', call.body.start_time || school.day(0), call.body.end_time),
    }),
    'POST v1/api/dashboard/get-finished-exam-list': (call) => ({
      data: during(onDashboard(call), 'end_date', '', school.day(-1)),
    }),
    'POST v1/api/exams/grade/list': () => done('Grades', [GRADE_TYPE]),
    'POST v1/api/exams/get-grade-details/:id': () => done('Grades', GRADES),
    'POST v1/api/exams/show/:id': show,

    'POST v1/api/exams/show/batch-wise-subject-exam/:id': withExam('student_exam', 'access', (exam) => {
      const row = examRow(exam)
      // Each entry of exam_subjects is one sitting, and its exam_id is the sitting's id; the
      // exam's own id comes with row.
      return done('Exam', {
        ...row,
        grade_name: exam.sittings.some((one) => one.exam_marking_type > 1) ? GRADE_TYPE.name : null,
        batch_data: narrow(batches, { id: row.batch_ids }),
        subject_data: narrow(subjects, { id: row.subject_ids }),
        main_exam_result_status: Number(!!exam.isDeclared),
        exam_subjects: exam.sittings.map((one) => ({
          ...subjectFields(one),
          exam_id: one.id,
          batch_id: one.batch_id,
          batch_name: nameIn(batches, one.batch_id),
          is_publish: row.is_published,
          is_attendance: Number(!!one.attendance),
          is_marks_filled: Number(!!one.marks),
        })),
      })
    }),

    'POST v1/api/exams/create': (call) => {
      if (!school.may(call, 'student_exam', 'create')) return DENIED
      const fields = fieldsOf(call)
      // No flag is set yet, so the new exam starts with result status 0.
      book.exams.push({
        ...fields,
        id: nextId(book.exams),
        branch_id: school.branchOf(call),
        created_by: fields.updated_by,
      })
      return done('Exam created')
    },
    'POST v1/api/exams/update/:id': withExam('student_exam', 'update', (exam, call) => {
      Object.assign(exam, fieldsOf(call, exam.sittings))
      return done('Exam updated')
    }),
    'DELETE v1/api/exams/delete/:id': withExam('student_exam', 'delete', (exam) => {
      remove(book.exams, exam)
      return done('Exam deleted')
    }),
    'POST v1/api/exams/date-time/update/:id': (call) => {
      const { start_date, start_time, end_time } = call.body
      // The id in this path belongs to a sitting, so the sittings of all exams the caller may see
      // are searched. Only day and times change; marks stay.
      const sitting = byId(
        book.of(call).flatMap((exam) => exam.sittings),
        call.params.id,
      )
      if (!sitting) return NOT_FOUND
      Object.assign(sitting, { day: dayOf(start_date), start: timeOf(start_time), end: timeOf(end_time) })
      return done('Date and time updated')
    },

    'POST v1/api/exams/update/status/:id': (call) => {
      // Only the number 4 declares, and any other value publishes. The right needed depends on
      // this, which is why withExam is built inside the handler.
      const declares = call.body.exam_status === 4
      return withExam(declares ? 'student_declare_result' : 'student_exam_publish', 'access', (exam) => {
        if (declares) exam.isDeclared = true
        else {
          exam.isPublished = true
          // Recipients come from the school's own list, so the extra pupils that only the exam
          // book knows are not notified.
          const pupils = narrow(school.students, { branch_id: exam.branch_id, batch_id: examRow(exam).batch_ids })
          school.notify(
            pupils,
            'Exam',
            { metadata: JSON.stringify({ exam_id: exam.id }) },
            `${exam.exam_name} is announced`,
          )
        }
        return done('Exam status updated')
      })(call)
    },
    'POST v1/api/exams/status-update/:id': withExam(
      'student_marks_visiblity',
      'access',
      (exam, { body }) => {
        // The flag shows in examRow as active_for_student and opens the mark sheet export, where
        // each sitting still needs its own published result.
        exam.isVisible = body.visible_for_student
        return done('Visibility updated')
      },
      DENIED_IN_REPLY,
    ),
  }
}
