import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'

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

/** Counts how often the screen has come back to the front. Use it as a key or a `clearOn` to reset on each visit. */
export function useReturnCount() {
  const isFocused = useIsFocused()
  const [seen, setSeen] = useState({ isFocused, count: 0 })
  if (seen.isFocused !== isFocused) setSeen({ isFocused, count: seen.count + Number(isFocused) })
  return seen.count
}
