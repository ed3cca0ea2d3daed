/*
 * Adds the endpoints for student and staff sign-in, one-time passwords, profiles, settings, access
 * rights, notification counts and device registration to `rootApi`. Three of them reshape the
 * reply: `getUser` merges it with the user in device storage, `branchList` renames its columns and
 * `getNotifcationCounts` adds a numeric count. Storage is only read here, so whoever signs a user
 * in has to store that user before `getUser` can merge it. `getInstituteModules` and
 * `getNotifcationCounts` are queries with lazy hooks, and the rest are mutations.
 */
import type { Id, NotificationCount, PermissionGroup, SchoolMembers, StaffUser, StudentUser } from '@/base/people'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'
import { mapRows, type BranchYearScope, type ServerReply } from '../replies'
import { mutation, query, rootApi } from '../rootApi'

/**
 * The student comes as a list and every field is optional, so check for a first element before
 * treating the sign-in as done.
 */
export type StudentSignIn = { status?: string; message?: string; student?: StudentUser[] }
/**
 * The token sits one level down, under `authorisation`, and both levels may be missing.
 */
export type StaffSignIn = {
  message?: string
  user?: StaffUser
  authorisation?: { token?: string }
  branch_list?: {
    id: Id
    branchName: string
    attendance_type_id: Id
    current_year?: { id: Id; year: string }
  }[]
  modules?: unknown[]
  student?: SchoolMembers['student']
}
/**
 * This is the shape `branchList` builds, not the server's row: the server's `id` is `branchId`
 * here.
 */
export type BranchListItem = {
  branchId: Id
  branchName: string
  branchImage?: string | null
  BranchContactNo?: string
  attendanceType?: Id
  currentYearId?: Id
  currentYear?: string
}
/**
 * A device is registered for a staff user or a student, so both ids are optional and the compiler
 * does not insist on either. `token` and `isSilent` steer the request and are not part of its
 * body.
 */
type Device = { user_id?: Id; student_id?: Id; device_token: string; token?: string; isSilent?: boolean }
/**
 * Registering and deregistering share these options, so both calls describe the device with the
 * same fields.
 */
const forDevice = {
  // Names the three fields one by one to keep `token` and `isSilent` out of the body. A new field
  // in `Device` is not sent until it is added here.
  body: ({ user_id, student_id, device_token }: Device) => ({ user_id, student_id, device_token }),
  token: ({ token }: Device) => token,
  silent: 'asked',
} as const
/**
 * `value` is unknown because its type depends on the key, so narrow it before use.
 * `getSystemSettings` returns a list of these, and `getStudentOtpSmsSettings` a single one.
 */
type SystemSetting = { key: string; value: unknown }
type ProfileForm = BranchYearScope & {
  first_name: string
  last_name: string
  email?: string
  birth_date: string
  gender?: string
  phone_number?: string
  image: string | null
  activity_log: 0
}

/**
 * The user stored at sign-in overrides the fetched profile, except for the right to see staff details.
 * The school may let a student in without sending the profile.
 */
async function mergeProfile(reply: { data?: StudentUser[] } | undefined) {
  // Only the first row counts. With an empty or missing list this is undefined, which spreads as
  // nothing below.
  const profile = reply?.data?.[0]
  const kept = await getData<StudentUser>(ASYNC_STORE_VAR.userPreference)
  // The order of the spreads decides who wins. If the profile has `first_name` "A" and the stored
  // user has "B", the result is "B", while `faculty_details_show` comes from the profile because
  // it is written last. Without a profile that field is undefined, even if the stored user has a
  // value for it.
  const user = { ...profile, ...kept, faculty_details_show: profile?.faculty_details_show } as StudentUser
  // `user` is an object even when both sources are empty, so it cannot show whether a profile
  // came. Callers need `hasProfile` for that.
  return { user, hasProfile: !!profile }
}

const signInApi = rootApi.injectEndpoints({
  // No endpoint keeps anything for the next one, so `generateOtp`, `confirmOtp` and
  // `generateNewPassword` each need the username again.
  endpoints: (b) => ({
    login: mutation<ServerReply, object>(b, 'login', { apiVersion: 'OLD' }),
    editProfile: mutation<ServerReply, object>(b, 'editProfile', { apiVersion: 'OLD' }),
    newStudentLogin: mutation<StudentSignIn, { username: string; password: string }>(b, 'newStudentLogin'),
    getUser: mutation<
      { user: StudentUser; hasProfile: boolean },
      { studentId: Id; bearerToken?: string; isSilent?: boolean }
    >(b, 'getUser', {
      silent: 'asked',
      read: mergeProfile,
      readsRefusals: true,
    }),
    generateOtp: mutation<ServerReply & { mobile_number?: string }, { username: string; otp_from?: 1 }>(
      b,
      'generateOtp',
    ),
    confirmOtp: mutation<ServerReply, { username: string; otp: string }>(b, 'confirmOtp'),
    generateNewPassword: mutation<ServerReply, { username: string; password: string; password_confirmation: string }>(
      b,
      'generateNewPassword',
    ),
    getStudentOtpSmsSettings: mutation<ServerReply<SystemSetting>, { isSilent?: true }>(b, 'getStudentOtpSmsSettings', {
      silent: 'asked',
    }),

    teacherOldLlogin: mutation<{ token?: string }, object>(b, 'teacherOldLogin', { apiVersion: 'OLD' }),
    switcherMenu: mutation<ServerReply, object>(b, 'switcherMenu'),
    teacherLogin: mutation<StaffSignIn, { email: string; password: string }>(b, 'teacherLogin'),
    branchList: mutation<{ branchlist?: BranchListItem[] }, { email?: string; isSilent?: true }>(b, 'branchList', {
      // Copies only the named columns, so any other field of the server's row is lost. Mind the
      // spelling: `BranchContactNo` is filled from `branchContactno`.
      read: (reply) => ({
        branchlist: mapRows(reply?.data, (row) => ({
          branchId: row.id,
          branchName: row.branchName,
          branchImage: row.image,
          BranchContactNo: row.branchContactno,
          attendanceType: row.attendanceType,
          currentYearId: row.currentYearId,
          currentYear: row.currentYear,
        })),
      }),
    }),
    changePassword: mutation<
      ServerReply,
      { current_password: string; new_password: string; new_password_confirmation: string }
    >(b, 'changePassword'),
    getLoginUserProfile: mutation<ServerReply<StaffUser>, BranchYearScope & { activity_log: 0 }>(
      b,
      'getLoginUserProfile',
    ),
    updateLoginUserProfile: mutation<ServerReply, ProfileForm>(b, 'updateLoginUserProfile'),

    me: mutation<{ dateFormat?: string; birthday_song_played?: Id }>(b, 'me', { send: 'nothing' }),
    getSystemSettings: mutation<ServerReply<SystemSetting[]>, { key: string[] }>(b, 'getSystemSettings'),
    updateBirthdayStatus: mutation<ServerReply, { isSilent?: boolean }>(b, 'updateBirthdayStatus', {
      send: 'nothing',
      silent: 'asked',
    }),
    getInstituteModules: query<ServerReply<string[]>, { branch_id: Id; academic_year_id: Id }>(
      b,
      'getInstituteModules',
      { body: ({ academic_year_id, branch_id }) => ({ academic_year_id, branch_id }), silent: 'always' },
    ),
    getRoleWiseAccessList: mutation<ServerReply<PermissionGroup[]>, { role?: Id; branch_id: Id; academic_year_id: Id }>(
      b,
      'getRoleWiseAccessList',
      { send: 'query', silent: 'always' },
    ),
    getUserWiseAccessList: mutation<
      ServerReply<PermissionGroup[]>,
      { user_id: Id; branch_id: Id; academic_year_id: Id }
    >(b, 'getUserWiseAccessList', { send: 'query', silent: 'always' }),

    getNotifcationCounts: query<
      { data?: NotificationCount[] },
      { branch_id?: Id; user_id?: Id; student_id?: Id; isSilent?: boolean }
    >(b, 'getNotificationCounts', {
      silent: 'asked',
      // Keeps the row and sets `count` as a number: "5" becomes 5, and a missing or null
      // `unReadNotifications` becomes 0. Text that is not a number would give NaN.
      read: (reply) => ({
        data: mapRows(reply?.data, (row) => ({ ...row, count: Number(row?.unReadNotifications ?? 0) })),
      }),
    }),
    updateNotificationStatusModulewise: mutation<
      ServerReply,
      { module: string; user_id?: Id; student_id?: Id; status: 1 }
    >(b, 'updateNotificationStatusModulewise'),
    onesignalTokenRegister: mutation<ServerReply, Device>(b, 'onesignalTokenRegister', forDevice),
    onesignalTokenDeregister: mutation<ServerReply, Device>(b, 'onesignalTokenDeregister', forDevice),
  }),
})

export default signInApi
export const {
  useLoginMutation,
  useEditProfileMutation,
  useNewStudentLoginMutation,
  useGetUserMutation,
  useGenerateOtpMutation,
  useConfirmOtpMutation,
  useGenerateNewPasswordMutation,
  useGetStudentOtpSmsSettingsMutation,
  useTeacherOldLloginMutation,
  useSwitcherMenuMutation,
  useTeacherLoginMutation,
  useBranchListMutation,
  useChangePasswordMutation,
  useGetLoginUserProfileMutation,
  useUpdateLoginUserProfileMutation,
  useMeMutation,
  useGetSystemSettingsMutation,
  useUpdateBirthdayStatusMutation,
  useLazyGetInstituteModulesQuery,
  useGetRoleWiseAccessListMutation,
  useGetUserWiseAccessListMutation,
  useLazyGetNotifcationCountsQuery,
  useUpdateNotificationStatusModulewiseMutation,
  useOnesignalTokenRegisterMutation,
  useOnesignalTokenDeregisterMutation,
} = signInApi
