import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { getFullName } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { USER_PROFILE_OPTION } from '@/base/tables'
import { COLORS, makeStyle } from '@/base/theme'
import { useAuthState } from '@/session/useAuthState'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { pickOne, viewImages } from '@/ui/dialogs/questions'

/** The photo, the name and the place in the school of the person signed in. */
export function ProfileCard() {
  const { user = {}, isStudent, branchId } = useAuthState()
  const style = useProfileCardStyle()
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const photo = user.image || user.profile
  const role = user.roles?.find(({ branch_id }) => String(branch_id) === String(branchId))
  const place = isStudent
    ? [
        user.school ? `${t('school')} : ${user.school}` : `${t('batch')} : ${user.batchIds?.[0]?.name ?? ''}`,
        user.branchName && `${user.branchName} (${user.academic_year ?? ''})`,
      ]
    : [role && `${t('role')} : ${role.name}`]

  async function changeProfile() {
    const choice = await pickOne({ title: t('choose_option'), items: USER_PROFILE_OPTION })
    if (choice?.label === 'view_image') viewImages([photo])
    else if (choice) navigate(ROUTES.editUserProfile)
  }

  return (
    <Enter duration={1000} delay={100} style={style.card}>
      <Touch
        aria-label={t(isStudent ? 'view_image' : 'edit_profile')}
        style={style.photo}
        onPress={isStudent ? () => viewImages([photo]) : changeProfile}
      >
        <UserAvatar uri={photo} gender={isStudent ? user.stuGender : user.gender} width={100} height={100} />
        {!isStudent && (
          <View style={style.pen}>
            <AppIcon name="penSolidIcon" size={12} color={COLORS.white} />
          </View>
        )}
      </Touch>
      <AppText size={20} fontWeight="bold" color={COLORS.black} style={style.line}>
        {getFullName(user.firstName, user.middleName, user.lastName)}
      </AppText>
      {place.filter(Boolean).map((line) => (
        <AppText key={line} color={COLORS.label} style={style.line}>
          {line}
        </AppText>
      ))}
    </Enter>
  )
}

const useProfileCardStyle = makeStyle(({ colors }) => ({
  card: { alignItems: 'center', marginBottom: 8 },
  photo: { marginBottom: 12 },
  pen: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 2,
    borderColor: colors.white,
    backgroundColor: colors.primary,
  },
  line: { textAlign: 'center' },
}))
