/*
 * Defines the values of the online exam form and converts them from a stored exam and into the
 * payload for saving. The choices form a chain from batches to subject, chapters and questions,
 * and the helpers return partial values that set one link and reset what hangs below it. Texts,
 * rows and totals describe the same choice, so they have to be set together. Durations are worked
 * out from the two times of day and never stored as a separate source of truth.
 */
import type { McqChapter, McqExam, McqQuestion, OnlineExamPayload } from '@/api/endpoints/onlineExams'
import type { BranchYearScope, Figure } from '@/api/replies'
import { readDate, wire, type DateValue } from '@/base/dates'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { say } from '@/base/texts/words'

/** `batch`, `chapter` and `question` are the texts that count the rows of `batches`, `chapters` and `questions`. */
export type Values = {
  class: Id
  batch: string
  batches: { id: Id }[]
  subject: Id
  chapter: string
  chapters: McqChapter[]
  /**
   * The highest number of random questions the rules accept for the chosen chapters.
   */
  largestRandom: number
  title: string
  topic: string
  /**
   * The day of the exam, used for both its start and its end.
   */
  date: string
  starttime: DateValue
  endtime: DateValue
  examduration: string
  selectedQuestions: '' | 'manual' | 'random'
  question: string
  questions: McqQuestion[]
  totalQuestion: number
  totalMarks: number
  passingmarks: Figure
  random: Figure
  hasNegativeMarks: number
  negativemark: string
  resultType: number
  resultdate: string
}

// Each choice clears everything chosen under it: the texts, the rows, and what was computed from them.
export const NO_QUESTIONS = { question: '', questions: [], totalQuestion: 0, totalMarks: 0 }
/**
 * The constants nest, so clearing the batches also clears the subject, chapters and questions.
 * Their empty arrays are shared by everything that spreads them and must not be changed in place.
 */
export const NO_CHAPTERS = { chapter: '', chapters: [], largestRandom: 0, ...NO_QUESTIONS }
export const NO_BATCHES = { batch: '', batches: [], subject: '', ...NO_CHAPTERS }

export const EMPTY: Values = {
  ...NO_BATCHES,
  class: '',
  title: '',
  topic: '',
  date: '',
  starttime: '',
  endtime: '',
  examduration: '',
  selectedQuestions: '',
  passingmarks: '0',
  random: '',
  hasNegativeMarks: 0,
  negativemark: '',
  resultType: 0,
  resultdate: '',
}

/**
 * The new batches have to come after the spread, or NO_BATCHES would empty them again.
 */
export const withBatches = (batches: Values['batches']): Partial<Values> =>
  batches.length
    ? { ...NO_BATCHES, batches, batch: `${batches.length} ${say('batch_selected')}` }
    : { batch: '', batches }

/**
 * Chapters with 30 and 12 questions allow up to 42 random ones. Questions picked earlier are
 * dropped, since they belonged to the former chapters.
 */
export const withChapters = (chapters: McqChapter[]): Partial<Values> => ({
  ...NO_QUESTIONS,
  chapters,
  chapter: chapters.length ? `${chapters.length} ${say('online_exams.chapter_selected')}` : '',
  largestRandom: chapters.reduce((sum, row) => sum + num(row.questions_count), 0),
})

/**
 * Questions worth 2, 2 and 1 marks give a total of 5, which is also the highest passing mark the
 * rules accept.
 */
export const withQuestions = (questions: McqQuestion[]): Partial<Values> => ({
  questions,
  question: questions.length ? `${questions.length} ${say('online_exams.question_selected')}` : '',
  totalQuestion: questions.length,
  totalMarks: questions.reduce((sum, row) => sum + num(row.marks), 0),
})

type Times = Pick<Values, 'starttime' | 'endtime'>

/** Only the times of day count: a picked time carries today's date, and a stored one the exam's. */
export function minutesOf({ starttime, endtime }: Times) {
  // From 09:45 to 11:15 this gives (11 - 9) * 60 + 15 - 45 = 90. From 23:00 to 01:00 it gives
  // -1320, which the order rule refuses, so an exam can't run past midnight. If either time can't
  // be read there is no number, and callers have to handle that.
  const [start, end] = [readDate(starttime), readDate(endtime)]
  return start && end && (end.hour() - start.hour()) * 60 + end.minute() - start.minute()
}

/**
 * The sign is dropped, so 90 and -90 both read "1 hours and 30 minutes"; reporting a wrong order
 * is left to the rules.
 */
export function durationText(times: Times) {
  const minutes = minutesOf(times)
  if (minutes === undefined) return ''
  return `${Math.floor(Math.abs(minutes) / 60)} hours and ${Math.abs(minutes) % 60} minutes`
}

/**
 * Missing fields become empty texts, empty lists or zeros, so the form has a value for each field.
 * For a random exam the stored question count also serves as the limit, as stored chapters may
 * lack their own counts: an exam with 20 can keep or lower that number, and choosing chapters
 * again works out a new limit.
 */
export function toValues(exam: McqExam): Values {
  const [batches, chapters, questions] = [exam.batches ?? [], exam.chapters ?? [], exam.questions ?? []]
  const times = { starttime: exam.start_time, endtime: exam.end_time }
  const counted = (rows: unknown[], what: string) => (rows.length ? `${rows.length} ${what} Selected` : '')
  return {
    class: exam.subject?.classes_id ?? '',
    batch: counted(batches, 'Batch'),
    batches,
    subject: exam.subject?.id ?? '',
    chapter: counted(chapters, 'Chapter'),
    chapters,
    largestRandom: exam.question_type === 'random' ? num(exam.total_question) : 0,
    title: exam.exam_name ?? '',
    topic: exam.description ?? '',
    date: wire(exam.start_time),
    ...times,
    examduration: durationText(times),
    selectedQuestions: exam.question_type ?? '',
    question: counted(questions, 'Question'),
    questions,
    totalQuestion: num(exam.total_question),
    totalMarks: num(exam.total_mark),
    passingmarks: String(exam.passing_mark ?? ''),
    random: String(exam.total_question ?? 0),
    hasNegativeMarks: exam.negative_mark == null ? 0 : 1,
    negativemark: String(exam.negative_mark ?? ''),
    resultType: num(exam.result_type),
    resultdate: wire(exam.result_date),
  }
}

export const idsOfRows = (rows: { id: Id }[]) => rows.map(({ id }) => id)

/**
 * Start and end join the form's date with just the hours and minutes of each time, so the day a
 * picked time carries has no effect. A random exam sends a count and an empty question list, even
 * if questions were picked before; otherwise the marks and question ids are sent. The negative
 * mark is left out unless it is switched on, so a leftover value isn't saved.
 */
export const toPayload = (values: Values, place: BranchYearScope): OnlineExamPayload => ({
  batchs: idsOfRows(values.batches),
  subject: values.subject,
  examName: values.title,
  description: values.topic,
  chapters: idsOfRows(values.chapters),
  startTime: `${values.date} ${wire(values.starttime, 'HH:mm')}`,
  endTime: `${values.date} ${wire(values.endtime, 'HH:mm')}`,
  examDuration: minutesOf(values) ?? 0,
  questionType: values.selectedQuestions || 'manual',
  resultType: values.resultType,
  // The students' screens check only this date, so a leftover one would keep their marks hidden.
  resultDate: values.resultType === 1 ? values.resultdate : '',
  branch_id: place.branch_id,
  academicYear: place.academic_year_id,
  ...(values.selectedQuestions === 'random'
    ? { random: num(values.random), selectedQuestions: [] }
    : {
        passingMarks: num(values.passingmarks),
        totalMarks: values.totalMarks,
        totalQuestion: values.totalQuestion,
        selectedQuestions: idsOfRows(values.questions),
      }),
  ...(values.hasNegativeMarks === 1 && { negativeMarks: num(values.negativemark) }),
})
