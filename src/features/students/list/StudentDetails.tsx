import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useGetStudentProfileDetailsMutation } from '@/api/endpoints/students'
import { useLoad } from '@/api/useLoad'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppButton } from '@/ui/controls/AppButton'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import { RecordSections } from '@/ui/records/RecordSections'
import { studentSections } from '@/ui/records/studentSections'
import { useStudentPhoto } from './useStudentPhoto'

export default function StudentDetails({ route }: StaticScreenProps<{ id: Id; uniqueId: Id; status?: Id }>) {
  const { id, uniqueId, status } = route.params
  const style = useStudentDetailsStyle()
  const { t } = useTranslation()
  const { can, DT_FORMAT } = useAccess()
  const { navigate } = useNavigation()
  const mayEdit = can('manageStudents', 'has_edit')
  useHeader('stud.stud_details')

  const profile = useLoad(
    useGetStudentProfileDetailsMutation(),
    { student_id: uniqueId, ...usePlace() },
    { denied: true },
  )
  const student = profile.data?.data ?? {}
  const hasFailed = !profile.data?.data && !profile.isLoading
  const onPhotoPress = useStudentPhoto(() => profile.reload())
  const edit = (): void => navigate(ROUTES.studentForm, { mode: 'edit', stuId: id, updateStudDetail: profile.reload })

  return (
    <RecordSections sections={hasFailed ? [] : studentSections(student, t, DT_FORMAT, 'staff')}>
      <View style={style.head}>
        <Touch aria-label={t('stud.students_profile')} onPress={() => onPhotoPress(id, student.profile_url)}>
          <UserAvatar uri={student.profile_url} gender={student.gender?.toLowerCase()} width={100} height={100} />
          {mayEdit && (
            <View style={style.pen}>
              <AppIcon name="penSolidIcon" size={12} color={COLORS.white} />
            </View>
          )}
        </Touch>
        <AppText size={20} fontWeight="bold" color={COLORS.black} style={style.text}>
          {student.full_name || '-'}
          {sameId(status, 0) && <AppText size={13} color={COLORS.red}>{` (${t('in_active')})`}</AppText>}
        </AppText>
        <AppText fontWeight="medium" color={COLORS.muted} style={style.text}>
          {`${t('batch')}: ${student.batch_detail?.name || '-'}`}
        </AppText>
        {mayEdit && <AppButton label={t('edit')} labelColor={COLORS.white} style={style.edit} onPress={edit} />}
      </View>
      {hasFailed && <TryAgain onPress={profile.reload} />}
    </RecordSections>
  )
}

const useStudentDetailsStyle = makeStyle(({ colors }) => ({
  head: { alignItems: 'center', gap: 6 },
  text: { textAlign: 'center' },
  pen: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.primary,
  },
  edit: { width: 'auto', minWidth: 120, height: 40, paddingHorizontal: 20, marginVertical: 4 },
}))
