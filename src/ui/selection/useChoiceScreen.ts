import { useNavigation } from '@react-navigation/native'
import type { Words } from '@/base/texts/words'
import { useHeader } from '../hooks/useHeader'

/** Sets the screen's title, and returns a handler that answers and goes back only once, however often it is pressed. */
export function useChoiceScreen(title: Words) {
  const navigation = useNavigation()
  useHeader(title)

  return function leave(answer?: () => void) {
    if (!navigation.isFocused()) return
    answer?.()
    if (navigation.canGoBack()) navigation.goBack()
  }
}
