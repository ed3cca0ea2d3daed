/*
 * Puts a message and two ways on into the splash, in place of its spinner: load the missing
 * profile again, or mark it as left. Both act on the session's store, and the screen keeps no
 * state of its own. `Routes` shows it while the profile is 'failed', and replaces it once that
 * changes.
 */
import { View } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { loadMissingProfile } from '@/session/own'
import { setProfile } from '@/session/slice'
import { useAppStore } from '@/session/store'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { Splash } from './Splash'

/** A student stays signed in while the profile can't be had. The accounts are the way out if it never comes. */
export function Unreachable() {
  const styles = useUnreachableStyle()
  const store = useAppStore()
  const say = useSay()
  // Once the profile is 'left', `AuthStack` starts at `ROUTES.switchUser`, even with a single
  // stored student.
  return (
    <Splash>
      <View style={styles.body}>
        <AppText role="alert" color={COLORS.text} style={styles.text}>
          {say('school_unreachable')}
        </AppText>
        <AppButton label="try-again" labelColor={COLORS.white} onPress={() => loadMissingProfile(store)} />
        <Touch style={styles.accounts} onPress={() => store.dispatch(setProfile('left'))}>
          <AppText fontWeight="medium" color={COLORS.primary}>
            {say('switch_account')}
          </AppText>
        </Touch>
      </View>
    </Splash>
  )
}

const useUnreachableStyle = makeStyle(() => ({
  body: { width: '100%', maxWidth: 360, paddingHorizontal: 24, alignItems: 'center' },
  text: { textAlign: 'center' },
  accounts: { padding: 12 },
}))
