import { useState } from 'react'
import { closeModal, openModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { i18n } from '@/base/texts/i18n'
import { COLORS } from '@/base/theme'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { answerOf } from '@/ui/dialogs/answer'
import { askReason, askRecipients, confirm, pickColor, pickOne } from '@/ui/dialogs/questions'
import { FormPage } from '@/ui/forms/FormPage'

const { t } = i18n
const SCHOOL = { value: 1, label: 'Riverside School' }

const askSchool = (value?: string) =>
  answerOf<object>((give) =>
    openModal(MODALS.addPreSchoolName, {
      title: { text: t('stud.pre_year_school_name') },
      value,
      onClose: () => closeModal(MODALS.addPreSchoolName),
      onAddPress: (added) => give({ added }),
      onEditPress: (renamed) => give({ renamed }),
      onDeletePress: () => give({ deleted: value }),
    }),
  )

async function changeSchool() {
  const chosen = pickOne({ items: [SCHOOL] })
  return { change: await askSchool(SCHOOL.label), chosen: await chosen }
}

const QUESTIONS: Record<string, () => unknown> = {
  Alert: () => openModal(MODALS.alertMessage, { message: { text: t('no-internet-warn') }, hideCancelButton: true }),
  Confirmation: () => confirm({ message: { text: t('sure_to_delete_remark_title') } }),
  Reason: () => askReason({ title: { text: t('reason') }, placeholder: { text: t('validations.pls-enter-reason') } }),
  Recipients: () => askRecipients({ title: { text: t('send_message.send_message_to') } }),
  'Recipients and note': () =>
    askRecipients({ title: { text: t('exam.send_message_to') }, note: true, defaultSelected: true }),
  'New school': () => askSchool(),
  'Listed school': changeSchool,
  Colour: () => pickColor(),
  'Colour from black': () => pickColor('#000000'),
}

export function Dialogs() {
  const [answers, setAnswers] = useState<string[]>([])
  const note = (answer: unknown) => setAnswers((old) => [...old, JSON.stringify(answer) ?? 'nothing'])
  return (
    <FormPage>
      <AppText role="status" aria-label="Answers">
        {answers.join('\n')}
      </AppText>
      {Object.entries(QUESTIONS).map(([name, ask]) => (
        <AppButton
          key={name}
          label={{ text: name }}
          labelColor={COLORS.white}
          onPress={async () => note(await ask())}
        />
      ))}
    </FormPage>
  )
}
