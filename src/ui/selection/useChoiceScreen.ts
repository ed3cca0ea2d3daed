import { useNavigation } from '@react-navigation/native'
import type { Words } from '@/base/texts/words'
import { useHeader } from '../useHeader'

/** Titles a screen that is opened for a choice, and gives its way out: answer, then back, once however often pressed. */
export function useChoiceScreen(title: Words) {
  const navigation = useNavigation()
  useHeader(title)

  return function leave(answer?: () => void) {
    if (!navigation.isFocused()) return
    answer?.()
    if (navigation.canGoBack()) navigation.goBack()
  }
}
