import type { AccessFlag } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { RESOURCE_KINDS, type Kind } from './kinds'

/** Describes a kind of resource for the signed-in user. `may` checks a staff right, which no student has. */
export function useKind(kind: Kind) {
  const say = useSay()
  const { can } = useAccess()
  const { isStudent } = useAuthState()
  const { right, ...traits } = RESOURCE_KINDS[kind]
  return { ...traits, name: say(kind), isStudent, may: (flag: AccessFlag) => !isStudent && can(right, flag) }
}
