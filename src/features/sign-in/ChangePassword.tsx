import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useChangePasswordMutation } from '@/api/endpoints/signIn'
import { textOf, type ApiError } from '@/api/errors'
import type { ServerReply } from '@/api/replies'
import type { Words } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAppForm } from '@/ui/forms/form'
import { changePasswordSchema } from '@/ui/forms/rules/accounts'
import { AuthForm } from './AuthForm'
import { AuthPage } from './AuthPage'
import { CONFIRMATION, NEW_PASSWORD, PASSWORD, type AuthField } from './fields'

const EMPTY = { currentPassword: '', newPassword: '', confirmPassword: '' }

export default function ChangePassword() {
  const { t } = useTranslation()
  const navigation = useNavigation()
  const form = useAppForm<typeof EMPTY>(changePasswordSchema, EMPTY)
  const [changePassword] = useChangePasswordMutation()

  async function onSubmitChangePassword({ currentPassword, newPassword, confirmPassword }: typeof EMPTY) {
    const { data, error } = await changePassword({
      current_password: currentPassword,
      new_password: newPassword,
      new_password_confirmation: confirmPassword,
    })
    if (error) {
      const message = textOf(((error as ApiError).data as ServerReply | null)?.message)
      if (message) showToaster(message, 'E')
    } else if (data?.status === false) {
      showToaster(textOf(data.message) || t('something_went_wrong'), 'E')
    } else {
      showToaster('Password changed successfully', 'S')
      navigation.goBack()
    }
  }

  const enter = (which: 'current' | 'new'): Words => [
    'validations.change-pass.enter-label',
    { label: t(`validations.change-pass.${which}`) },
  ]
  const fields: AuthField[] = [
    { ...PASSWORD, name: 'currentPassword', label: enter('current'), placeholder: 'current-password' },
    { ...NEW_PASSWORD, name: 'newPassword', label: enter('new') },
    { ...CONFIRMATION, label: 'confirm-password' },
  ]
  return (
    <AuthPage title={t('change-password')} subtitle={t('valid-password')}>
      <AuthForm form={form} fields={fields} submit="change-password" onSubmit={onSubmitChangePassword} />
    </AuthPage>
  )
}
