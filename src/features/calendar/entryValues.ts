/*
 * Turns a calendar entry into the values of its form, and those values back into the body to send.
 * `entryValues` runs first and fills in defaults, and `entryPayload` takes the edited values and
 * looks up the list's field and the date pattern by kind. The event type starts blank even for a
 * stored entry, so it has to be filled in separately.
 */
import type { CalendarEntryPayload, Entry } from '@/api/endpoints/calendar'
import type { BranchYearScope, Option } from '@/api/replies'
import { readDate, wire } from '@/base/dates'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { AUDIENCE, ENTRY_KINDS, type EntryKind } from './entryKinds'

export type Values = {
  eventTitle: string
  assignTo: number
  batch: Option[]
  users: Option[]
  color: string
  startDate: Date | null
  endDate: Date | null
  eventType: Id
  referenceLink: string
  desc: string
}

// A date may carry a time of its own, which is used only when no separate time is given.
const momentOf = (date?: string | null, time?: string | null) =>
  ((time && readDate(`${wire(date)}T${time}`)) || readDate(date))?.toDate() ?? null

/**
 * Only the ids are stored, so the labels are blank. The payload reads nothing but `value`, so
 * nothing is lost on the way back.
 */
const optionsOf = (ids?: Id[] | null) => (ids ?? []).map((value) => ({ value, label: '' }))

/** The form starts with the entry's own values, or without one with those of a new entry. */
export function entryValues(kind: EntryKind, data?: Partial<Entry>): Values {
  const now = new Date()
  // A holiday ignores any separate times. An event dated "2025-03-10 08:00:00" with the start time
  // "09:30:00" starts at 09:30.
  const hasTimes = kind === 'event'
  return {
    eventTitle: data?.name ?? '',
    assignTo: num(data?.assignTo) || AUDIENCE.students,
    batch: optionsOf(data?.batches),
    users: optionsOf(data?.users),
    color: data ? (data.color ?? '') : '#000000',
    startDate: data ? momentOf(data.start_date, hasTimes ? data.start_time : null) : now,
    endDate: data ? momentOf(data.end_date, hasTimes ? data.end_time : null) : now,
    eventType: '',
    referenceLink: data?.reference ?? '',
    desc: data?.description ?? '',
  }
}

export function entryPayload(kind: EntryKind, values: Values, place: BranchYearScope, id?: Id): CalendarEntryPayload {
  const { field, pattern } = ENTRY_KINDS[kind]
  // At most one list of people is sent: batches for audience 1, users for audience 2, and neither
  // for 3, even if the form still holds some.
  const { assignTo } = values
  const entry = {
    name: values.eventTitle,
    assignTo,
    ...(assignTo === AUDIENCE.students && { batches: values.batch.map(({ value }) => value) }),
    ...(assignTo === AUDIENCE.employees && { users: values.users.map(({ value }) => value) }),
    ...(kind === 'event' && { event_type_id: values.eventType }),
    color: values.color,
    start_date: wire(values.startDate, pattern),
    end_date: wire(values.endDate, pattern),
    description: values.desc,
    reference: values.referenceLink,
    ...(!!id && { id }),
  }
  return { academic_year_id: place.academic_year_id, [field]: [entry], branch_id: place.branch_id }
}
