import { useEffect } from 'react'
import { Provider } from 'react-redux'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { DialogStack } from '@/ui/dialogs/DialogStack'
import { warnWithoutNetwork } from '@/ui/dialogs/network'
import { Toaster } from '@/ui/Toaster'
import '@/device/fonts'
import { Routes } from './navigation/Routes'
import { store } from './store'
import './texts/i18n'

export function App() {
  useEffect(warnWithoutNetwork, [])
  return (
    <SafeAreaProvider>
      <Provider store={store}>
        <DialogStack>
          <Routes />
        </DialogStack>
        <Toaster />
      </Provider>
    </SafeAreaProvider>
  )
}
