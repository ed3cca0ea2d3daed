/*
 * Holds the rules of the older resource screens, free of any interface. One half serves sending:
 * the empty form values and the request body made from them. The other half serves reading:
 * replies become DayNote rows, and maySubmit tells whether a row still takes work.
 */
import type { AttachmentsSave, NotesOfDate, StudentVideoNote, StudentViewNote } from '@/api/endpoints/resources'
import type { Option } from '@/api/replies'
import { DATE_FORMAT, isBetween, wire } from '@/base/dates'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { toUpload, type PickedFile } from '@/ui/pickers/pickedFiles'
import type { Kind } from '../kinds'

export type AttachmentValues = Record<'type' | 'title' | 'description' | 'subject', string> & {
  batch: Id
  students: Option[]
  workDate: Date
  submissionDate: Date
  link: string | null
  /** The files are kept beside the form; this field only shows what is wrong with them. */
  files?: never
}

/**
 * The default is evaluated on each call, so every new form starts with the current time. Both
 * dates share it, which satisfies the rule that submission can't come before work.
 */
export const emptyAttachment = (now = new Date()): AttachmentValues => ({
  batch: '',
  students: [],
  type: '',
  title: '',
  description: '',
  subject: '',
  workDate: now,
  submissionDate: now,
  link: null,
})

/**
 * A body has either a link or a file key, never both. Students go as JSON text: the values 4 and 9
 * become [{"id":4},{"id":9}]. Files are JSON text too, or null if none were picked.
 */
export const toAttachmentBody = (values: AttachmentValues, files: PickedFile[], branchId?: Id): AttachmentsSave => ({
  branchId,
  attachmentType: values.type,
  noteSubject: values.title,
  noteDetail: values.description,
  studentList: JSON.stringify(values.students.map(({ value }) => ({ id: value }))),
  ...(values.type === 'videolink'
    ? { link: values.link }
    : { file: files.length ? JSON.stringify(files.map(toUpload)) : null }),
  workDate: wire(values.workDate, DATE_FORMAT.DD_MM_YYYY),
  submissionDate: wire(values.submissionDate, DATE_FORMAT.DD_MM_YYYY),
  subject: values.subject,
})

export type DayNote = Partial<StudentViewNote> & { header?: string; link?: string }

/** Each entry holds one video link. For the other kinds, one entry holds the list of the requested day. */
export const notesOf = (entries: NotesOfDate[], kind: Kind): DayNote[] =>
  kind === 'videolink'
    ? entries.map((entry) => {
        const { title, note, userName, link, workDate, submissionDate } = entry.notes as StudentVideoNote
        // A video row gets no note id, so it offers nothing to hand in.
        return { header: title, note, userName, link, workDate, submissionDate }
      })
    : ((entries[0]?.notes ?? []) as StudentViewNote[]).map((note) => ({ ...note, header: note.notesSubject }))

/**
 * The period includes its first and last day: work given and due today is open.
 */
export const maySubmit = ({ workDate, submissionDate, allowLetSubmission }: DayNote) =>
  isBetween(workDate, submissionDate) || isSet(allowLetSubmission)
