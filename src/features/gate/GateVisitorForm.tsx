/*
 * Creates a visitor entry or edits a stored one, by the route's `mode`. Text values live in the
 * form, while the photos and the chosen employee are kept in state beside it, since the form holds
 * only strings. The employee is picked on another screen, which calls back into this one. On
 * submit `visitorBody` joins the three sources and the place into one request, and the entry
 * decides which mutation sends it.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import gateApi, {
  useStoreVisitorDetailsMutation,
  useUpdateVisitorDetailsMutation,
  type VisitorEntry,
} from '@/api/endpoints/gate'
import { wire } from '@/base/dates'
import { ROUTES } from '@/base/routes'
import { usePlace } from '@/session/scope'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { SelectPicker } from '@/ui/controls/SelectPicker'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { DatePicker } from '@/ui/pickers/DatePicker'
import { useAudience, type Level } from '@/ui/selection/useAudience'
import { optionsFrom } from '@/ui/selection/useOptions'
import { PhotoField } from './PhotoField'
import { gateVisitorFormSchema } from './rules'
import { employeeOf, visitorBody, visitorValues, type Employee, type Photo, type VisitorFormValues } from './visitors'

type Props = StaticScreenProps<{ mode?: 'create' | 'edit'; result?: VisitorEntry } | undefined>

/**
 * Builds the loader for one group of the dropdown reply. The groups are told apart only by
 * position, with 0 for the categories and 2 for the purposes, so a wrong index would fill a picker
 * with the other kind of option.
 */
const optionsAt = (group: number) =>
  optionsFrom(
    gateApi.endpoints.visitorDropdownDetails,
    () => ({}),
    (groups) => groups[group],
  )

/**
 * Each `stored` pair hands the picker the id and the name that the entry already carries. For a
 * new entry both are undefined.
 */
const pickersOf = (entry?: VisitorEntry) =>
  [
    {
      id: 'category',
      title: 'form_labels.select_category_visitor',
      name: 'form_labels.select_category',
      clears: [],
      load: optionsAt(0),
      picker: { textStyle: { textTransform: 'capitalize' }, stored: [entry?.category, entry?.category_name] },
    },
    {
      id: 'purpose',
      name: 'form_labels.select_purpose',
      load: optionsAt(2),
      picker: { stored: [entry?.purpose, entry?.purpose_name] },
    },
  ] as const satisfies Level[]

export default function GateVisitorForm({ route }: Props) {
  // A `result` counts only in edit mode. From here on `entry` alone tells the two modes apart: it
  // fills the starting values, relaxes the photo rule and selects the update.
  const entry = route.params?.mode === 'edit' ? route.params.result : undefined
  const place = usePlace()
  const { navigate } = useNavigation()
  useHeader('gate_manage.add_visitor')

  const [photos, setPhotos] = useState<Photo[]>([])
  const [employee, setEmployee] = useState(employeeOf(entry))
  // The schema closes over the `photos` of this render, so it is built anew each time. Otherwise
  // the attachment rule would go on judging the empty list from the first render.
  const form = useAppForm<VisitorFormValues>(
    gateVisitorFormSchema(photos, entry ? 'edit' : 'create'),
    visitorValues(entry),
  )
  const [category, purpose] = useAudience(pickersOf(entry), { form }).rows
  const [store] = useAction(useStoreVisitorDetailsMutation(), { back: true })
  const [update] = useAction(useUpdateVisitorDetailsMutation(), { back: true })

  // Both halves have to change together: the form's `whomToMeet` holds the name that is shown and
  // validated, while the id that is sent comes from `employee`. Setting just one would show one
  // person and send another.
  function onSelect(chosen: Employee) {
    setEmployee(chosen)
    form.setValue('whomToMeet', chosen.name ?? '')
  }
  const openUserList = () => navigate(ROUTES.selectUserList, { onSelect, selectedItems: employee, type: 'single' })

  function onSubmit() {
    // The validated values hold the contact as a number, but the server gets the text that was entered.
    const body = visitorBody(form.getValues(), place, photos, employee)
    // An edit starts with no photos in state, so `attachment` goes out as an empty list unless new
    // ones are taken.
    return entry ? update({ ...body, id: entry.id }) : store(body)
  }

  return (
    <FormPage footer={<SubmitButton form={form} label="save" send={onSubmit} />}>
      <FormRows
        form={form}
        rows={[
          field('name', AppTextInput, {
            label: 'form_labels.visitor_name',
            placeholder: 'form_labels.enter_visitor_name',
          }),
          field('date', DatePicker, { label: 'form_labels.select_visiting_date', minDate: wire(new Date()) }),
          field('contact', AppTextInput, {
            label: 'form_labels.visitor_contact_number',
            placeholder: 'form_labels.enter_contact_number',
            type: 'phone',
          }),
          category,
          field('whomToMeet', SelectPicker, {
            label: 'form_labels.select_person_for_meet',
            placeholder: 'form_labels.select_person',
            onPickerPress: openUserList,
          }),
          purpose,
          field('attachment', PhotoField, { label: 'click_image', placeholder: 'open_camera', photos, setPhotos }),
        ]}
      />
    </FormPage>
  )
}
