/*
 * Shows the welcome screen, where the user chooses between student and faculty. A tap picks the
 * next route from the accounts already held, then puts the kind into device storage and the Redux
 * store and sets the language. The picture's size is worked out here from the window, while its
 * drawing waits for a later render.
 */
import { useNavigation } from '@react-navigation/native'
import { useDeferredValue } from 'react'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { USER_TYPES, type UserType } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { getEnvConfig } from '@/base/settings'
import { COLORS, makeStyle, useFrame, useResponsiveScreen } from '@/base/theme'
import { ASYNC_STORE_VAR, storeData } from '@/device/storage'
import { setUserType } from '@/session/slice'
import { useAppDispatch } from '@/session/store'
import { useAuthState } from '@/session/useAuthState'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'
import { switchLanguage } from '@/ui/pickers/language'
import { WelcomePicture } from './WelcomePicture'

/**
 * Each pair is the kind to store and the button's label. `as const` keeps the kinds literal, so
 * they fit `UserType`.
 */
const KINDS = [
  [USER_TYPES.student, "I'm a student"],
  [USER_TYPES.teacher, "I'm a faculty"],
] as const

/** This is the shorter side of the smallest tablet. */
const TABLET = 600

/** The drawing has more views than the rest of the screen, and fades in anyway, so the buttons don't wait for it. */
function Picture(size: { width: number; height: number }) {
  // This is `false` in the first render and `true` in a second one of lower priority. `Enter` has
  // the full size from the start, so the layout doesn't jump when the drawing arrives.
  const isDue = useDeferredValue(true, false)
  return (
    <Enter duration={1000} style={size}>
      {isDue && <WelcomePicture {...size} />}
    </Enter>
  )
}

export default function IntroView() {
  const { userType, studentArray } = useAuthState()
  const styles = useIntroViewStyle()
  const { top, bottom } = useSafeAreaInsets()
  const { wp, hp } = useResponsiveScreen()
  const { width, height } = useFrame()
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const side = width - wp(32)
  // A phone gets a square picture, while a tablet gets a height based on half its width, which
  // leaves more room for the words and buttons. The shorter side is compared, so turning the
  // device doesn't change the case: 390 by 844 and 844 by 390 are both phones, and 768 by 1024 is
  // a tablet.
  const picture = { width: side, height: Math.min(width, height) < TABLET ? side : hp(width / 2) }

  function onUserTypeSelect(kind: UserType) {
    // Stored accounts matter only for students; faculty go to the login even when student accounts
    // exist.
    const hasAccounts = kind === USER_TYPES.student && studentArray.length > 0
    navigation.navigate(hasAccounts ? ROUTES.addStudent : ROUTES.login)
    // `void` marks the write as deliberately not awaited, so slow storage doesn't hold up the rest
    // of the tap.
    void storeData(ASYNC_STORE_VAR.userType, kind)
    dispatch(setUserType(kind))
    // Either button sets English, whatever language was in use before.
    switchLanguage('english')
  }

  // The button of the kind in the store is filled, so an earlier choice is visible when the user
  // comes back.
  return (
    <ScrollView
      style={styles.page}
      bounces={false}
      contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom }]}
    >
      <Picture {...picture} />
      <Enter by="top" duration={1000} style={styles.words}>
        <AppText
          role="heading"
          size={hp(34)}
          fontWeight="bold"
          color={COLORS.black}
          textTransform="uppercase"
          style={styles.heading}
        >
          Welcome to{'\n'}
          {getEnvConfig('APP_NAME')}
        </AppText>
        <AppText color={COLORS.text} style={styles.tagline}>
          Are you ready to explore modern & academic experience?
        </AppText>
      </Enter>
      <View style={styles.track}>
        {KINDS.map(([kind, label]) => (
          <Touch
            key={kind}
            onPress={() => onUserTypeSelect(kind)}
            style={[styles.kind, kind === userType && styles.chosen]}
          >
            <AppText fontWeight="medium" color={kind === userType ? COLORS.white : COLORS.black}>
              {label}
            </AppText>
          </Touch>
        ))}
      </View>
    </ScrollView>
  )
}

/**
 * `flexGrow` lets the content fill a tall screen with even gaps and still grow and scroll on a
 * short one. Both buttons have `flex: 1`, so they share the track equally whatever the length of
 * their labels.
 */
const useIntroViewStyle = makeStyle(({ colors, hp }) => ({
  page: { backgroundColor: colors.white },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-evenly' },
  words: { alignItems: 'center', gap: hp(12), paddingHorizontal: 16 },
  heading: { textAlign: 'center', lineHeight: hp(44) },
  tagline: { textAlign: 'center', maxWidth: 280 },
  track: { width: '80%', flexDirection: 'row', borderRadius: 30, backgroundColor: colors.antiFlashWhite },
  kind: { flex: 1, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: 30 },
  chosen: { backgroundColor: colors.primary },
}))
