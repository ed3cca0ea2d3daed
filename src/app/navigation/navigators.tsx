/*
 * Builds the navigators for the sign-in, the signed-in app and its tabs from one table, `SCREENS`.
 * `useScreens` picks the entries that suit the navigator and the user's type, and gives each its
 * title and component. The tabs are themselves a screen of the app's stack, under the key `app`.
 * The session decides where each navigator starts, but React Navigation reads that only when the
 * navigator mounts.
 */
import { createBottomTabNavigator, type BottomTabNavigationOptions } from '@react-navigation/bottom-tabs'
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { useFocusEffect, useNavigationState } from '@react-navigation/native'
import { useCallback, type ComponentType, type ReactNode } from 'react'
import { PixelRatio, Platform } from 'react-native'
import { USER_TYPES } from '@/base/people'
import { ROUTES, type RouteKey } from '@/base/routes'
import { COLORS, FONTS } from '@/base/theme'
import { selectHasPlace } from '@/session/scope'
import { endVisit } from '@/session/slice'
import { useAppDispatch, useAppSelector } from '@/session/store'
import { openedScreen } from './opened'
import { SCREENS } from './screens'
import { TabMenu } from './TabMenu'

const TITLE_SIZE = 18

/**
 * `satisfies` checks these options against both kinds of navigator and keeps literals such as
 * 'left' from widening to `string`.
 */
export const HEADER = {
  headerStyle: { backgroundColor: COLORS.white },
  headerTitleAlign: 'left',
  headerTintColor: COLORS.primary,
  headerTitleStyle: { fontFamily: FONTS.semiBold, fontSize: TITLE_SIZE },
  headerShadowVisible: true,
} satisfies NativeStackNavigationOptions & BottomTabNavigationOptions

// From iOS 26 on, a drag to the right would go back from anywhere, so that a message can't be swiped, and the header's
// buttons would stand in glass.
const STACK = {
  fullScreenGestureEnabled: false,
  headerRightBackgroundVisible: false,
} satisfies NativeStackNavigationOptions

/** On Android this header's title grows with the system's font, which no other text does. */
const titleSize = () => (Platform.OS === 'android' ? Math.round(TITLE_SIZE / PixelRatio.getFontScale()) : TITLE_SIZE)

type Kind = 'auth' | 'app' | 'tabs'
type Opening = { route: { params?: object } }
type ScreenProps = { name: string; component: ComponentType<object>; options: (opening: Opening) => object }

/**
 * Holds one component per route for good. A new component at each render would make React remount
 * the screen and lose its state.
 */
const opened: Partial<Record<RouteKey, ComponentType<object>>> = {}

/**
 * Returns the elements themselves, because a navigator accepts only screens, groups and fragments
 * as children, not a component that renders them.
 */
export function useScreens(kind: Kind, Screen: ComponentType<ScreenProps>) {
  const isStudent = useAppSelector(({ auth }) => auth.userType === USER_TYPES.student)
  // An entry without `in` belongs to the app's stack. For students the staff's screens aren't
  // registered at all, so navigating to one goes unhandled.
  const keys = (Object.keys(SCREENS) as RouteKey[]).filter(
    (key) => (SCREENS[key].in ?? ['app']).includes(kind) && !(isStudent && SCREENS[key].staff),
  )
  return keys.map((key) => {
    const { header } = SCREENS[key]
    const options = ({ route }: Opening) => {
      const who = { isStudent, isSignedIn: kind !== 'auth' }
      const title = typeof header === 'function' ? header(who, route.params ?? {}) : header
      // 'none' hides the header. Without a title, React Navigation shows the route's name.
      return title === 'none' ? { headerShown: false } : title === undefined ? {} : { title }
    }
    const component = key === 'app' ? BottomTabs : (opened[key] ??= openedScreen(key))
    return <Screen key={key} name={ROUTES[key]} component={component} options={options} />
  })
}

const Auth = createNativeStackNavigator()
export function AuthStack() {
  // A single stored student isn't enough for the list of accounts, unless the user has just left a
  // profile that couldn't be loaded.
  const hasAccounts = useAppSelector(({ auth }) => auth.studentArray.length > 1 || auth.profile === 'left')
  const first = hasAccounts ? ROUTES.switchUser : ROUTES.authIntro
  return (
    <Auth.Navigator initialRouteName={first} screenOptions={STACK}>
      {useScreens('auth', Auth.Screen)}
    </Auth.Navigator>
  )
}

/** A tab is remounted at each visit, but stays mounted under a screen opened from it. */
const Fresh = ({ name, children }: { name: string; children: ReactNode }) =>
  useNavigationState(({ routes, index }) => routes[index]?.name === name) ? children : null

const Tabs = createBottomTabNavigator()
function BottomTabs() {
  const isStudent = useAppSelector(({ auth }) => auth.userType === USER_TYPES.student)
  const dispatch = useAppDispatch()
  // Runs each time the tabs come into focus, also on the way back from a screen above them. `void`
  // keeps the dispatch's result from being taken for a cleanup function, and `useCallback` keeps
  // the effect from running again at each render.
  useFocusEffect(useCallback(() => void dispatch(endVisit()), [dispatch]))
  return (
    <Tabs.Navigator
      initialRouteName={isStudent ? ROUTES.studentDashboard : ROUTES.dashboard}
      backBehavior="initialRoute"
      screenOptions={{ ...HEADER, headerTitleAllowFontScaling: false }}
      screenLayout={({ route, children }) => <Fresh name={route.name}>{children}</Fresh>}
      tabBar={({ navigation, state, insets }) => (
        <TabMenu navigation={navigation} state={state} bottom={insets.bottom} />
      )}
    >
      {useScreens('tabs', Tabs.Screen)}
    </Tabs.Navigator>
  )
}

const App = createNativeStackNavigator()
export function AppStack() {
  const hasPlace = useAppSelector(selectHasPlace)
  // `headerTitleStyle` replaces the whole style from `HEADER`, so it has to spread that in again
  // to keep the font family. On Android at a font scale of 1.5, `titleSize()` gives 18 / 1.5 = 12,
  // which the system enlarges back to 18.
  return (
    <App.Navigator
      initialRouteName={hasPlace ? ROUTES.app : ROUTES.branchList}
      screenOptions={{
        ...HEADER,
        ...STACK,
        headerTitleStyle: { ...HEADER.headerTitleStyle, fontSize: titleSize() },
        headerBackButtonDisplayMode: 'minimal',
      }}
    >
      {useScreens('app', App.Screen)}
    </App.Navigator>
  )
}
