/*
 * Creates a notice or changes a stored one. The outer component loads the stored notice in edit
 * mode and holds the fields back until it is there, because they take their starting values from
 * it. In the inner one the kind of notice decides the checks and the audience rows. A press goes
 * through the check of the kind, the wait for the rich texts and the form's own submit, and `send`
 * then settles the SMS options before it saves.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import {
  useCreateNoticeMutation,
  useShowNoticeMutation,
  useUpdateNoticeMutation,
  type NoticeRecord,
} from '@/api/endpoints/notices'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { NOTICE_TYPES } from '@/base/tables'
import { COLORS, makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace, useScope } from '@/session/scope'
import { AppButton } from '@/ui/controls/AppButton'
import { ButtonRow } from '@/ui/controls/ButtonRow'
import { InfoView } from '@/ui/controls/InfoView'
import { FormRows, useAppForm, useSubmit } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { OldAttachments, useAttachments } from '@/ui/forms/useAttachments'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { Picker } from '@/ui/pickers/Picker'
import { KIND, kindOf, permittedKinds } from '../kinds'
import { noticeFormSchema } from '../rules'
import { EMPTY, noticePayload, toValues, type Values } from './noticeValues'
import { NO_SMS } from './smsOptions'
import { useNoticeAudience } from './useNoticeAudience'
import { useRichTexts } from './useRichTexts'
import { useSmsQuestion } from './useSmsQuestion'

type Params = { mode?: 'create' | 'edit'; type?: string; id?: Id; onRefresh?: () => void }

/**
 * Status 410 gets a message of its own, for an audience that holds nobody. Any other status gives
 * false.
 */
const refused = ({ status }: { status?: number | null }) =>
  status === 410 && 'errors.dont-found-user-student-for-notice'

export default function NoticeForm({ route }: StaticScreenProps<Params | undefined>) {
  const { mode, type = 'notice', id, onRefresh } = route.params ?? {}
  const { t } = useTranslation()
  const scope = useScope()
  const isEdit = mode === 'edit'
  useHeader([isEdit ? 'resources.update_resource' : 'resources.add_resource', { type: t(type) }])
  const notice = useLoad(useShowNoticeMutation(), isEdit && id ? { id, isSilent: true } : undefined)
  const stored = notice.data?.data

  if (isEdit && !stored)
    return <NoRecordYet load={notice} footer={<AppButton label="send" labelColor={COLORS.white} disabled />} />
  // The audience of one branch, year or author must not be sent for another.
  return <Fields key={JSON.stringify(scope)} type={type} id={id} onRefresh={onRefresh} stored={stored} />
}

function Fields({ type, id, onRefresh, stored }: Params & { type: string; stored?: NoticeRecord }) {
  const styles = useNoticeFormStyle()
  const { t } = useTranslation()
  const place = usePlace()
  const { can } = useAccess()
  const named = { type: t(type) }
  const kinds = permittedKinds(can)

  const [picked, setPicked] = useState<number>()
  // The user's pick wins over the stored kind, and a new notice starts on the first permitted one.
  // Without a permitted kind this is undefined, which both `press` and `send` refuse.
  const kind = picked ?? (stored ? kindOf(stored) : kinds[0]?.value)
  const attachments = useAttachments({ warnsAt: 5 })
  const { files, removed } = attachments
  // Serves as the key of the text rows. A rich text input ignores new values once the user has
  // typed, so only a remount empties it.
  const [sentCount, setSentCount] = useState(0)
  const form = useAppForm<Values>(noticeFormSchema(files, kind), stored ? toValues(stored) : EMPTY)
  const audience = useNoticeAudience(form, kind, stored)
  const texts = useRichTexts(named)

  const askSms = useSmsQuestion(!stored)
  const rules = { refused, onDone: () => onRefresh?.() }
  const creating = useCreateNoticeMutation()
  // `create` and `createAndStay` share one mutation and differ only in `back`, since the second
  // leaves the screen open for the next notice.
  const [create] = useAction(creating, { ...rules, ok: ['resources.resource_added', named], back: true })
  const [createAndStay] = useAction(creating, { ...rules, ok: ['resources.resource_added', named] })
  const [update] = useAction(useUpdateNoticeMutation(), {
    ...rules,
    ok: ['resources.resource_updated', named],
    back: true,
  })

  async function send(values: Values, save: typeof create) {
    // Stored notices and those for employees go without SMS and without the question. An empty
    // answer from `askSms` makes `send` give false, and nothing is saved.
    const sms = stored || kind === KIND.employees ? NO_SMS : await askSms()
    return !!sms && !!kind && save(noticePayload(values, { kind, type, place, files, removed, sms }))
  }

  // `id!` holds because a stored notice is loaded only when an id was given.
  const [submit, isSending] = useSubmit(form, (values) =>
    send(values, stored ? (body) => update({ ...body, id: id! }) : create),
  )
  const [submitAndNew, isSendingAndNew] = useSubmit(form, async (values) => {
    // A failed or cancelled send returns here, so the user keeps the whole input for another try.
    if (!(await send(values, createAndStay))) return
    form.reset(EMPTY)
    // The kind and the files live outside the form, so `reset` doesn't reach them. Clearing the
    // pick brings back the first permitted kind.
    setPicked(undefined)
    attachments.clear()
    setSentCount((count) => count + 1)
  })

  async function press(submit: () => void) {
    // Only a new notice is checked against the permitted kinds. A stored one may keep a kind that
    // this user could not pick.
    if (!stored && !kinds.some(({ value }) => value === kind)) return showToaster(t('you_dont_have_permission'), 'E')
    // The last keystrokes may still be on their way from the editor, and submitting before they
    // arrive would send an older text.
    await texts.settle()
    submit()
  }

  // Sending waits for the audience, which could otherwise go out incomplete. Updating and creating
  // need different rights.
  const disabled = audience.isLoading || !can('administrator_notice', stored ? 'has_update' : 'has_create')
  const button = { disabled, labelColor: COLORS.white }
  const footer = (
    <ButtonRow>
      <AppButton {...button} label="send" isLoading={isSending} onPress={() => press(submit)} />
      {!stored && (
        <AppButton {...button} label="send-and-new" isLoading={isSendingAndNew} onPress={() => press(submitAndNew)} />
      )}
    </ButtonRow>
  )

  return (
    <FormPage footer={footer}>
      <FormRows key={sentCount} form={form} rows={texts.rows} />
      <Picker
        label="notices.select-type"
        placeholder="notices.select-type"
        items={NOTICE_TYPES}
        loadItems={async () => kinds}
        value={kind}
        onChangeText={setPicked}
      />
      <FormRows form={form} rows={audience.rows} />
      {kind === KIND.classes && (
        <View style={styles.info}>
          <InfoView type="info" message="notices.form-student-info-view" />
        </View>
      )}
      <FormRows
        form={form}
        rows={[attachments.row('upload_attachment', { accept: ['images', 'pdf', 'doc'], allowMultiSelection: true })]}
      />
      <OldAttachments type={type} stored={stored?.notes_attachments} attachments={attachments} />
    </FormPage>
  )
}

const useNoticeFormStyle = makeStyle(() => ({
  info: { marginBottom: 12 },
}))
