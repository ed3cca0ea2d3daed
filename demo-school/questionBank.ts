/*
 * Builds a fixed question bank by giving each subject the same two sets of questions. Ids carry
 * their origin: subject 4 has chapters 41 to 43, questions 4001 to 4004 in chapter 41 and 4101 to
 * 4200 in chapter 42.
 */
import { make, subjects } from './people'

/** `right` counts from 1 among the options that aren't null. */
export type Question = {
  id: number
  chapter_id: number
  question: string
  options: (string | null)[]
  right: number
  marks: number
}

const CHAPTERS = ['Measures', 'Sums', 'Revision']

/** Every subject has three chapters, of which the last has no questions yet. */
export const chapters = subjects.flatMap((subject) =>
  CHAPTERS.map((chapter_name, i) => ({ id: subject.id * 10 + i + 1, subject_id: subject.id, chapter_name })),
)

const STORY = 'Diya walks 2 km to school and 2 km back, and on her way she counts the trees, the shops and the cows. '

const MEASURES = [
  { question: 'Which sign stands for a millimetre?', options: ['mm', 'Mm', 'cm', 'km'], right: 1, marks: 5 },
  { question: 'Is the pH of pure water 7?', options: ['No', 'Yes', null, null], right: 2, marks: 5 },
  {
    question: `${STORY.repeat(8)}How far does she walk in a day?`,
    options: ['2 km', '3 km', '4 km', '8 km'],
    right: 3,
    marks: 5,
  },
  { question: 'How many minutes has an hour?', options: ['24', '30', '100', '60'], right: 4, marks: 2 },
]

/**
 * The right option moves with i: for i = 5 the question is 6 + 7, the options are 12, 13, 14 and
 * 15, and `right` is 2.
 */
const SUMS = make(100, (i) => ({
  question: `What is ${i + 1} + 7?`,
  options: make(4, (at) => String(i + 8 + at - (i % 4))),
  right: (i % 4) + 1,
  marks: 1,
}))

export const questions: Question[] = subjects.flatMap(({ id }) => [
  ...MEASURES.map((row, i) => ({ ...row, id: id * 1000 + i + 1, chapter_id: id * 10 + 1 })),
  ...SUMS.map((row, i) => ({ ...row, id: id * 1000 + i + 101, chapter_id: id * 10 + 2 })),
])

/**
 * Chapter ids may be text or numbers. Naming a chapter twice doesn't repeat its questions, and the
 * result is a new array that callers may change.
 */
export const questionsOf = (chapterIds: unknown[]) =>
  questions.filter(({ chapter_id }) => chapterIds.some((id) => Number(id) === chapter_id))
