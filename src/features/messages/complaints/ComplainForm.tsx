/*
 * Adds a new concern or edits a stored one, depending on whether the route brings a complainId.
 * For an edit the record is loaded first and turned into form values, and the form isn't drawn
 * before it has come. On submit the values are renamed to the fields of the record, joined with
 * the place and the picked photo, and sent through either the store or the update action. Both
 * actions then call the updatePage of the screen that opened the form, and go back.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import {
  useShowComplainDetailMutation,
  useStoreComplainMutation,
  useUpdateComplainMutation,
  type ComplainRecord,
} from '@/api/endpoints/messages'
import type { Base64Upload } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { COMPLAIN_FOR, COMPLAIN_PRIORITY } from '@/base/tables'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { FilePicker } from '@/ui/controls/FilePicker'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { useAction, useOneAtATime } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { askPhoto } from '@/ui/pickers/photos'
import { Picker } from '@/ui/pickers/Picker'
import { useAudience, type Level } from '@/ui/selection/useAudience'
import { complainFormSchema } from '../rules'
import { employees } from './employees'

type Props = StaticScreenProps<{ complainId?: Id; updatePage?: () => void } | undefined>
type Values = { title: string; description: string; user: Id; priority_level: Id }

const EMPLOYEE = {
  id: 'user',
  name: 'employee',
  placeholder: 'gate_manage.select_employee',
  load: employees,
} as const satisfies Level
/**
 * This keeps just the first entry of COMPLAIN_FOR, with its label in lower case.
 */
const AGAINST = COMPLAIN_FOR.slice(0, 1).map(({ value, label }) => ({ value, label: label.toLowerCase() }))

/**
 * Missing fields become empty strings, so a call without a record gives the blank form. The names
 * differ on the two sides: complain_for fills user and priority fills priority_level, and onSubmit
 * maps them back.
 */
const toValues = (complain?: ComplainRecord): Values => ({
  title: complain?.title ?? '',
  description: complain?.description ?? '',
  user: complain?.complain_for ?? '',
  priority_level: complain?.priority ?? '',
})

export default function ComplainForm({ route }: Props) {
  const { complainId: id, updatePage } = route.params ?? {}
  const { academic_year_id, branch_id } = usePlace()
  const { isStudent } = useAuthState()
  useHeader(id ? 'complain.edit_complain' : 'complain.add_complain')

  const load = useLoad(useShowComplainDetailMutation(), id ? { id } : undefined)
  const stored = load.data?.data
  // For an edit, stored is undefined on the first render and its values follow once the details
  // arrive. A new concern has no query to load with and keeps the blank values.
  const form = useAppForm<Values>(complainFormSchema, toValues(), stored && toValues(stored))
  const employee = useAudience([EMPLOYEE], { form })
  const [image, setImage] = useState<Base64Upload>()
  // StudentComplain passes its list's reload as updatePage, so the list behind the form picks up
  // the change. The call is optional because the route can come without parameters.
  const done = { onDone: () => updatePage?.(), back: true }
  const [store] = useAction(useStoreComplainMutation(), { ok: 'complain.complain_added_success', ...done })
  const [update] = useAction(useUpdateComplainMutation(), { ok: 'complain.complain_updated_success', ...done })

  const [uploadAttachment] = useOneAtATime(async () => {
    const photo = await askPhoto('add_attachment')
    // If askPhoto gives nothing, the photo picked earlier stays. A new one replaces it, so at most
    // one is sent.
    if (photo) setImage({ fileName: photo.name, imagebase64: photo.base64 })
  })

  function onSubmit({ title, description, user, priority_level }: Values) {
    // Ids are sent as text, so user 12 goes out as complain_for '12'. The type is the same 2 that
    // complainQuery asks for in the lists.
    const content = {
      title,
      description,
      type: 2 as const,
      complain_for: String(user),
      priority: String(priority_level),
    }
    // The list holds a photo only if one was picked on this visit. The stored file name shown in
    // the picker adds nothing to it.
    const body = { academic_year_id, branch_id, ...content, file: image ? [image] : [] }
    return id ? update({ ...body, id }) : store(body)
  }

  // Without this stop, blank fields could be saved over a concern that is still loading or failed
  // to load. It has to stay below the hooks, because React needs the same hooks to run on every
  // render.
  if (id && !stored) return <NoRecordYet load={load} />
  return (
    <FormPage footer={<SubmitButton form={form} label={id ? 'update' : 'save'} send={onSubmit} />}>
      <ChoiceButtons label="complain.complain_for" look="radio" items={isStudent ? AGAINST : []} value={1} />
      <FormRows
        form={form}
        rows={[
          field('title', AppTextInput, { label: 'title', placeholder: 'resources.enter_title' }),
          ...employee.rows,
          field('priority_level', Picker, {
            label: 'complain.priority_level',
            placeholder: 'complain.select_priority_level',
            items: COMPLAIN_PRIORITY,
          }),
          field('description', AppTextInput, { label: 'description', placeholder: 'enter_desc', multiline: true }),
        ]}
      />
      <FilePicker
        label="attachment"
        placeholder="choose_file"
        value={image?.fileName ?? stored?.attachments?.[0]?.file_name}
        onPickerPress={uploadAttachment}
      />
    </FormPage>
  )
}
