/*
 * Exams live as mutable records in one list, while the students' attempts are kept apart in
 * `sittings`, found by the exam object and then by the student's id. Management routes list, add,
 * change and delete exams; student routes start from `examsOf`, which narrows the list to the
 * caller's branch and batch. A student's first look at an exam, or first post to it, draws the
 * questions; answers then collect in the sitting until the key closes it, and `scoreOf` works out
 * the marks whenever they are asked for. An exam with answers or a saved sitting can be neither
 * changed nor deleted.
 */
import { randomUUID } from 'node:crypto'
import dayjs from 'dayjs'
import { batches, classes, make, subjects, type Student } from './people'
import { chapters, questions, questionsOf, type Question } from './questionBank'
import {
  asked,
  byId,
  DENIED,
  done,
  MOMENT,
  narrow,
  nextId,
  NOT_FOUND,
  page,
  Refusal,
  remove,
  sum,
  type Call,
  type Fields,
  type Routes,
  type School,
} from './routes'

const RIGHT = 'online_exam_exam'
const GRACE_MINUTES = 5

/** A sitting is one student's attempt. Posting an answer returns its `key`, which saving the result needs. */
type Sitting = { key: string; questions: Question[]; answers: Map<number, number>; isSaved?: boolean }

const inMinutes = (minutes: number) => dayjs().add(minutes, 'minute').format('YYYY-MM-DD HH:mm')
const totalMarks = (rows: Question[]) => sum(rows, ({ marks }) => marks)

/** Turns the form's request into an exam as the school stores it. */
function toExam(id: number, branch_id: number, body: Fields) {
  const isRandom = body.questionType === 'random'
  // Ids that match no question are dropped rather than kept as gaps. A random exam stores no
  // questions, so its `total_mark` here is 0, and the detail and result routes total the student's
  // sitting instead.
  const chosen = isRandom ? [] : (body.selectedQuestions as unknown[]).flatMap((one) => byId(questions, one) ?? [])
  return {
    id,
    branch_id,
    academic_year_id: Number(body.academicYear),
    batch_ids: (body.batchs as unknown[]).map(Number),
    chapter_ids: (body.chapters as unknown[]).map(Number),
    subject_id: Number(body.subject),
    chosen,
    fields: {
      exam_name: String(body.examName),
      description: String(body.description ?? ''),
      start_time: dayjs(body.startTime).format(MOMENT),
      end_time: dayjs(body.endTime).format(MOMENT),
      exam_duration: dayjs(body.endTime).diff(body.startTime, 'minute'),
      question_type: isRandom ? 'random' : 'manual',
      result_type: Number(body.resultType ?? 0),
      result_date: (body.resultDate || null) as string | null,
      total_question: isRandom ? Number(body.random) : chosen.length,
      total_mark: totalMarks(chosen),
      passing_mark: Number(body.passingMarks ?? 0),
      negative_mark: (body.negativeMarks ?? null) as number | null,
    },
  }
}
type Exam = ReturnType<typeof toExam>

/** Twenty exams of other classes come first. Those of 1-A are timed from now, so they are the same at any hour. */
export function makeExams(school: School) {
  // Ids follow the question bank's numbering: subject 4 gives chapter 41 and questions 4001 to
  // 4003. `body` is spread last, so a sample can replace any of these defaults.
  const sample = (id: number, body: object, subject = 4) =>
    toExam(id, 1, {
      academicYear: school.years[0]!.id,
      batchs: [1],
      subject,
      description: 'Measures and units',
      chapters: [subject * 10 + 1],
      selectedQuestions: make(3, (i) => subject * 1000 + i + 1),
      passingMarks: 5,
      ...body,
    })
  const onDay = (day: number) => ({ startTime: `${school.day(day)} 10:00`, endTime: `${school.day(day)} 10:45` })
  const open = { startTime: inMinutes(-30), endTime: inMinutes(690) }
  // Ended 45 minutes ago: past the grace for answers, yet within the 180 minutes for which the
  // student's list still shows an exam as today's.
  const over = { startTime: inMinutes(-90), endTime: inMinutes(-45) }
  const others = make(20, (i) => {
    const subject = subjects[i % 7]!
    const examName = `${subject.name} quiz ${1 + Math.floor(i / 7)}`
    // Every third quiz has negative marks and a result date three days after the exam: for i = 3
    // the exam is on day -12 and the result on day -9.
    const extras = i % 3 ? {} : { negativeMarks: 0.25, resultType: 1, resultDate: school.day(i - 12) }
    // Batches run from 3 to 14, so none of these twenty reaches batches 1 and 2, the two of Class
    // 1.
    return sample(i + 1, { examName, batchs: [3 + (i % 12)], ...onDay(i - 15), ...extras }, subject.id)
  })
  return [
    ...others,
    sample(21, { examName: 'Measures Quiz', ...open, negativeMarks: 0.5 }),
    sample(22, {
      examName: 'Hundred Sums',
      description: 'Adding seven',
      ...open,
      chapters: [42],
      selectedQuestions: make(100, (i) => 4101 + i),
    }),
    sample(23, { examName: 'Morning Test', ...over }, 5),
    sample(24, { examName: 'Weekly Test', ...over, resultType: 1, resultDate: school.day(1) }, 5),
    sample(25, { examName: 'Unit Revision', ...onDay(1) }),
    sample(26, { examName: 'First Test', ...onDay(-7) }, 5),
  ]
}

const headOf = ({ id, branch_id, fields }: Exam) => ({ id, branch_id, ...fields })
/**
 * The class comes from the first batch alone, even when the exam is set for several.
 */
const classOf = (exam: Exam) => byId(classes, byId(batches, exam.batch_ids[0])?.class_id)
const subjectName = (exam: Exam) => byId(subjects, exam.subject_id)?.name

const recordOf = (exam: Exam) => ({
  ...headOf(exam),
  subject: { id: exam.subject_id, name: subjectName(exam), classes_id: classOf(exam)?.id, class: classOf(exam) },
  batches: narrow(batches, { id: exam.batch_ids }),
  chapters: narrow(chapters, { id: exam.chapter_ids }),
})

function scoreOf(exam: Exam, { questions, answers }: Sitting) {
  // `right` counts options from 1, and so must the stored answers. A question without an answer
  // gives undefined here, so it is not correct, but it isn't wrong either.
  const correct = questions.filter(({ id, right }) => answers.get(id) === right)
  // This holds only while `answers` has no ids from outside the sitting, which the answer route
  // ensures by looking the question up there first. With three 5-mark questions, two right, one
  // wrong and a negative mark of 0.5, the result is 10 - 0.5 = 9.5.
  const wrong_answer = answers.size - correct.length
  const negative_marks = wrong_answer * (exam.fields.negative_mark ?? 0)
  return {
    attempt_question: answers.size,
    correct_answer: correct.length,
    wrong_answer,
    obtain_marks: totalMarks(correct),
    negative_marks,
    final_marks: totalMarks(correct) - negative_marks,
  }
}

function draw({ chosen, chapter_ids, fields }: Exam) {
  if (fields.question_type === 'manual') return chosen
  const pool = questionsOf(chapter_ids)
  // Asking for more than the chapters hold gives all they have: 10 questions from chapter 41
  // become 4.
  const count = Math.min(fields.total_question, pool.length)
  // Each pick is taken out of the pool, so no question is drawn twice. `questionsOf` returns a new
  // array, so the splicing leaves the bank whole.
  return make(count, () => pool.splice(Math.floor(Math.random() * pool.length), 1)[0]!)
}

export function onlineExams(school: School): Routes {
  const exams = school.book(makeExams)
  // The exam object itself is the key, so a changed exam must stay the same object to keep its
  // place here. Once a deleted exam is no longer referenced, its sittings can be collected with
  // it.
  const sittings = new WeakMap<Exam, Map<number, Sitting>>()
  const sittingsOf = (exam: Exam) => sittings.get(exam) ?? sittings.set(exam, new Map()).get(exam)!

  function sittingOf(exam: Exam, studentId: number) {
    const all = sittingsOf(exam)
    // Questions are drawn once and then kept, so a random exam shows the student the same paper on
    // every visit.
    if (!all.has(studentId)) all.set(studentId, { key: randomUUID(), questions: draw(exam), answers: new Map() })
    return all.get(studentId)!
  }

  // The first student has handed in two samples. Against the right answers 1, 2 and 3 the third is
  // wrong, which makes 10 of 15 marks and a pass. Exam 24 has its result date tomorrow, so
  // `result-list` still holds it back, while 26 has none.
  for (const id of [24, 26]) {
    const finished = sittingOf(byId(exams, id)!, school.students[0]!.id)
    finished.answers.set(5001, 1).set(5002, 2).set(5003, 1)
    finished.isSaved = true
  }

  function examsOf(call: Call) {
    // Anyone but a student gets no exams, so the student routes end in an empty list or NOT_FOUND
    // before they reach `call.person!`.
    if (call.person?.kind !== 'student') return []
    const { branch_id, batch_id } = school.caller(call) as Student
    return narrow(exams, { branch_id, batch_ids: batch_id })
  }
  // Reads without `sittingOf`, so listing exams doesn't draw a paper for every one of them.
  const isSaved = (exam: Exam, call: Call) => !!sittingsOf(exam).get(call.person!.id)?.isSaved
  // A sitting that was merely opened, with no answers and not saved, doesn't block a change.
  const isInUse = (exam: Exam) => [...sittingsOf(exam).values()].some(({ answers, isSaved }) => answers.size || isSaved)

  function refuseGaps({ body }: Call) {
    const needed = ['batchs', 'subject', 'examName', 'chapters', 'startTime', 'endTime', 'selectedQuestions']
    // Only the first gap in the order of `needed` is reported. An empty list counts as given, so a
    // random exam must still send `selectedQuestions`, though `toExam` then ignores it.
    const missing = needed.find((name) => !body?.[name])
    return missing && new Refusal(422, { message: `The ${missing} field is required.` })
  }

  function announce(exam: Exam) {
    const students = narrow(school.students, { branch_id: exam.branch_id, batch_id: exam.batch_ids })
    school.notify(students, 'Online Exams', { start_date: exam.fields.start_time.slice(0, 10) }, exam.fields.exam_name)
  }

  return {
    'POST v1/api/exam-datatable': (call) => {
      if (!school.may(call, RIGHT)) return DENIED
      const own = narrow(exams, { branch_id: school.branchOf(call), academic_year_id: call.body.academic_year_id })
      const rows = own.map((exam) => ({ ...headOf(exam), class: classOf(exam)?.name, subject: subjectName(exam) }))
      return page(rows, call, ['exam_name'])
    },
    'POST v1/api/exam/show/:id': (call) => {
      if (!school.may(call, RIGHT, 'edit')) return DENIED
      const exam = byId(exams, call.params.id)
      if (!exam) return NOT_FOUND
      return {
        status: true,
        data: { ...recordOf(exam), questions: exam.chosen.map(({ id, marks }) => ({ id, marks })) },
      }
    },
    'GET v1/api/chapters-by-subject/:subject': ({ params }) => ({
      status: true,
      data: narrow(chapters, { subject_id: params.subject }).map((row) => ({
        ...row,
        questions_count: questionsOf([row.id]).length,
      })),
    }),
    'GET mcq/api/:branch/getQuestions': (call) =>
      questionsOf([asked(call).chapter].flat()).map(({ id, question, marks }) => ({ questionId: id, question, marks })),
    'POST mcq/api/:branch/addExam': (call) => {
      const refusal = refuseGaps(call)
      if (refusal) return refusal
      const exam = toExam(nextId(exams), Number(call.params.branch), call.body)
      exams.push(exam)
      announce(exam)
      return done('Exam created')
    },
    'POST mcq/api/:branch/addExam/:id': (call) => {
      const exam = byId(exams, call.params.id)
      const refusal = refuseGaps(call)
      // Gaps in the form are reported before an unknown id.
      if (!exam || refusal) return refusal || NOT_FOUND
      if (isInUse(exam)) return new Refusal(400, { message: 'The exam has answers.' })
      // Papers drawn from the old settings are dropped, and their keys with them; the next visit
      // draws anew.
      sittings.delete(exam)
      // The fields are written into the existing object, which keeps it in `exams`, and `announce`
      // then reads the new batches and start time.
      announce(Object.assign(exam, toExam(exam.id, exam.branch_id, call.body)))
      return done('Exam updated')
    },
    'POST mcq/api/:branch/deleteExam/:id': ({ params }) => {
      const exam = byId(exams, params.id)
      if (!exam) return NOT_FOUND
      if (isInUse(exam)) return new Refusal(400, { message: 'The exam has answers.' })
      remove(exams, exam)
      return done('Exam deleted')
    },

    'GET v1/api/student/exam-list': (call) => {
      const rows = examsOf(call).map((exam) => ({ ...headOf(exam), result: isSaved(exam, call) || null }))
      // The dates compare as text, year first, so any time tomorrow or later sorts at or after
      // tomorrow's bare date.
      const upcoming = rows.filter(({ start_time }) => start_time >= school.day(1))
      // An exam that ended shortly before midnight still counts as today's for a while.
      const isRecent = (end: string) => end >= school.day(0) || end >= inMinutes(-180)
      // Exams that are neither upcoming nor recent appear in neither list.
      const today = rows.filter((row) => !upcoming.includes(row) && isRecent(row.end_time))
      return { status: true, data: { today, upcoming } }
    },
    'GET v1/api/student/exam-detail/:id': (call) => {
      const exam = byId(examsOf(call), call.params.id)
      if (!exam) return NOT_FOUND
      const sitting = sittingOf(exam, call.person!.id)
      // The fields are picked by name to leave out `right`, which would give the answers away.
      const shown = sitting.questions.map(({ id, question, options }) => ({
        id,
        question,
        options,
        answer: sitting.answers.get(id) ?? null,
      }))
      return {
        status: true,
        data: {
          exam: { ...recordOf(exam), total_mark: totalMarks(sitting.questions), questions: shown },
          student_result: sitting.isSaved ? scoreOf(exam, sitting) : null,
        },
      }
    },
    'POST v1/api/student/exam/:id': (call) => {
      const exam = byId(examsOf(call), call.params.id)
      if (!exam) return NOT_FOUND
      const { start_time, end_time } = exam.fields
      if (dayjs().isBefore(start_time)) return new Refusal(400, { message: 'The exam has not started.' })
      // `diff` cuts off part minutes, so an answer 4 minutes 59 seconds after the end is taken and
      // one at 5 minutes is refused.
      if (dayjs().diff(end_time, 'minute') >= GRACE_MINUTES) return new Refusal(400, { message: 'The exam has ended.' })
      const sitting = sittingOf(exam, call.person!.id)
      // A post without an answer changes no answers and still returns the key, even after the exam
      // was handed in.
      if (call.body?.answer) {
        const question = byId(sitting.questions, call.body.questionId)
        if (!question) return NOT_FOUND
        if (sitting.isSaved) return new Refusal(400, { message: 'The exam has been handed in.' })
        // A second answer to the same question replaces the first, so `answers.size` counts
        // questions and not posts.
        sitting.answers.set(question.id, Number(call.body.answer))
      }
      return done('Answer saved', sitting.key)
    },
    'GET v1/api/student/saveResult/:key': (call) => {
      // Only the caller's own sittings are searched, so another student's key finds nothing. Exams
      // not yet opened give undefined, hence the `one?.key` below.
      const own = examsOf(call).map((exam) => sittingsOf(exam).get(call.person!.id))
      const sitting = own.find((one) => one?.key === call.params.key)
      if (!sitting) return NOT_FOUND
      sitting.isSaved = true
      return done('Result saved')
    },
    'POST v1/api/student/result-list': (call) => ({
      status: true,
      data: examsOf(call)
        .filter((exam) => isSaved(exam, call) && (exam.fields.result_date ?? '') <= school.day(0))
        .map((exam) => {
          const sitting = sittingOf(exam, call.person!.id)
          const score = scoreOf(exam, sitting)
          // Reaching the passing mark exactly is a pass: 5 marks with a passing mark of 5.
          const result = score.final_marks < exam.fields.passing_mark ? 'fail' : 'pass'
          return {
            ...headOf(exam),
            ...score,
            subject: subjectName(exam),
            total_marks: totalMarks(sitting.questions),
            result,
          }
        }),
    }),
  }
}
