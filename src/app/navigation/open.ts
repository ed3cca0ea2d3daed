import { StackActions } from '@react-navigation/native'
import { useEffect } from 'react'
import { Linking } from 'react-native'
import { createStore } from '@/base/createStore'
import { USER_TAB_MENU } from '@/base/menus'
import { navigation } from '@/base/navigation'
import { USER_TYPES, type UserType } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { watchHistory } from '@/device/dialogKeys'
import type { Access } from '@/session/rights/access'
import { useAccess } from '@/session/rights/useAccess'
import { selectHasPlace } from '@/session/scope'
import { useAppSelector } from '@/session/store'
import { MENU, parseLink, SIGN_IN, type Target } from './links'
import { SCREENS } from './screens'

export const currentScreen = createStore('')

/** The target of a link or notification waits here until the app is ready. Only the latest is kept. */
export const pendingTarget = createStore<Target | undefined>(undefined)

/** The screen is pushed on top of the open ones, so that nothing typed there is lost. */
export function openRoute({ route, params, isTab }: Target) {
  if (isTab) navigation.navigate(ROUTES.app, { screen: ROUTES[route] }, { pop: true })
  else navigation.dispatch(StackActions.push(ROUTES[route], params))
}

function followLink(url: string | null) {
  const target = url ? parseLink(url) : undefined
  if (target) pendingTarget.set(target)
  return target
}

/** Handles the link that started the app and those that arrive while it runs. */
export function useLinks() {
  useEffect(() => {
    const first = Linking.getInitialURL().then(followLink, () => undefined)
    // Pressing the browser's back button during start-up cancels the target of the initial URL.
    const stop = watchHistory(async () => (await first) === pendingTarget.get() && pendingTarget.set(undefined))
    const heard = Linking.addEventListener('url', ({ url }) => followLink(url))
    return () => {
      heard.remove()
      stop?.()
    }
  }, [])
}

export function mayOpen({ route, isTab }: Target, userType: UserType, { mayShow, studAccess, facAccess }: Access) {
  const name = ROUTES[route]
  if (isTab) return USER_TAB_MENU[userType].some((tab) => tab.routeName === name && mayShow(tab))
  if (userType === USER_TYPES.student) return !SCREENS[route].staff && studAccess(name) === name
  return facAccess(name) === name
}

/** Opens the pending target once the rights have loaded, or the menu if the user may not open it. */
export function usePendingTarget(isReady: boolean, isSignedIn: boolean) {
  const target = pendingTarget.use()
  const access = useAccess()
  const userType = useAppSelector(({ auth }) => auth.userType)
  const hasPlace = useAppSelector(selectHasPlace)
  const hasRoleRights = useAppSelector(({ auth }) => auth.permissionList.length > 0)
  const areRightsKnown = useAppSelector(({ auth }) => auth.areRightsKnown)
  const isVisiting = useAppSelector(({ auth }) => !!auth.visitedFrom)

  useEffect(() => {
    if (!target || !isReady) return
    if (target === SIGN_IN) {
      pendingTarget.set(undefined)
      if (currentScreen.get() === ROUTES.authIntro) openRoute(target)
      return
    }
    if (!isSignedIn || !hasPlace) return
    // The visited student's screens would go on in the wrong branch. The tabs end the visit when they are in front.
    if (isVisiting) return navigation.navigate(ROUTES.app, undefined, { pop: true })
    const isAllowed = mayOpen(target, userType, access)
    if (!areRightsKnown && !(hasRoleRights && isAllowed)) return
    pendingTarget.set(undefined)
    openRoute(isAllowed ? target : MENU)
  }, [target, isReady, isSignedIn, hasPlace, hasRoleRights, areRightsKnown, isVisiting, userType, access])
}
