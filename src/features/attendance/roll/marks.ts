/*
 * Turns the replies of three kinds of roll call into one `Person` shape, and people back into the
 * body that each save sends. The `Of` functions build the title and choose a starting mark, and
 * the pupils and attendees are also sorted. The untouched record travels along in `row`, from
 * which the `Body` functions take fields such as the roll number, while the mark and note come
 * from the person, where the user's changes have been laid over them.
 */
import type { AttendanceStudentRow, FacultyAttendanceUser, ScheduleAttendanceStudent } from '@/api/endpoints/attendance'
import { getFullName, isSet } from '@/base/format'
import type { Id } from '@/base/people'
import type { AttendanceStatus } from '@/base/tables'

/** A person is one line of a roll call. `row` is the server's record, and an empty `status` means not yet marked. */
export type Person<Row = unknown> = {
  id: Id
  title: string
  status: AttendanceStatus | ''
  notes?: string | null
  row: Row
}

/**
 * A missing number leaves the part before the dash empty, while 0 is kept, since `??` replaces
 * only null and undefined.
 */
const titleOf = (number: Id | null | undefined, ...names: (string | null | undefined)[]) =>
  `${number ?? ''} - ${getFullName(...names)}`

/**
 * '' is the one falsy status, so a single unmarked person fails the check. An empty list passes
 * it.
 */
export const isComplete = (people: Person[]) => people.every(({ status }) => status)

/** Splits a title into lower-case words without accents or punctuation: "12A - Ann McKay" is "12 a ann mc kay". */
export const searchKey = (title: string) =>
  title
    .normalize('NFD')
    .replace(/['’]|[\u0300-\u036f]/g, '')
    .normalize('NFC')
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .replace(/([A-Z])([A-Z][a-z])/g, '$1 $2')
    .replace(/\d+/g, ' $& ')
    .replace(/[^\p{L}\p{M}\p{N}]+/gu, ' ')
    .trim()
    .toLowerCase()

/** Numbers compare by value and texts by character code. Numbers come before texts, and what is missing comes last. */
function ascending(one: Id | null | undefined, other: Id | null | undefined) {
  // If just `one` is missing this gives 1 - 0 = 1 and puts it behind. If both are, it gives 0 and
  // they keep their order.
  if (one == null || other == null) return Number(one == null) - Number(other == null)
  if (typeof one !== typeof other) return typeof one === 'number' ? -1 : 1
  return one < other ? -1 : Number(one > other)
}

export type SortKey = 'first_name' | 'student_rollno'
type Pupil = Person<AttendanceStudentRow>

/**
 * A missing mark starts as 'p' on a roll not yet taken, but stays blank on one that was, so that
 * `isComplete` can stop the save. `map` makes a new array, so sorting leaves the reply's own order
 * alone.
 */
export const pupilsOf = (reply: { data?: AttendanceStudentRow[]; is_taken?: unknown }, sortKey: SortKey) =>
  (reply.data ?? [])
    .map((row): Pupil => ({
      id: row.id,
      title: titleOf(row.student_rollno, row.first_name, row.middle_name, row.last_name),
      status: row.attendance_status || (isSet(reply.is_taken) ? '' : 'p'),
      notes: row.notes,
      row,
    }))
    .sort((one, other) => ascending(one.row[sortKey], other.row[sortKey]))

/**
 * Keyed by pupil id, so a repeated id would keep just its last entry. JavaScript lists
 * whole-number keys in rising order, so the sort order is not carried over.
 */
export const pupilsBody = (pupils: Pupil[]) =>
  Object.fromEntries(
    pupils.map(({ id, row, status, notes }) => [id, { roll_number: row.student_rollno, status, notes: notes ?? '' }]),
  )

type Colleague = Person<FacultyAttendanceUser>

/**
 * The number in the title is the place in the reply, counted from 1. A leave type without a status
 * starts as 'l', whether or not attendance was taken.
 */
export const colleaguesOf = (reply: { data?: FacultyAttendanceUser[]; attendance?: unknown }) =>
  (reply.data ?? []).map((row, at): Colleague => ({
    id: row.id,
    title: titleOf(at + 1, row.name),
    status: row.status || (row.leave_type ? 'l' : isSet(reply.attendance) ? '' : 'p'),
    notes: row.notes,
    row,
  }))

/**
 * `id` returns as `user_id` and `name` is left out. The record is spread first so that the fields
 * after it win: a record with the leave type 'Sick' goes back with `leave_type` ''.
 */
export const colleaguesBody = (colleagues: Colleague[]) =>
  colleagues.map(({ row: { id, name: _name, ...row }, status, notes }) => ({
    ...row,
    user_id: id,
    status,
    leave_type: '' as const,
    paid_unpaid: 0 as const,
    notes,
  }))

type Attendee = Person<ScheduleAttendanceStudent>

/**
 * ' 10 ' gives 10, while '12A' and '' give undefined. The pattern is needed because `Number('')`
 * is 0, which would sort an empty roll number first.
 */
const wholeNumber = (roll: Id) => (/^\s*\d+\s*$/.test(String(roll)) ? Number(roll) : undefined)

/**
 * Sorts by the numeric value, so 2 comes before '10'. Roll numbers without one compare as equal
 * and keep the order of the reply behind the rest.
 */
export const attendeesOf = (reply: { students?: ScheduleAttendanceStudent[] }) =>
  (reply.students ?? [])
    .map((row): Attendee => ({
      id: row.id,
      title: titleOf(row.rollNumber, row.firstName, row.lastName),
      status: row.status || 'p',
      notes: row.notes,
      row,
    }))
    .sort((one, other) => ascending(wholeNumber(one.row.rollNumber), wholeNumber(other.row.rollNumber)))

export const attendeesBody = (attendees: Attendee[]) =>
  JSON.stringify(
    attendees.map(({ id, row: { rollNumber }, status, notes }) => ({
      id,
      rollNumber: wholeNumber(rollNumber) ?? rollNumber,
      status,
      notes: notes ?? '',
    })),
  )
