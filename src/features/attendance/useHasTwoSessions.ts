import { useLazyGetNotificationSettingsQuery } from '@/api/endpoints/attendance'
import { useLoad } from '@/api/useLoad'
import { sameId } from '@/base/format'
import { usePlace } from '@/session/scope'

/** Tells whether the branch takes attendance twice a day, which is assumed until its settings have loaded. */
export function useHasTwoSessions() {
  const settings = useLoad(useLazyGetNotificationSettingsQuery(), usePlace()).data?.data
  return !settings || sameId(settings.attendance_session, 1)
}
