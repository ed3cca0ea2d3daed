import { useNavigation } from '@react-navigation/native'
import { useHeader } from '../useHeader'

/** Titles a screen that is opened for a choice, and gives its way out: answer, then back, once however often pressed. */
export function useChoiceScreen(title: string) {
  const navigation = useNavigation()
  useHeader({ text: title })

  return function leave(answer?: () => void) {
    if (!navigation.isFocused()) return
    answer?.()
    if (navigation.canGoBack()) navigation.goBack()
  }
}
