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
} as const

export type StoreKey = (typeof ASYNC_STORE_VAR)[keyof typeof ASYNC_STORE_VAR]

const HOLDS_TOKENS = new Set<StoreKey>([
  ASYNC_STORE_VAR.token,
  ASYNC_STORE_VAR.teacherOldApitoken,
  ASYNC_STORE_VAR.userPreference,
  ASYNC_STORE_VAR.students,
  ASYNC_STORE_VAR.schoolMembers,
  ASYNC_STORE_VAR.tempTeacherToken,
])

// in the order started, so that a sign-out never removes what was written after it; only reads run side by side
let lastChange: Promise<unknown> = Promise.resolve()
let last = lastChange
function queued<T>(operation: () => Promise<T>, isRead = false): Promise<T | undefined> {
  const mine = (isRead ? lastChange : last).then(operation).catch(() => undefined)
  last = isRead ? last.then(() => mine) : (lastChange = mine)
  return mine
}

export const storeData = (key: StoreKey, value: unknown) =>
  queued(async () => {
    const text = JSON.stringify(value)
    if (text === undefined) return AsyncStorage.removeItem(key)
    await AsyncStorage.setItem(key, HOLDS_TOKENS.has(key) ? await seal(text) : text)
  })

export const getData = <T = unknown>(key: StoreKey) =>
  queued(async () => {
    const kept = await AsyncStorage.getItem(key)
    return kept === null ? undefined : (JSON.parse(await open(kept)) as T)
  }, true)

export const clearAll = () => queued(() => AsyncStorage.clear())
