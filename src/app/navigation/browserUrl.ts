import type { LinkingOptions, NavigationState, PartialState, Route } from '@react-navigation/native'
import { Platform } from 'react-native'
import { navigation } from '@/base/navigation'
import { ROUTES } from '@/base/routes'
import { getEnvConfig } from '@/base/settings'
import { keyOf, toPath } from './links'

type State = NavigationState | Omit<PartialState<NavigationState>, 'stale'>

const FIRST_SCREENS: string[] = [ROUTES.authIntro, ROUTES.app, ROUTES.dashboard, ROUTES.studentDashboard]

const focusedIn = ({ routes, index = routes.length - 1 }: State) => routes[index]!

function addressOf(state: State) {
  const screen = focusedIn(state)
  const tab = screen.state && focusedIn(screen.state)
  const route = keyOf(screen.name)
  if (!route || FIRST_SCREENS.includes((tab ?? screen).name)) return '/'
  return `/${toPath(route, screen.params)}${tab ? `/${encodeURIComponent(tab.name)}` : ''}`
}

/** Back and forward lead here when their history entry is from before a reload or from a previous account. */
const firstScreen = () => ({ routes: [{ name: navigation.getRootState()!.routes[0]!.name }] })

/** The browser's URL follows the screen. An incoming URL never opens a screen directly; it is checked like any link. */
export const linkingOf = (isStarted: () => boolean): LinkingOptions<ReactNavigation.RootParamList> => ({
  enabled: Platform.OS === 'web',
  prefixes: [],
  getPathFromState: addressOf,
  getStateFromPath: () => (isStarted() ? firstScreen() : undefined),
})

/** The browser tab's title follows the screen's header. */
export const documentTitle = {
  formatter(options?: { title?: string; headerShown?: boolean }, route?: Route<string>) {
    const title = options?.title ?? (options?.headerShown !== false && route?.name)
    return [title, getEnvConfig('APP_NAME')].filter(Boolean).join(' · ')
  },
}
