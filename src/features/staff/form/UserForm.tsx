/*
 * Adds a user or edits an existing one, with folding sections, two repeating lists and the stored
 * documents. `UserForm` settles which of the two it is and waits for the record; `Fields` then
 * builds the form from it. On submit the schema checks the values, `toBody` turns them into the
 * request, and a success refreshes the caller's list and goes back. Stored documents stand outside
 * this path, as they are deleted on their own.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useAddUserMutation, useUpdateUserMutation, type EmployeeRecord } from '@/api/endpoints/staff'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { FoldingForm } from '@/ui/forms/FoldingForm'
import { SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { useAudience } from '@/ui/selection/useAudience'
import { userFormSchema } from '../rules'
import { useEmployee } from '../useEmployee'
import { useAreas } from './AreaField'
import { RowList } from './RowList'
import { StoredDocuments } from './StoredDocuments'
import { ROLE_LEVELS, TRANSPORT_LEVELS } from './userLevels'
import { addressRows, documentRows, employerRows, EMPLOYMENT_ROWS, personalRows, TRANSPORT_MODE_ROW } from './userRows'
import { toBody, toValues, type UserFormValues } from './userValues'

/**
 * `Fields` takes these too, but gets no `mode`: there the presence of `id` tells editing from
 * adding.
 */
type Params = { mode?: 'create' | 'edit'; id?: Id; updatePage?: () => void }

/**
 * The blanks hold a value for each field, with `null` for a date or file not yet chosen.
 */
const NEW_EMPLOYER = { name: '', designation: '', startDate: null, endDate: null, description: '' }
const NEW_DOCUMENT = { docType: '', document: null }

export default function UserForm({ route }: StaticScreenProps<Params | undefined>) {
  const { mode, updatePage } = route.params ?? {}
  // An id counts only in edit mode. With `create`, or with no mode, it is dropped and the form
  // starts as a new user.
  const id = mode === 'edit' ? route.params?.id : undefined
  useHeader(id ? 'users.edit_user' : 'users.add_user')
  const load = useEmployee(id)
  const record = load.data?.data

  // A save replaces the whole person, so there is no form until the record is there.
  if (id && !record) return <NoRecordYet load={load} />
  // `Fields` is mounted only now because its form takes its starting values from the record.
  // Mounted earlier, it would start out blank for an existing user.
  return <Fields id={id} record={record} updatePage={updatePage} />
}

function Fields({ id, record, updatePage }: Params & { record?: EmployeeRecord }) {
  const say = useSay()
  const place = usePlace()
  const { can } = useAccess()
  // The rules differ between the two cases, and without a record `toValues` gives a new user's
  // starting values.
  const form = useAppForm<UserFormValues>(userFormSchema(id ? 'edit' : 'create'), toValues(record))
  const roleScope = useAudience(ROLE_LEVELS, { form })
  const transport = useAudience(TRANSPORT_LEVELS, { form })
  const areas = useAreas()

  // Shared by both mutations. `updatePage` may be missing, for instance when the screen is opened
  // without parameters.
  const after = { onDone: () => updatePage?.(), back: true }
  const [add] = useAction(useAddUserMutation(), { ok: 'users.user_added_successfully', ...after })
  const [update] = useAction(useUpdateUserMutation(), { ok: 'users.user_update_successfully', ...after })

  function send(values: UserFormValues) {
    const body = toBody(values, place)
    // The body is a list of pairs. An update copies it and adds the branch as `update_for`; a new
    // user is sent the list as it is.
    return id ? update({ id, formData: [...body, ['update_for', place.branch_id]] }) : add(body)
  }

  // A field in a folded section is unmounted and can't show its own error, so the message is also
  // given as a toast.
  const button = (
    <SubmitButton form={form} label={id ? 'update' : 'save'} send={send} onInvalid={(text) => showToaster(text, 'E')} />
  )
  // A new user's button is shown without a check here, whereas an existing one needs `has_update`.
  // Without that right the form is displayed with no way to send it.
  return (
    <FormPage footer={(!id || can('manageUsers', 'has_update')) && button}>
      <FoldingForm
        form={form}
        sections={[
          { title: 'personal_details', rows: personalRows(!id) },
          { title: 'address_details', rows: addressRows(areas) },
          { title: 'users.user_details', rows: [...EMPLOYMENT_ROWS, ...roleScope.rows] },
          { title: 'users.transport_detail', rows: [TRANSPORT_MODE_ROW, ...transport.rows] },
        ]}
      />
      <RowList
        form={form}
        name="employers"
        title={say('users.past_employer_detail')}
        blank={NEW_EMPLOYER}
        rowsAt={employerRows}
      />
      <RowList
        form={form}
        name="documents"
        title={say('users.add_document')}
        blank={NEW_DOCUMENT}
        rowsAt={documentRows}
      />
      <StoredDocuments documents={record?.employee_documents} />
    </FormPage>
  )
}
