/*
 * Lists the accounts held on the phone and lets the user switch to one, sign one out or sign out
 * all of them. The rows and the mark of the current account are worked out from the auth state at
 * each render, so the page keeps no copy that could go stale. The changes themselves are left to
 * the session functions.
 */
import { useNavigation } from '@react-navigation/native'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAuthState } from '@/session/useAuthState'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { IconButton } from '@/ui/controls/Touch'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { confirm } from '@/ui/dialogs/questions'
import { useOneAtATime } from '@/ui/hooks/useAction'
import { useHeaderLink } from '@/ui/hooks/useHeaderLink'
import { accountsOf, isCurrent, isLinked, keyOf, type Account } from './accounts'
import { signOut, signOutAll, switchTo } from './session'

export default function SwitchUser() {
  const auth = useAuthState()
  // This flag governs the link for adding, the logout button of each row and the button at the
  // foot, so linked accounts can only be switched.
  const isEditable = !isLinked(auth)
  const styles = useSwitchUserStyle()
  const { top, bottom } = useSafeAreaInsets()
  const say = useSay()
  const navigation = useNavigation()
  // Switching and both ways of signing out share this runner. With one runner each, a switch could
  // start while a sign-out is still waiting for the school.
  const [run] = useOneAtATime((change: () => Promise<void>) => change())

  useHeaderLink('switch_user', isEditable && 'add', () => navigation.navigate(ROUTES.addStudent))

  async function switchAccount(account: Account) {
    // A switch fails, for example, when the staff member's stored token is gone, and the session
    // then stays as it was.
    if (!(await switchTo(account))) showToaster(say('something_went_wrong'), 'E')
  }

  async function onPressLogoutUser(account: Account) {
    if (!(await confirm({ message: { text: `${say(['are_you_sure_logout', { student: account.name }])} ` } }))) return
    await signOut(account)
    // The name comes from the account captured at the press, so it can still be told after that
    // account has left the state.
    showToaster(`${account.name} ${say('is_logout')}`, 'S')
  }

  async function onPressLogoutAll() {
    if (await confirm({ message: 'sure_to_logout' })) await signOutAll()
  }

  // No account counts as current before its profile has loaded, so its switch button stays enabled
  // and the user can try it again.
  return (
    <View style={[styles.page, { paddingTop: auth.isValidUser ? 0 : top, paddingBottom: bottom }]}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        {accountsOf(auth).map((account) => (
          <View key={keyOf(account)} style={styles.card}>
            <UserAvatar uri={account.picture} gender={account.gender} width={55} height={55} />
            <AppText
              size={16}
              fontWeight="medium"
              color={COLORS.black}
              textTransform="capitalize"
              numberOfLines={1}
              style={styles.name}
            >
              {account.name}
            </AppText>
            {isEditable && (
              <IconButton
                icon="logoutSolidIcon"
                label={`${say('logout')}: ${account.name}`}
                size={20}
                hitSlop={0}
                style={styles.control}
                onPress={() => run(() => onPressLogoutUser(account))}
              />
            )}
            <IconButton
              icon="switchIcon"
              label={`${say('switch_account')}: ${account.name}`}
              size={20}
              hitSlop={0}
              style={styles.control}
              {...(isCurrent(account, auth) && { disabled: true, color: COLORS.gray })}
              onPress={() => run(() => switchAccount(account))}
            />
          </View>
        ))}
      </ScrollView>
      {isEditable && (
        <View style={styles.foot}>
          <AppButton label="logout_all" labelColor={COLORS.white} onPress={() => run(onPressLogoutAll)} />
        </View>
      )}
    </View>
  )
}

/**
 * A 20-point icon centred in a 44-point control has 12 points on each side, so with the card's
 * right padding of 6 it ends 18 points from the edge.
 */
const useSwitchUserStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
  list: { padding: 16, gap: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 12,
    paddingRight: 6,
    borderRadius: 16,
    backgroundColor: colors.white,
    ...SHADOW.shadow2,
  },
  name: { flex: 1, marginLeft: 12 },
  control: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  foot: { paddingHorizontal: 16, paddingBottom: 6 },
}))
