import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, cleanup, configure, fireEvent, render, screen, within } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { AppState } from 'react-native'
import signInApi from '@/api/endpoints/signIn'
import { dialogs } from '@/base/dialogStack'
import { navigation } from '@/base/navigation'
import { ROUTES } from '@/base/routes'
import { logoutAction } from '@/base/sessionActions'
import { toasts } from '@/base/toaster'
import { store } from '@/session/store'
import type { Planned } from '../../demo-school/school'
import { AppProvider } from './AppProvider'
import { openedScreen } from './navigation/opened'
import type { ScreenKey } from './navigation/screens'
import { signInAs } from './signInAs'
import { callDemoSchool } from './testing'

type Scene = {
  /** This is one of the demo school's sign-ins. Without it nobody is signed in. */
  as?: string
  /** Without a branch, staff are signed in to their first one. */
  branch?: number
  params?: object
  /** For each path given, the demo school replies with this status or body instead of its own. */
  school?: Record<string, number | object>
}

// A screen's code is first run when it opens, which on a busy machine takes longer than the usual second.
configure({ asyncUtilTimeout: 10_000 })

const Stack = createNativeStackNavigator()

/** Renders a screen for a test, with the real store, requests and dialogs. Every other route is an empty page. */
export async function renderScreen(route: ScreenKey, { as, branch, params, school: answers = {} }: Scene = {}) {
  store.dispatch(logoutAction())
  const school = await callDemoSchool()
  if (as) await signInAs(as, branch)
  for (const [path, answer] of Object.entries(answers)) {
    const reply: Partial<Planned> = typeof answer === 'number' ? { status: answer } : { body: answer }
    school.next({ path, times: Infinity, ...reply })
  }
  school.requests.length = 0
  dialogs.set([])
  toasts.set(undefined)

  // Replies and animations arrive asynchronously, as on a phone, so tests wait for the result instead of using `act`.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
  const Screen = openedScreen(route)
  const others = Object.values(ROUTES).filter((name) => name !== ROUTES[route])
  render(
    <AppProvider>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name={ROUTES[route]} component={Screen} initialParams={params} />
          {others.map((name) => (
            <Stack.Screen key={name} name={name} component={Nothing} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </AppProvider>,
  )
  await act(async () => {})
  return { school, store, navigation }
}

const Nothing = () => null

const ALL_BUT_THE_DATE = [
  ...(['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate', 'performance', 'hrtime'] as const),
  ...(['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] as const),
  ...(['requestAnimationFrame', 'cancelAnimationFrame'] as const),
]

/** Leaves a screen open until the next day, once this text is on it and `evening` has ended. */
export async function leaveOvernight(
  text: string,
  route: ScreenKey,
  scene?: Scene,
  evening?: () => PromiseLike<unknown>,
) {
  jest.useFakeTimers({ now: dayjs().subtract(1, 'day').valueOf(), doNotFake: ALL_BUT_THE_DATE })
  const comesToTheFront = jest.spyOn(AppState, 'addEventListener')
  const opened = await renderScreen(route, scene)
  await screen.findByText(text)
  await evening?.()
  jest.useRealTimers()
  act(() => comesToTheFront.mock.calls.forEach(([, tell]) => tell('active')))
  return opened
}

/** Waits for a control and presses it. Where several have the name, `at` says which one. */
export async function press(name: string | RegExp, role = 'button', at = 0) {
  const found = await screen.findAllByRole(role, { name }).catch((error: Error) => {
    // The library's message prints the whole tree, and its stack leads to the test.
    const stack = error.stack?.replace(error.message, () => `There is no ${role} ${name}, but:\n${controlsOnScreen()}`)
    throw Object.assign(error, { stack })
  })
  fireEvent.press(found.at(at)!)
}

function controlsOnScreen() {
  const controls = screen.queryAllByRole(/^(?!text|none)/).map((control) => {
    const { role, accessibilityRole = role, 'aria-label': label, accessibilityLabel = label } = control.props
    const texts = within(control).queryAllByText(/./)
    return `${accessibilityRole} "${accessibilityLabel ?? texts.map(({ props }) => props.children).join(' ')}"`
  })
  return [...new Set(controls)].join('\n')
}

afterEach(() => {
  cleanup()
  store.dispatch(signInApi.util.resetApiState())
})
