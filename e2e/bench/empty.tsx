import { registerRootComponent } from 'expo'
import { Text } from 'react-native'

/** What the framework alone takes to start. */
registerRootComponent(() => <Text>Empty app</Text>)
