import { ACCESS_KEY, USER_ROLES, type Feature } from '@/base/accessKeys'
import { DATE_FORMAT } from '@/base/dates'
import { isSet, sameId } from '@/base/format'
import { MENU_CATEGORIES, TEACHER_MENU_CATEGORIES, type Gate, type MenuGroup } from '@/base/menus'
import type { AccessFlag } from '@/base/people'
import { ROUTES, type RouteName } from '@/base/routes'
import type { AuthState } from '../slice'

/** The rights are derived from these fields of the session. */
export type Person = Pick<
  AuthState,
  'user' | 'branchId' | 'attendanceType' | 'permissionList' | 'userPermissionList' | 'instituteModules' | 'dateFormat'
>

/** A security guard sees only these routes. */
const GUARD_ROUTES: (RouteName | undefined)[] = [ROUTES.home, ROUTES.gateManagement, ROUTES.settings]

/** Prefers the role in the current branch, then an administrator's role in another branch, then the first role. */
export function roleOf({ user, branchId }: Pick<AuthState, 'user' | 'branchId'>) {
  const roles = user?.roles ?? []
  const here = roles.find(({ role, branch_id }) => role && sameId(branch_id, branchId))
  const admin = branchId ? roles.find(({ role }) => role === USER_ROLES.superAdmin) : undefined
  return here ?? admin ?? roles[0]
}

export type Access = ReturnType<typeof accessOf>

export function accessOf(person: Person) {
  const { user, attendanceType, permissionList, userPermissionList, instituteModules, dateFormat } = person
  const role = roleOf(person)?.role
  const hasAdminRole = role === USER_ROLES.superAdmin
  const isSecurity = role === USER_ROLES.securityGuard

  const hasRolePermission = (key: string | null | undefined, flag: AccessFlag) =>
    !key ||
    hasAdminRole ||
    [permissionList, userPermissionList].some((list) => isSet(list.find((entry) => entry.key === key)?.[flag]))

  const hasInsModuleAccess = (name: string | undefined) => !name || instituteModules.includes(name)

  const closedRoutes: Partial<Record<RouteName, boolean>> = {
    [ROUTES.feesStudent]: !isSet(user?.stuFees),
    [ROUTES.monthlyReport]: !isSet(user?.stuMonthlyReport),
    [ROUTES.facultyDetails]: !isSet(user?.faculty_details_show),
    // Attendance type 1 means that the branch takes attendance by lecture.
    [ROUTES.batchList]: String(attendanceType) === '1',
    [ROUTES.feesDashboard]: !hasAdminRole,
    [ROUTES.studentReport]: !hasAdminRole,
    [ROUTES.rolePermission]: !hasAdminRole,
  }
  const mayOpen = ({ routeName, accessId }: Gate) =>
    !(routeName && closedRoutes[routeName]) && hasRolePermission(accessId, 'has_access')

  /** Gives the route itself, or the menu when the user may not see the menu entry that leads to it. */
  function guard(menu: MenuGroup[], route: RouteName) {
    const item = menu.flatMap(({ subCategories }) => subCategories).find(({ routeName }) => routeName === route)
    return !item || mayOpen(item) ? route : ROUTES.home
  }

  return {
    /** Checks the right to open the feature, unless another flag is given. */
    can: (feature: Feature, flag: AccessFlag = 'has_access') => hasRolePermission(ACCESS_KEY[feature], flag),
    hasRolePermission,
    hasInsModuleAccess,
    /** Tells whether the user may see a menu entry, tab or section. */
    mayShow: (item: Gate) =>
      mayOpen(item) &&
      hasInsModuleAccess(item.moduleId) &&
      hasInsModuleAccess(item.moduleId_2) &&
      (!isSecurity || GUARD_ROUTES.includes(item.routeName)),
    // The older fee screen has no menu entry to guard it, only a link.
    studAccess: (route: RouteName) =>
      route === ROUTES.fees && closedRoutes[ROUTES.feesStudent] ? ROUTES.home : guard(MENU_CATEGORIES, route),
    facAccess: (route: RouteName) => guard(TEACHER_MENU_CATEGORIES, route),
    hasAdminRole,
    hasFacultyRole: role === USER_ROLES.faculty,
    isSecurity,
    /** The user's own record can make them an administrator, whatever their role. */
    isAdminLike: ['0', '2', '3'].includes(String(user?.user_type)),
    DT_FORMAT: dateFormat || DATE_FORMAT.DD_MM_YYYY,
  }
}
