/*
 * Adds a leave request or edits a stored one, for a student, an employee or the user. The chosen
 * kind decides the validation rules, the type list, the rows and the mutation. An edit first loads
 * its record, which toValues turns into form values; on submit, send turns the values back with
 * toBody and joins the place and the attachment. The attachment is kept in its own state beside
 * the form, so its size is checked in send and not by the schema.
 */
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
  type LeaveSubmission,
} from '@/api/endpoints/leave'
import { options } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import { wire } from '@/base/dates'
import type { Id } from '@/base/people'
import { LEAVE_FOR } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryFailed } from '@/ui/lists/TryAgain'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { addFacultyLeaveFormSchema } from '../rules'
import { AttachmentField, DurationField } from './LeaveFields'
import { employeeRow, periodAndReasonRows, STATUS_ROW, studentRow, typeRow } from './leaveRows'
import { EMPLOYEE, kindsWith, LEAVE_KINDS, OWN, STUDENT, typeOptions, type LeaveKind } from './leaveRules'
import { EMPTY, toBody, toValues, type Values } from './leaveValues'

type Props = StaticScreenProps<{ id?: Id; updatePage?: () => void; selectedTab: LeaveKind }>

const LARGEST_FILE = 1_000_000

export default function LeaveForm({ route }: Props) {
  const { id, updatePage, selectedTab } = route.params
  const say = useSay()
  const place = usePlace()
  const { userId } = useAuthState()
  const access = useAccess()
  useHeader(id ? 'edit_leave' : 'add_leave')
  // An edit keeps the kind of the tab it came from. A new request ignores selectedTab: it starts
  // with students for an administrator and with the user's own leave for others.
  const [kind, setKind] = useState<LeaveKind>(id ? selectedTab : access.hasAdminRole ? STUDENT : OWN)
  // For an edit the choice is narrowed to the current kind, so a stored record cannot be moved to
  // another kind. Without the right to edit, the list is empty and the submit button is not
  // rendered.
  const offered = kindsWith(id ? 'has_edit' : 'has_create', access).filter((one) => !id || one === kind)
  const { typeCode, added, updated } = LEAVE_KINDS[kind]
  const isOfStudent = kind === STUDENT

  const students = useLoad(useLazyGetStudentLeaveListQuery(), place)
  const employees = useLoad(useGetEmployeeListMutation(), place)
  // EMPLOYEE and OWN share type code 2, so a switch between them leaves the body as it is; clearOn
  // does change there, because it holds the kind.
  const types = useLoad(useGetLeaveTypeListMutation(), { ...place, type: typeCode }, { clearOn: kind })
  const leave = useLoad(useGetEditLeaveDataMutation(), id ? { id, ...place } : undefined)
  const stored = leave.data?.data

  const today = wire(new Date())
  const rules = useMemo(() => addFacultyLeaveFormSchema(kind), [kind])
  // Both dates default to today. The last argument stays empty until the stored record has
  // arrived, and stays so for a new request.
  const form = useAppForm<Values>(rules, { ...EMPTY, startDate: today, endDate: today }, stored ? toValues(stored) : {})
  const [startDate, leaveType] = useWatch({ control: form.control, name: ['startDate', 'leaveType'] })
  const [files, setFiles] = useState<PickedFile[]>([])

  // A type chosen for another kind must not be saved for this one. An edit keeps its stored type, offered or not.
  const typeItems = typeOptions(types.data?.data)
  // With an empty type list, any chosen type counts as foreign, so the submit button is also
  // disabled while the list for a new kind is still missing.
  const isForeign = !id && !!leaveType && !typeItems.some(({ value }) => value === leaveType)
  useEffect(() => {
    // Clearing waits for the end of loading; otherwise a type that the new list also offers would
    // be lost merely because the list had not come yet.
    if (isForeign && !types.isLoading) form.setValue('leaveType', '')
  }, [isForeign, types.isLoading, form])

  const after = { onDone: () => updatePage?.(), back: true }
  // Hooks must run in the same order on every render, so all four mutations are created here and
  // the kind then picks one for adding and one for updating.
  const adds = { student: useSaveStudentLeaveMutation(), staff: useSaveFacultyLeaveMutation() }
  const updates = { student: useUpdateStudentLeaveMutation(), staff: useUpdateFacultyLeaveMutation() }
  const [add] = useAction(isOfStudent ? adds.student : adds.staff, { ...after, ok: added })
  const [update] = useAction(isOfStudent ? updates.student : updates.staff, { ...after, ok: updated })

  function send(values: Values) {
    const [attachment] = files
    // The limit itself passes: a size of 1,000,000 is sent, while 1,000,001 ends in a toast before
    // any request. A form without an attachment skips the check.
    if (attachment && attachment.size > LARGEST_FILE)
      return showToaster(say('validations.pls_select_file_less_mb'), 'E')
    const body: LeaveSubmission = { ...place, ...toBody(values, kind, userId), attachment }
    if (!id) return add(body)
    // The status and the rejection reason travel only with an update; the body of a new request
    // has neither.
    return update({ id, formData: { ...body, status: values.leaveStatus, reject_reason: values.rejectReason } })
  }

  // Holds the form back until the record is there, so an edit cannot be submitted with the empty
  // defaults. The hooks stand above this return, which keeps their order the same before and after
  // loading.
  if (id && !stored) return <NoRecordYet load={leave} />
  return (
    <FormPage
      footer={
        offered.includes(kind) && (
          <SubmitButton form={form} label={id ? 'update' : 'save'} disabled={isForeign} send={send} />
        )
      }
    >
      <ChoiceButtons
        look="radio"
        label="leave_for"
        items={LEAVE_FOR.filter(({ value }) => offered.includes(value))}
        value={kind}
        onChangeText={setKind}
      />
      <TryFailed loads={[types, ...(kind === OWN ? [] : [isOfStudent ? students : employees])]} />
      <FormRows
        form={form}
        rows={[
          isOfStudent && studentRow({ items: options(students.data?.data), from: students }),
          kind === EMPLOYEE && employeeRow({ items: options(employees.data?.data), from: employees }),
          !!id && (kind !== OWN || access.hasAdminRole) && STATUS_ROW,
          typeRow({ items: typeItems, from: types }),
        ]}
      />
      <DurationField />
      <FormRows form={form} rows={periodAndReasonRows(kind, today, startDate)} />
      <AttachmentField files={files} onSelect={setFiles} />
    </FormPage>
  )
}
