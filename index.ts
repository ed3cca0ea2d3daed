import { registerRootComponent } from 'expo'
import { AppRegistry, LogBox } from 'react-native'
import { App } from '@/app/App'
import { startRestore } from '@/app/navigation/useSession'
import { getEnvConfig } from '@/base/settings'
import { startCrashReports } from '@/device/crashes'

LogBox.ignoreAllLogs()
startCrashReports()
startRestore()
// a phone starts the root by the app's name (see app.config.ts), a browser by the usual one
AppRegistry.registerComponent(getEnvConfig('APP_NAME') as string, () => App)
registerRootComponent(App)
