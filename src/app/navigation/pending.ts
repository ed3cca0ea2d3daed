import { useEffect } from 'react'
import { Linking } from 'react-native'
import { createStore } from '@/base/createStore'
import { sameId } from '@/base/format'
import { navigation } from '@/base/navigation'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { watchHistory } from '@/device/dialogKeys'
import { accountsOf } from '@/features/sign-in/accounts'
import { switchTo } from '@/features/sign-in/session'
import { useAccess } from '@/session/rights/useAccess'
import { selectHasPlace } from '@/session/scope'
import { useAppSelector, useAppStore } from '@/session/store'
import { useOneAtATime } from '@/ui/hooks/useAction'
import { MENU, parseLink, SIGN_IN, type Target } from './links'
import { currentScreen, mayOpen, openRoute } from './open'

/** The target of a link or notification waits here until the app is ready. Only the latest is kept. */
export const pendingTarget = createStore<Target | undefined>(undefined)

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
