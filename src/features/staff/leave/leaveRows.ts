/*
 * Builds the row definitions that the leave form passes to FormRows, each tying a field of Values
 * to a control and its texts. The student, employee and type pickers take their options from the
 * caller, since those come from the server, while the status picker has a fixed list. The form
 * decides which of these pickers to show; the rejection reason decides for itself from the current
 * values.
 */
import type { DateValue } from '@/base/dates'
import { sameId } from '@/base/format'
import { LEAVE_STATUS_2 } from '@/base/tables'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { Picker } from '@/ui/pickers/Picker'
import type { LateOptions } from '@/ui/pickers/useLateItems'
import { OWN, REJECTED, type LeaveKind } from './leaveRules'
import type { Values } from './leaveValues'

export const studentRow = (students: LateOptions) =>
  field('student', Picker, {
    label: 'students',
    placeholder: 'form_labels.select-student',
    ...students,
    isSearchable: true,
    searchLabel: 'search_student',
  })

export const employeeRow = (employees: LateOptions) =>
  field('faculty', Picker, {
    label: 'employee',
    placeholder: 'gate_manage.select_employee',
    ...employees,
    isSearchable: true,
    searchLabel: 'gate_manage.search_employee',
  })

export const STATUS_ROW = field('leaveStatus', Picker, {
  label: 'leave-module.leave-status',
  placeholder: 'form_labels.select-status',
  items: LEAVE_STATUS_2,
})

export const typeRow = (types: LateOptions) =>
  field('leaveType', Picker, {
    label: 'leave-module.leave-type',
    placeholder: 'form_labels.select-leave-type',
    ...types,
  })

/**
 * The end date may not precede the start, so the caller must pass the start date as it is now and
 * build the rows again when it changes.
 */
export const periodAndReasonRows = (kind: LeaveKind, today: string, startDate: DateValue) => [
  field('startDate', DatePickerModal, { label: 'start_date', minimumDate: today }),
  field('endDate', DatePickerModal, { label: 'end_date', minimumDate: startDate }),
  field('reason', AppTextInput, {
    label: 'leave-module.reason-for-leave',
    placeholder: 'leave-module.enter-reason',
    multiline: true,
  }),
  field('rejectReason', AppTextInput, {
    label: 'leave-module.rejection-reason',
    placeholder: 'leave-module.enter-rejection-reason',
    multiline: true,
    // The reason belongs to status 2, which sameId matches as text or number. For the user's own
    // leave it stays hidden, even for an administrator who can set the status there.
    when: ({ leaveStatus }: Values) => kind !== OWN && sameId(leaveStatus, REJECTED),
  }),
]
