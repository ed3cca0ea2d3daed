import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useSyncExternalStore } from 'react'

/** Tells whether the screen is focused. Outside any screen, as in a sheet, the answer is always yes. */
export function useInFront() {
  const navigation = useContext(NavigationContext)
  const watch = useCallback(
    (tell: () => void) => {
      const heard = navigation && [navigation.addListener('focus', tell), navigation.addListener('blur', tell)]
      return () => heard?.forEach((stop) => stop())
    },
    [navigation],
  )
  return useSyncExternalStore(watch, () => navigation?.isFocused() ?? true)
}
