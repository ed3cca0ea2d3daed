import signInApi from '@/api/endpoints/signIn'
import type { ApiError } from '@/api/errors'
import { sameId } from '@/base/format'
import type { Id, SessionUser } from '@/base/people'
import { getDeviceId, resumePush } from '@/device/push'
import { ASYNC_STORE_VAR, changeData, getData, storeData } from '@/device/storage'
import { selectScope } from './scope'
import type { AuthState } from './slice'
import type { AppStore } from './store'

const { onesignalTokenRegister, onesignalTokenDeregister } = signInApi.endpoints
const untracked = { track: false }

export type Owner = { student_id?: Id; user_id?: Id }
type Registration = Owner & { device_token: string }

const isOf = (owner: Owner) => (other: Owner) =>
  sameId(owner.student_id, other.student_id) || sameId(owner.user_id, other.user_id)

/** The stored list tells whose notifications the school sends to this phone. */
const getRegistered = async () => (await getData<Registration[]>(ASYNC_STORE_VAR.pushOwners)) ?? []
const changeRegistered = (change: (all: Registration[]) => Registration[]) =>
  changeData<Registration[]>(ASYNC_STORE_VAR.pushOwners, (all = []) => {
    const changed = change(all)
    return changed.length ? changed : undefined
  })
const forget = (owner: Owner) => changeRegistered((all) => all.filter((other) => !isOf(owner)(other)))

const ownersOn = ({ user, studentArray, schoolMembers }: AuthState): Owner[] =>
  [user, schoolMembers.user as SessionUser, ...studentArray, ...(schoolMembers.student ?? [])].map((person) =>
    person?.studentId ? { student_id: person.studentId } : { user_id: person?.id },
  )

/** Gives the people who have left this phone while the school couldn't be asked to stop their notifications. */
async function findOwed({ getState }: AppStore) {
  const owners = ownersOn(getState().auth)
  return (await getRegistered()).filter((registration) => !owners.some(isOf(registration)))
}

/** A refusal is final, since the person's own token is gone. This resolves to whether the school has answered. */
async function withdrawOwed({ dispatch }: AppStore, registration: Registration) {
  const { error } = await dispatch(onesignalTokenDeregister.initiate({ ...registration, isSilent: true }, untracked))
  const { status } = (error as ApiError | undefined) ?? { status: 200 }
  const hasAnswered = !!status && status < 500
  if (hasAnswered) await forget(registration)
  return hasAnswered
}

/** The phone shows notifications again only when those of former people have been stopped. */
export async function registerPush(store: AppStore, owner: Owner, call?: { token?: string; isSilent: true }) {
  const { sessionNumber } = store.getState()
  const device_token = await getDeviceId()
  if (!device_token) return
  const answers = (await findOwed(store)).map((registration) => withdrawOwed(store, registration))
  const areStopped = (await Promise.all(answers)).every(Boolean)
  if (store.getState().sessionNumber !== sessionNumber) return
  if (areStopped) void resumePush()
  void storeData(ASYNC_STORE_VAR.deviceToken, device_token)
  void changeRegistered((all) => [...all.filter((other) => !isOf(owner)(other)), { ...owner, device_token }])
  await store.dispatch(onesignalTokenRegister.initiate({ ...owner, device_token, ...call }, untracked))
}

/** Asks the school to stop a person's notifications, and resolves to false when that failed. */
export async function withdrawPush({ dispatch }: AppStore, owner: Owner, token?: string, isSilent?: boolean) {
  const device_token = await getData<string>(ASYNC_STORE_VAR.deviceToken)
  if (!device_token) return true
  const request = { ...owner, device_token, token, isSilent }
  const { error } = await dispatch(onesignalTokenDeregister.initiate(request, untracked))
  if (!error) await forget(owner)
  return !error
}

/** Makes up for what a sign-in or sign-out couldn't do while the phone had no id, or the school didn't reply. */
export async function settlePush(store: AppStore) {
  const { auth } = store.getState()
  const device_token = await getDeviceId()
  if (!device_token || !auth.isValidUser) return
  const findFormer = async (owner: Owner) => (await getRegistered()).find(isOf(owner))

  const { student_id, user_id } = selectScope(store.getState())
  const isBehind = (await findFormer({ student_id, user_id }))?.device_token !== device_token
  if (isBehind || (await findOwed(store)).length) await registerPush(store, { student_id, user_id }, { isSilent: true })

  // The other children of a family go on getting theirs when the phone's id has changed.
  for (const { studentId, jwt_token: token } of [...auth.studentArray, ...(auth.schoolMembers.student ?? [])]) {
    const former = await findFormer({ student_id: studentId })
    if (former && former.device_token !== device_token)
      await registerPush(store, { student_id: studentId }, { token, isSilent: true })
  }
}
