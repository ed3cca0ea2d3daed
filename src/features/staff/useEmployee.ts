import { useGetUserDetailMutation } from '@/api/endpoints/staff'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { usePlace } from '@/session/scope'

/** Loads a staff user's record. Without an id nothing is asked. */
export function useEmployee(id: Id | undefined) {
  const place = usePlace()
  return useLoad(useGetUserDetailMutation(), id ? { ...place, branch: place.branch_id, id } : undefined)
}
