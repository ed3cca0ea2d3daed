/*
 * Adds a follow-up to an inquiry or edits an existing one. The route's parameters decide which:
 * they settle the stored record, and that one value then drives the header, the starting values,
 * the right that is checked and the mutation that is called. After a save the screen that opened
 * the form can refresh itself through the callback it passed.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import {
  useAddInquiryFollowupMutation,
  useUpdateInquiryFollowupMutation,
  type InquiryFollowupRecord,
} from '@/api/endpoints/inquiry'
import { convertDate, DATE_FORMAT, wire, type DateValue } from '@/base/dates'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { INQUIRY_FOLLOWUP_TYPE } from '@/base/tables'
import { useSay } from '@/base/texts/words'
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
import { inquiryFollowupFormSchema } from '../rules'

type Props = StaticScreenProps<{
  mode?: 'create' | 'edit'
  inquiry_id: Id
  item?: InquiryFollowupRecord
  onRefresh?: () => void
}>
type Values = { date: DateValue; type: number; message: string }

/**
 * Built once when the module loads, as these rules depend on neither the record nor the school.
 */
const RULES = inquiryFollowupFormSchema()

export default function InquiryFollowupForm({ route }: Props) {
  const { mode = 'create', inquiry_id, item, onRefresh } = route.params
  // An item counts only outside 'create' mode. In 'edit' mode without an item this is undefined
  // too, so the form then adds a new follow-up.
  const stored = mode === 'create' ? undefined : item
  const say = useSay()
  const place = usePlace()
  const { can } = useAccess()
  useHeader(['inquiry.followup-form', { mode: say(stored ? 'edit' : 'add') }])

  // A type that is missing or 0 starts as 1, so the picker begins on a type even for a new
  // follow-up.
  const form = useAppForm<Values>(RULES, {
    date: convertDate(stored?.date),
    type: num(stored?.type) || 1,
    message: stored?.message ?? '',
  })
  // Both mutations share these steps. Going back is tied to onRefresh: a caller that passes no
  // callback gets back as false.
  const after = { ok: 'inquiry.added', onDone: () => onRefresh?.(), back: !!onRefresh } as const
  const [add] = useAction(useAddInquiryFollowupMutation(), after)
  const [update] = useAction(useUpdateInquiryFollowupMutation(), after)

  // The picked date becomes DD_MM_YYYY text here, as the form itself holds a DateValue. The id is
  // added just for an update, which is what ties the body to the stored record.
  function send({ message, type, date }: Values) {
    const body = { ...place, inquiry_id, message, type, date: wire(date, DATE_FORMAT.DD_MM_YYYY) }
    return stored ? update({ ...body, id: stored.id }) : add(body)
  }

  // Without the right the form still opens and can be read, but its save button is disabled.
  const maySave = can('inquiryFollowup', stored ? 'has_update' : 'has_create')
  return (
    <FormPage footer={<SubmitButton form={form} label="save" send={send} disabled={!maySave} />}>
      <FormRows
        form={form}
        rows={[
          field('date', DatePickerModal, { label: 'inquiry.sel-date', maximumDate: new Date() }),
          field('type', Picker, {
            label: 'inquiry.sel-type',
            placeholder: 'inquiry.sel-type',
            items: INQUIRY_FOLLOWUP_TYPE,
          }),
          field('message', AppTextInput, {
            label: 'inquiry.enter-message',
            placeholder: 'inquiry.enter-message',
            multiline: true,
          }),
        ]}
      />
    </FormPage>
  )
}
