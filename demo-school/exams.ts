import { batches, classes, make, subjects, type Student } from './people'
import { paper } from './paper'
import { during, narrow, nested, page, type Call, type Routes, type School } from './routes'
import { addSettings } from './settings'

const TYPES = ['Unit test', 'Mid term', 'Final']

/** Written exams: some are over and marked, others are still to come. */
export function exams(school: School): Routes {
  addSettings(school, { exam_attendance: [0, 1, 0] })
  const rows = make(48, (i) => {
    const room = classes[i % 8]!
    const inDays = i - 24
    const stage = [7, 0, -4, -8].filter((from) => inDays < from).length
    const subject = subjects[i % 7]!
    // one of the first class's past exams and one to come run over three days
    const papers = (i >> 3) % 3 === 1 && i % 8 === 0 ? subjects.slice(0, 3) : [subject]
    const rooms = narrow(batches, { class_id: room.id })
    return {
      id: i + 1,
      exam_name: `${papers.length > 1 ? 'Languages' : subject.name} test ${1 + (i >> 3)}`,
      exam_type_id: 1 + (i % 3),
      exam_type_name: TYPES[i % 3],
      section_id: room.section_id,
      class_id: room.id,
      class_name: room.name,
      batches: rooms,
      batch_name: rooms.map(({ name }) => name).join(', '),
      subject_id: papers[0]!.id,
      subject_names: papers.map(({ name }) => name).join(','),
      start_date: school.day(inDays, 'DD-MM-YYYY [09:00:00 AM]'),
      end_date: school.day(inDays + papers.length - 1, 'DD-MM-YYYY [11:00:00 AM]'),
      created_by: school.staff[1]!.full_name,
      updated_by: school.staff[0]!.full_name,
      description: `Chapters ${1 + (i >> 3)} and ${2 + (i >> 3)}`,
      is_published: Number(stage > 0),
      is_attendance: Number(stage > 1),
      is_editable: Number(stage < 3),
      result_status: stage,
      active_for_student: Number(stage > 3),
      exam_marks_enable_for_student: Number(stage > 3),
    }
  })

  /** as the student's dashboard shows them */
  const examsOf = (call: Call) =>
    narrow(rows, { class_id: (school.caller(call) as Student).class_id }).map((row) => ({
      ...row,
      subjects: row.subject_names,
      start_date: row.start_date.slice(0, 10),
      end_date: row.end_date.slice(0, 10),
      start_time: '09:00 AM',
      end_time: '11:00 AM',
    }))

  const marks = ({ body, person }: Call) => {
    const exam = rows.find(({ id }) => id === (body.exam_name_id ?? body.main_exam_id)) ?? rows[0]!
    const pupils = narrow(school.students, {
      id: person!.kind === 'student' ? person!.id : '',
      class_id: exam.class_id,
      batch_id: body.batch_id,
    })
    return paper(
      `${exam.exam_name}, ${exam.class_name}`,
      pupils.map((row) => ({ ...row, marks: 25 + ((row.id * 7) % 25), total: 50 })),
      { rollno: 'Roll no.', full_name: 'Student', marks: 'Marks', total: 'Out of' },
    )
  }

  return {
    'POST v1/api/exams/list': (call) => {
      const { start_date, end_date, section_id, class_id, batch_id, exam_type_id, subject_ids } = call.body
      const person = school.caller(call)
      const found = narrow(rows, {
        section_id,
        class_id: 'class_id' in person ? person.class_id : class_id,
        batches: batch_id,
        exam_type_id,
        subject_id: subject_ids,
        result_status: call.body.result_declared ? 4 : '',
      })
      return nested(page(during(found, 'start_date', start_date, end_date), call, ['exam_name']))
    },
    'POST v1/api/dashboard/get-student-upcoming-exams': (call) => {
      const { start_time, end_time } = call.body
      return { data: during(examsOf(call), 'start_date', start_time || school.day(0), end_time) }
    },
    'POST v1/api/dashboard/get-finished-exam-list': (call) => ({
      data: during(examsOf(call), 'end_date', '', school.day(-1)).map((row) => ({
        ...row,
        exam_type: { name: row.exam_type_name },
        marks: { passing_mark: '17.50', total_mark: '50.00' },
      })),
    }),
    'POST v1/api/exams/export-marks-list/pdf': marks,
    'POST v1/api/exams/export-marks-list/batch-wise/pdf': marks,
    'POST v1/api/exams/export-exam-name-mark-sheet/pdf': marks,
  }
}
