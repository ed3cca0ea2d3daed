import signInApi from '@/api/endpoints/signIn'
import type { BranchYearScope } from '@/api/replies'
import type { StaffUser } from '@/base/people'
import { ASYNC_STORE_VAR, storeData } from '@/device/storage'
import { setSchoolMembers, setUser, withNames } from '@/session/slice'
import { store, watchSession } from '@/session/store'

/** Every copy of the record is updated, or a restart or a switch of accounts would bring the old one back. */
function applyStaffRecord(data: Partial<StaffUser>) {
  const { auth } = store.getState()
  const user = withNames({ ...auth.user, ...data } as StaffUser)
  const members = { ...auth.schoolMembers, user }
  store.dispatch(setUser(user))
  store.dispatch(setSchoolMembers(members))
  void storeData(ASYNC_STORE_VAR.userData, user)
  void storeData(ASYNC_STORE_VAR.schoolMembers, members)
}

/**
 * Reloads the signed-in staff member's record after it was `saved`, which stands in for a record that can't be had.
 * This goes on even when the calling screen is unmounted.
 */
export async function reloadStaffRecord(place: BranchYearScope, saved: Partial<StaffUser>) {
  const request = signInApi.endpoints.getLoginUserProfile.initiate({ ...place, activity_log: 0 }, { track: false })
  const isOver = watchSession()
  const { data: reply } = await store.dispatch(request)
  if (!isOver()) applyStaffRecord((reply?.status && reply.data) || saved)
}
