/*
 * Sends a message about one inquiry to the chosen recipients. The branch's template and its
 * message setting are loaded separately. The template, with the names filled in, is the starting
 * text, and the setting decides whether that text can be edited and whether it can be sent at all.
 * Typed text is kept apart from the template, so a template that arrives late doesn't overwrite
 * it.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import {
  useInquirySmsMutation,
  useLazyGetBranchNotificationQuery,
  useLazyInquiryTemplateQuery,
} from '@/api/endpoints/inquiry'
import { useLoad } from '@/api/useLoad'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { MESSAGE_TO } from '@/base/tables'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAuthState } from '@/session/useAuthState'
import { Card } from '@/ui/cards/Card'
import { AppButton } from '@/ui/controls/AppButton'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { FormPage } from '@/ui/forms/FormPage'
import { useAction } from '@/ui/hooks/useAction'
import { TryFailed } from '@/ui/lists/TryAgain'
import { NOT_ENABLED, NOT_SENT } from '../messages'

type Props = StaticScreenProps<{ item: { inquiryId: Id; parentName?: string | null; studentNumber?: Id | null } }>
type Broadcast = 's' | 'p' | 'b'

/** With these settings only the branch's template may be sent. */
const LOCKING = [1, 3]

export default function SendMessage({ route }: Props) {
  const { inquiryId, parentName, studentNumber } = route.params.item
  const { branchId, branchName } = useAuthState()
  const [broadcast, setBroadcast] = useState<Broadcast>('p')
  // Undefined means that nothing was typed yet. An empty string means that the user cleared the
  // field, and then the template must not come back.
  const [typed, setTyped] = useState<string>()
  const templates = useLoad(useLazyInquiryTemplateQuery(), { branch_id: branchId, type: 'inquiry_sms_parent' as const })
  const settings = useLoad(useLazyGetBranchNotificationQuery(), { branchId })
  const [send, isSending] = useAction(useInquirySmsMutation(), {
    ok: { text: 'Message send successfully!' },
    refused: NOT_SENT,
    back: true,
  })

  const setting = num(settings.data?.data?.inquiry_sms)
  const isLocked = LOCKING.includes(setting)
  // A function inserts the names, because a replacement string would treat "$&" in a name as a pattern.
  const template = templates.data?.[0]?.template?.replace(
    /\{(parent|class)_name\}/g,
    (_mark, whose) => (whose === 'parent' ? parentName : branchName) ?? '',
  )
  // While locked, a non-empty template wins over typed text. Otherwise the typed text wins, even
  // if it is empty, and the template comes second. With the template "Hello" and "Hi" typed,
  // setting 1 gives "Hello" and setting 2 gives "Hi".
  const message = (isLocked && template) || (typed ?? template ?? '')

  // A text of nothing but spaces is refused first, then a setting of 0, and only after both checks
  // does the request start.
  function onSubmit() {
    if (!message.trim()) showToaster('Please Enter a Inquiry Message', 'E')
    else if (!setting) showToaster(NOT_ENABLED, 'E')
    else void send({ branchId, inquiryId, SelectStudentList: [inquiryId], broadcast, message })
  }

  // Without a student number, only the 'P' choice stays enabled, which is also the initial one.
  // The table's letters are put in lower case, because the state and the request use them that
  // way.
  const recipients = MESSAGE_TO.map(({ title, type }) => ({
    value: type.toLowerCase() as Broadcast,
    label: title,
    isDisable: type !== 'P' && !studentNumber,
  }))
  return (
    <FormPage
      footer={<AppButton label={{ text: 'Send' }} labelColor={COLORS.white} isLoading={isSending} onPress={onSubmit} />}
    >
      <Card style={{ marginBottom: 16, paddingBottom: 0 }}>
        <ChoiceButtons
          label={{ text: 'Message to :' }}
          look="radio"
          items={recipients}
          value={broadcast}
          onChangeText={setBroadcast}
        />
      </Card>
      <AppTextInput
        multiline
        label={{ text: 'Description' }}
        placeholder={{ text: 'Message Description' }}
        editable={!isLocked}
        value={message}
        onChangeText={setTyped}
      />
      <TryFailed loads={[templates, settings]} />
    </FormPage>
  )
}
