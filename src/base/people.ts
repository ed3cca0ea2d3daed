/**
 * Describes the accounts, branches, permissions and notification counts that the app passes
 * around; it is types only, apart from the `USER_TYPES` constant. Ids may be numbers or strings,
 * so `1` and `'1'` can mean the same record and a strict comparison needs both sides converted
 * first.
 */
export type Id = number | string

/**
 * `as const` makes `UserType` the union of the two values, so a `Record<UserType, …>` such as the
 * tab menu must have an entry for both.
 */
export const USER_TYPES = { student: 'STUDENT', teacher: 'TEACHER' } as const
export type UserType = (typeof USER_TYPES)[keyof typeof USER_TYPES]

/** A student account also carries the fields of the profile, once that has loaded. */
export type StudentUser = {
  studentId: Id
  jwt_token?: string
  academic_year_id?: Id
  id?: Id
  unique_id?: string
  branch_id?: Id
  branchName?: string
  academic_year?: string
  batch_id?: Id[]
  class_id?: Id[]
  batchIds?: { id?: Id; name: string }[]
  stuFirstName?: string
  middleName?: string | null
  stuLastName?: string
  stuImage?: string | null
  image?: string | null
  stuGender?: string
  studentRollNo?: Id | null
  stuSchool?: string | null
  school?: string | null
  birthdate?: { date: string }
  attendanceType?: Id
  stuFees?: Id
  stuExamReport?: Id
  stuMonthlyReport?: Id
  faculty_details_show?: Id
}

export type StaffRole = { id: Id; branch_id: Id; role: string; name: string }

export type StaffUser = {
  id: Id
  first_name: string
  last_name: string
  full_name?: string
  /**
   * The camel case names are optional, while the snake case ones above are required.
   */
  firstName?: string
  lastName?: string
  email?: string
  phone_number?: string | null
  gender?: string
  profile?: string | null
  birth_date?: string | null
  user_type?: Id | null
  branch_id?: Id
  roles?: StaffRole[]
}

export type BranchData = { branchId?: Id; attendanceType?: Id; branchName?: string; totalBranch?: number }
export type StaffBranchSnapshot = BranchData & { academicYearId?: Id }
export type TempBranchYear = { branch_id: Id; branch_name: string; academic_year_id: Id; academic_year: string }
export type SchoolMembers = { student?: StudentUser[]; user?: StaffUser }

export type AccessFlag =
  'has_access' | 'has_create' | 'has_edit' | 'has_update' | 'has_delete' | 'has_download' | 'has_import'
/**
 * A flag can be missing, `null`, a boolean or an id-like value. The type allows the string '0',
 * which counts as true in a bare condition, so compare values explicitly.
 */
export type PermissionEntry = { id: Id; name: string; key: string; main_module?: string } & Partial<
  Record<AccessFlag, Id | boolean | null>
>
export type PermissionGroup = { main_module: string; modules: PermissionEntry[] }

export type NotificationCount = { name: string; count: number; unReadNotifications?: Id | null }

/** The signed-in user is either a student or a staff member. */
export type SessionUser = Partial<Omit<StudentUser, 'branch_id'>> & Partial<StaffUser>
