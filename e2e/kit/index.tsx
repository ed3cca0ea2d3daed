import { NavigationContainer, useNavigation } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { registerRootComponent } from 'expo'
import { useEffect, useState, type ComponentType } from 'react'
import signInApi from '@/api/endpoints/signIn'
import { AppProvider } from '@/app/AppProvider'
import { HEADER, useScreens } from '@/app/navigation/navigators'
import { navigation } from '@/base/navigation'
import { COLORS } from '@/base/theme'
import { ASYNC_STORE_VAR, storeData } from '@/device/storage'
import { loadRights } from '@/session/rights/load'
import { setUserType } from '@/session/slice'
import { store } from '@/session/store'
import { AppButton } from '@/ui/controls/AppButton'
import { FormPage } from '@/ui/forms/FormPage'
import { switchLanguage } from '@/ui/language'
import { PASSWORD } from '../../demo-school/people'
import { PAGES } from './pages'

/** `?page=`, `?language=` and `?school=` choose what shows first. */
const wanted = new URLSearchParams(location.search)

async function signIn() {
  await storeData(ASYNC_STORE_VAR.apiSlug, wanted.get('school') ?? 'demo')
  switchLanguage(wanted.get('language') ?? 'english')
  store.dispatch(setUserType('TEACHER'))
  await store.dispatch(signInApi.endpoints.teacherLogin.initiate({ email: 'admin@demo.school', password: PASSWORD }))
  await loadRights(store)
}

function Contents() {
  const { navigate } = useNavigation()
  return (
    <FormPage>
      {Object.keys(PAGES).map((name) => (
        <AppButton key={name} label={name} labelColor={COLORS.white} onPress={() => navigate(name as never)} />
      ))}
    </FormPage>
  )
}

const Stack = createNativeStackNavigator()

function Pages() {
  return (
    <NavigationContainer ref={navigation}>
      <Stack.Navigator initialRouteName={wanted.get('page') ?? 'Kit'} screenOptions={HEADER}>
        {Object.entries<ComponentType>({ Kit: Contents, ...PAGES }).map(([name, page]) => (
          <Stack.Screen key={name} name={name} component={page} />
        ))}
        {useScreens('app', Stack.Screen)}
      </Stack.Navigator>
    </NavigationContainer>
  )
}

/** Each control in each of its states, outside the app. */
function Kit() {
  const [isReady, setReady] = useState(false)
  useEffect(() => void signIn().then(() => setReady(true)), [])
  return <AppProvider>{isReady && <Pages />}</AppProvider>
}

registerRootComponent(Kit)
