import { useEffect, useEffectEvent } from 'react'
import { createStore } from '@/base/createStore'
import { dismissDialogs } from '@/base/dialogStack'
import type { UserType } from '@/base/people'
import { watchReachability } from '@/device/reachability'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'
import { getMyData, loadMissingProfile } from '@/session/own'
import { settlePush } from '@/session/push'
import { restorePerson, restoreSurroundings } from '@/session/restore'
import { loadModules, loadRights } from '@/session/rights/load'
import { useScope } from '@/session/scope'
import { store, useAppSelector, useAppStore } from '@/session/store'
import { loadUnread } from '@/session/unread'
import { fetchScreen } from './opened'

function useNetworkReturn(then: () => void) {
  const returned = useEffectEvent(then)
  useEffect(() => {
    let wasReachable = true
    return watchReachability((isReachable) => {
      if (isReachable && !wasReachable) returned()
      wasReachable = isReachable
    })
  }, [])
}

const FIRST_SCREENS = { STUDENT: 'studentDashboard', TEACHER: 'dashboard' } as const

/** Preloading the first screen's code avoids a second spinner. */
async function fetchFirstScreen() {
  const [id, kind] = await Promise.all([getData(ASYNC_STORE_VAR.userId), getData<UserType>(ASYNC_STORE_VAR.userType)])
  await fetchScreen((id && kind ? FIRST_SCREENS[kind] : undefined) ?? 'authIntro')
}

/** This becomes true once the last run's session has been restored. */
export const isRestored = createStore(false)

/** Restores the last run's session. It is called before the first render, so that drawing and reading overlap. */
export function startRestore() {
  const session = restoreSurroundings(store.dispatch).then(() => restorePerson(store))
  void Promise.all([session, fetchFirstScreen()]).finally(() => isRestored.set(true))
}

/** Loads the modules, rights and user's own record for the current person, branch and year. */
export function useSessionData(birthdayNotification: boolean) {
  const store = useAppStore()
  const { branch_id, academic_year_id } = useScope()
  const user = useAppSelector(({ auth }) => auth.isValidUser && auth.user)
  const sessionNumber = useAppSelector((state) => state.sessionNumber)

  function load() {
    if (!user || !branch_id || !academic_year_id) return
    // `loadRights` fetches the modules itself when there are none yet.
    if (store.getState().auth.instituteModules.length) void loadModules(store)
    void getMyData(store)
    // What nobody is waiting for comes after the rights, with which the dashboard fills.
    void loadRights(store).then(() => Promise.all([loadUnread(store), settlePush(store)]))
  }
  const onChange = useEffectEvent(load)
  useEffect(() => onChange(), [user, branch_id, academic_year_id])
  useNetworkReturn(() => {
    void loadMissingProfile(store)
    if (!store.getState().auth.areRightsKnown) load()
  })

  useEffect(() => {
    if (birthdayNotification && store.getState().auth.isValidUser) void getMyData(store)
  }, [birthdayNotification, store])

  // One account's dialogs must not stay open for the next account.
  useEffect(() => dismissDialogs, [sessionNumber])
}
