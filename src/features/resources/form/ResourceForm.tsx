/*
 * Creates or edits one resource of the kind given in the route, and the presence of `id` decides
 * which. For an edit the stored record is loaded and turned into form values. The audience hook,
 * the detail rows and the attachments each add rows to one shared form. On submit the values pass
 * through `toPayload` to a mutation, and only a new resource asks first who should be told.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import {
  useSendNewResourceMutation,
  useUpdateNewResourceMutation,
  useViewNewResourceMutation,
} from '@/api/endpoints/resources'
import { useLoad } from '@/api/useLoad'
import { isEnded } from '@/base/dates'
import type { Id } from '@/base/people'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { ButtonRow } from '@/ui/controls/ButtonRow'
import { askRecipients } from '@/ui/dialogs/questions'
import { FormRows, SubmitButton, useAppForm, type Rows } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { OldAttachments, useAttachments } from '@/ui/forms/useAttachments'
import { useAction } from '@/ui/hooks/useAction'
import { useNewDay } from '@/ui/hooks/useDay'
import { useHeader } from '@/ui/hooks/useHeader'
import { useAudience } from '@/ui/selection/useAudience'
import type { Kind } from '../kinds'
import { resourceFormSchema } from '../rules'
import { useKind } from '../useKind'
import { levelsFor, useDetailRows } from './resourceRows'
import { emptyValues, toPayload, toValues, type Values } from './resourceValues'

type Props = StaticScreenProps<{ type: Kind; mode?: 'create' | 'edit'; id?: Id; onRefresh?: () => void }>

export default function ResourceForm({ route }: Props) {
  const { type, id, onRefresh: onDone } = route.params
  const place = usePlace()
  const { name, isTask, hasLink, may } = useKind(type)
  const named = { type: name }
  useHeader([id ? 'resources.update_resource' : 'resources.add_resource', named])

  const load = useLoad(useViewNewResourceMutation(), id ? { id, ...place } : undefined)
  const record = load.data?.data
  const attachments = useAttachments()
  const { files, removed } = attachments
  const form = useAppForm<Values>(resourceFormSchema(files, type), emptyValues(), record ? toValues(record) : undefined)
  // Nothing new can be planned for a day that is over, and `plannedDate` returns when the draft box is ticked again.
  useNewDay(() => {
    // `!id` leaves the dates of an edit alone, so a stored day in the past isn't moved to today
    // just because the screen stayed open past midnight.
    for (const name of ['workDate', 'plannedDate'] as const)
      if (!id && isEnded(form.getValues(name))) form.setValue(name, new Date())
  })
  const detailRows = useDetailRows(form, type)
  const audience = useAudience(levelsFor(!!id), { form })

  // Both ways of adding share this one mutation and differ only in whether the screen goes back
  // afterwards.
  const adding = useSendNewResourceMutation()
  const [add] = useAction(adding, { ok: ['resources.resource_added', named], onDone, back: true })
  const [addAndStay] = useAction(adding, { ok: ['resources.resource_added', named], onDone })
  const [update] = useAction(useUpdateNewResourceMutation(), {
    ok: ['resources.resource_updated', named],
    onDone,
    back: true,
  })

  // `send` is passed in so that both save buttons ask for recipients and settle the date in the
  // same way.
  async function create(values: Values, send: typeof add) {
    const sendTo = await askRecipients({ title: 'send_message.send_message_to' })
    // What goes out at once belongs to today, and nothing can be planned for a day that is over.
    const workDate = values.isDraft && !isEnded(values.workDate) ? values.workDate : new Date()
    // A falsy answer to the question ends here: nothing is sent, and the falsy result tells
    // `saveAndNew` that nothing was saved.
    return sendTo && send(toPayload({ ...values, workDate }, { type, place, files, sendTo }))
  }

  // An edit passes no `sendTo`, so `toPayload` sets the three send flags to 0. `removed` goes
  // along as `deleted_id`, beside the newly picked files.
  const save = (values: Values) =>
    id ? update({ ...toPayload(values, { type, place, files }), deleted_id: removed, id }) : create(values, add)

  async function saveAndNew(values: Values) {
    // Without a truthy result the form and its files stay as they were, so the user can try again.
    if (!(await create(values, addAndStay))) return
    // Only the homework type carries over to the next resource. The files aren't form values, so
    // resetting the form doesn't drop them and they need their own `clear`.
    form.reset({ ...emptyValues(), homeworkType: values.homeworkType })
    attachments.clear()
  }

  const rows: Rows<Values> = [
    ...audience.rows,
    ...detailRows,
    attachments.row(type === 'videolink' ? 'upload_attachment' : ['resources.upload_attachment', named]),
  ]

  // A stored record can break the rule of a field that its kind hides, so that message is shown as a toast.
  function onInvalid(message: string) {
    // By the flags in `RESOURCE_KINDS`, notes can fail on either hidden field, classwork only on
    // the link, a video link only on the submission date, and homework on neither.
    const hasFailed = (name: keyof Values) => form.getFieldState(name).invalid
    if ((!hasLink && hasFailed('link')) || (!isTask && hasFailed('submissionDate'))) showToaster(message, 'E')
  }
  const button = { form, onInvalid, disabled: !may(id ? 'has_update' : 'has_create') }

  // An edit shows no form until its record is there, because saving the empty values would
  // overwrite the stored ones.
  if (id && !record) return <NoRecordYet load={load} />
  return (
    <FormPage
      footer={
        <ButtonRow>
          <SubmitButton {...button} label="save" send={save} />
          {!id && <SubmitButton {...button} label="save_and_new" send={saveAndNew} />}
        </ButtonRow>
      }
    >
      <FormRows form={form} rows={rows} />
      <OldAttachments type={type} stored={record?.notes_attachments} attachments={attachments} />
    </FormPage>
  )
}
