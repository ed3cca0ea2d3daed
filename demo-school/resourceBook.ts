/*
 * Defines the shape of a learning resource and of the receipts that tell what each student did
 * with it, and makes the sample set. Each resource holds one receipt for every student it was sent
 * to, so the list of receipts is also the list of recipients. The samples are worked out from a
 * running index, which fixes the kind, day, subject and state of each, so they are varied but
 * repeatable for the same school data.
 */
import { sampleFile } from './files'
import { make, subjects, type Student } from './people'
import { byId, type School } from './routes'

/**
 * The order matters to the samples: the first three kinds get a submission date and the last three
 * get none.
 */
export const RESOURCE_KINDS = ['homework', 'assignment', 'classwork', 'syllabus', 'notes', 'videolink']
const TASKS = [
  'Read pages 12 to 18',
  'Solve the exercises',
  'Draw a map of the river',
  'Learn the poem',
  'Write a letter',
]
const LONG_TASK =
  'Sow five beans in a glass of wet cotton, keep it near a window, and write down every morning what has changed. Draw the tallest seedling and label its parts.'
/**
 * The square brackets make dayjs print the time as it stands, so every moment written with this
 * format is at 08:30 AM.
 */
export const TIMED = 'DD-MM-YYYY [08:30:00 AM]'

/** A receipt records what one student did with a resource. */
export type Receipt = {
  /**
   * This is the id of the student, so a receipt is looked up by student id.
   */
  id: number
  is_view: boolean
  is_submitted: number
  /**
   * The values 1, 2 and 3 are counted as complete, partially complete and incomplete; null means
   * no remark yet.
   */
  homework_remark: number | null
  files: { attachment: string; attachment_url: string }[]
  /**
   * When set, the student's status is sent without a roll number.
   */
  hasNoRoll?: boolean
}

export type Resource = {
  id: number
  branch_id: number
  attachment_type: string
  title: string
  description: string
  subject_id: number
  batch_ids: number[]
  link: string
  is_draft: number
  /** The moment is written as "DD-MM-YYYY hh:mm:ss A". */
  work_date: string
  /** The date is written as "YYYY-MM-DD", or is empty. */
  submission_date: string
  homework_type: number | string
  notes_attachments: { id: number; filename: string; attachment_url: string }[]
  /**
   * A resource without a creator is shown with no sender, and handing in work for it notifies
   * nobody.
   */
  creator_id?: number
  receipts: Receipt[]
}

export const newReceipt = ({ id }: Student): Receipt => ({
  id,
  is_view: false,
  is_submitted: 0,
  homework_remark: null,
  files: [],
})

/** Class 1 of the first branch gets three of each kind a day. A few older ones went to 7-A and to the other branches. */
export function makeResources(school: School) {
  function sample(i: number, branch_id: number, batch_ids: number[]): Resource {
    const kind = RESOURCE_KINDS[i % 6]!
    const day = -Math.floor(i / 18)
    // The shifted term moves the sequence on after every eight resources: i = 8 gives 24 + 1 = 25,
    // and 25 modulo 7 picks index 4.
    const subject = subjects[(i * 3 + (i >> 3)) % 7]!
    const pupils = school.students.filter((one) => one.branch_id === branch_id && batch_ids.includes(one.batch_id))
    return {
      id: i + 1,
      branch_id,
      attachment_type: kind,
      title: kind === 'homework' && subject.name === 'Science' ? LONG_TASK : TASKS[i % 5]!,
      description: `${TASKS[i % 5]} and bring your ${subject.name} notebook.`,
      subject_id: subject.id,
      batch_ids,
      link: kind === 'videolink' ? 'https://en.wikipedia.org/wiki/School' : '',
      is_draft: 0,
      work_date: school.day(day, TIMED),
      submission_date: i % 6 < 3 ? school.day(day + 2) : '',
      homework_type: i === 6 ? '2' : 1 + (i % 2),
      notes_attachments: make(i === 6 ? 3 : (i + Math.floor(i / 6)) % 3, (file) => ({
        id: 10 * i + file,
        filename: `page-${file + 1}.pdf`,
        attachment_url: sampleFile(school, `page-${file + 1}.pdf`),
      })),
      creator_id: school.staff[i % school.staff.length]!.id,
      receipts: pupils.map((pupil, at) => {
        // The remainder gives three states: 0 is unseen, 1 is seen and 2 is seen and submitted, so
        // a submitted receipt is also a viewed one. A submitted receipt gets the remark at % 4,
        // where 0 turns into null.
        const isDone = (at + i) % 3 === 2
        const handsIn = isDone && i < 2
        return {
          ...newReceipt(pupil),
          is_view: (at + i) % 3 > 0,
          is_submitted: Number(isDone),
          homework_remark: (isDone && at % 4) || null,
          files: handsIn ? [{ attachment: 'work/answers.pdf', attachment_url: sampleFile(school, 'answers.pdf') }] : [],
          hasNoRoll: i === 0 && pupil === pupils.findLast(({ batch_id }) => batch_id === 2),
        }
      }),
    }
  }

  // The index ranges 0 to 149, 150 to 154, 156 to 167 and 168 don't overlap, which keeps the ids
  // unique. The third group gives six resources each to branches 2 and 3, and the last row is a
  // draft to be released in two days.
  const rows = [
    ...make(150, (i) => sample(i, 1, [1, 2])),
    ...make(5, (i) => sample(150 + i, 1, [13])),
    ...make(12, (i) => sample(156 + i, 2 + Math.floor(i / 6), [1, 2])),
    { ...sample(168, 1, [1]), is_draft: 1, work_date: school.day(2, TIMED), submission_date: school.day(4) },
  ]
  // Id 25 is index 24, a homework that would otherwise have both a creator and a submission date.
  Object.assign(byId(rows, 25)!, { creator_id: undefined, submission_date: '' })
  return rows
}
