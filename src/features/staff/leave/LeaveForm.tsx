import type { StaticScreenProps } from '@react-navigation/native'
import { useEffect, useMemo, useState } from 'react'
import { useWatch } from 'react-hook-form'
import {
  useGetEditLeaveDataMutation,
  useGetEmployeeListMutation,
  useGetLeaveTypeListMutation,
  useLazyGetStudentLeaveListQuery,
  useSaveFacultyLeaveMutation,
  useSaveStudentLeaveMutation,
  useUpdateFacultyLeaveMutation,
  useUpdateStudentLeaveMutation,
  type LeaveRecord,
  type LeaveSubmission,
} from '@/api/endpoints/leave'
import { options } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import { DATE_FORMAT, wire, type DateValue } from '@/base/dates'
import { num, sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { LEAVE_FOR, LEAVE_STATUS_2 } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { addFacultyLeaveFormSchema } from '@/ui/forms/rules/leave'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { Picker } from '@/ui/pickers/Picker'
import { AttachmentField, DurationField, FULL_DAY } from './LeaveFields'
import { EMPLOYEE, kindsWith, LEAVE_KINDS, OWN, REJECTED, STUDENT, typeOptions, type LeaveKind } from './leaveRules'

type Props = StaticScreenProps<{ id?: Id; updatePage?: () => void; selectedTab: LeaveKind }>

type Values = Record<'student' | 'faculty' | 'leaveStatus', Id> &
  Record<'leaveType' | 'reason' | 'rejectReason', string> &
  Record<'startDate' | 'endDate', DateValue>

const EMPTY = { student: '', faculty: '', leaveStatus: '', leaveType: '', reason: '', rejectReason: '' }
const LARGEST_FILE = 1_000_000

const toValues = (leave: LeaveRecord): Values => ({
  student: leave.student_leave?.[0]?.id ?? '',
  faculty: leave.user_leave?.[0]?.id ?? '',
  leaveStatus: num(leave.status),
  leaveType: leave.leave_type ?? '',
  startDate: wire(leave.start_date),
  endDate: wire(leave.end_date),
  reason: leave.detail ?? '',
  rejectReason: leave.reject_reason ?? '',
})

export default function LeaveForm({ route }: Props) {
  const { id, updatePage, selectedTab } = route.params
  const say = useSay()
  const place = usePlace()
  const { userId } = useAuthState()
  const access = useAccess()
  useHeader(id ? 'edit_leave' : 'add_leave')
  const [kind, setKind] = useState<LeaveKind>(id ? selectedTab : access.hasAdminRole ? STUDENT : OWN)
  const offered = kindsWith(id ? 'has_edit' : 'has_create', access).filter((one) => !id || one === kind)
  const { typeCode, added, updated } = LEAVE_KINDS[kind]
  const isOfStudent = kind === STUDENT

  const students = useLoad(useLazyGetStudentLeaveListQuery(), place)
  const employees = useLoad(useGetEmployeeListMutation(), place)
  const types = useLoad(useGetLeaveTypeListMutation(), { ...place, type: typeCode }, { clearOn: kind })
  const leave = useLoad(useGetEditLeaveDataMutation(), id ? { id, ...place } : undefined)
  const stored = leave.data?.data
  const lacking = [types, ...(kind === OWN ? [] : [isOfStudent ? students : employees])].filter(({ failed }) => failed)

  const today = wire(new Date())
  const rules = useMemo(() => addFacultyLeaveFormSchema(kind), [kind])
  const form = useAppForm<Values>(rules, { ...EMPTY, startDate: today, endDate: today }, stored ? toValues(stored) : {})
  const [startDate, leaveType] = useWatch({ control: form.control, name: ['startDate', 'leaveType'] })
  const [files, setFiles] = useState<PickedFile[]>([])

  // A type chosen for another kind must not be saved for this one. An edit keeps its stored type, offered or not.
  const typeItems = typeOptions(types.data?.data)
  const isForeign = !id && !!leaveType && !typeItems.some(({ value }) => value === leaveType)
  useEffect(() => {
    if (isForeign && !types.isLoading) form.setValue('leaveType', '')
  }, [isForeign, types.isLoading, form])

  const after = { then: () => updatePage?.(), back: true }
  const adds = [useSaveStudentLeaveMutation(), useSaveFacultyLeaveMutation()] as const
  const updates = [useUpdateStudentLeaveMutation(), useUpdateFacultyLeaveMutation()] as const
  const [add] = useAction(adds[isOfStudent ? 0 : 1], { ...after, ok: added })
  const [update] = useAction(updates[isOfStudent ? 0 : 1], { ...after, ok: updated })

  function send(values: Values) {
    const [attachment] = files
    if (attachment && attachment.size > LARGEST_FILE)
      return showToaster(say('validations.pls_select_file_less_mb'), 'E')
    const body: LeaveSubmission = {
      ...place,
      detail: values.reason,
      leave_type: values.leaveType,
      duration: FULL_DAY,
      start_date: wire(values.startDate, DATE_FORMAT.DD_MM_YYYY),
      end_date: wire(values.endDate, DATE_FORMAT.DD_MM_YYYY),
      sender_id: { [STUDENT]: values.student, [EMPLOYEE]: values.faculty, [OWN]: userId }[kind],
      attachment,
    }
    if (!id) return add(body)
    return update({ id, formData: { ...body, status: values.leaveStatus, reject_reason: values.rejectReason } })
  }

  if (id && !stored) return <NoRecordYet load={leave} />
  return (
    <FormPage>
      <ChoiceButtons
        look="radio"
        label={say('leave_for')}
        items={LEAVE_FOR.filter(({ value }) => offered.includes(value))}
        value={kind}
        onChangeText={setKind}
      />
      {lacking.length > 0 && <TryAgain onPress={() => lacking.forEach(({ reload }) => reload())} />}
      <FormRows
        form={form}
        rows={[
          isOfStudent &&
            field('student', Picker, {
              label: 'students',
              placeholder: 'form_labels.select-student',
              items: options(students.data?.data),
              isSearchable: true,
              searchLabel: 'search_student',
            }),
          kind === EMPLOYEE &&
            field('faculty', Picker, {
              label: 'employee',
              placeholder: 'gate_manage.select_employee',
              items: options(employees.data?.data),
              isSearchable: true,
              searchLabel: 'gate_manage.search_employee',
            }),
          !!id &&
            (kind !== OWN || access.hasAdminRole) &&
            field('leaveStatus', Picker, {
              label: 'leave-module.leave-status',
              placeholder: 'form_labels.select-status',
              items: LEAVE_STATUS_2,
            }),
          field('leaveType', Picker, {
            label: 'leave-module.leave-type',
            placeholder: 'form_labels.select-leave-type',
            items: typeItems,
          }),
        ]}
      />
      <DurationField />
      <FormRows
        form={form}
        rows={[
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
            when: ({ leaveStatus }: Values) => kind !== OWN && sameId(leaveStatus, REJECTED),
          }),
        ]}
      />
      <AttachmentField files={files} onSelect={setFiles} />
      {offered.includes(kind) && (
        <SubmitButton form={form} label={id ? 'update' : 'save'} disabled={isForeign} send={send} />
      )}
    </FormPage>
  )
}
