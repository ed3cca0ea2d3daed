/*
 * Converts between a stored resource, the values of its form and the payload that is sent.
 * `emptyValues` gives the full set of defaults, and `toValues` gives a partial set to lay over
 * them. `toPayload` then joins the edited values with what is kept outside the form: the kind, the
 * place, the files and the chosen recipients.
 */
import type { ResourcePayload, ResourceRecord } from '@/api/endpoints/resources'
import type { Option } from '@/api/replies'
import { DATE_FORMAT, readDate, wire } from '@/base/dates'
import { isSet, num } from '@/base/format'
import type { Id } from '@/base/people'
import type { Scope } from '@/session/scope'
import type { SendOptions } from '@/ui/dialogs/SendOptionPicker'
import { toUpload, type PickedFile } from '@/ui/pickers/pickedFiles'
import type { Kind } from '../kinds'

export type Values = {
  class: Id
  /**
   * Each option pairs an id with its label, and only the ids are sent.
   */
  batch: Option[]
  students: Option[]
  subject: Id
  title: string
  description: string
  link: string
  isDraft: boolean
  homeworkType: number
  /**
   * Only the day of this date is sent. The time comes from `releaseTime` or from the present
   * moment.
   */
  workDate: Date
  /** This was the release date when the draft box was last unticked. */
  plannedDate?: Date
  /**
   * This counts only for a draft, and only by its time. A draft with a `workDate` of 5 January
   * 2025 and a time of 1:15 PM here is sent as "05-01-2025 01:15 PM".
   */
  releaseTime: Date
  submissionDate: Date | null
  /** The files are kept beside the form; this field only shows what is wrong with them. */
  files?: never
}

const WRITTEN = 1

/**
 * The default `now` is taken afresh at each call, so a form that is reset later starts from that
 * moment.
 */
export const emptyValues = (now = new Date()): Values => ({
  class: '',
  batch: [],
  students: [],
  subject: '',
  title: '',
  description: '',
  link: '',
  isDraft: false,
  homeworkType: WRITTEN,
  workDate: now,
  releaseTime: now,
  submissionDate: null,
})

/**
 * The class comes from the first batch, so a record without batches has none. A homework type of 0
 * falls back to `WRITTEN`.
 */
export function toValues(record: ResourceRecord): Partial<Values> {
  // One stored stamp fills both the day and the time. If it can't be read, both keys are left out,
  // so that they don't replace the defaults with undefined.
  const released = readDate(record.work_date)?.toDate()
  return {
    class: record.batch?.[0]?.class?.id ?? '',
    batch: record.batch?.map(({ id, name }) => ({ value: id, label: name })) ?? [],
    students: record.students_notes_status?.map(({ id, full_name }) => ({ value: id, label: full_name })) ?? [],
    subject: record.subject?.id ?? '',
    title: record.title ?? '',
    description: record.description ?? '',
    link: record.link ?? '',
    isDraft: isSet(record.is_draft),
    homeworkType: num(record.homework_type) || WRITTEN,
    ...(released && { workDate: released, releaseTime: released }),
    submissionDate: readDate(record.submission_date)?.toDate() ?? null,
  }
}

type Beside = { type: Kind; place: Scope; files: PickedFile[]; sendTo?: SendOptions; now?: Date }

/**
 * A missing choice counts as 0, which is how a payload without `sendTo` still carries all three
 * send flags.
 */
const flag = (isOn?: boolean) => (isOn ? 1 : 0)
const day = (date: Date | null) => wire(date, DATE_FORMAT.DD_MM_YYYY)

export const toPayload = (
  values: Values,
  { type, place, files, sendTo, now = new Date() }: Beside,
): ResourcePayload => ({
  file: files.map(toUpload),
  branchId: place.branch_id,
  attachmentType: type,
  academicYear: place.academic_year_id,
  title: values.title,
  description: values.description,
  batchId: values.batch.map(({ value }) => value),
  student_ids: values.students.map(({ value }) => value),
  isDraft: flag(values.isDraft),
  submissionDate: day(values.submissionDate),
  subjectId: values.subject,
  workDate: `${day(values.workDate)} ${wire(values.isDraft ? values.releaseTime : now, DATE_FORMAT.HH_MM_A)}`,
  videoLink: values.link || undefined,
  homework_type: values.homeworkType,
  send_father: flag(sendTo?.father),
  send_mother: flag(sendTo?.mother),
  send_student: flag(sendTo?.student),
  academic_year_id: place.academic_year_id,
  branch_id: place.branch_id,
  activity_log: 0,
})
