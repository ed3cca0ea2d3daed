import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, cleanup, render } from '@testing-library/react-native'
import signInApi from '@/api/endpoints/signIn'
import { dialogs } from '@/base/dialogStack'
import { navigation } from '@/base/navigation'
import { ROUTES, type RouteKey } from '@/base/routes'
import { logoutAction, switchSudentAction } from '@/base/sessionActions'
import { toasts } from '@/base/toaster'
import { loadRights } from '@/session/rights/load'
import { setBranchData, setAcademicYear, setUserType } from '@/session/slice'
import { store } from '@/session/store'
import { PASSWORD } from '../../demo-school/people'
import type { Planned } from '../../demo-school/school'
import { AppProvider } from './AppProvider'
import { openedScreen } from './navigation/opened'
import { callDemoSchool } from './testing'

const { teacherLogin, newStudentLogin, getUser } = signInApi.endpoints
const untracked = { track: false }

/** Staff come into their first branch, a family as its first child. */
async function signIn(who: string) {
  const { dispatch } = store
  if (who.includes('@')) {
    dispatch(setUserType('TEACHER'))
    const { data } = await dispatch(teacherLogin.initiate({ email: who, password: PASSWORD }, untracked))
    const { id, attendance_type_id: attendanceType, branchName, current_year } = data!.branch_list![0]!
    dispatch(setBranchData({ branchId: id, attendanceType, branchName, totalBranch: data!.branch_list!.length }))
    dispatch(setAcademicYear(current_year!.id))
  } else {
    const { data } = await dispatch(newStudentLogin.initiate({ username: who, password: PASSWORD }, untracked))
    dispatch(switchSudentAction(data!.student![0]!))
    await dispatch(getUser.initiate({ studentId: data!.student![0]!.studentId }, untracked))
  }
  await loadRights(store)
}

type Scene = {
  /** one of the demo school's sign-ins; nobody without it */
  as?: string
  params?: object
  /** by path: the status or the body that the school answers in place of its own */
  school?: Record<string, number | object>
}

const Stack = createNativeStackNavigator()

/** For tests: a screen with the real store, calls and dialogs; every other route is an empty page to arrive at. */
export async function renderScreen(route: RouteKey, { as, params, school: answers = {} }: Scene = {}) {
  store.dispatch(logoutAction())
  const school = await callDemoSchool()
  if (as) await signIn(as)
  for (const [path, answer] of Object.entries(answers)) {
    const reply: Partial<Planned> = typeof answer === 'number' ? { status: answer } : { body: answer }
    school.next({ path, times: Infinity, ...reply })
  }
  school.requests.length = 0
  dialogs.set([])
  toasts.set(undefined)

  // answers and motions come in their own time, as on a phone: a test waits for what shows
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

afterEach(() => {
  cleanup()
  store.dispatch(signInApi.util.resetApiState())
})
