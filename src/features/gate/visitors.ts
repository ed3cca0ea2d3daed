/*
 * Holds what the gate screens share about a visitor entry: its states, and the conversions between
 * the entry, the form's values and the request body. An entry goes through `visitorValues` and
 * `employeeOf` into the form, and comes back through `visitorBody`. The list and the card both
 * read `stateOf`, so they agree on what a status allows.
 */
import type { VisitorEntry } from '@/api/endpoints/gate'
import type { BranchYearScope } from '@/api/replies'
import { decoded } from '@/base/decoded'
import { getFullName } from '@/base/format'
import type { Id } from '@/base/people'
import type { Words } from '@/base/texts/words'
import { ATTENDANCE_COLORS } from '@/base/theme'

export const TINTS = {
  good: ATTENDANCE_COLORS.p.color,
  bad: ATTENDANCE_COLORS.a.color,
  open: ATTENDANCE_COLORS.l.color,
}

/** `offers` lists the actions for the employee whom the visitor has come to see. */
type State = { label: Words; tint: string; offers: ('approve' | 'decline' | 'wrongEntry')[]; isEditable?: true }

/**
 * The keys are the values of `is_approve`. Since object keys are strings, a status of 0 and one of
 * '0' find the same state.
 */
const STATES: Record<string, State> = {
  0: { label: 'requested', tint: TINTS.open, offers: ['approve', 'decline'], isEditable: true },
  1: { label: 'approved', tint: TINTS.good, offers: ['decline'] },
  2: { label: 'declined', tint: TINTS.bad, offers: ['wrongEntry'] },
}
const UNKNOWN: State = { label: { text: '-' }, tint: TINTS.open, offers: [] }

/**
 * A status outside 0 to 2 shows a dash, offers no answer and can't be edited.
 */
export const stateOf = ({ is_approve }: VisitorEntry) => STATES[is_approve] ?? UNKNOWN

export type Employee = { id: Id; name?: string }

/**
 * An entry without a user gives undefined, which leaves `whomToMeet` empty in the form.
 */
export const employeeOf = (entry?: VisitorEntry): Employee | undefined =>
  entry?.user ? { id: entry.user.id, name: getFullName(entry.user.first_name, entry.user.last_name) } : undefined

export type VisitorFormValues = Record<
  'name' | 'date' | 'contact' | 'category' | 'whomToMeet' | 'purpose' | 'attachment',
  string
>

/** The ids are turned into strings, to match those of the options. */
export const visitorValues = (entry?: VisitorEntry): VisitorFormValues => ({
  name: decoded(entry?.name),
  date: entry?.visiting_date ?? '',
  contact: String(entry?.contact_no ?? ''),
  category: String(entry?.category ?? ''),
  whomToMeet: employeeOf(entry)?.name ?? '',
  purpose: String(entry?.purpose ?? ''),
  attachment: '',
})

export type Photo = { label: string; base64: string }

export const PHOTO_TYPE = 'image/jpeg'

/**
 * The ids of category and purpose go out as the form's strings, so a stored 1 is sent as '1'. The
 * employee's id comes from `employee`, since the form knows just the name. Each photo becomes a
 * data URI that begins with `data:image/jpeg;base64,`.
 */
export const visitorBody = (
  values: VisitorFormValues,
  place: BranchYearScope,
  photos: Photo[],
  employee?: Employee,
) => ({
  ...place,
  name: values.name,
  contact_no: values.contact,
  visiting_date: values.date,
  purpose: values.purpose,
  category: values.category,
  attachment: photos.map(({ base64 }) => `data:${PHOTO_TYPE};base64,${base64}`),
  user_id: employee?.id,
})
