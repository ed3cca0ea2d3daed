/*
 * Works out rankings, monthly reports, marksheets and lists of exams from the shared exam book. An
 * exam consists of sittings, one per subject and batch, and these are flattened and cut down to
 * the published ones with marks. One function sums up a pupil over a set of sittings, and another
 * ranks a branch with it. The routes differ mainly in which sittings and pupils they pass in and
 * in whether the rows go out as data, a paper or a spreadsheet. Building the routes also sends two
 * sample notifications.
 */
import dayjs from 'dayjs'
import {
  EXAM_TYPES,
  examRow,
  GRADE_TYPE,
  makeExamBook,
  nameIn,
  stamp,
  dayStamp,
  type Exam,
  type Pupil,
} from './examBook'
import { DENIED_IN_REPLY } from './exams'
import { excel } from './excel'
import { paper } from './paper'
import { batches, make, subjects, type Student } from './people'
import {
  byId,
  DENIED,
  done,
  during,
  narrow,
  nested,
  NOT_FOUND,
  page,
  sum,
  type Call,
  type Routes,
  type School,
} from './routes'

/**
 * The keys are the fields that result returns, paired with the headings of the printed table.
 * RANKS puts the rank in front of the same columns.
 */
const MARKS = {
  student_rollno: 'Roll no.',
  student_name: 'Student',
  total_obtain_marks: 'Marks',
  total_marks: 'Out of',
  percentage: 'Percentage',
}
const RANKS = { rank: 'Rank', ...MARKS }
/**
 * A marksheet's id is its position here plus 1, so a new name belongs at the end.
 */
const MARKSHEETS = ['unit tests', 'Term 1/2', 'oral tests', 'last year', 'whole year']

/** Ranks, monthly reports and marksheets are all worked out from the exam book's published marks. */
export function results(school: School): Routes {
  const book = school.book(makeExamBook)
  // Id 1 is the current month and id 6 lies five months back. The name is more than a label: the
  // download finds its sittings by comparing month names with it.
  const reports = make(6, (i) => ({ id: i + 1, name: dayjs().subtract(i, 'month').format('MMMM YYYY') }))
  const [student] = school.students
  school.notify(student!, 'Monthly Report')
  school.notify(student!, 'Exam Result', { exam_id: String(book.exams[0]!.sittings[0]!.id) })

  // Each sitting is copied with a link to its exam, so later steps can reach the exam's name and
  // branch from the sitting alone.
  const sittingsOf = (exams: Exam[]) => exams.flatMap((exam) => exam.sittings.map((one) => ({ ...one, exam })))
  // Sittings without a total mark are left out, because they can't be part of a percentage. This
  // is also why result may take the total as given.
  const published = (exams = book.exams) => sittingsOf(exams).filter((one) => one.isResultPublished && one.total_mark)

  function result(pupil: Pupil, sittings = published()) {
    // A sitting counts when the pupil has an entry in its marks; one without an entry adds nothing
    // to the marks or to the total.
    const sat = sittings.filter((one) => one.marks?.[pupil.id])
    const total = sum(sat, (one) => one.total_mark!)
    const obtained = sum(sat, (one) => one.marks![pupil.id]!.mark)
    // The percentage is text with two decimals: 45 out of 60 gives "75.00". With a total of 0 the
    // division is skipped, which gives "0.00" and not NaN.
    return {
      student_id: pupil.id,
      student_rollno: pupil.rollno,
      profile: pupil.image,
      student_name: pupil.full_name,
      total_exam: sat.length,
      total_marks: total,
      total_obtain_marks: obtained,
      percentage: (total && (100 * obtained) / total).toFixed(2),
    }
  }

  /** Equal percentages share a rank, and a student who sat no exam has none. */
  function ranks(branch: number, wanted: Call['body']) {
    const { class_id, batch_id, exam_type_id, exam_id, date, student_status, exam_order_by } = wanted
    // The type and id filters apply to the exams and the dates to the sittings, so an exam that
    // lasts beyond the period counts only in part.
    const sittings = during(
      published(narrow(book.exams, { exam_type_id, id: exam_id })),
      'day',
      date?.startDate,
      date?.endDate,
    )
    const all = book.pupils(branch, { class_id, batch_id }, student_status).map((pupil) => result(pupil, sittings))
    // A rank is 1 plus the number of pupils with a higher percentage, so 90, 80, 80 and 70 get the
    // ranks 1, 2, 2 and 4. The percentages are text and have to become numbers first: as text,
    // "100.00" would sort below "90.00".
    const rows = all.map((row) => ({
      ...row,
      rank: row.total_exam ? 1 + all.filter((other) => Number(other.percentage) > Number(row.percentage)).length : null,
    }))
    // Only an explicit false sorts by roll number; a missing value means by rank.
    const order = exam_order_by === false ? 'student_rollno' : 'rank'
    // A missing rank or roll number counts as a million and so goes to the end.
    return rows.sort((one, other) => (one[order] ?? 1e6) - (other[order] ?? 1e6))
  }

  function winners(branch: number, monthsAgo: number) {
    const month = dayjs().subtract(monthsAgo, 'month')
    const date = { startDate: month.format('YYYY-MM-01'), endDate: month.endOf('month').format('YYYY-MM-DD') }
    // Pupils without a rank drop out because null is not truthy. Ties can give more than three
    // winners, for example the ranks 1, 2, 3 and 3.
    const best = ranks(branch, { date }).filter(({ rank }) => rank && rank <= 3)
    const students = best.map((row) => {
      const { first, middle, last, image, rollno, batch_id } = byId(school.students, row.student_id)!
      return {
        ...{ firstName: first, middleName: middle, lastName: last, image, rollno, batch: nameIn(batches, batch_id) },
        allExamTotal: row.total_marks,
        allExamObtain: row.total_obtain_marks,
        allExamPercentage: row.percentage,
      }
    })
    return { date: month.format('MMMM YYYY'), students }
  }

  /** The third marksheet has no URL, and the fourth one's URL answers 404. */
  const marksheets = (ids: number[]) => (call: Call) => {
    const { id: student, rollno } = school.caller(call) as Student
    // The address leads to the marksheet route further down, which takes the same two ids.
    const rows = ids.map((id) => ({
      id,
      mark_sheet_name: MARKSHEETS[id - 1],
      student_roll_no: rollno,
      result_file_url: id === 3 ? null : `${school.origin}/marksheets/${id}/${student}`,
    }))
    return done('Marksheets', rows)
  }

  // An exam has sittings in several subjects, so only those in the subject of its first sitting
  // are kept. This lists a declared exam once for a batch and not once per subject. The day goes
  // out under the key 1.
  const olderMarksheets = (branch_id: number, batch_id: unknown) => ({
    marksheetList: narrow(sittingsOf(narrow(book.exams, { branch_id, isDeclared: true })), { batch_id })
      .filter((one) => one.subject_id === one.exam.sittings[0]!.subject_id)
      .map((one) => ({
        id: one.id,
        examName: one.exam.exam_name,
        batchName: nameIn(batches, one.batch_id),
        1: dayjs(one.day).format('DD-MM-YYYY'),
      })),
  })

  function olderMarksheet({ body }: Call) {
    // The search covers published sittings only, so the id of an unpublished one is refused like
    // an unknown id.
    const sitting = byId(published(), body.marksheetId)
    if (!school.tokens.has(body.bearerToken) || !sitting) return DENIED_IN_REPLY
    // The marksheet id belongs to one sitting, but the paper covers all published sittings of its
    // exam.
    const { exam, batch_id } = sitting
    const pupils = narrow(book.pupils(exam.branch_id, { batch_id }), { id: body.studentId })
    return {
      status: true,
      htmlContent: paper(
        `Marksheet of ${exam.exam_name}`,
        pupils.map((pupil) => result(pupil, published([exam]))),
        MARKS,
      ),
    }
  }

  return {
    'POST v1/api/exams/get/filtered/exam-list': (call) => {
      const { class_id, batch_id, exam_type_id } = call.body
      const rows = narrow(book.of(call).map(examRow), { class_id, exam_type_id, batch_ids: batch_id })
      return done(
        'Exams',
        rows.map(({ id, exam_name }) => ({ id, exam_name })),
      )
    },
    'POST v1/api/exams/get/:type/report/exam-list': (call) =>
      // The order is that of `exam_order_by`, so the request's sorting column is left out.
      page(ranks(school.branchOf(call), call.body), { ...call, body: { search: call.body.search } }, ['student_name']),
    'POST v1/api/exams/get/:type/report/exam-list/:format': (call) => {
      const isPdf = call.params.format === 'pdf'
      // The refusal depends on the format: a PDF request gets the kind that is used for replies.
      if (!school.may(call, 'student_student_rank_list', 'download')) return isPdf ? DENIED_IN_REPLY : DENIED
      // The chosen students are picked after ranking, so each keeps the rank among all and not
      // among the chosen.
      const rows = narrow(ranks(school.branchOf(call), call.body), { student_id: call.body.student_ids })
      return (isPdf ? paper : excel)('Rank list', rows, RANKS)
    },

    'POST v1/api/exams/get-upcoming-exams': (call) => {
      // The caller's own batch limits the list, and the sittings are not restricted to published
      // ones as they are for results.
      const own = narrow(sittingsOf(book.of(call)), { batch_id: (school.caller(call) as Student).batch_id })
      const rows = during(own, 'day', call.body.start_date, call.body.end_date).map((one) => ({
        exam_name: one.exam.exam_name,
        subject: nameIn(subjects, one.subject_id),
        exam_type_name: nameIn(EXAM_TYPES, one.exam.exam_type_id),
        exam_type: one.exam_marking_type,
        start_time: dayStamp(one),
        end_time: stamp(one.day, one.end),
        total_mark: one.total_mark,
        passing_mark: one.passing_mark,
        exam_status: one.exam_marking_type > 1 ? GRADE_TYPE.name : null,
        syllabus: one.exam_topic,
      }))
      return done('Upcoming exams', rows)
    },
    'POST v1/api/studentofthemonths': (call) =>
      nested({ studentDetails: make(3, (ago) => winners(school.branchOf(call), ago)) }),

    'POST v1/api/monthly/report/get-monthly-report-list': () => nested({ data: reports }),
    'POST v1/api/monthly/report/download-monthly-report/:id': (call) => {
      const report = byId(reports, call.params.id)
      // Compares month and year as text. For an unknown report the name is undefined, no sitting
      // matches, and the answer below is NOT_FOUND.
      const sittings = published().filter(({ day }) => dayjs(day).format('MMMM YYYY') === report?.name)
      return report
        ? paper(`Report of ${report.name}`, [result(school.caller(call) as Student, sittings)], MARKS)
        : NOT_FOUND
    },
    'POST v1/api/monthly/report/batch-report': (call) => {
      if (!school.may(call, 'report_batchwise_monthly_report', 'download')) return DENIED_IN_REPLY
      // The body itself serves as the date range, since it holds startDate and endDate at its top
      // level. As in the rank list, the students are chosen only after ranking.
      const rows = ranks(school.branchOf(call), { batch_id: call.body.batchId, date: call.body })
      return paper('Monthly report', narrow(rows, { student_id: call.body.studentId }), RANKS)
    },

    'POST v1/api/result/student-get-marksheet-list': marksheets([1, 2, 3, 4]),
    'POST v1/api/combine-result/get-student-pdf-mobile': marksheets([5]),
    'GET marksheets/:id/:student': ({ params }) => {
      const pupil = byId(school.students, params.student)
      // Path parameters are text, hence the comparison with '4'. The paper covers all of the
      // pupil's published sittings, whichever marksheet is asked for; the id only changes the
      // heading.
      return pupil && params.id !== '4'
        ? paper(`Marksheet of ${MARKSHEETS[Number(params.id) - 1]}`, [result(pupil)], MARKS)
        : NOT_FOUND
    },

    // The older API treats each subject exam as an exam of its own.
    'POST studentapi/examresults': ({ body }) => ({
      examResult: during(published(), 'day', body.startDate, body.endDate)
        .filter((one) => one.marks?.[body.studentId])
        .map((one) => ({
          examId: one.id,
          examName: one.exam.exam_name,
          examTopic: one.exam_topic,
          subjectName: nameIn(subjects, one.subject_id),
          totalMarks: one.total_mark,
          passingMarks: one.passing_mark,
          studentAbsent: one.marks![body.studentId]!.isAbsent ? '1' : '0',
          examDate: { date: `${one.day} ${one.start}`.trim() },
        })),
    }),
    'POST studentapi/studentexamreport': ({ body }) => ({
      examResult: Object.entries(byId(published(), body.examId)?.marks ?? {}).map(([studentId, { mark }]) => ({
        studentId,
        obtainMarks: mark,
      })),
    }),
    'POST studentapi/publishedmarksheetliststudents': ({ body }) => {
      // The request names only the student, whose branch and batch then select the exams. The
      // staff route below takes the batch from the request instead.
      const pupil = byId(school.students, body.studentId)
      return pupil ? olderMarksheets(pupil.branch_id, pupil.batch_id) : NOT_FOUND
    },
    'POST api/publishedmarksheetlists': (call) => olderMarksheets(school.branchOf(call), call.body.batchId),
    'POST studentapi/previewmarksheetstudents': olderMarksheet,
    'POST api/previewmarksheets': olderMarksheet,
  }
}
