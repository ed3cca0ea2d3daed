import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import signInApi, { type StaffSignIn, type StudentSignIn } from '@/api/endpoints/signIn'
import { sameId } from '@/base/format'
import { USER_TYPES } from '@/base/people'
import type {
  BranchData,
  Id,
  NotificationCount,
  PermissionEntry,
  SchoolMembers,
  SessionUser,
  StaffUser,
  StudentUser,
  TempBranchYear,
  UserType,
} from '@/base/people'
import { removeUserDataAction, switchSudentAction, switchUserAction } from '@/base/sessionActions'

export type AuthState = {
  reloadApp: boolean
  /** This is incremented when `reloadApp` ends, so that the navigators are remounted. */
  reloadEpoch: number
  userType: UserType
  user?: SessionUser
  userId?: Id
  isValidUser?: boolean
  /** A student's session becomes valid with the profile. This tells what became of the request for it. */
  profile: 'awaited' | 'restoring' | 'failed' | 'left' | 'known'
  branchId?: Id
  attendanceType?: Id
  branchName?: string
  totalBranch?: number
  studentArray: StudentUser[]
  schoolMembers: SchoolMembers
  permissionList: PermissionEntry[]
  userPermissionList: PermissionEntry[]
  /** Until both permission lists and the modules have loaded, a missing right must not be shown as a refusal. */
  areRightsKnown: boolean
  /** This is true when the last attempt failed to load some of the rights. */
  haveRightsFailed: boolean
  unreadNotifications: number
  notificationCount: NotificationCount[]
  areCountsKnown: boolean
  instituteModules: string[]
  language: string
  academicYearId?: Id
  academicYearName?: string
  /** While staff look at a student of another branch or year, this holds the place that they came from, and its rights. */
  visitedFrom?: Place & Rights
  dateFormat: string
  /** This stops a second birthday greeting, even if the server's record says that one is still due. */
  isGreeted: boolean
}

type Place = Partial<Pick<AuthState, 'branchId' | 'branchName' | 'academicYearId' | 'academicYearName'>>
type Rights = Pick<AuthState, 'permissionList' | 'userPermissionList' | 'instituteModules' | 'areRightsKnown'>

const initialState: AuthState = {
  reloadApp: false,
  reloadEpoch: 0,
  userType: USER_TYPES.student,
  profile: 'awaited',
  studentArray: [],
  schoolMembers: {},
  permissionList: [],
  userPermissionList: [],
  areRightsKnown: false,
  haveRightsFailed: false,
  unreadNotifications: 0,
  notificationCount: [],
  areCountsKnown: false,
  instituteModules: [],
  language: 'english',
  dateFormat: '',
  isGreeted: false,
}

export const withNames = (user: StaffUser): StaffUser => ({
  ...user,
  firstName: user.first_name,
  lastName: user.last_name,
})

/** New accounts are appended. An account that signs in again keeps its position and takes the new token. */
function joinAccounts(held: StudentUser[], arrived: StudentUser[]) {
  const renewed = held.map((account) => {
    const again = arrived.find(({ studentId }) => studentId === account.studentId)
    if (!again) return account
    return { ...account, jwt_token: again.jwt_token, academic_year_id: again.academic_year_id }
  })
  const known = new Set(held.map(({ studentId }) => studentId))
  const fresh = arrived.filter(({ studentId }) => !known.has(studentId) && known.add(studentId))
  return [...renewed, ...fresh]
}

/** A single account becomes the session at once. With several this gives undefined, and the user chooses. */
export const onlyAccount = (reply: StudentSignIn | null | undefined) =>
  reply?.student?.length === 1 ? reply.student[0] : undefined

/** Staff with a single branch enter it at once, in its current year. With several, the user chooses. */
export function staffSession(user: StaffUser, { student, branch_list }: StaffSignIn) {
  const [branch, second] = branch_list ?? []
  const { id: branchId, attendance_type_id: attendanceType, branchName, current_year: year } = branch ?? {}
  return {
    userId: user.id,
    user: withNames(user),
    schoolMembers: { student, user },
    ...(branch &&
      !second && {
        branchData: { branchId, attendanceType, branchName, totalBranch: 1 },
        academicYearId: year?.id,
        academicYearName: year?.year,
      }),
  }
}

const noRights = {
  permissionList: [],
  userPermissionList: [],
  instituteModules: [],
  areRightsKnown: false,
  haveRightsFailed: false,
}
const nothingOfTheFormer = {
  ...noRights,
  profile: 'awaited',
  visitedFrom: undefined,
  unreadNotifications: 0,
  notificationCount: [],
  areCountsKnown: false,
  isGreeted: false,
}

/** A student's branch may be known only from the profile, and without it the rights can't be asked for. */
const lacksBranch = ({ branchId, user }: AuthState) => !branchId && !user?.branch_id

/** Rights and modules belong to one branch and year, so they are unknown again after a move to another. */
function moveTo(state: AuthState, place: Place) {
  const moves = (Object.keys(place) as (keyof typeof place)[]).some((key) => String(place[key]) !== String(state[key]))
  Object.assign(state, place, moves && noRights)
}

const slice = createSlice({
  name: 'auth',
  initialState,
  reducers: {
    setReloadApp(state, { payload }: PayloadAction<boolean>) {
      if (state.reloadApp && !payload) state.reloadEpoch++
      state.reloadApp = payload
    },
    setUser(state, { payload }: PayloadAction<SessionUser>) {
      state.user = payload
      state.userId = payload?.studentId ?? payload?.id
    },
    setUserType(state, { payload }: PayloadAction<UserType>) {
      state.userType = payload
    },
    setProfile(state, { payload }: PayloadAction<AuthState['profile']>) {
      state.profile = payload
    },
    setisValidUser(state, { payload }: PayloadAction<boolean>) {
      state.isValidUser = payload
    },
    setSchoolMembers(state, { payload }: PayloadAction<SchoolMembers>) {
      state.schoolMembers = payload
    },
    setBranchData(state, { payload }: PayloadAction<BranchData>) {
      moveTo(state, { branchId: payload.branchId })
      state.attendanceType = payload.attendanceType
      state.branchName = payload.branchName
      state.totalBranch = payload.totalBranch
    },
    setSwitchStudent(state, { payload }: PayloadAction<StudentUser[]>) {
      state.studentArray = payload
    },
    setAcademicYear(state, { payload }: PayloadAction<Id | undefined>) {
      moveTo(state, { academicYearId: payload })
    },
    setAcademicYearName(state, { payload }: PayloadAction<string | undefined>) {
      state.academicYearName = payload
    },
    setTempBranchYear(state, { payload }: PayloadAction<TempBranchYear>) {
      const { branchId, branchName, academicYearId, academicYearName } = state
      const { permissionList, userPermissionList, instituteModules, areRightsKnown } = state
      const place = { branchId, branchName, academicYearId, academicYearName }
      state.visitedFrom ??= { ...place, permissionList, userPermissionList, instituteModules, areRightsKnown }
      moveTo(state, {
        branchId: payload.branch_id,
        branchName: payload.branch_name,
        academicYearId: payload.academic_year_id,
        academicYearName: payload.academic_year,
      })
    },
    endVisit(state) {
      // The menu and a tapped notification would wait for the rights, and on a bad network in vain.
      Object.assign(state, state.visitedFrom)
      delete state.visitedFrom
    },
    setRoleWiseAccess(state, { payload }: PayloadAction<PermissionEntry[]>) {
      state.permissionList = payload
    },
    setUserWiseAccess(state, { payload }: PayloadAction<PermissionEntry[]>) {
      state.userPermissionList = payload
    },
    setRightsFailed(state, { payload }: PayloadAction<boolean>) {
      state.haveRightsFailed = payload
    },
    setRightsKnown(state) {
      state.areRightsKnown = true
    },
    setGreeted(state) {
      state.isGreeted = true
    },
    setUnreadNotifications(state, { payload }: PayloadAction<number>) {
      state.unreadNotifications = payload
    },
    setNotificationsCount(state, { payload }: PayloadAction<NotificationCount[]>) {
      state.notificationCount = payload
      state.areCountsKnown = true
    },
    setInsModules(state, { payload }: PayloadAction<string[]>) {
      state.instituteModules = payload
    },
    setLanguage(state, { payload }: PayloadAction<string>) {
      state.language = payload
    },
    setDateFormat(state, { payload }: PayloadAction<string>) {
      state.dateFormat = payload
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(removeUserDataAction, (state) => {
        Object.assign(state, { branchId: '', attendanceType: '', branchName: '', totalBranch: undefined, ...noRights })
      })
      .addCase(switchSudentAction, (state, { payload }) => {
        Object.assign(state, {
          userId: payload.studentId,
          user: payload,
          academicYearId: payload.academic_year_id,
          userType: USER_TYPES.student,
          isValidUser: true,
          ...nothingOfTheFormer,
        })
      })
      .addCase(switchUserAction, (state, { payload: { user, branchData } }) => {
        const { branchId, attendanceType, branchName, totalBranch, academicYearId } = branchData
        Object.assign(state, {
          userId: user.id,
          user: withNames(user),
          userType: USER_TYPES.teacher,
          isValidUser: true,
          ...{ branchId, attendanceType, branchName, totalBranch, academicYearId },
          ...nothingOfTheFormer,
        })
      })
      .addMatcher(signInApi.endpoints.newStudentLogin.matchFulfilled, (state, { payload }) => {
        const only = onlyAccount(payload)
        if (only) {
          const { studentId: userId, academic_year_id: academicYearId } = only
          if (userId !== state.userId) Object.assign(state, nothingOfTheFormer)
          Object.assign(state, { userId, user: only, academicYearId })
        }
        state.studentArray = joinAccounts(state.studentArray, payload?.student ?? [])
      })
      .addMatcher(signInApi.endpoints.getUser.matchPending, (state, { meta }) => {
        state.profile = meta.arg.originalArgs.isSilent ? 'restoring' : 'awaited'
      })
      .addMatcher(signInApi.endpoints.getUser.matchRejected, (state, { meta, payload }) => {
        // The account may have been left meanwhile, and its reply dropped.
        const isDropped = payload?.status === null && !payload.message
        if (isDropped || !sameId(meta.arg.originalArgs.studentId, state.userId)) return
        if (state.isValidUser) state.haveRightsFailed ||= lacksBranch(state)
        // Only the school itself ends a session. Whatever else fails can be tried again.
        else if (payload?.status === 401 || payload?.status === 403)
          Object.assign(state, { user: undefined, userId: undefined })
        else state.profile = 'failed'
      })
      .addMatcher(signInApi.endpoints.getUser.matchFulfilled, (state, { payload }) => {
        state.user = { ...state.user, ...payload.user }
        state.userId = payload.user.studentId
        // The welcome screen may have changed the user type while the request was pending.
        state.userType = USER_TYPES.student
        state.isValidUser = true
        state.profile = payload.hasProfile ? 'known' : 'failed'
        state.haveRightsFailed ||= lacksBranch(state)
      })
      .addMatcher(signInApi.endpoints.teacherLogin.matchFulfilled, (state, { payload }) => {
        if (!payload?.user) return
        const { branchData, ...session } = staffSession(payload.user, payload)
        Object.assign(state, session, branchData)
        if (payload.authorisation?.token) state.isValidUser = true
      }),
})

export const authReducer = slice.reducer
export const {
  setReloadApp,
  setUser,
  setUserType,
  setisValidUser,
  setProfile,
  setSchoolMembers,
  setBranchData,
  setSwitchStudent,
  setAcademicYear,
  setAcademicYearName,
  setTempBranchYear,
  endVisit,
  setRoleWiseAccess,
  setUserWiseAccess,
  setRightsFailed,
  setRightsKnown,
  setGreeted,
  setUnreadNotifications,
  setNotificationsCount,
  setInsModules,
  setLanguage,
  setDateFormat,
} = slice.actions
