import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'

/** The title in the screen's header; a translated one follows the language. */
export function useTitle(title: string) {
  const navigation = useNavigation()
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])
}
