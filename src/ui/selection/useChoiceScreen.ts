import { useNavigation } from '@react-navigation/native'
import { LogBox } from 'react-native'
import { useTitle } from '@/app/navigation/useTitle'

// these screens answer through a function in their parameters; they are never stored, and no link opens them
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state'])

/** Titles a screen that is opened for a choice, and gives its way out: answer, then back, once however often pressed. */
export function useChoiceScreen(title: string) {
  const navigation = useNavigation()
  useTitle(title)

  return function leave(answer?: () => void) {
    if (!navigation.isFocused()) return
    answer?.()
    if (navigation.canGoBack()) navigation.goBack()
  }
}
