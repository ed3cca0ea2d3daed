import type { LeaveRecord } from '@/api/endpoints/leave'
import { showDate, showSpan, wire } from '@/base/dates'
import { sameId } from '@/base/format'
import type { AccessFlag } from '@/base/people'
import { LEAVE_DURATION, LEAVE_STATUS } from '@/base/tables'
import type { TextKey } from '@/base/texts/words'

export const [STUDENT, EMPLOYEE, OWN] = [1, 2, 3] as const
export type LeaveKind = typeof STUDENT | typeof EMPLOYEE | typeof OWN

export const [PENDING, APPROVED, REJECTED, CANCELLED] = [0, 1, 2, 3] as const

type KindRules = {
  title: TextKey
  right: 'studentLeave' | 'facultyLeave'
  /** The list of leave and the list of leave types use opposite codes for students and staff. */
  listCode?: 1 | 2
  typeCode: 1 | 2
  person: 'student_leave' | 'user_leave'
  search?: TextKey
  added: TextKey
  updated: TextKey
}

export const LEAVE_KINDS: Record<LeaveKind, KindRules> = {
  [STUDENT]: {
    title: 'student',
    right: 'studentLeave',
    listCode: 2,
    typeCode: 1,
    person: 'student_leave',
    search: 'search_student',
    added: 'leave-module.stud_leave_save_success',
    updated: 'leave-module.stud_leave_update_success',
  },
  [EMPLOYEE]: {
    title: 'employee',
    right: 'facultyLeave',
    listCode: 1,
    typeCode: 2,
    person: 'user_leave',
    search: 'gate_manage.search_employee',
    added: 'leave-module.employee_leave_save_success',
    updated: 'leave-module.employee_leave_update_success',
  },
  [OWN]: {
    title: 'my_leave',
    right: 'facultyLeave',
    typeCode: 2,
    person: 'user_leave',
    added: 'leave_added_success',
    updated: 'leave_updated_success',
  },
}

type Access = { can: (feature: KindRules['right'], flag: AccessFlag) => boolean; hasAdminRole: boolean }

/** Gives the kinds of leave for which the user holds the flag. The user's own leave needs none. */
export const kindsWith = (flag: AccessFlag, { can }: Access) =>
  [STUDENT, EMPLOYEE, OWN].filter((kind) => kind === OWN || can(LEAVE_KINDS[kind].right, flag))

export function leaveButtons({ status }: Pick<LeaveRecord, 'status'>, kind: LeaveKind, access: Access) {
  const may = (flag: AccessFlag) => access.can(LEAVE_KINDS[kind].right, flag)
  const isPending = sameId(status, PENDING)
  const isOwn = kind === OWN
  return {
    decide: isPending && may('has_update') && (!isOwn || access.hasAdminRole),
    edit: may('has_edit') || (isOwn && isPending),
    delete: may('has_delete') || (isOwn && isPending),
  }
}

/** Tells whether the family may still edit or cancel a request. `today` is "YYYY-MM-DD". */
export const canStillChange = ({ status, end_date }: Pick<LeaveRecord, 'status' | 'end_date'>, today: string) =>
  sameId(status, PENDING) && wire(end_date) >= today

/** A leave of one day shows one date, and a longer one its first and last. */
export function daysOf({ start_date, end_date }: Partial<LeaveRecord>, pattern: string) {
  return wire(start_date) === wire(end_date) ? showDate(start_date, pattern) : showSpan(start_date, end_date, pattern)
}

export const durationOf = ({ duration }: Partial<LeaveRecord>) =>
  LEAVE_DURATION.find(({ value }) => sameId(value, duration))?.label as TextKey | undefined

export function statusOf({ status }: Partial<LeaveRecord>) {
  const row = LEAVE_STATUS.find(({ value }) => sameId(value, status))
  return row && { ...row, label: row.label as TextKey }
}

/** The server identifies a leave type by its name. */
export const typeOptions = (types: { name: string }[] | undefined) =>
  (types ?? []).map(({ name }) => ({ value: name, label: name }))
