/*
 * Asks for the current password, the new one and its confirmation, and sends them to the API.
 * `AuthForm` passes the form's values to `send`, which renames them to the API's keys, and
 * `useAction` is told how to report the outcome and to go back.
 */
import { isNotRefused } from '@/api/call'
import { useChangePasswordMutation } from '@/api/endpoints/signIn'
import { textOf } from '@/api/errors'
import { useSay, type Words } from '@/base/texts/words'
import { useAppForm } from '@/ui/forms/form'
import { useAction } from '@/ui/hooks/useAction'
import { AuthForm } from './AuthForm'
import { AuthPage } from './AuthPage'
import { CONFIRMATION, NEW_PASSWORD, PASSWORD, type AuthField } from './fields'
import { changePasswordSchema } from './rules'

/**
 * This gives both the starting values and, through `typeof`, the form's type, so the field names
 * below have to match these keys.
 */
const EMPTY = { currentPassword: '', newPassword: '', confirmPassword: '' }

export default function ChangePassword() {
  const say = useSay()
  const form = useAppForm<typeof EMPTY>(changePasswordSchema, EMPTY)
  const [changePassword] = useAction(useChangePasswordMutation(), {
    accept: isNotRefused,
    ok: { text: 'Password changed successfully' },
    // The reply's own message is used if it has text; otherwise this is `false` and not an empty
    // message.
    refused: ({ reply }) => !!textOf(reply?.message) && { text: textOf(reply?.message) },
    denied: false,
    back: true,
  })

  const send = ({ currentPassword, newPassword, confirmPassword }: typeof EMPTY) =>
    changePassword({
      current_password: currentPassword,
      new_password: newPassword,
      new_password_confirmation: confirmPassword,
    })

  // The inner word is translated first and then put into the `label` slot of the outer text.
  const enter = (which: 'current' | 'new'): Words => [
    'validations.change-pass.enter-label',
    { label: say(`validations.change-pass.${which}`) },
  ]
  const fields: AuthField[] = [
    { ...PASSWORD, name: 'currentPassword', label: enter('current'), placeholder: 'current-password' },
    { ...NEW_PASSWORD, name: 'newPassword', label: enter('new') },
    { ...CONFIRMATION, label: 'confirm-password' },
  ]
  return (
    <AuthPage title={say('change-password')} subtitle={say('valid-password')}>
      <AuthForm form={form} fields={fields} submit="change-password" onSubmit={send} />
    </AuthPage>
  )
}
