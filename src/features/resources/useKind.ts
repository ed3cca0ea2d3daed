import { useTranslation } from 'react-i18next'
import type { AccessFlag } from '@/base/people'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { RESOURCE_KINDS, type Kind } from './kinds'

/** Describes a kind of resource for the signed-in user. `may` checks a staff right, which no student has. */
export function useKind(kind: Kind) {
  const { t } = useTranslation()
  const { can } = useAccess()
  const { isStudent } = useAuthState()
  const { right, ...traits } = RESOURCE_KINDS[kind]
  return { ...traits, name: t(kind), isStudent, may: (flag: AccessFlag) => !isStudent && can(right, flag) }
}
