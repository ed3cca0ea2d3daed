/*
 * Draws the coloured header of the home pages: avatar, name, second line, bell and language
 * button, with a rounded edge of the page below. The caller supplies the name, the refresh button
 * and, if it wants one, a band of content, while the picture and the school come from the
 * signed-in user. Whether there is a band decides the height of the row and the shape of the curve
 * together.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle, useResponsiveScreen } from '@/base/theme'
import { useAppSelector } from '@/session/store'
import { useAuthState } from '@/session/useAuthState'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { IconButton, Touch } from '@/ui/controls/Touch'
import { UnreadBadge } from '@/ui/controls/UnreadBadge'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { openLanguageSheet } from '@/ui/pickers/language'
import { prepareMessage } from './greeting'

type Props = {
  name: string
  /** This is the second line when the record names no school. It defaults to a greeting for the time of day. */
  fallbackLine?: string
  /** The entrance animation starts after this many milliseconds. */
  delay?: number
  /** This is shown on the curve under the header. */
  band?: ReactNode
  /**
   * It is drawn in the curve with or without a band. Beside a band it keeps its own width, as the
   * band takes the rest of the row.
   */
  refreshButton: ReactNode
}

/**
 * The bell reads the unread count from the store by itself, so a new count renders the bell and
 * need not render the rest of the header.
 */
function Bell() {
  const unread = useAppSelector(({ auth }) => auth.unreadNotifications)
  const styles = useGreetingHeaderStyle()
  const { hp } = useResponsiveScreen()
  const say = useSay()
  const { navigate } = useNavigation()
  return (
    <Touch
      aria-label={say('notifications')}
      // The name takes the place of the badge's text, so a phone reads the count as the button's value.
      accessibilityValue={{ text: unread > 0 ? String(unread) : undefined }}
      hitSlop={5}
      style={styles.button}
      onPress={() => navigate(ROUTES.notification)}
    >
      <AppIcon name="bellRegularIcon" size={hp(26)} color={COLORS.primary} />
      <UnreadBadge count={unread} />
    </Touch>
  )
}

/**
 * `band` picks two styles at once, one for the row and one for the curve. They belong together:
 * `overBand` goes with `band`, and `overCurve` with `curve`.
 */
export function GreetingHeader({ name, fallbackLine, delay = 200, band, refreshButton }: Props) {
  // The picture and the school are each taken from the first field that isn't empty, with a
  // student's own field first. `fallbackLine` is different: it gives way to the greeting only when
  // it is null or undefined, so an empty string leaves the second line blank.
  const { user, isStudent } = useAuthState()
  const styles = useGreetingHeaderStyle()
  const { hp, fs } = useResponsiveScreen()
  // The inset is added as padding inside the header, so that the header's colour also fills the
  // space behind the status bar.
  const { top } = useSafeAreaInsets()
  const say = useSay()
  const { navigate } = useNavigation()

  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <Enter delay={delay} style={[styles.row, band ? styles.overBand : styles.overCurve]}>
        <Touch aria-label={say('profile')} style={styles.ring} onPress={() => navigate(ROUTES.settings)}>
          <UserAvatar
            uri={user?.stuImage || user?.image || user?.profile}
            gender={isStudent ? user?.stuGender : user?.gender}
            width={50}
            height={50}
          />
        </Touch>
        <View style={styles.lines}>
          <AppText fontWeight="bold" size={fs(18)} color={COLORS.white} numberOfLines={1}>
            {name}
          </AppText>
          <AppText fontWeight="medium" size={fs(15)} color={COLORS.white} numberOfLines={1}>
            {user?.stuSchool || user?.school || (fallbackLine ?? say(prepareMessage(new Date().getHours())))}
          </AppText>
        </View>
        <Bell />
        <IconButton
          icon="translateIcon"
          label={say('select_language')}
          size={hp(23)}
          hitSlop={5}
          style={styles.button}
          onPress={openLanguageSheet}
        />
      </Enter>
      <View style={band ? styles.band : styles.curve}>
        {band && <View style={styles.lines}>{band}</View>}
        {refreshButton}
      </View>
    </View>
  )
}

const useGreetingHeaderStyle = makeStyle(({ colors, hp, height }) => {
  // The page is moved down by a point, or a hairline of the header's colour would show under it.
  const page = {
    flexDirection: 'row',
    justifyContent: 'center',
    backgroundColor: colors.mainBg,
    marginBottom: -1,
  } as const
  // Both row heights follow the screen's height less 50. At a height of 790 that leaves 740: with
  // a band the row gets 740 / 5.8 - 30, about 98, and without one 740 / 7.4, which is 100. The 30
  // taken off keeps the two rows close in height, though their divisors differ.
  return {
    header: { backgroundColor: colors.primary },
    row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
    overBand: { height: (height - 50) / 5.8 - 30 },
    overCurve: { height: (height - 50) / 7.4 },
    ring: { padding: 2, borderWidth: 2, borderColor: colors.white, borderRadius: 100 },
    lines: { flex: 1 },
    button: {
      width: hp(46),
      height: hp(46),
      borderRadius: 10,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.white,
    },
    band: { ...page, borderTopLeftRadius: 38, borderTopRightRadius: 38, padding: 16, paddingBottom: 8 },
    curve: { ...page, borderTopLeftRadius: 100, borderTopRightRadius: 100, minHeight: hp(35) },
  }
})
