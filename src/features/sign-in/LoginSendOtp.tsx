/*
 * Takes a phone number or a user name, asks the school for a one-time code and opens the page that
 * checks it. The slug goes to `chooseSchool`, which is awaited before the request is made.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useGenerateOtpMutation } from '@/api/endpoints/signIn'
import { ROUTES } from '@/base/routes'
import { getEnvConfig } from '@/base/settings'
import { useSay } from '@/base/texts/words'
import { useAppForm } from '@/ui/forms/form'
import { AuthForm } from './AuthForm'
import { AuthPage } from './AuthPage'
import { slugField, USERNAME, type AuthField } from './fields'
import { retellRefusal } from './refusals'
import { sendOtpFormSchema } from './rules'
import { chooseSchool } from './session'

type Values = { slug: string; phone: string }

const REFUSALS = {
  401: 'validations.unable-to-send-otp',
  406: 'student-not-active',
  423: 'validations.unable-to-send-otp-due-sms-limit',
}

export default function LoginSendOtp({ route }: StaticScreenProps<{ slug?: string; from?: string } | undefined>) {
  const { slug = '', from = '' } = route.params ?? {}
  const isSignUp = from === 'signup'
  const say = useSay()
  const navigation = useNavigation()
  // A slug from the settings wins over the route's, and `||` also passes over an empty one. The
  // form then shows no slug field, so this default is what gets submitted.
  const form = useAppForm<Values>(sendOtpFormSchema(from), { slug: getEnvConfig('API_SLUG') || slug, phone: '' })
  const [generateOtp] = useGenerateOtpMutation()

  async function onSendOtp(values: Values) {
    await chooseSchool(values.slug)
    const { data, error } = await generateOtp({ username: values.phone, ...(isSignUp && { otp_from: 1 }) })
    // The next page gets the number from the reply and not the typed text, which may have been a
    // user name.
    if (data?.status) navigation.navigate(ROUTES.loginVerifyOtp, { mobile: data.mobile_number ?? '', from })
    else retellRefusal(error, REFUSALS)
  }

  const phone: AuthField = { ...USERNAME, name: 'phone', ...(isSignUp && { placeholder: 'enter_you_phone_number' }) }
  return (
    <AuthPage
      title={say(isSignUp ? 'sign_up' : 'forgot-password')}
      subtitle={say(isSignUp ? 'login_with_mobile_number' : 'enter-your-phone-to-reset')}
    >
      <AuthForm form={form} fields={[...slugField(), phone]} submit="send-otp" onSubmit={onSendOtp} />
    </AuthPage>
  )
}
