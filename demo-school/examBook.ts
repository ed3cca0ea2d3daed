import dayjs from 'dayjs'
import { batches, classes, make, named, numbered, subjects, type Student } from './people'
import { byId, narrow, sum, type Call, type School } from './routes'

export const EXAM_TYPES = numbered(['Unit test', 'Mid term', 'Final'])
export const GRADE_TYPE = { id: 1, name: 'Grades A to E' }
export const GRADES = numbered([...'ABCDE'])

/** In the branches marked 1, publishing leads straight to the marks, and a blank mark counts as an absence. */
export const SKIPS_ATTENDANCE = [0, 1, 0] as [number, number, number]
const OPTIONAL_SUBJECT = 7
const STAMP = 'DD-MM-YYYY hh:mm:ss A'

export type Pupil = Omit<Student, 'rollno'> & { rollno: number | null }
export type Mark = { mark: number; grade_details_id: number | null; isAbsent: boolean }

/** A sitting is the exam of one batch in one subject. `day` is "YYYY-MM-DD", and the times are "hh:mm A" or empty. */
export type Sitting = {
  id: number
  batch_id: number
  subject_id: number
  day: string
  start: string
  end: string
  exam_marking_type: number
  total_mark: number | null
  passing_mark: number | null
  exam_topic: string
  /** Attendance and marks are keyed by the student's id, and are absent until they are saved. */
  attendance?: Record<number, string>
  marks?: Record<number, Mark>
  isResultPublished?: boolean
}
export type Exam = {
  id: number
  branch_id: number
  exam_name: string
  exam_type_id: number
  class_id: number
  description: string
  created_by: string
  updated_by: string
  sittings: Sitting[]
  isPublished?: boolean
  isDeclared?: boolean
  isVisible?: boolean
}

export const nameIn = (rows: { id: number; name: string }[], id: unknown) => byId(rows, id)?.name ?? ''
export const stamp = (day: string, time: string) =>
  time ? `${dayjs(day).format('DD-MM-YYYY')} ${time.replace(' ', ':00 ')}` : null
export const dayStamp = ({ day, start }: Sitting) => stamp(day, start) ?? dayjs(day).format(STAMP)
export const gradeOf = (mark?: Mark) => nameIn(GRADES, mark?.grade_details_id) || null

/** Gives the first sitting of each batch, or of each subject. */
export const distinct = ({ sittings }: Exam, field: 'batch_id' | 'subject_id') =>
  sittings.filter((one, at) => sittings.findIndex((other) => other[field] === one[field]) === at)

function resultStatus(exam: Exam) {
  if (exam.isDeclared) return 4
  if (!exam.isPublished) return 0
  if (exam.sittings.every((one) => one.marks)) return 3
  return SKIPS_ATTENDANCE[exam.branch_id - 1] || exam.sittings.every((one) => one.attendance) ? 2 : 1
}

export function examRow(exam: Exam) {
  const { sittings, isPublished, isDeclared: _isDeclared, isVisible, ...own } = exam
  const byDay = [...sittings].sort((one, other) => one.day.localeCompare(other.day))
  const last = byDay.at(-1)!
  const batch_ids = distinct(exam, 'batch_id').map((one) => one.batch_id)
  const subject_ids = distinct(exam, 'subject_id').map((one) => one.subject_id)
  return {
    ...own,
    batch_ids,
    subject_ids,
    exam_type_name: nameIn(EXAM_TYPES, exam.exam_type_id),
    section_id: byId(classes, exam.class_id)!.section_id,
    class_name: nameIn(classes, exam.class_id),
    batch_name: batch_ids.map((id) => nameIn(batches, id)).join(', '),
    subject_names: subject_ids.map((id) => nameIn(subjects, id)).join(','),
    start_date: dayStamp(byDay[0]!),
    end_date: stamp(last.day, last.end) ?? dayStamp(last),
    is_published: Number(!!isPublished),
    is_attendance: Number(sittings.every((one) => one.attendance)),
    is_editable: Number(resultStatus(exam) < 3),
    result_status: resultStatus(exam),
    active_for_student: Number(!!isVisible),
    exam_marks_enable_for_student: Number(!!isVisible),
  }
}

/** Only every other pupil has chosen the optional subject. */
export const takes = (pupil: Pupil, { subject_id }: Sitting) => subject_id !== OPTIONAL_SUBJECT || pupil.id % 2 === 1

type Stage = 'created' | 'published' | 'attended' | 'marked' | 'declared'
const STAGES: Stage[] = ['created', 'published', 'attended', 'marked', 'declared']

/** This book holds the written exams of all branches, with their attendance and marks. */
export function makeExamBook(school: School) {
  const exams: Exam[] = []
  let lastSitting = 100
  // The pupils without a roll number stay off the school's own list, whose counts other areas rely on.
  const newcomer: Pupil = {
    ...school.students[0]!,
    ...named('Zara', 'Imran', 'Khan'),
    ...{ id: 9001, gender: 'f', rollno: null, gr_number: 'GR9001', class_id: 2, batch_id: 4 },
  }

  const newcomers = [
    newcomer,
    { ...newcomer, ...named('Sana', 'Imran', 'Khan'), id: 9002, gr_number: 'GR9002', class_id: 1, batch_id: 2 },
  ]

  /** `status` is 1 for the active pupils and 0 for the others; anything else gives all. */
  const pupils = (branch_id: number, wanted: { batch_id?: unknown; class_id?: unknown }, status?: unknown) =>
    narrow<Pupil>([...school.students, ...newcomers], {
      ...wanted,
      branch_id,
      status: /^[01]$/.test(`${status}`) ? status : '',
    })
  const sittingId = () => ++lastSitting

  function sampleMark({ id }: Pupil, { id: sitting, exam_marking_type }: Sitting): Mark {
    const isAbsent = id > 1020 && (id + sitting) % 17 === 0
    const isGraded = exam_marking_type === 2
    return {
      isAbsent,
      mark: isAbsent || isGraded ? 0 : 14 + ((id * 37 + sitting * 11) % 23) + ((id * 5) % 14),
      grade_details_id: isGraded && !isAbsent ? 1 + (id % 4) : null,
    }
  }

  function add(
    branch_id: number,
    exam_name: string,
    class_id: number,
    stage: Stage,
    papers: [subject: number, inDays: number, Partial<Sitting>?][],
  ) {
    const reached = (wanted: Stage) => STAGES.indexOf(stage) >= STAGES.indexOf(wanted)
    const i = exams.length
    const rooms = narrow(batches, { class_id }).filter(({ id }) => pupils(branch_id, { batch_id: id }).length)
    const sittings = (rooms.length ? rooms : narrow(batches, { class_id })).flatMap(({ id: batch_id }) =>
      papers.map(([subject_id, inDays, own]) => {
        const sitting: Sitting = {
          ...{ id: sittingId(), batch_id, subject_id, day: school.day(inDays), start: '09:00 AM', end: '11:00 AM' },
          ...{ exam_marking_type: 1, total_mark: 50, passing_mark: 17.5, exam_topic: `Lessons 1 to ${3 + (i % 5)}` },
          ...own,
          isResultPublished: reached('declared'),
        }
        const marks = pupils(branch_id, { batch_id })
          .filter((pupil) => pupil.rollno && takes(pupil, sitting))
          .map((pupil) => [pupil.id, sampleMark(pupil, sitting)] as const)
        if (reached('attended'))
          sitting.attendance = Object.fromEntries(marks.map(([id, { isAbsent }]) => [id, isAbsent ? 'a' : 'p']))
        if (reached('marked')) sitting.marks = Object.fromEntries(marks)
        return sitting
      }),
    )
    exams.push({
      ...{ id: i + 1, branch_id, exam_name, class_id, sittings, exam_type_id: 1 + (i % 3) },
      description: `Chapters ${1 + (i >> 3)} and ${2 + (i >> 3)}`,
      created_by: school.staff[1]!.full_name,
      updated_by: school.staff[0]!.full_name,
      isPublished: reached('published'),
      isDeclared: reached('declared'),
      isVisible: reached('declared'),
    })
    return sittings
  }

  function setMark(sitting: Sitting, studentId: number, mark: number, isAbsent = false) {
    sitting.marks![studentId] = { mark, grade_details_id: null, isAbsent }
    sitting.attendance![studentId] = isAbsent ? 'a' : 'p'
  }

  make(48, (i) => {
    const inDays = i - 24
    const stage = STAGES[[20, 0, -4, -8].filter((from) => inDays < from).length]!
    // Two of the first class's exams, a past one and an upcoming one, run over three days.
    const papers = (i >> 3) % 3 === 1 && i % 8 === 0 ? subjects.slice(0, 3) : [subjects[i % 7]!]
    const name = `${papers.length > 1 ? 'Languages' : papers[0]!.name} test ${1 + (i >> 3)}`
    add(
      1,
      name,
      1 + (i % 8),
      stage,
      papers.map(({ id }, at) => [id, inDays + at]),
    )
  })
  // The sign-in "student" has a 0 in one subject of this exam, and has missed another.
  setMark(exams[8]!.sittings[1]!, 1001, 0)
  setMark(exams[8]!.sittings[2]!, 1001, 0, true)

  // The first class's tenth pupil by rank is lowered to the marks of the eleventh, so that the ranks have a tie.
  const counted = exams.flatMap((exam) => exam.sittings).filter((one) => one.isResultPublished)
  const marksOf = ({ id }: Pupil) => counted.flatMap((one) => one.marks?.[id] ?? [])
  const sumOf = (pupil: Pupil) => sum(marksOf(pupil), ({ mark }) => mark)
  const [tenth, eleventh] = pupils(1, { class_id: 1 })
    .sort((one, other) => sumOf(other) - sumOf(one))
    .slice(9)
  if (tenth && eleventh) marksOf(tenth).find(({ mark }) => mark > 0)!.mark -= sumOf(tenth) - sumOf(eleventh)

  const graded = { exam_marking_type: 2, total_mark: null, passing_mark: null }
  const unit = add(1, 'Unit 1/2', 2, 'marked', [
    [4, -30],
    [5, -29, { exam_marking_type: 3 }],
    [6, -28, graded],
    [OPTIONAL_SUBJECT, -27, { start: '', end: '', exam_topic: '' }],
  ])
  setMark(unit[0]!, 1003, 0)
  setMark(unit[0]!, 1019, 12.5)
  add(1, 'Practicals', 1, 'published', [
    [5, 1],
    [6, 1, { ...graded, start: '12:00 PM', end: '01:00 PM' }],
  ])
  for (const branch of [2, 3]) {
    add(branch, 'First term', 1, 'declared', [
      [1, -12],
      [4, -11],
    ])
    add(branch, 'Weekly test', 1, 'published', [
      [4, 0],
      [6, 1, graded],
    ])
  }

  return {
    exams,
    pupils,
    sittingId,
    /** Staff get their branch's exams, and a student the published ones of their own batch. */
    of(call: Call) {
      const person = school.caller(call)
      const own = narrow(exams, { branch_id: school.branchOf(call) })
      if (!('batch_id' in person)) return own
      return own.filter((exam) => exam.isPublished && exam.sittings.some((one) => one.batch_id === person.batch_id))
    },
  }
}
