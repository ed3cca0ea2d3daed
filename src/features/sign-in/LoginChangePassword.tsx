/*
 * Sets a new password for the mobile number in the route's parameters. The route's `from` picks
 * both the wording and the validation rules, so that one page serves signing up as well as
 * resetting. A reply with a truthy `status` replaces the navigation state, and the person goes on
 * to sign in with the new password.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useGenerateNewPasswordMutation } from '@/api/endpoints/signIn'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { useAppForm } from '@/ui/forms/form'
import { AuthForm } from './AuthForm'
import { AuthPage } from './AuthPage'
import { CONFIRMATION, NEW_PASSWORD } from './fields'
import type { OtpParams } from './otp'
import { forgotPasswordFormSchema } from './rules'

type Values = { password: string; confirmPassword: string }

const SIGN_UP = {
  title: 'enter_password',
  hint: 'enter_valid_password',
  placeholder: 'password',
  submit: 'confirm',
} as const
const FORGOT = {
  title: 'reset-password',
  hint: 'valid-password',
  placeholder: 'new-password',
  submit: 'reset',
} as const

export default function LoginChangePassword({ route }: StaticScreenProps<OtpParams>) {
  const { mobile, from } = route.params
  // Any `from` other than 'signup', even a missing one, gets the wording for a reset.
  const { title, hint, placeholder, submit } = from === 'signup' ? SIGN_UP : FORGOT
  const say = useSay()
  const navigation = useNavigation()
  // An untouched confirmation is reported as missing, and an emptied one as not matching.
  const form = useAppForm<Values>(forgotPasswordFormSchema(from), { password: '' })
  const [generateNewPassword] = useGenerateNewPasswordMutation()

  async function onSubmitChangePassword({ password, confirmPassword }: Values) {
    const { data } = await generateNewPassword({ username: mobile, password, password_confirmation: confirmPassword })
    // Index 1 shows the login page with the intro beneath it, so going back from there can't reach
    // this form or the code page again.
    if (data?.status) navigation.reset({ index: 1, routes: [{ name: ROUTES.authIntro }, { name: ROUTES.login }] })
  }

  return (
    <AuthPage title={say(title)} subtitle={say(hint)} back="none">
      <AuthForm
        form={form}
        fields={[{ ...NEW_PASSWORD, placeholder }, CONFIRMATION]}
        submit={submit}
        onSubmit={onSubmitChangePassword}
      />
    </AuthPage>
  )
}
