/*
 * Starts the kit, a small app around the real screens, from what its URL asks for. It signs in
 * first and draws the navigator only afterwards, since the screens read the session that the
 * sign-in leaves in the store. With a route in the URL, that route opens over a nearly empty
 * screen; otherwise the contents or a single page shows. If the start fails, its message takes the
 * place of the navigator.
 */
import { NavigationContainer, useNavigation } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { registerRootComponent } from 'expo'
import { useEffect, useState, type ComponentType } from 'react'
import { AppProvider } from '@/app/AppProvider'
import { HEADER, useScreens } from '@/app/navigation/navigators'
import { THEME } from '@/app/navigation/Routes'
import { signInAs } from '@/app/signInAs'
import { navigation } from '@/base/navigation'
import { logoutAction } from '@/base/sessionActions'
import { COLORS } from '@/base/theme'
import { ASYNC_STORE_VAR, storeData } from '@/device/storage'
import { store } from '@/session/store'
import { refreshUnread } from '@/session/unread'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { FormPage } from '@/ui/forms/FormPage'
import { switchLanguage } from '@/ui/pickers/language'
import { Openers } from './Openers'
import { readOpening, reopen, wanted, type Opening } from './opening'
import { PAGES } from './pages'
import { heard } from './sample'

/**
 * The former user is logged out before the school is stored and the new one signs in, so the order
 * matters. As the function is async, an error thrown by readOpening also ends up as a rejected
 * promise, which Kit shows.
 */
async function start() {
  const opening = readOpening()
  store.dispatch(logoutAction())
  await storeData(ASYNC_STORE_VAR.apiSlug, wanted.get('school') ?? 'demo')
  switchLanguage(wanted.get('language') ?? 'english')
  if (opening.who === 'nobody') return opening
  await signInAs(opening.who, opening.branch)
  // A screen marks its notifications as read only when the unread counts have loaded.
  if (opening.route) await refreshUnread(store)
  return opening
}

function Contents() {
  const { navigate } = useNavigation()
  return (
    <FormPage>
      {Object.keys(PAGES).map((name) => (
        <AppButton
          key={name}
          label={{ text: name }}
          labelColor={COLORS.white}
          onPress={() => navigate(name as never)}
        />
      ))}
    </FormPage>
  )
}

const BACK = { 'All routes': () => reopen({ page: 'routes' }) }

/** This screen lies under the opened route. It has hardly any text, because a journey also finds hidden text. */
const Below = () => <Openers openers={BACK} answers={heard.use()} />

const Stack = createNativeStackNavigator()

/**
 * Builds one stack from the kit's pages and the app's own screens. For a route the state starts
 * with two entries, Kit and the route, so that going back leads to Below. The container reads this
 * state only when it mounts, which is why the opening must be known by then.
 */
function Pages({ who, route }: Opening) {
  const pages: Record<string, ComponentType> = route ? { Kit: Below } : { Kit: Contents, ...PAGES }
  const initialState = route && { routes: [{ name: 'Kit' }, route] }
  return (
    <NavigationContainer ref={navigation} theme={THEME} initialState={initialState}>
      <Stack.Navigator initialRouteName={wanted.get('page') ?? 'Kit'} screenOptions={HEADER}>
        {Object.entries(pages).map(([name, page]) => (
          <Stack.Screen key={name} name={name} component={page} />
        ))}
        {useScreens(who === 'nobody' ? 'auth' : 'app', Stack.Screen)}
      </Stack.Navigator>
    </NavigationContainer>
  )
}

/** The kit shows each control in each of its states, and opens each route outside the app. */
function Kit() {
  const [opening, setOpening] = useState<Opening>()
  const [failure, setFailure] = useState<Error>()
  // Runs once, when the kit mounts; another opening needs a reload, as reopen does.
  useEffect(() => void start().then(setOpening, setFailure), [])
  return (
    <AppProvider>
      {opening && <Pages {...opening} />}
      {failure && (
        <>
          <AppText style={{ padding: 16 }}>{failure.message}</AppText>
          <Below />
        </>
      )}
    </AppProvider>
  )
}

registerRootComponent(Kit)
