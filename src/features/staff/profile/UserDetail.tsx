import type { StaticScreenProps } from '@react-navigation/native'
import { View } from 'react-native'
import type { EmployeeRecord } from '@/api/endpoints/staff'
import type { Id } from '@/base/people'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { AppText } from '@/ui/controls/AppText'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { useHeader } from '@/ui/hooks/useHeader'
import { RecordSections } from '@/ui/records/RecordSections'
import { useEmployee } from '../useEmployee'
import { userSections } from './userSections'

export default function UserDetail({ route }: StaticScreenProps<{ id?: Id; from?: string } | undefined>) {
  const style = useUserDetailStyle()
  const { DT_FORMAT } = useAccess()
  const own = useAuthState().user
  const isOwn = route.params?.from === 'settings'
  const id = isOwn ? undefined : route.params?.id
  useHeader('users.user_details')
  const load = useEmployee(id)

  if (id && !load.data?.data) return <NoRecordYet load={load} />
  const user: EmployeeRecord = (isOwn ? own : load.data?.data) ?? {}
  return (
    <RecordSections sections={userSections(user, DT_FORMAT)} style={style.page}>
      <View style={style.photo}>
        <UserAvatar
          uri={user.image || user.profile}
          gender={user.gender?.toLowerCase() || 'm'}
          width={100}
          height={100}
        />
        <AppText size={20} fontWeight="bold" style={style.centred}>
          {user.full_name || '-'}
        </AppText>
        <AppText color={COLORS.muted} style={style.centred}>
          {user.email || '-'}
        </AppText>
      </View>
    </RecordSections>
  )
}

const useUserDetailStyle = makeStyle(({ colors }) => ({
  page: { backgroundColor: colors.mainBg },
  photo: { alignItems: 'center', gap: 6 },
  centred: { textAlign: 'center' },
}))
