import { getFullName } from '@/base/format'
import { USER_TYPES, type Id, type SessionUser, type StaffUser, type StudentUser } from '@/base/people'
import type { AuthState } from '@/session/slice'

export type Account = { id: Id; name: string; picture?: string | null; gender?: string } & (
  { kind: 'student'; record: StudentUser } | { kind: 'staff'; record: StaffUser }
)

/** A student's profile may include an `id` too, so only `studentId` tells the kind of account. */
export function accountOf(user: SessionUser): Account {
  if (user.studentId) {
    const name = getFullName(user.stuFirstName, user.stuLastName)
    const record = user as StudentUser
    return { kind: 'student', id: record.studentId, name, picture: user.stuImage, gender: user.stuGender, record }
  }
  const record = user as StaffUser
  const name = getFullName(user.first_name, user.last_name)
  return { kind: 'staff', id: record.id, name, picture: user.profile, gender: user.gender, record }
}

/** Students and staff are numbered separately, and an id may arrive as a string. */
export const keyOf = ({ kind, id }: Pick<Account, 'kind' | 'id'>) => `${kind} ${id}`

/** Accounts are linked when a staff member's sign-in brought their children. They aren't added or signed out singly. */
export const isLinked = ({ schoolMembers }: Pick<AuthState, 'schoolMembers'>) => Object.keys(schoolMembers).length > 0

export function accountsOf(auth: Pick<AuthState, 'schoolMembers' | 'studentArray'>) {
  const { user, student } = auth.schoolMembers
  const records = isLinked(auth) ? [...(user ? [user] : []), ...(student ?? [])] : auth.studentArray
  return records.map(accountOf)
}

/** An account isn't the current one until its profile has loaded. */
export const isCurrent = (account: Account, auth: Pick<AuthState, 'isValidUser' | 'userId' | 'userType'>) =>
  !!auth.isValidUser &&
  keyOf(account) === keyOf({ kind: auth.userType === USER_TYPES.student ? 'student' : 'staff', id: auth.userId! })
