/*
 * Draws the bottom bar: a row of tabs for the user's type, and a round button that leads to the
 * home entry. A press on a tab is checked against the rights in the store. If they don't allow the
 * tab and aren't known yet, they are loaded first, with a spinner in place of the tab's icon.
 * After that wait the press goes on only if it is still the latest one and the screen is the same.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { memo, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, View } from 'react-native'
import { USER_TAB_MENU, type TabEntry } from '@/base/menus'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { accessOf } from '@/session/rights/access'
import { loadRights } from '@/session/rights/load'
import { useAppStore } from '@/session/store'
import { useAuthState } from '@/session/useAuthState'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { currentScreen } from './open'

const ICON = 24

type Props = Pick<BottomTabBarProps, 'navigation' | 'state'> & { bottom: number }

/** A tab that the user may not open stays in the bar, and shows a toast when it is pressed. */
export const TabMenu = memo(function TabMenu({ navigation, state, bottom }: Props) {
  const styles = useTabStyle()
  const { t } = useTranslation()
  const store = useAppStore()
  const { userType, isStudent, branchId } = useAuthState()
  const [waiting, setWaiting] = useState<TabEntry>()
  // A ref, because a press that is waiting must see the count as it is now, not as it was in the
  // render it started from.
  const presses = useRef(0)
  // Staff without a branch get no bar. This return has to stay below the hooks, which must run in
  // the same order at each render.
  if (!isStudent && !branchId) return null

  async function open(tab: TabEntry) {
    // Both functions read the store at each call. Values taken from the render would still be the
    // old ones after `loadRights`.
    const isAllowed = () => accessOf(store.getState().auth).mayShow(tab)
    const areRightsKnown = () => store.getState().auth.areRightsKnown
    const press = ++presses.current
    if (!isAllowed() && !areRightsKnown()) {
      const pressedOn = currentScreen.get()
      setWaiting(tab)
      await loadRights(store)
      // If one tab is pressed as number 1 and another as number 2 during the load, press 1 finds 2
      // here and stops. It leaves `waiting` alone, since that now belongs to the later press.
      if (press !== presses.current) return
      // The user has moved to another screen meanwhile, and opening the tab now would pull them
      // away from it.
      if (pressedOn !== currentScreen.get()) return setWaiting(undefined)
    }
    setWaiting(undefined)
    // Rights that are still unknown mean that the load didn't succeed, so the toast doesn't claim
    // that permission is lacking.
    if (isAllowed()) navigation.navigate<string>(tab.routeName, { date: new Date() })
    else showToaster(t(areRightsKnown() ? 'dont_have_permission' : 'something_went_wrong'), 'E')
  }

  const tabs = USER_TAB_MENU[userType]
  // Each user type's menu must have an entry named `home`, or the round button has no icon or
  // route and the bar fails to render.
  const home = tabs.find(({ name }) => name === 'home')!
  const isCurrent = (tab: TabEntry) => tab.routeName === state.routes[state.index]?.name
  const iconOf = (tab: TabEntry) => (isCurrent(tab) ? tab.activeIcon : tab.inActiveIcon)

  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map((tab) => (
          <Touch key={tab.name} role="tab" aria-selected={isCurrent(tab)} style={styles.cell} onPress={() => open(tab)}>
            <View style={styles.picture}>
              {tab !== home &&
                (tab === waiting ? (
                  <ActivityIndicator color={COLORS.primary} />
                ) : (
                  <AppIcon name={iconOf(tab)} size={ICON} color={isCurrent(tab) ? COLORS.primary : COLORS.unfillTab} />
                ))}
            </View>
            <AppText fontWeight="semiBold" color={COLORS.unfillTab} numberOfLines={1} style={styles.label}>
              {t(tab.name)}
            </AppText>
          </Touch>
        ))}
      </View>
      {/* The round button isn't a tab: it opens the dashboard for everyone, whatever their rights. */}
      <Touch
        aria-label={t('dashboard.dashboard')}
        opacity={0.9}
        style={styles.round}
        onPress={() => navigation.navigate<string>(home.routeName)}
      >
        <AppIcon name={iconOf(home)} size={ICON + 2} color={COLORS.black} />
      </Touch>
    </View>
  )
})

const useTabStyle = makeStyle(({ colors, hp }) => {
  // The minimums keep the tabs easy to tap and read on a small screen.
  const height = Math.max(hp(75), 62)
  // The button's lower edge lies 4 below the middle of the tabs. With a height of 75 and a button
  // of 60, `top` is 37.5 + 4 - 60 = -18.5, so it stands out above the bar by 18.5.
  const round = Math.max(hp(60), 52)
  return {
    bar: { backgroundColor: colors.white, boxShadow: '0 -2px 8px rgba(27, 31, 36, 0.12)' },
    tabs: { flexDirection: 'row', height },
    cell: { flex: 1, paddingTop: 4, gap: 4, alignItems: 'center', justifyContent: 'center' },
    picture: { height: ICON, justifyContent: 'center' },
    label: { fontSize: Math.max(hp(12.5), 11), lineHeight: 18 },
    round: {
      ...SHADOW.shadow1,
      position: 'absolute',
      alignSelf: 'center',
      top: height / 2 + 4 - round,
      width: round,
      height: round,
      borderRadius: round / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.white,
      borderWidth: 1.5,
      borderColor: '#0000001a',
    },
  }
})
