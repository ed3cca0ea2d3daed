/*
 * Converts a leave record into form values and form values into the body that is sent. Fields
 * missing from the record become empty strings, and dates are brought to one format on the way in
 * and to another on the way out.
 */
import type { LeaveRecord } from '@/api/endpoints/leave'
import { DATE_FORMAT, wire, type DateValue } from '@/base/dates'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { FULL_DAY } from './LeaveFields'
import { EMPLOYEE, OWN, STUDENT, type LeaveKind } from './leaveRules'

export type Values = Record<'student' | 'faculty' | 'leaveStatus', Id> &
  Record<'leaveType' | 'reason' | 'rejectReason', string> &
  Record<'startDate' | 'endDate', DateValue>

/**
 * The dates are absent because the form adds today's date for both.
 */
export const EMPTY = { student: '', faculty: '', leaveStatus: '', leaveType: '', reason: '', rejectReason: '' }

export const toValues = (leave: LeaveRecord): Values => ({
  student: leave.student_leave?.[0]?.id ?? '',
  faculty: leave.user_leave?.[0]?.id ?? '',
  leaveStatus: num(leave.status),
  leaveType: leave.leave_type ?? '',
  startDate: wire(leave.start_date),
  endDate: wire(leave.end_date),
  reason: leave.detail ?? '',
  rejectReason: leave.reject_reason ?? '',
})

/**
 * The sender depends on the kind: for kind 2 the lookup gives the chosen employee, and for kind 3
 * the user's own id.
 */
export const toBody = (values: Values, kind: LeaveKind, userId: Id | undefined) => ({
  detail: values.reason,
  leave_type: values.leaveType,
  duration: FULL_DAY,
  start_date: wire(values.startDate, DATE_FORMAT.DD_MM_YYYY),
  end_date: wire(values.endDate, DATE_FORMAT.DD_MM_YYYY),
  sender_id: { [STUDENT]: values.student, [EMPLOYEE]: values.faculty, [OWN]: userId }[kind],
})
