/*
 * Signs in students and staff on one screen; the user type in the session state decides the rules,
 * the fields, the subtitle and the call that is made. Links lead to the OTP screen for a forgotten
 * password or a sign-up. Whether sign-up is offered depends on a setting requested from the
 * server.
 */
import { useNavigation } from '@react-navigation/native'
import { useGetStudentOtpSmsSettingsMutation } from '@/api/endpoints/signIn'
import { useLoad } from '@/api/useLoad'
import { ROUTES } from '@/base/routes'
import { getEnvConfig } from '@/base/settings'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { useAuthState } from '@/session/useAuthState'
import { useAppForm } from '@/ui/forms/form'
import { AuthForm } from './AuthForm'
import { AuthPage } from './AuthPage'
import { EMAIL, PASSWORD, slugField, USERNAME } from './fields'
import { SIGN_IN_REFUSALS, retellRefusal } from './refusals'
import { adminLoginFormSchema, loginFormSchema } from './rules'
import { signInStaff, signInStudent } from './session'
import { TextLink } from './TextLink'

/**
 * One type covers both kinds of user, so a student's values still hold an empty `email` and a
 * staff member's an empty `username`.
 */
type Values = Record<'slug' | 'username' | 'email' | 'password', string>

export default function Login() {
  const { isStudent } = useAuthState()
  const styles = useLoginStyle()
  const say = useSay()
  const navigation = useNavigation()
  const ownSlug = getEnvConfig('API_SLUG') ?? ''
  const rules = isStudent ? loginFormSchema : adminLoginFormSchema()
  const form = useAppForm<Values>(rules, { slug: ownSlug, username: '', email: '', password: '' })

  // A body is given only when a slug is configured. Without data `setting` is undefined, and
  // sign-up is not offered.
  const setting = useLoad(useGetStudentOtpSmsSettingsMutation(), ownSlug ? { isSilent: true } : undefined).data?.data
  // `String` lets both 1 and '1' count as on, while 0, true or a missing value don't.
  const offersSignUp = isStudent && !!setting?.key && String(setting.value) === '1'

  async function onLoginPress(values: Values) {
    if (!isStudent) return signInStaff(values)
    const { error } = await signInStudent(values)
    retellRefusal(error, SIGN_IN_REFUSALS)
  }

  // The slug is read at the moment of the tap, so the next screen gets what the field holds then,
  // even if the form was never sent.
  const gotoSendOtpScreen = (from: 'forgot' | 'signup') =>
    navigation.navigate(ROUTES.loginSendOtp, { slug: form.getValues('slug'), from })

  // For staff `link` is `false`, which `AuthForm` treats as no link.
  return (
    <AuthPage
      title={say('login')}
      subtitle={say(isStudent ? 'please_login_with_proper_cred_student' : 'please_login_with_proper_cred_faculty')}
    >
      <AuthForm
        form={form}
        fields={[...slugField(), isStudent ? USERNAME : EMAIL, PASSWORD]}
        link={isStudent && <TextLink label={say('forgot-password')} onPress={() => gotoSendOtpScreen('forgot')} />}
        submit="login"
        onSubmit={onLoginPress}
      >
        {offersSignUp && (
          <TextLink label={say('sign_up')} style={styles.signUp} onPress={() => gotoSendOtpScreen('signup')} />
        )}
      </AuthForm>
    </AuthPage>
  )
}

const useLoginStyle = makeStyle(() => ({
  signUp: { textAlign: 'center', textDecorationLine: 'underline' },
}))
