import { Provider } from 'react-redux'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import Welcome from '@/features/sign-in/Welcome'
import { DialogStack } from '@/ui/dialogs/DialogStack'
import { Toaster } from '@/ui/Toaster'
import '@/device/fonts'
import { store } from './store'
import './texts/i18n'

export function App() {
  return (
    <SafeAreaProvider>
      <Provider store={store}>
        <DialogStack>
          <Welcome />
        </DialogStack>
        <Toaster />
      </Provider>
    </SafeAreaProvider>
  )
}
