import { useEffect, useRef, useState } from 'react'
import signInApi from '@/api/endpoints/signIn'
import { watchReachability } from '@/device/reachability'
import { loadModules, loadRights } from '../rights/load'
import { useScope } from '../session/scope'
import { restorePerson, restoreSurroundings } from '../session/restore'
import { setDateFormat } from '../session/slice'
import { useAppSelector, useAppStore } from '../store'

/** Puts back the last run's session; `isAsking` while a student's profile is on its way. */
export function useRestore() {
  const store = useAppStore()
  const [isReady, setReady] = useState(false)
  const [isAsking, setAsking] = useState(false)

  useEffect(() => {
    void restoreSurroundings(store.dispatch)
      .then(() => restorePerson(store.dispatch, setAsking))
      .finally(() => setReady(true))
  }, [store])

  useEffect(() => {
    if (!isReady) return
    // who started without a network is let in when it comes back
    let wasReachable = true
    return watchReachability((isReachable) => {
      if (isReachable && !wasReachable && !store.getState().auth.isValidUser) {
        void restorePerson(store.dispatch, setAsking)
      }
      wasReachable = isReachable
    })
  }, [isReady, store])

  return { isReady, isAsking }
}

export type OwnRecord = { dateFormat?: string; birthday_song_played?: number | string }

/** What the person, the branch and the year bring along: modules, rights, the own record. */
export function useSessionData(again: unknown) {
  const store = useAppStore()
  const scope = useScope()
  const user = useAppSelector(({ auth }) => auth.isValidUser && auth.user)
  const [own, setOwn] = useState<OwnRecord>()
  const hasPlace = !!user && !!scope.branch_id && !!scope.academic_year_id

  useEffect(() => {
    if (!hasPlace) return
    // the rights bring the modules along while there are none
    if (store.getState().auth.instituteModules.length) void loadModules(store)
    void loadRights(store)
  }, [hasPlace, scope, store])

  const asked = useRef<unknown>(undefined)
  useEffect(() => {
    if (!hasPlace) return
    const request = store.dispatch(signInApi.endpoints.me.initiate(undefined, { track: false }))
    asked.current = request
    void request.then(({ data }) => {
      if (asked.current !== request) return
      if (data?.dateFormat) store.dispatch(setDateFormat(data.dateFormat))
      setOwn(data)
    })
  }, [hasPlace, scope, again, store])

  return own
}
