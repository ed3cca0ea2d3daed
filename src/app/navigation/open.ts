import { CommonActions, StackActions } from '@react-navigation/native'
import { createStore } from '@/base/createStore'
import { dismissDialogs } from '@/base/dialogStack'
import { sameId } from '@/base/format'
import { USER_TAB_MENU } from '@/base/menus'
import { navigation } from '@/base/navigation'
import { USER_TYPES, type Id, type UserType } from '@/base/people'
import { ROUTES } from '@/base/routes'
import type { Access } from '@/session/rights/access'
import type { Target } from './links'
import { SCREENS } from './screens'

export const currentScreen = createStore('')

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

export function mayOpen({ route, isTab }: Target, userType: UserType, { mayShow, studAccess, facAccess }: Access) {
  const name = ROUTES[route]
  if (isTab) return USER_TAB_MENU[userType].some((tab) => tab.routeName === name && mayShow(tab))
  if (userType === USER_TYPES.student) return !SCREENS[route].staff && studAccess(name) === name
  return facAccess(name) === name
}
