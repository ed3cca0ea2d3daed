import { NavigationContainer, type LinkingOptions } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Linking, Platform, StatusBar } from 'react-native'
import { addAlphaToHex, COLORS } from '@/ui/theme'
import { useAccess } from '../rights/useAccess'
import { ROUTES, type RouteName } from '../routes'
import { USER_TYPES } from '../session/types'
import { useAppSelector } from '../store'
import { keyOf, parseLink, toPath } from './links'
import { AppStack, AuthStack } from './navigators'
import { navigation, openRoute, pendingTarget } from './open'
import { Waiting } from './opened'
import { SCREENS } from './screens'
import { Splash } from './Splash'
import { useRestore, useSessionData } from './useSession'

/** The name of the screen in front, for crash reports. */
export let currentScreen = ''

const focusedOf = (state: any): { name: string; params?: object } | undefined => {
  const route = state?.routes[state.index ?? state.routes.length - 1]
  return route?.state ? focusedOf(route.state) : route
}

/** The browser's address follows the screen; opening an address goes through `pendingTarget` like any link. */
const linking: LinkingOptions<any> = {
  prefixes: [],
  getInitialURL: () => null,
  subscribe: () => () => {},
  getStateFromPath: () => undefined,
  getPathFromState: (state) => {
    const { name = '', params } = focusedOf(state) ?? {}
    const route = keyOf(name)
    return route ? `/${toPath(route, params)}` : '/'
  },
}

function useLinks() {
  useEffect(() => {
    const take = (url: string | null) => {
      const target = url ? parseLink(url) : undefined
      if (target) pendingTarget.set(target)
    }
    void Linking.getInitialURL().then(take)
    const heard = Linking.addEventListener('url', ({ url }) => take(url))
    return () => heard.remove()
  }, [])
}

/** Opens what was asked for once the rights are known, or the menu where it isn't allowed. */
function usePendingTarget(isReady: boolean) {
  const target = pendingTarget.use()
  const { studAccess, facAccess } = useAccess()
  const isStudent = useAppSelector(({ auth }) => auth.userType === USER_TYPES.student)
  const hasRights = useAppSelector(({ auth }) => !!auth.isValidUser && auth.permissionList.length > 0)

  useEffect(() => {
    if (!target || !isReady || !hasRights || !navigation.isReady()) return
    pendingTarget.set(undefined)
    const name: RouteName = ROUTES[target.route]
    const isRefused = isStudent ? !!SCREENS[target.route].staff || studAccess(name) !== name : facAccess(name) !== name
    openRoute(isRefused ? { route: 'home', params: {} } : target)
  }, [target, isReady, hasRights, isStudent, studAccess, facAccess])
}

const ON_PRIMARY: string[] = [ROUTES.home, ROUTES.dashboard, ROUTES.studentDashboard]

function Bar({ focused }: { focused: string }) {
  const isOnPrimary = ON_PRIMARY.includes(focused)
  return (
    <StatusBar
      translucent
      barStyle={isOnPrimary ? 'light-content' : 'dark-content'}
      backgroundColor={isOnPrimary ? COLORS.primary : addAlphaToHex(COLORS.lightPrimary, 0.1)}
    />
  )
}

export function Routes() {
  const { isReady, isAsking } = useRestore()
  const [focused, setFocused] = useState('')
  const isSignedIn = useAppSelector(({ auth }) => !!auth.user && !!auth.isValidUser)
  const isReloading = useAppSelector(({ auth }) => auth.reloadApp)
  const epoch = useAppSelector(({ auth }) => auth.reloadEpoch)
  useSessionData(undefined)
  useLinks()
  usePendingTarget(isReady && !isReloading && !isAsking && !!focused)

  function follow() {
    currentScreen = navigation.getCurrentRoute()?.name ?? ''
    setFocused(currentScreen)
  }

  if (isAsking) return <Splash />
  if (!isReady || isReloading) return <Waiting />
  return (
    <>
      {Platform.OS !== 'web' && <Bar focused={focused} />}
      <NavigationContainer ref={navigation} linking={linking} onReady={follow} onStateChange={follow}>
        {isSignedIn ? <AppStack key={epoch} /> : <AuthStack key={epoch} />}
      </NavigationContainer>
    </>
  )
}
