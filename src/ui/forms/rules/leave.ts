/*
 * Holds the rules of two leave forms and of a lone rejection reason. The forms with dates check
 * the end date against `startDate`, and the builder picks the person to ask for by `leaveFor`.
 */
import { onOrAfter, req, ruleSet, when } from '../rules'

export const addLeaveFormSchema = ruleSet({
  startDate: req('please_select_startdate'),
  endDate: [req('please_select_enddate'), onOrAfter('startDate', 'enddate_greater_or_equal_startdate')],
  leaveType: req('leave_type_req'),
  details: req('details_req'),
})

const STUDENT = 1
const EMPLOYEE = 2
const OWN = 3
/**
 * This is compared with `leaveStatus`, while `EMPLOYEE`, also 2, is compared with `leaveFor`, so
 * the two can't be merged.
 */
const REJECTED = 2

export const addFacultyLeaveFormSchema = (leaveFor: number) =>
  ruleSet({
    leaveType: req('validations.pls-select-leave-type'),
    startDate: req('validations.pls-select-start-date'),
    endDate: [
      req('validations.pls-select-end-date'),
      onOrAfter('startDate', 'validations.start-date-greater-end-date'),
    ],
    reason: req('validations.pls-enter-reason'),
    student: when(leaveFor === STUDENT, req('validations.pls-select-student')),
    faculty: when(leaveFor === EMPLOYEE, req('validations.pls_select_employee')),
    rejectReason: when(
      ({ leaveStatus }) => Number(leaveStatus) === REJECTED && leaveFor !== OWN,
      req('validations.pls-enter-reason'),
    ),
  })

export const leaveRejectReasonFormSchema = ruleSet({ reason: req('validations.pls-enter-reason') })
