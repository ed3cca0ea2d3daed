import { CommonActions, createNavigationContainerRef } from '@react-navigation/native'
import type { RouteName } from './routes'

/** Only code outside a screen uses this ref; a screen calls `useNavigation`. */
export const navigation = createNavigationContainerRef<ReactNavigation.RootParamList>()

/** Opens a route that is known only at run time, such as a menu tile's. Unlike `navigate` it can't check `params`. */
export const openByName = (name: RouteName, params?: object) =>
  navigation.dispatch(CommonActions.navigate(name, params))
