/*
 * Shows the form for applying for a leave, and the same form for changing one when a leaveId is
 * passed. Leave types are loaded for the user's branch and year, the typed values are held by the
 * form, and the picked files sit in separate state. On submit, send merges all of these into one
 * body and passes it to the add or the update action. Both actions then refresh the caller and go
 * back.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { useWatch } from 'react-hook-form'
import { useAddLeavesMutation, useEditLeavesMutation, useGetStudLeaveTypeListMutation } from '@/api/endpoints/leave'
import { useLoad } from '@/api/useLoad'
import { DATE_FORMAT, wire } from '@/base/dates'
import type { Id } from '@/base/people'
import { useAuthState } from '@/session/useAuthState'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import { DatePicker } from '@/ui/pickers/DatePicker'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { Picker } from '@/ui/pickers/Picker'
import { addLeaveFormSchema } from '../rules'
import { AttachmentField, DurationField, FULL_DAY } from './LeaveFields'
import { LEAVE_KINDS, STUDENT, typeOptions } from './leaveRules'

/**
 * Dates are kept as text here, not as Date objects, so the form, the pickers and the minimum dates
 * share one format.
 */
type Values = Record<'leaveType' | 'startDate' | 'endDate' | 'details', string>

type Props = StaticScreenProps<{
  /**
   * Optional, because the screen can be opened by a caller that has no list to reload.
   */
  onRefresh?: () => void
  /**
   * Its presence decides between adding and editing, both for the title and for the request.
   */
  leaveId?: Id
  /**
   * Any field may be missing or null, and the texts then fall back to '' in the form defaults.
   */
  editData?: Partial<Record<keyof Values, string | null>>
}>

export default function AddLeave({ route }: Props) {
  // route.params may be undefined, in which case the screen is a plain new application.
  const { onRefresh, leaveId, editData } = route.params ?? {}
  const { user, userId } = useAuthState()
  useHeader(leaveId ? 'edit_leave' : 'add_leave')
  const types = useLoad(useGetStudLeaveTypeListMutation(), {
    branch_id: user?.branch_id,
    academic_year_id: user?.academic_year_id,
    type: LEAVE_KINDS[STUDENT].typeCode,
  })
  // These are starting values. Stored dates pass through wire so that they have the same text form
  // as dates picked later.
  const form = useAppForm<Values>(addLeaveFormSchema, {
    leaveType: editData?.leaveType ?? '',
    startDate: wire(editData?.startDate),
    endDate: wire(editData?.endDate),
    details: editData?.details ?? '',
  })
  // Watching the field renders the screen again when the start date changes, which moves the lower
  // limit of the end date picker.
  const startDate = useWatch({ control: form.control, name: 'startDate' })
  // Files live outside the form, so the schema does not see them. The first one is sent, and
  // attachment is undefined when none was picked.
  const [files, setFiles] = useState<PickedFile[]>([])

  // Shared by both actions, so adding and updating end the same way.
  const after = { onDone: () => onRefresh?.(), back: true }
  // Both hooks run on each render, whichever one is used, since hooks can't be called
  // conditionally.
  const [add] = useAction(useAddLeavesMutation(), { ok: 'leave_added_success', ...after })
  const [update] = useAction(useEditLeavesMutation(), { ok: 'leave_updated_success', ...after })
  // The form holds dates in the default format of wire, and the request wants DD_MM_YYYY, so they
  // are converted at this point and not earlier.
  function send(values: Values) {
    const formData = {
      sender_id: userId,
      start_date: wire(values.startDate, DATE_FORMAT.DD_MM_YYYY),
      end_date: wire(values.endDate, DATE_FORMAT.DD_MM_YYYY),
      leave_type: values.leaveType,
      duration: FULL_DAY,
      detail: values.details,
      attachment: files[0],
    }
    // The two actions take different shapes: update wraps the body together with the id, while add
    // takes the body itself.
    return leaveId ? update({ id: leaveId, formData }) : add(formData)
  }

  // Limits the start date, and also the end date for as long as no start date is chosen.
  const today = wire(new Date())
  const items = typeOptions(types.data?.data)
  return (
    <FormPage footer={<SubmitButton form={form} label="apply" send={send} />}>
      {types.failed && <TryAgain load={types} />}
      <FormRows
        form={form}
        rows={[field('leaveType', Picker, { label: 'leave_type', placeholder: 'select_type', items, from: types })]}
      />
      <DurationField />
      <FormRows
        form={form}
        rows={[
          field('startDate', DatePicker, { label: 'start_date', minDate: today }),
          field('endDate', DatePicker, { label: 'end_date', minDate: startDate || today }),
          field('details', AppTextInput, { label: 'reason', placeholder: 'enter_reason', multiline: true }),
        ]}
      />
      <AttachmentField files={files} onSelect={setFiles} />
    </FormPage>
  )
}
