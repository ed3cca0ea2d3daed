import { createNavigationContainerRef } from '@react-navigation/native'

/** For what stands outside of a screen; a screen takes `useNavigation`. */
export const navigation = createNavigationContainerRef<ReactNavigation.RootParamList>()
