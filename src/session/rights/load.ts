import { useCallback } from 'react'
import signInApi from '@/api/endpoints/signIn'
import type { ServerReply } from '@/api/replies'
import type { PermissionGroup } from '@/base/people'
import { loadMissingProfile } from '../own'
import { selectScope } from '../scope'
import { setInsModules, setRightsFailed, setRightsKnown, setRoleWiseAccess, setUserWiseAccess } from '../slice'
import { useAppSelector, useAppStore, type AppStore } from '../store'
import { roleOf } from './access'

const { getInstituteModules, getRoleWiseAccessList, getUserWiseAccessList } = signInApi.endpoints

/** Loads the institute's modules for the current branch and year, and resolves to whether that succeeded. */
export async function loadModules({ dispatch, getState }: AppStore) {
  const scope = selectScope(getState())
  const { branch_id, academic_year_id } = scope
  if (!branch_id || !academic_year_id) return false
  // The subscription is held until the reply, because RTK Query may drop a query that has no subscriber.
  const asking = dispatch(getInstituteModules.initiate({ branch_id, academic_year_id }, { forceRefetch: true }))
  const { data } = await asking.finally(asking.unsubscribe)
  if (!Array.isArray(data?.data) || selectScope(getState()) !== scope) return false
  dispatch(setInsModules(data.data))
  return true
}

/** The stored rights stay until a successful reply for the same branch and year replaces them. */
export async function loadRights(store: AppStore) {
  const { dispatch, getState } = store
  const { sessionNumber } = getState()
  dispatch(setRightsFailed(false))
  // A student's branch may be known only from the profile.
  if (!selectScope(getState()).branch_id) await loadMissingProfile(store)
  if (getState().sessionNumber !== sessionNumber) return
  const { auth } = getState()
  const scope = selectScope(getState())
  const { branch_id, academic_year_id, user_id } = scope
  if (!branch_id || !academic_year_id) return void dispatch(setRightsFailed(true))
  const place = { branch_id, academic_year_id }

  async function keep(
    answer: PromiseLike<{ data?: ServerReply<PermissionGroup[]> }>,
    set: typeof setRoleWiseAccess | typeof setUserWiseAccess,
  ) {
    const groups = (await answer).data?.data
    if (!Array.isArray(groups) || selectScope(getState()) !== scope) return false
    // A group, or an entry in one, may be null.
    dispatch(set(groups.flatMap((group) => group?.modules ?? []).filter(Boolean)))
    return true
  }

  const role = user_id ? roleOf(auth)?.id : ''
  const haveCome = await Promise.all([
    keep(dispatch(getRoleWiseAccessList.initiate({ role, ...place }, { track: false })), setRoleWiseAccess),
    !user_id ||
      keep(dispatch(getUserWiseAccessList.initiate({ user_id, ...place }, { track: false })), setUserWiseAccess),
    auth.instituteModules.length > 0 || loadModules(store),
  ])
  if (selectScope(getState()) !== scope || getState().sessionNumber !== sessionNumber) return
  dispatch(haveCome.every(Boolean) ? setRightsKnown() : setRightsFailed(true))
}

/** Once the rights are known, a later failed request doesn't change this state. */
export const useRightsState = () =>
  useAppSelector(({ auth }) => (auth.areRightsKnown ? 'known' : auth.haveRightsFailed ? 'failed' : 'loading'))

/** Asks for the rights again, and for a student's profile if that never arrived. */
export function usePermissionAccess() {
  const store = useAppStore()
  const getPermissionAccess = useCallback(() => {
    if (selectScope(store.getState()).branch_id) void loadMissingProfile(store)
    void loadRights(store)
  }, [store])
  return { getPermissionAccess }
}
