/*
 * Edits one lecture's teacher, times and topic, starting from values that the route brings along,
 * so the lecture itself isn't requested again. Only the list of teachers is loaded, for the user's
 * branch. On saving, `send` turns the form's values into the request, and a success tells the
 * screen that opened this one before its list goes stale.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useEditSchedulesMutation } from '@/api/endpoints/attendance'
import { useGetFacultyListMutation } from '@/api/endpoints/messages'
import { useLoad } from '@/api/useLoad'
import { DATE_FORMAT, wire } from '@/base/dates'
import { getFullName } from '@/base/format'
import type { Id } from '@/base/people'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { NO_RULES } from '@/ui/forms/rules'
import { TimePicker } from '@/ui/forms/TimePicker'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { Picker } from '@/ui/pickers/Picker'

/**
 * These values fill the form once as its starting point. The times may be missing, in which case
 * their pickers start without a value.
 */
type Props = StaticScreenProps<{
  scheduleId: Id
  facultyId: Id
  selectedDate: string
  startTime?: string
  endTime?: string
  scheduleTopic: string
  onEditSchedule?: () => void
}>
/**
 * A time can be the string from the route or a `Date`, so `send` passes both kinds through `wire`
 * to give the server one format.
 */
type Values = { faculty: Id; date: string; starttime?: string | Date; endtime?: string | Date; topic: string }

export default function EditSchedule({ route }: Props) {
  const { scheduleId, facultyId, selectedDate, startTime, endTime, scheduleTopic, onEditSchedule } = route.params
  const { branchId } = useAuthState()
  const { can } = useAccess()
  useHeader('edit_schedule')

  const faculties = useLoad(useGetFacultyListMutation(), { branchId })
  const contacts = faculties.data?.facultyDetails
  const items = contacts?.map(({ id, firstName, lastName }) => ({ value: id, label: getFullName(firstName, lastName) }))
  // The date is put into day-month-year form here because it is shown as plain text, and the same
  // text is later sent as `createAt`. Its field can't be edited, so a lecture stays on its day.
  const form = useAppForm<Values>(NO_RULES, {
    faculty: facultyId,
    date: wire(selectedDate, DATE_FORMAT.DD_MM_YYYY),
    starttime: startTime,
    endtime: endTime,
    topic: scheduleTopic,
  })
  const [edit] = useAction(useEditSchedulesMutation(), {
    ok: 'schedule_update_success',
    // The callback is optional in the route, so a screen that has no list to reload may leave it
    // out.
    onDone: () => onEditSchedule?.(),
    back: true,
  })

  // The id and the branch come from outside the form, so nothing typed can change which lecture is
  // updated.
  const send = ({ faculty, date, starttime, endtime, topic }: Values) =>
    edit({
      id: scheduleId,
      faculty,
      createAt: date,
      startTime: wire(starttime, DATE_FORMAT.HH_MM_a),
      endTime: wire(endtime, DATE_FORMAT.HH_MM_a),
      scheduleTopic: topic,
      branchId,
    })

  return (
    <FormPage footer={can('schedules', 'has_update') && <SubmitButton form={form} label="save" send={send} />}>
      <FormRows
        form={form}
        rows={[
          field('faculty', Picker, { label: 'faculty', items, from: faculties }),
          field('date', AppTextInput, { label: 'date', editable: false }),
          field('starttime', TimePicker, { label: 'select_start_time' }),
          field('endtime', TimePicker, { label: 'select_end_time' }),
          field('topic', AppTextInput, { label: 'lesson.topic', placeholder: 'enter_schedule_topic', multiline: true }),
        ]}
      />
    </FormPage>
  )
}
