import { registerRootComponent } from 'expo'
import { AppRegistry, LogBox } from 'react-native'
import { App } from '@/app/App'
import { startRestore } from '@/app/navigation/useSession'
import { getEnvConfig } from '@/base/settings'
import { startCrashReports } from '@/device/crashes'

LogBox.ignoreAllLogs()
startCrashReports()
startRestore()
// Android starts the root component under the app's name (see app.config.ts), the others under the default one.
AppRegistry.registerComponent(getEnvConfig('APP_NAME') as string, () => App)
registerRootComponent(App)
