/*
 * Switches between a timer and a resend link by one piece of state: `seconds` is a number while
 * the code counts down and undefined afterwards. An effect runs the interval during that time.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { OTP_TIME_IN_SEC } from '@/base/constants'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { showSeconds } from './otp'
import { TextLink } from './TextLink'

/** Counts down while a code is valid, then offers to send another. */
export function Expiry({ onResend }: { onResend: () => void }) {
  const styles = useExpiryStyle()
  const say = useSay()
  const [seconds, setSeconds] = useState<number | undefined>(OTP_TIME_IN_SEC)
  const isCounting = seconds !== undefined

  // The effect depends on `isCounting` and not on `seconds`; otherwise each new second would set a
  // later `end` and the time would never run out.
  useEffect(() => {
    if (!isCounting) return
    // The countdown reads the clock, because timers pause while the user reads the SMS in another app.
    const end = Date.now() + OTP_TIME_IN_SEC * 1000
    const timer = setInterval(() => {
      // With 1400 ms left this shows 1, with 400 ms it shows 0, and at 0 ms or less the countdown
      // ends.
      const left = end - Date.now()
      setSeconds(left > 0 ? Math.round(left / 1000) : undefined)
    }, 250)
    return () => clearInterval(timer)
  }, [isCounting])

  // The link appears only after the countdown, so setting a number turns `isCounting` true again
  // and the effect starts with a new `end`.
  function resend() {
    setSeconds(OTP_TIME_IN_SEC)
    onResend()
  }

  return (
    <View style={styles.lines}>
      <AppText color={COLORS.text}>{say(isCounting ? 'otp-will-expire-in' : 'otp-not-received')}</AppText>
      {isCounting ? (
        <AppText role="timer" fontWeight="semiBold" color={COLORS.black} style={styles.time}>
          {showSeconds(seconds)}
        </AppText>
      ) : (
        <TextLink label={say('resend')} onPress={resend} />
      )}
    </View>
  )
}

const useExpiryStyle = makeStyle(() => ({
  lines: { alignItems: 'center', marginTop: 32 },
  time: { paddingVertical: 12 },
}))
