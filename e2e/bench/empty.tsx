import { registerRootComponent } from 'expo'
import { Text } from 'react-native'

/** The bench starts this app to measure what the framework alone takes. */
registerRootComponent(() => <Text>Empty app</Text>)
