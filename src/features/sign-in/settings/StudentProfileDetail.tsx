import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useGetStudentProfileDetailsMutation } from '@/api/endpoints/students'
import { useLoad } from '@/api/useLoad'
import { capitalised, getFullName } from '@/base/format'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { AppText } from '@/ui/controls/AppText'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { useHeader } from '@/ui/hooks/useHeader'
import { RecordSections } from '@/ui/records/RecordSections'
import { studentSections } from '@/ui/records/studentSections'

export default function StudentProfileDetail() {
  const { user, academicYearId } = useAuthState()
  const { DT_FORMAT } = useAccess()
  const style = useStudentProfileDetailStyle()
  const { t } = useTranslation()
  useHeader({ text: capitalised(t('student_profile')) })

  const { data } = useLoad(
    useGetStudentProfileDetailsMutation(),
    { student_id: user?.unique_id, branch_id: user?.branch_id, academic_year_id: academicYearId },
    { denied: true },
  )
  const student = data?.data ?? {}

  return (
    <RecordSections sections={studentSections(student, t, DT_FORMAT)}>
      <View style={style.head}>
        <UserAvatar uri={student.profile_url} gender={student.gender?.toLowerCase()} width={100} height={100} />
        <AppText size={20} fontWeight="bold" color={COLORS.black} style={style.name}>
          {getFullName(student.first_name, student.middle_name, student.last_name) || '-'}
        </AppText>
        {!!student.secondary_first_name && (
          <AppText size={16} fontWeight="medium" color={COLORS.text} style={style.second}>
            ({getFullName(student.secondary_first_name, student.secondary_middle_name, student.secondary_last_name)})
          </AppText>
        )}
      </View>
    </RecordSections>
  )
}

const useStudentProfileDetailStyle = makeStyle(() => ({
  head: { alignItems: 'center', paddingVertical: 8 },
  name: { marginTop: 12, textAlign: 'center' },
  second: { textAlign: 'center' },
}))
