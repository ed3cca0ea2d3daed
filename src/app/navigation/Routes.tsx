import { DefaultTheme, NavigationContainer, type NavigationAction } from '@react-navigation/native'
import { memo, useEffect, useMemo, useState } from 'react'
import { Platform, StatusBar } from 'react-native'
import { createStore } from '@/base/createStore'
import { navigation } from '@/base/navigation'
import { ROUTES } from '@/base/routes'
import { addAlphaToHex, COLORS } from '@/base/theme'
import { noteScreen } from '@/device/crashes'
import { useAppSelector } from '@/session/store'
import { documentTitle, linkingOf } from './browserUrl'
import { isForStaff, MENU } from './links'
import { AppStack, AuthStack } from './navigators'
import { currentScreen, openRoute } from './open'
import { useLinks, usePendingTarget } from './pending'
import { Waiting } from './opened'
import { Splash } from './Splash'
import { usePush } from './usePush'
import { Unreachable } from './Unreachable'
import { isRestored, useSessionData } from './useSession'

/** Chooses between the splash, a spinner, the signed-in app and the sign-in screens. */
export function Routes() {
  const isReady = isRestored.use()
  const isSignedIn = useAppSelector(({ auth }) => !!auth.user && !!auth.isValidUser)
  const profile = useAppSelector(({ auth }) => !auth.isValidUser && auth.user?.studentId && auth.profile)
  const isReloading = useAppSelector(({ auth }) => auth.reloadApp)
  const epoch = useAppSelector(({ auth }) => auth.reloadEpoch)

  function content() {
    if (profile === 'restoring') return <Splash />
    if (!isReady || isReloading || profile === 'awaited') return <Waiting />
    if (profile === 'failed') return <Unreachable />
    // Each account gets its own container, so back and forward can't reach a previous account's screens.
    return <Screens key={`${isSignedIn} ${epoch}`} isSignedIn={isSignedIn} />
  }
  return (
    <>
      <Bar />
      <Errands />
      {content()}
    </>
  )
}

/** These hooks follow the session's data. In `Routes` itself, each reply would redraw every navigator. */
function Errands() {
  useSessionData(usePush())
  useLinks()
  return null
}

function PendingTarget({ started, isSignedIn }: { started: { use(): boolean }; isSignedIn: boolean }) {
  usePendingTarget(started.use(), isSignedIn)
  return null
}

export const THEME = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, primary: COLORS.primary, background: COLORS.mainBg },
}

function setCurrentScreen(name = '') {
  currentScreen.set(name)
  noteScreen(name)
}

const Screens = memo(function Screens({ isSignedIn }: { isSignedIn: boolean }) {
  // Each container has its own flag, because `navigation.isReady()` at first still reports on the previous container.
  // The flag is a store rather than state, so that setting it doesn't redraw the navigators.
  const [started] = useState(() => createStore(false))
  const linking = useMemo(() => linkingOf(started.get), [started])
  useEffect(() => setCurrentScreen, [])

  function follow() {
    started.set(true)
    setCurrentScreen(navigation.getCurrentRoute()?.name)
  }

  // A student's navigators lack the staff's screens, so an attempt to open one leads to the menu.
  function refuse({ payload }: NavigationAction) {
    if (isSignedIn && payload && 'name' in payload && isForStaff(String(payload.name))) openRoute(MENU)
  }

  return (
    <NavigationContainer
      ref={navigation}
      theme={THEME}
      linking={linking}
      documentTitle={documentTitle}
      onReady={follow}
      onStateChange={follow}
      onUnhandledAction={refuse}
    >
      {isSignedIn ? <AppStack /> : <AuthStack />}
      <PendingTarget started={started} isSignedIn={isSignedIn} />
    </NavigationContainer>
  )
})

const ON_PRIMARY: string[] = [ROUTES.home, ROUTES.dashboard, ROUTES.studentDashboard]

function Bar() {
  const isOnPrimary = ON_PRIMARY.includes(currentScreen.use())
  const background = isOnPrimary ? COLORS.primary : addAlphaToHex(COLORS.lightPrimary, 0.1)
  return (
    <StatusBar
      translucent
      barStyle={isOnPrimary ? 'light-content' : 'dark-content'}
      backgroundColor={Platform.OS === 'android' ? background : undefined}
    />
  )
}
