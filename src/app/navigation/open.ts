import { CommonActions, createNavigationContainerRef } from '@react-navigation/native'
import { createStore } from '@/ui/createStore'
import { ROUTES } from '../routes'
import type { Target } from './links'

/** Screens are named by `ROUTES`; each takes what its openers hand it. */
type Params = Record<string, any>

declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type
    interface RootParamList extends Params {}
  }
}

export const navigation = createNavigationContainerRef<Params>()

/** What a link or a notification asks to open, until the app is ready for it; only the latest counts. */
export const pendingTarget = createStore<Target | undefined>(undefined)

/** Opens a screen over what is open, or goes back to it. */
export function openRoute({ route, params }: Target) {
  if (route === 'home') navigation.navigate(ROUTES.app, { screen: ROUTES.home })
  else navigation.dispatch(CommonActions.navigate({ name: ROUTES[route], params, pop: true }))
}
