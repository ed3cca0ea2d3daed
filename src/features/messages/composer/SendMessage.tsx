/*
 * Composes a message and sends it to typed numbers, students or faculty. One `draft` holds the
 * entered data; the recipients and the first problem are derived from it at each render. Edits go
 * through the `with...` functions of the draft module or through `change`, and the selection
 * screens and dialogs report back through callbacks that do the same. Submitting either shows the
 * first problem at its field or sends the derived recipients as JSON.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import type { BatchStudent } from '@/api/endpoints/lookups'
import { useGetFacultyListMutation, useSendMessageMutation, type FacultyContact } from '@/api/endpoints/messages'
import type { Named } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import { closeModal, openModal } from '@/base/dialogStack'
import { MODALS, ROUTES } from '@/base/routes'
import { MESSAGE_TO, SEND_TO } from '@/base/tables'
import { type TextKey, useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAuthState } from '@/session/useAuthState'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { SelectPicker } from '@/ui/controls/SelectPicker'
import { FormPage } from '@/ui/forms/FormPage'
import { useAction } from '@/ui/hooks/useAction'
import {
  buildRecipients,
  channelChoices,
  greetingOf,
  NEW_DRAFT,
  problemOf,
  tickedFaculty,
  withBatch,
  withFaculty,
  withoutEntry,
  withStudents,
  withTarget,
  type Draft,
  type Problem,
} from './draft'
import { RecipientStrip } from './RecipientStrip'
import { TemplateRow } from './TemplateRow'

export function SendMessage() {
  const say = useSay()
  const { navigate } = useNavigation()
  const { branchId, userId } = useAuthState()
  // Until the list has loaded this is the text "undefined", which matches no known setting, so
  // `withTarget` falls back to WhatsApp.
  const branchSetting = String(useLoad(useGetFacultyListMutation(), { branchId }).data?.notificationSettings)
  const [draft, setDraft] = useState(NEW_DRAFT)
  // Holds the place of the problem shown after a submit, so at most one field has an error at a
  // time.
  const [told, setTold] = useState<Problem['at']>()
  const [send, isSending] = useAction(useSendMessageMutation(), {
    ok: 'send_message.message_send_success',
    refused: 'send_message.message_not_send',
    denied: false,
    // `studentSetting` outlives the reset because `channelChoices` reads the channels for students
    // from it.
    onDone: () => setDraft(({ studentSetting }) => ({ ...NEW_DRAFT, studentSetting })),
  })
  const { target, batch } = draft
  // A chip's index is a position in this list. `withoutEntry` builds the list again from the same
  // `draft`, so both must see the same draft for the index to hit the right entry.
  const entries = buildRecipients(draft)
  const problem = problemOf(draft)
  // React allows a component to set its own state while rendering, and the condition is false on
  // the next pass, so this can't loop. It drops an error once its problem is solved: typing a
  // message clears "message", and emptying the field again shows no error before the next submit.
  if (told && told !== problem?.at) setTold(undefined)

  const change = (fields: Partial<Draft>) => setDraft((now) => ({ ...now, ...fields }))
  const refuse = (text: TextKey) => showToaster(say(text), 'E')
  const errorAt = (at: Problem['at']) => (told === at ? problem?.text : undefined)

  // The error is cleared by hand because the new target may have a problem at the same place.
  // Going from typed numbers to faculty leaves "recipients" unsolved, so the check during
  // rendering would keep the old error on display.
  function onChangesSMSTypes(next: string) {
    setTold(undefined)
    setDraft((now) => withTarget(now, next, branchSetting))
  }

  function onBatchSelect(picked: Named) {
    setTold(undefined)
    setDraft((now) => withBatch(now, picked))
  }

  // With setting "0" the user is told, yet the rows are still stored. `withStudents` then sets an
  // empty channel, which leaves the draft without recipients.
  function onStudentSelect(rows: BatchStudent[]) {
    if (String(rows[0]?.notificationSettings) === '0') refuse('send_message.send_message_setting_none')
    setDraft((now) => withStudents(now, rows))
  }

  function onFacultySelect(rows: FacultyContact[]) {
    if (branchSetting === '0') refuse('send_message.send_message_setting_none')
    setDraft((now) => withFaculty(now, rows, branchSetting))
  }

  function addRecipients() {
    if (target === 'F') return navigate(ROUTES.selectFaculty, { selectedItems: tickedFaculty(draft), onFacultySelect })
    if (target === 'S' && !batch?.id) return refuse('validations.pls_select_batch')
    if (target === 'S')
      return navigate(ROUTES.selectStudent, { batchId: batch?.id, selectedItems: draft.students, onStudentSelect })
    // Typed numbers are added one at a time, so the error goes as soon as the dialog opens.
    if (told === 'recipients') setTold(undefined)
    openModal(MODALS.addMobileNumber, {
      title: 'send_message.add_mobile_number',
      onClose: () => closeModal(MODALS.addMobileNumber),
      onAddPress: (number) => setDraft((now) => ({ ...now, numbers: [...now.numbers, number] })),
    })
  }

  function onSubmit() {
    if (problem) return setTold(problem.at)
    // Typed numbers go out by WhatsApp alone, which a branch with setting "0" (no channel) or "1"
    // (only SMS) doesn't offer.
    if (target === 'C' && ['0', '1'].includes(branchSetting)) return refuse('send_message.msg_send_setting_not_wp')
    // For students the status tells who is addressed: "S", "P" or "B". Otherwise it is the target
    // itself, "C" or "F".
    const status = target === 'S' ? draft.audience : target
    void send({ userId, branchId, message: draft.message, status, SMSSendList: JSON.stringify(entries) })
  }

  // This is called as a function and not used as a component. A component defined in here would be
  // a new type at each render, and React would mount its buttons afresh each time.
  const radios = (label: TextKey, rows: typeof SEND_TO, value: string, onChange: (type: string) => void) => (
    <ChoiceButtons
      look="radio"
      label={{ text: `${say(label)} :` }}
      items={rows.map(({ title, type }) => ({ value: type, label: title.toLowerCase() }))}
      value={value}
      onChangeText={onChange}
    />
  )

  return (
    <FormPage footer={<AppButton label="send" labelColor={COLORS.white} isLoading={isSending} onPress={onSubmit} />}>
      {radios('send_message.send_message_to', SEND_TO, target, onChangesSMSTypes)}
      {target === 'S' && (
        <SelectPicker
          label="select_batch"
          placeholder="batch"
          value={batch?.name}
          error={errorAt('batch')}
          onPickerPress={() => navigate(ROUTES.selectBatch, { selectedItems: batch, onBatchSelect })}
        />
      )}
      <RecipientStrip
        entries={entries}
        error={errorAt('recipients')}
        onAdd={addRecipients}
        onRemove={target === 'S' ? undefined : (index) => setDraft(withoutEntry(draft, index))}
      />
      {target === 'S' && radios('send_message.msg_to', MESSAGE_TO, draft.audience, (audience) => change({ audience }))}
      {radios('send_message.msg_via', channelChoices(draft), draft.channel, (channel) => change({ channel }))}
      <TemplateRow
        value={draft.template}
        onPick={({ templateName, template }) => change({ template: templateName, message: template ?? '' })}
      />
      {target !== 'C' && (
        <AppText fontWeight="medium" color={COLORS.label}>
          {greetingOf(draft)
            .map((key) => say(key))
            .join(' / ')}
        </AppText>
      )}
      <AppTextInput
        multiline
        label={null}
        placeholder="send_message.message_desc"
        value={draft.message}
        error={errorAt('message')}
        onChangeText={(message) => change({ message })}
      />
    </FormPage>
  )
}
