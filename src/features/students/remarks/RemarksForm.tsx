/*
 * Assigns a remark to students or changes one already given. The type steers the form: a custom
 * remark asks for free text, any other type for a ready-made title, and the validation schema is
 * built for the same type. `toValues` turns a record into form values and `toBody` turns them back
 * into a request. After a save the opener's list is refreshed through `updatePage`.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import {
  useSendStudentRemarkMutation,
  useUpdateStudentRemarksMutation,
  type RemarkRecord,
} from '@/api/endpoints/students'
import { REMARKS_TYPES } from '@/base/tables'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { Picker } from '@/ui/pickers/Picker'
import { useAudience } from '@/ui/selection/useAudience'
import { sendRemarksSchema } from '../rules'
import { ALL_STUDENTS, useRemarkTitles } from './lookups'
import { CUSTOM } from './remarkTypes'
import { toBody, toValues, type Values } from './remarkValues'

type Props = StaticScreenProps<{ mode: 'create' | 'edit'; item?: RemarkRecord; updatePage?: () => void }>

const showAsterisk = true
/**
 * The shared student choice with this form's own wording and the mark of a required field.
 */
const STUDENTS = { ...ALL_STUDENTS, placeholder: 'students', search: 'search_student_here', showAsterisk } as const

export default function RemarksForm({ route }: Props) {
  const { mode, updatePage } = route.params
  // An item passed along with 'create' is ignored, so the code below can test `item` alone to tell
  // the two modes apart.
  const item = mode === 'edit' ? route.params.item : undefined
  const place = usePlace()
  const { can } = useAccess()
  useHeader(item ? 'remark.edit_remark' : 'assign_remark')

  const first = toValues(item)
  // Starts from the remark's own type, so an edit opens with the matching titles and the right
  // input.
  const titles = useRemarkTitles(first.remarkType)
  // `titles.type` changes when another type is picked, and the schema changes with it. Otherwise
  // the form would go on checking the input that is no longer shown.
  const form = useAppForm<Values>(sendRemarksSchema(mode, titles.type), first)
  // An edit gets no student rows: the remark stays with the student it was given to.
  const students = useAudience(item ? [] : [STUDENTS], { form })
  // Shared by both requests, so adding and updating end the same way. The wrapper calls
  // `updatePage` without arguments and allows for its absence.
  const after = { onDone: () => updatePage?.(), back: true }
  const [add] = useAction(useSendStudentRemarkMutation(), { ok: 'remark_assigned_successfully', ...after })
  const [update] = useAction(useUpdateStudentRemarksMutation(), { ok: 'remark.remark_update_success', ...after })
  // Both requests send the same body; an update adds the `id` of the remark it replaces.
  const send = (values: Values) =>
    item ? update({ ...toBody(values, place), id: item.id }) : add(toBody(values, place))

  // Text and title both belong to the type being left. Without clearing them, a title picked under
  // one type could be sent with another, or hidden text could go along with a title. `choose` then
  // switches the titles and the visible input.
  function pickType(type: number) {
    form.setValue('remark', '')
    form.setValue('remarkTitle', null)
    titles.choose(type)
  }

  return (
    <FormPage
      footer={<SubmitButton form={form} label="save" send={send} disabled={!!item && !can('remarks', 'has_update')} />}
    >
      <FormRows
        form={form}
        rows={[
          field('remarkDate', DatePickerModal, { label: 'remark.select_remark_date', showAsterisk }),
          ...students.rows,
          field('remarkType', Picker, {
            label: 'remark.select_remark_type',
            placeholder: 'remark.remark_type',
            items: REMARKS_TYPES,
            onPick: pickType,
            showAsterisk,
          }),
          titles.type === CUSTOM
            ? field('remark', AppTextInput, {
                label: 'remark.custom_remark',
                placeholder: 'remark.enter_cus_remark',
                showAsterisk,
              })
            : field('remarkTitle', Picker, {
                label: 'remark.select_Remark',
                placeholder: 'remark.pls_select_remark',
                after: ['remarkType', 'remark.remark_type'],
                items: titles.items,
                from: titles.load,
                showAsterisk,
              }),
        ]}
      />
    </FormPage>
  )
}
