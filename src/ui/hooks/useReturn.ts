import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/** Calls back each time the screen is in front again after another has covered it. */
export function useReturn(onReturn: () => void) {
  const navigation = useNavigation()
  const returned = useEffectEvent(onReturn)
  useEffect(() => {
    let hasLeft = false
    const heard = [
      navigation.addListener('blur', () => (hasLeft = true)),
      navigation.addListener('focus', () => hasLeft && returned()),
    ]
    return () => heard.forEach((stop) => stop())
  }, [navigation])
}
