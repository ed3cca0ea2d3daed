import { useEffect, type ReactNode } from 'react'
import { Platform, View } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { keepClicksOnScreen, watchHistory } from '@/device/dialogKeys'
import { TouchRoot } from '@/device/TouchRoot'
import { DialogStack } from '@/ui/dialogs/DialogStack'
import { warnWithoutNetwork } from '@/ui/dialogs/network'
import { dismissDialogs } from '@/ui/dialogs/stack'
import { MAX_WIDTH } from '@/ui/theme'
import { Toaster } from '@/ui/Toaster'
import '@/device/fonts'
import { navigation } from './navigation/open'
import { store } from './store'
import './texts/i18n'

// a browser scrolls what is only hidden, to show a sheet that takes the focus on its way up
const overflow = (Platform.OS === 'web' ? 'clip' : 'hidden') as 'hidden'
const PHONE = { flex: 1, width: '100%', maxWidth: MAX_WIDTH, alignSelf: 'center', overflow } as const

const screenKey = () => navigation.isReady() && navigation.getCurrentRoute()?.key

/** A question doesn't follow a browser's back button to another screen. When the app itself went back, it is there already. */
function leaveDialogsBehind() {
  const left = screenKey()
  setTimeout(() => screenKey() !== left && dismissDialogs(), 0)
}

/** What every screen stands on: the session, the dialogs over it, and the toast over them. */
export function AppProvider({ children }: { children: ReactNode }) {
  useEffect(() => warnWithoutNetwork(), [])
  useEffect(() => watchHistory(leaveDialogsBehind), [])
  useEffect(() => keepClicksOnScreen(screenKey), [])
  return (
    <TouchRoot>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <Provider store={store}>
          <View style={PHONE}>
            <DialogStack>{children}</DialogStack>
            <Toaster />
          </View>
        </Provider>
      </SafeAreaProvider>
    </TouchRoot>
  )
}
