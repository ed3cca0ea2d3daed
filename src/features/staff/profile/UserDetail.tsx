/*
 * Shows a portrait and the record sections of one employee. Opened from the settings, it takes the
 * signed-in user's record from the session; otherwise it loads the employee named by the route.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import type { EmployeeRecord } from '@/api/endpoints/staff'
import type { Id } from '@/base/people'
import { makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { useHeader } from '@/ui/hooks/useHeader'
import { Portrait } from '@/ui/records/Portrait'
import { RecordSections } from '@/ui/records/RecordSections'
import { useEmployee } from '../useEmployee'
import { userSections } from './userSections'

export default function UserDetail({ route }: StaticScreenProps<{ id?: Id; from?: string } | undefined>) {
  const styles = useUserDetailStyle()
  const { DT_FORMAT } = useAccess()
  const own = useAuthState().user
  const isOwn = route.params?.from === 'settings'
  // An id in the route is ignored when the screen comes from the settings, so the user's own
  // record wins.
  const id = isOwn ? undefined : route.params?.id
  useHeader('users.user_details')
  const load = useEmployee(id)

  // Waiting applies only to a load by id; the user's own record is already in the session.
  if (id && !load.data?.data) return <NoRecordYet load={load} />
  // With no record at all the user is an empty object, and the name and e-mail address show as
  // '-'.
  const user: EmployeeRecord = (isOwn ? own : load.data?.data) ?? {}
  return (
    <RecordSections sections={userSections(user, DT_FORMAT)} style={styles.page}>
      <Portrait
        uri={user.image || user.profile}
        gender={user.gender}
        name={user.full_name || '-'}
        lines={[user.email || '-']}
      />
    </RecordSections>
  )
}

const useUserDetailStyle = makeStyle(({ colors }) => ({
  page: { backgroundColor: colors.mainBg },
}))
