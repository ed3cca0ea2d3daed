import { useEffect, type ReactNode } from 'react'
import { Platform, View } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { dismissDialogs } from '@/base/dialogStack'
import { MAX_WIDTH } from '@/base/theme'
import { keepClicksOnScreen, watchHistory } from '@/device/dialogKeys'
import { TouchRoot } from '@/device/TouchRoot'
import { DialogStack } from '@/ui/dialogs/DialogStack'
import { warnWithoutNetwork } from '@/ui/dialogs/network'
import { Toaster } from '@/ui/dialogs/Toaster'
import '@/device/fonts'
import { DIALOGS } from './dialogs'
import { navigation } from '@/base/navigation'
import { store } from '@/session/store'
import '@/base/texts/i18n'

// With `hidden`, a browser would scroll the page to reveal a sheet that takes the focus while sliding up.
const overflow = (Platform.OS === 'web' ? 'clip' : 'hidden') as 'hidden'
const PHONE = { flex: 1, width: '100%', maxWidth: MAX_WIDTH, alignSelf: 'center', overflow } as const

const screenKey = () => navigation.isReady() && navigation.getCurrentRoute()?.key

/** Dialogs are dismissed when the browser's back button changes the screen, but not when the app itself went back. */
function leaveDialogsBehind() {
  const left = screenKey()
  setTimeout(() => screenKey() !== left && dismissDialogs(), 0)
}

export function AppProvider({ children }: { children: ReactNode }) {
  useEffect(() => warnWithoutNetwork(), [])
  useEffect(() => watchHistory(leaveDialogsBehind), [])
  useEffect(() => keepClicksOnScreen(screenKey), [])
  return (
    <TouchRoot>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <Provider store={store}>
          <View style={PHONE}>
            <DialogStack rows={DIALOGS}>{children}</DialogStack>
            <Toaster />
          </View>
        </Provider>
      </SafeAreaProvider>
    </TouchRoot>
  )
}
