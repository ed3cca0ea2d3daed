/*
 * Checks a one-time code and, once the school confirms it, opens the page for a new password. Each
 * change of the entry goes into a ref, and a code of full length starts the check, which reads the
 * ref again after each refusal.
 */
import { CommonActions, useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useRef } from 'react'
import { useConfirmOtpMutation, useGenerateOtpMutation } from '@/api/endpoints/signIn'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useOneAtATime } from '@/ui/hooks/useAction'
import { AuthPage } from './AuthPage'
import { CodeEntry } from './CodeEntry'
import { Expiry } from './Expiry'
import { CODE_LENGTH, maskNumber, type OtpParams } from './otp'
import { retellRefusal } from './refusals'

const RESEND_REFUSALS = { 401: 'Not found any student', 423: 'Unable to send OTP, please contact school administrator' }

export default function LoginVerifyOtp({ route }: StaticScreenProps<OtpParams>) {
  const { mobile, from = '' } = route.params
  const say = useSay()
  const navigation = useNavigation()
  const [confirmOtp] = useConfirmOtpMutation()
  const [generateOtp] = useGenerateOtpMutation()
  // A ref lets a running check see the newest entry, where state would give it the value from an
  // earlier render.
  const entered = useRef('')

  // A code that was changed while another was being checked is sent once that one has been refused.
  const [confirmEntered] = useOneAtATime(async () => {
    let otp = ''
    // If 333333 is entered while 111111 is being checked, a refusal leaves the ref different from
    // `otp`, and 333333 goes out next. An unchanged or incomplete entry ends the loop, so a
    // refused code isn't repeated.
    while (entered.current.length === CODE_LENGTH && entered.current !== otp) {
      otp = entered.current
      const { data, error } = await confirmOtp({ username: mobile, otp })
      if (data?.status) {
        showToaster(say('validations.verified-otp'), 'S')
        // The stack keeps its key, so that a browser also drops the pages that led here from its history.
        const routes = [{ name: ROUTES.loginChangePassword, params: { mobile, from } }]
        // Returning also leaves the loop, so a code entered meanwhile isn't sent after a success.
        return navigation.dispatch((stack) => CommonActions.reset({ ...stack, index: 0, routes }))
      }
      retellRefusal(error, { 410: 'validations.invalid-otp' })
    }
  })

  function onHandleSubmit(code: string) {
    entered.current = code
    if (code.length === CODE_LENGTH) void confirmEntered()
  }

  async function onResend() {
    const { error } = await generateOtp({ username: mobile })
    retellRefusal(error, RESEND_REFUSALS)
  }

  return (
    <AuthPage
      title={say('verify-with-otp')}
      subtitle={say(['sent-otp-on-num', { num: maskNumber(mobile) }])}
      backgroundColor={COLORS.white}
    >
      <CodeEntry label={say('verify-with-otp')} onChange={onHandleSubmit} />
      <Expiry onResend={onResend} />
    </AuthPage>
  )
}
