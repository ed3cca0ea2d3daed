/*
 * Translates between a stored notice and the values of its form, in both directions. `toValues`
 * fills the pickers from a record's payload, and `noticePayload` builds the request from those
 * values and what the screen holds beside them. Both go by the notice's kind, so lists that belong
 * to another kind are neither read nor sent.
 */
import type { NoticePayload, NoticeRecord, NoticeSmsOptions } from '@/api/endpoints/notices'
import type { BranchYearScope } from '@/api/replies'
import { decoded } from '@/base/decoded'
import type { Id } from '@/base/people'
import type { PickerOption } from '@/ui/pickers/options'
import { toUpload, type PickedFile } from '@/ui/pickers/pickedFiles'
import { idsOf } from '@/ui/selection/useOptions'
import { KIND, kindOf } from '../kinds'

type Audience = Record<'role' | 'faculty' | 'section' | 'class' | 'batch' | 'students', PickerOption[]>
export type Values = Audience & { title: string; description: string; files?: undefined }

export const EMPTY: Values = {
  title: '',
  description: '',
  role: [],
  faculty: [],
  section: [],
  class: [],
  batch: [],
  students: [],
}

/**
 * The payload has bare ids here, so the labels stay blank: `[3, 8]` gives two rows with the values
 * 3 and 8, and a missing list gives no rows.
 */
const rowsOf = (ids?: Id[]) => (ids ?? []).map((value) => ({ value, label: '' }))

export function toValues(notice: NoticeRecord): Values {
  const { payload } = notice
  // An empty title in the payload is kept, and only a missing one falls back to the record's own.
  const title = payload?.title ?? decoded(notice.title)
  const texts = { ...EMPTY, title, description: payload?.description ?? decoded(notice.description) }
  if (!payload || kindOf(notice) === KIND.school) return texts
  if (kindOf(notice) === KIND.employees)
    return { ...texts, role: rowsOf(payload.role_id), faculty: rowsOf(payload.facultyId) }

  const { section_id } = payload
  // A single section is stored as a bare id, which is then sent back as its name too.
  const sections = Array.isArray(section_id)
    ? section_id
    : section_id
      ? [{ id: section_id, name: section_id as string }]
      : []
  return {
    ...texts,
    section: sections.map(({ id, name }) => ({ value: id, label: name })),
    class: rowsOf(payload.classId),
    batch: rowsOf(payload.batchId),
    students: rowsOf(payload.studentId),
  }
}

/** The screen keeps these values outside the form. */
type Beside = {
  kind: number
  type: string
  place: BranchYearScope
  files: PickedFile[]
  removed: Id[]
  sms: NoticeSmsOptions
}

/**
 * Spreading `false` adds nothing, so each kind brings only its own lists. Faculty ids go along
 * only when a role is picked, and student ids only with exactly one batch: with two, `studentId`
 * is left out even if `values.students` still has rows.
 */
export const noticePayload = (values: Values, { kind, type, place, files, removed, sms }: Beside): NoticePayload => ({
  ...sms,
  ...place,
  branchId: place.branch_id,
  academicYear: place.academic_year_id,
  file: files.map(toUpload),
  attachmentType: type,
  title: values.title,
  description: values.description,
  noticeType: kind,
  deleted_id: removed,
  ...(kind === KIND.employees && {
    role_id: idsOf(values.role),
    ...(values.role.length > 0 && { facultyId: idsOf(values.faculty) }),
  }),
  ...(kind === KIND.classes && {
    batchId: idsOf(values.batch),
    section_id: values.section.map(({ value, label }) => ({ id: value, name: label })),
    classId: idsOf(values.class),
    ...(values.batch.length === 1 && { studentId: idsOf(values.students) }),
  }),
})
