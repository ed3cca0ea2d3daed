import { CommonActions, StackActions } from '@react-navigation/native'
import { useEffect } from 'react'
import { Linking } from 'react-native'
import { createStore } from '@/base/createStore'
import { dismissDialogs } from '@/base/dialogStack'
import { sameId } from '@/base/format'
import { USER_TAB_MENU } from '@/base/menus'
import { navigation } from '@/base/navigation'
import { USER_TYPES, type Id, type UserType } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { watchHistory } from '@/device/dialogKeys'
import { accountsOf } from '@/features/sign-in/accounts'
import { switchTo } from '@/features/sign-in/session'
import type { Access } from '@/session/rights/access'
import { useAccess } from '@/session/rights/useAccess'
import { selectHasPlace } from '@/session/scope'
import { useAppSelector, useAppStore } from '@/session/store'
import { useOneAtATime } from '@/ui/hooks/useAction'
import { MENU, parseLink, SIGN_IN, type Target } from './links'
import { SCREENS } from './screens'

export const currentScreen = createStore('')

/** The target of a link or notification waits here until the app is ready. Only the latest is kept. */
export const pendingTarget = createStore<Target | undefined>(undefined)

function isChatInFront({ route, params }: Target) {
  const front = navigation.getCurrentRoute()
  const { receiverId, is_branch_access } = (front?.params ?? {}) as Record<string, Id | undefined>
  const isOwnChat = front?.name === ROUTES.chat && !Number(is_branch_access)
  return route === 'chat' && isOwnChat && sameId(receiverId, params.receiverId)
}

/** The screen is pushed on top of the open ones, so that nothing typed there is lost. */
export function openRoute(target: Target) {
  const { route, params, isTab } = target
  // A question about the former screen must not be answered over the new one.
  dismissDialogs()
  if (isTab) navigation.navigate(ROUTES.app, { screen: ROUTES[route] }, { pop: true })
  // The open chat loads the new message itself, or going back from a second one would seem to lose one's own answer.
  else if (isChatInFront(target)) navigation.dispatch(CommonActions.setParams({ pushedAt: Date.now() }))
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
  const userId = useAppSelector(({ auth }) => auth.userId)
  const store = useAppStore()

  const [enterAs] = useOneAtATime(async (id: Id) => {
    const account = accountsOf(store.getState().auth).find((held) => sameId(held.id, id))
    if (account && (await switchTo(account))) return
    pendingTarget.set(undefined)
    openRoute(MENU)
  })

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
    // A family's phone gets the pushes of all its accounts. A chat's names the one that it was sent to.
    const receiver = target.params.senderId
    if (receiver && !sameId(receiver, userId)) return void enterAs(receiver)
    const isAllowed = mayOpen(target, userType, access)
    if (!areRightsKnown && !(hasRoleRights && isAllowed)) return
    pendingTarget.set(undefined)
    openRoute(isAllowed ? target : MENU)
  }, [
    target,
    isReady,
    isSignedIn,
    hasPlace,
    hasRoleRights,
    areRightsKnown,
    isVisiting,
    userType,
    userId,
    access,
    enterAs,
  ])
}
