import {
  combineReducers,
  configureStore,
  isAnyOf,
  SHOULD_AUTOBATCH,
  type Middleware,
  type UnknownAction,
} from '@reduxjs/toolkit'
import type { QueryCacheKey } from '@reduxjs/toolkit/query'
import { useDispatch, useSelector, useStore, type TypedUseSelectorHook } from 'react-redux'
import signInApi from '@/api/endpoints/signIn'
import { rootApi } from '@/api/rootApi'
import { LOGOUT, logoutAction, switchSudentAction, switchUserAction } from '@/base/sessionActions'
import { keepSession } from './keep'
import {
  authReducer,
  onlyAccount,
  setDateFormat,
  setInsModules,
  setNotificationsCount,
  setRightsKnown,
  setRoleWiseAccess,
  setUnreadNotifications,
  setUserWiseAccess,
} from './slice'

const { newStudentLogin, teacherLogin } = signInApi.endpoints
const leaves = isAnyOf(logoutAction, switchSudentAction, switchUserAction, teacherLogin.matchFulfilled)
const changesPerson = (action: UnknownAction) =>
  leaves(action) || (newStudentLogin.matchFulfilled(action) && !!onlyAccount(action.payload))

const reducer = combineReducers({
  auth: authReducer,
  [rootApi.reducerPath]: rootApi.reducer,
  /** Requests compare this number to recognise a reply that belongs to an ended session. */
  sessionNumber: (number: number = 0, action: UnknownAction) => (changesPerson(action) ? number + 1 : number),
})

export type RootState = ReturnType<typeof reducer>

const rootReducer = (state: RootState | undefined, action: UnknownAction) =>
  reducer(action.type === LOGOUT && state ? ({ sessionNumber: state.sessionNumber } as RootState) : state, action)

/** Cached and pending requests are dropped when the user changes, so the next user never gets their replies. */
const forgetAnswers: Middleware<object, RootState> = (store) => (next) => (action) => {
  if (changesPerson(action as UnknownAction)) {
    for (const queryCacheKey of Object.keys(store.getState().api.queries) as QueryCacheKey[])
      store.dispatch(rootApi.internalActions.removeQueryResult({ queryCacheKey }))
  }
  return next(action)
}

const comesInBursts = isAnyOf(
  setRoleWiseAccess,
  setUserWiseAccess,
  setInsModules,
  setRightsKnown,
  setDateFormat,
  setUnreadNotifications,
  setNotificationsCount,
)

/** The replies at start-up reach the store at once, but components are notified of them together, on the next frame. */
const drawTogether: Middleware = () => (next) => (action) =>
  next(comesInBursts(action) ? { ...action, meta: { [SHOULD_AUTOBATCH]: true } } : action)

export const makeStore = () =>
  configureStore({
    reducer: rootReducer,
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false }).concat(
        forgetAnswers,
        keepSession,
        drawTogether,
        rootApi.middleware,
      ),
  })

export type AppStore = ReturnType<typeof makeStore>
export const store = makeStore()

/** Returns a function that tells, after an await, whether the session has ended or changed meanwhile. */
export function watchSession() {
  const { sessionNumber } = store.getState()
  return () => store.getState().sessionNumber !== sessionNumber
}

export const useAppDispatch: () => AppStore['dispatch'] = useDispatch
export const useAppSelector: TypedUseSelectorHook<RootState> = useSelector
export const useAppStore = useStore.withTypes<AppStore>()
