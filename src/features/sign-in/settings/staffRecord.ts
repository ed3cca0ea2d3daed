import signInApi from '@/api/endpoints/signIn'
import type { BranchYearScope } from '@/api/replies'
import type { StaffUser } from '@/base/people'
import { ASYNC_STORE_VAR, storeData } from '@/device/storage'
import { setSchoolMembers, setUser, withNames } from '@/session/slice'
import { store } from '@/session/store'

/** Every copy of the record is updated, or a restart or a switch of accounts would bring the old one back. */
function applyStaffRecord(data: StaffUser) {
  const { auth } = store.getState()
  const user = withNames({ ...auth.user, ...data })
  const members = { ...auth.schoolMembers, user }
  store.dispatch(setUser(user))
  store.dispatch(setSchoolMembers(members))
  void storeData(ASYNC_STORE_VAR.userData, user)
  void storeData(ASYNC_STORE_VAR.schoolMembers, members)
}

/** Reloads the signed-in staff member's record. It goes on even when the calling screen is unmounted. */
export async function reloadStaffRecord(place: BranchYearScope) {
  const request = signInApi.endpoints.getLoginUserProfile.initiate({ ...place, activity_log: 0 }, { track: false })
  const { data: reply } = await store.dispatch(request)
  if (reply?.status && reply.data) applyStaffRecord(reply.data)
}
