import AsyncStorage from '@react-native-async-storage/async-storage'
import { open, seal } from './seal'

export const ASYNC_STORE_VAR = {
  token: '@token',
  teacherOldApitoken: '@teacherOldApitoken',
  userId: '@user_id',
  userType: '@user_type',
  userPreference: 'user_preference',
  userData: '@user_data',
  deviceToken: '@device_token',
  apiSlug: '@api_slug',
  students: '@students',
  academicYearId: '@academic_year_id',
  academicYearName: '@academic_year_name',
  branchData: '@branch_data',
  language: '@language',
  schoolMembers: '@schoolMembers',
  tempTeacherData: '@tempTeacherData',
  tempTeacherToken: '@tempTeacherToken',
  pushOwners: '@push_owners',
  isPushPaused: '@is_push_paused',
} as const

type StoreKey = (typeof ASYNC_STORE_VAR)[keyof typeof ASYNC_STORE_VAR]

const HOLDS_TOKENS = new Set<StoreKey>([
  ASYNC_STORE_VAR.token,
  ASYNC_STORE_VAR.teacherOldApitoken,
  ASYNC_STORE_VAR.userPreference,
  ASYNC_STORE_VAR.students,
  ASYNC_STORE_VAR.schoolMembers,
  ASYNC_STORE_VAR.tempTeacherToken,
])

let writes: Promise<unknown> = Promise.resolve()
let everything = writes

/**
 * Reads run in parallel, but only after the writes that were started before them. They resolve in the order in which
 * they were started, so that requests, which each read the token, are also sent in order.
 */
function read<T>(operation: () => Promise<T>) {
  const result = writes.then(operation).catch(() => undefined)
  const inTurn = everything.then(() => result)
  everything = inTurn
  return inTurn
}

/** A write waits for all that was started before it, so a sign-out never removes what was stored after it. */
function write<T>(operation: () => Promise<T>) {
  const result = everything.then(operation).catch(() => undefined)
  everything = writes = result
  return result
}

async function put(key: StoreKey, value: unknown) {
  const text = JSON.stringify(value)
  if (text === undefined) return AsyncStorage.removeItem(key)
  await AsyncStorage.setItem(key, HOLDS_TOKENS.has(key) ? await seal(text) : text)
}

async function take<T>(key: StoreKey) {
  const kept = await AsyncStorage.getItem(key)
  return kept === null ? undefined : (JSON.parse(await open(kept)) as T)
}

export const storeData = (key: StoreKey, value: unknown) => write(() => put(key, value))

export const getData = <T = unknown>(key: StoreKey) => read(() => take<T>(key))

/** Nothing else is read or written between the old value and the new one. */
export const changeData = <T>(key: StoreKey, change: (value: T | undefined) => T | undefined) =>
  write(async () => put(key, change(await take<T>(key))))

// After a sign-out, the school may still have to be told to stop its notifications, which are paused until then.
const OUTLIVES_SESSION = new Set<string>([ASYNC_STORE_VAR.pushOwners, ASYNC_STORE_VAR.isPushPaused])

export const clearAll = () =>
  write(async () => {
    const keys = await AsyncStorage.getAllKeys()
    await AsyncStorage.multiRemove(keys.filter((key) => !OUTLIVES_SESSION.has(key)))
  })
