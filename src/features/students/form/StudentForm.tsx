/*
 * Adds a student, admits one from an inquiry, or edits a stored one, as the route's `mode` says.
 * `StudentForm` loads the admission options and, for an edit, the stored record, and holds the
 * form back until they are there. `Fields` then works out the starting values once, builds rules
 * and rows around the custom fields, and sends what `toBody` makes through the add or the update
 * mutation.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import type { InquiryRecord } from '@/api/endpoints/inquiry'
import {
  useAddStudentMutation,
  useGetStudentDataBeforeEditMutation,
  useLazyGetOldSchoolDataQuery,
  useUpdateStudentMutation,
  type AdmissionOptions,
  type StoredStudent,
} from '@/api/endpoints/students'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { askSmsTarget } from '@/ui/dialogs/questions'
import { FoldingForm } from '@/ui/forms/FoldingForm'
import { SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { usePreviousSchools } from '@/ui/forms/PreviousSchoolField'
import { useAction, type Refusal } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { useAudience } from '@/ui/selection/useAudience'
import { studentFormSchema } from '../rules'
import { seatLevels } from './seat'
import { sectionsOf } from './sections'
import { asExtras, firstValues, toBody, type Values } from './studentRecord'

type StudentFormParams = {
  mode?: 'create' | 'edit' | 'inquiry'
  stuId?: Id
  /** This is called after every successful save. */
  updateStudDetail?: () => void
  inquiry?: Partial<InquiryRecord>
}

export default function StudentForm({ route }: StaticScreenProps<StudentFormParams | undefined>) {
  const { mode = 'create', stuId, ...params } = route.params ?? {}
  const place = usePlace()
  const isEdit = mode === 'edit'
  useHeader(isEdit ? 'stud.edit_student' : 'stud.add_student')

  const schools = usePreviousSchools()
  const options = useLoad(useLazyGetOldSchoolDataQuery(), place)
  // Only an edit with a `stuId` gives a request body here; the other modes have no stored record
  // to read.
  const record = useLoad(useGetStudentDataBeforeEditMutation(), isEdit && stuId ? { id: stuId, ...place } : undefined)
  const stored = record.data?.data
  const hasOptions = !!options.data

  // An edit sends the whole record back, so without the record or its custom fields a save would wipe them.
  if (isEdit ? !stored?.student_data || !hasOptions : options.isLoading) {
    // Only what is missing is fetched again, so a part that has already arrived is left alone.
    const reload = () => {
      if (!stored?.student_data) record.reload()
      if (!hasOptions) options.reload()
    }
    const isLoading = options.isLoading || record.isLoading
    return <NoRecordYet load={{ isLoading, isReloading: options.isReloading || record.isReloading, reload }} />
  }
  // For a new student the form also opens when the options failed to load. The empty object then
  // means no custom fields and empty lists in the pickers built from the options.
  return <Fields {...{ ...params, mode, stuId, stored, schools }} options={options.data?.data ?? {}} />
}

type FieldsProps = StudentFormParams & {
  stored?: { student_data?: StoredStudent; batch?: { batch_id?: Id } | null }
  options: AdmissionOptions
  schools: ReturnType<typeof usePreviousSchools>
}

/**
 * An error on `studentId` becomes the message about a number already in use. Any other refusal
 * gives undefined.
 */
const refused = ({ reply }: Refusal<{ errors?: { studentId?: unknown } }>) =>
  reply?.errors?.studentId ? ('gr_already_exists' as const) : undefined

/** This is mounted only once its data has loaded, so nothing fills the form a second time. */
function Fields({ mode, stuId, updateStudDetail, stored, options, schools, ...params }: FieldsProps) {
  // Outside inquiry mode an inquiry in the route is ignored, so it neither fills the form nor
  // sends its id.
  const inquiry = mode === 'inquiry' ? params.inquiry : undefined
  const { branch_id, academic_year_id: academicYearId } = usePlace()
  const { can } = useAccess()
  // An inquiry does not count as new here, so it needs the same rights as an edit, both to see the
  // contact rows and to save.
  const isNew = mode === 'create'
  // The rows hold finished texts, so they are made anew when the language changes.
  useSay()

  // `asExtras` makes new objects on each call. Keeping one list in state lets the rules stay
  // memoized, and the values, rules, rows and body use the same names.
  const [extras] = useState(() => asExtras(options.custom_fields))
  const [first] = useState(() => firstValues({ academicYearId, extras, stored, inquiry }))
  const rules = useMemo(() => studentFormSchema(extras), [extras])
  const form = useAppForm<Values>(rules, first)
  // An inquiry can be stored without a class, and could otherwise never be admitted.
  const seat = useAudience(seatLevels(mode === 'edit' || !!first.class), { form }).rows

  const after = { refused, onDone: () => updateStudDetail?.(), back: true }
  const [add] = useAction(useAddStudentMutation(), { ok: 'stud.stud_add_success', ...after })
  const [update] = useAction(useUpdateStudentMutation(), { ok: 'stud.stud_update_success', ...after })

  async function send(values: Values) {
    // An update asks no SMS question and has no `sendMessage` or `inquiry_id`; `toBody` drops
    // those two pairs when they are undefined.
    if (mode === 'edit') return update({ id: stuId!, formData: toBody(values, { branch_id, extras }) })
    const sendMessage = await askSmsTarget('stud.send_admission_sms')
    // A falsy answer stops here and nothing is saved. An answer such as `'n'` is a non-empty
    // string, so the student is added and the answer is sent along.
    return sendMessage && add(toBody(values, { branch_id, extras, sendMessage, inquiry_id: inquiry?.id }))
  }

  // This affects the rows only: `toBody` names the phone and WhatsApp parts whether or not they
  // are shown.
  const showsContact = isNew || can('studentContactNumber')
  // `sectionsOf` uses this to disable the status buttons of a student with a leaving date.
  const hasLeft = !!stored?.student_data?.leaving_date
  return (
    <FormPage
      footer={
        (isNew || can('manageStudents', 'has_update')) && (
          <SubmitButton
            form={form}
            label={mode === 'edit' ? 'update' : 'save'}
            send={send}
            onInvalid={(message) => showToaster(message, 'E')}
          />
        )
      }
    >
      <FoldingForm form={form} sections={sectionsOf({ form, seat, options, extras, schools, showsContact, hasLeft })} />
    </FormPage>
  )
}
