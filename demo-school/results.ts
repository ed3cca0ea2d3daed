import { batches, classes, make, type Student } from './people'
import { paper } from './paper'
import { narrow, nested, page, type Call, type Routes, type School } from './routes'

const MARKS = {
  student_rollno: 'Roll no.',
  student_name: 'Student',
  total_obtain_marks: 'Marks',
  total_marks: 'Out of',
  percentage: 'Percentage',
}
const RANKS = { rank: 'Rank', ...MARKS }
const GENDERS = { class: 'Class', batch: 'Batch', boys: 'Boys', girls: 'Girls', total: 'Total' }

/** Rank lists, reports and marksheets. */
export function results(school: School): Routes {
  const reports = make(6, (i) => ({ id: i + 1, name: school.day(-30 * (i + 1), 'MMMM YYYY') }))
  const result = (student: Student) => {
    const marks = 350 + ((student.id * 37) % 340)
    return {
      student_id: student.id,
      student_rollno: student.rollno,
      profile: student.image,
      student_name: student.full_name,
      total_exam: 7,
      total_marks: 700,
      total_obtain_marks: marks,
      percentage: (marks / 7).toFixed(2),
    }
  }
  function ranks({ class_id, batch_id, exam_order_by }: Call['body']) {
    const rows = narrow(school.students, { class_id, batch_id })
      .map(result)
      .sort((a, b) => b.total_obtain_marks - a.total_obtain_marks)
      .map((row, i) => ({ ...row, rank: i + 1 }))
    return exam_order_by === false ? rows.sort((a, b) => a.student_rollno - b.student_rollno) : rows
  }
  const rankList = (call: Call) => page(ranks(call.body), call, ['student_name'])
  const rankPaper = ({ body }: Call) => paper('Rank list', narrow(ranks(body), { student_id: body.student_ids }), RANKS)

  const genders = ({ class: class_id, batch }: Call['body']) =>
    narrow(batches, { class_id, id: batch }).map(({ id, name, class_id }) => {
      const pupils = narrow(school.students, { batch_id: id })
      const boys = pupils.filter(({ gender }) => gender === 'm').length
      return {
        id,
        batch: name,
        class: classes[class_id - 1]!.name,
        boys,
        girls: pupils.length - boys,
        total: pupils.length,
      }
    })

  const marksheet = ({ body }: Call) => ({
    status: true,
    htmlContent: paper('Marksheet', narrow(school.students, { id: body.studentId ?? 1001 }).map(result), MARKS),
  })

  return {
    'POST v1/api/exams/get/class/report/exam-list': rankList,
    'POST v1/api/exams/get/batch/report/exam-list': rankList,
    'POST v1/api/exams/get/class/report/exam-list/pdf': rankPaper,
    'POST v1/api/exams/get/batch/report/exam-list/pdf': rankPaper,

    'POST v1/api/student/get-batchwise-student-gender-for-datatable': (call) =>
      page(genders(call.body), call, ['batch', 'class']),
    'POST v1/api/student/get-batchwise-student-gender-summary/:branch/pdf': ({ body }) =>
      paper('Boys and girls', genders(body), GENDERS),

    'POST v1/api/monthly/report/get-monthly-report-list': () => nested({ data: reports }),
    'POST v1/api/monthly/report/download-monthly-report/:id': (call) =>
      paper(`Report of ${reports[Number(call.params.id) - 1]!.name}`, [result(school.caller(call) as Student)], MARKS),
    'POST v1/api/monthly/report/batch-report': ({ body }) =>
      paper('Monthly report', narrow(ranks({ batch_id: body.batchId }), { student_id: body.studentId }), RANKS),

    // the older interface
    'POST studentapi/previewmarksheetstudents': marksheet,
    'POST api/previewmarksheets': marksheet,
  }
}
