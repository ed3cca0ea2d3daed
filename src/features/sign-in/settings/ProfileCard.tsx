import { useNavigation } from '@react-navigation/native'
import { getFullName, sameId } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { USER_PROFILE_OPTION } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { useAuthState } from '@/session/useAuthState'
import { Enter } from '@/ui/controls/Enter'
import { pickOne, viewImages } from '@/ui/dialogs/questions'
import { Portrait } from '@/ui/records/Portrait'

export function ProfileCard() {
  const { user = {}, isStudent, branchId } = useAuthState()
  const say = useSay()
  const { navigate } = useNavigation()
  const photo = user.image || user.profile
  const role = user.roles?.find(({ branch_id }) => sameId(branch_id, branchId))
  const place = isStudent
    ? [
        user.school ? `${say('school')} : ${user.school}` : `${say('batch')} : ${user.batchIds?.[0]?.name ?? ''}`,
        user.branchName && `${user.branchName} (${user.academic_year ?? ''})`,
      ]
    : [role && `${say('role')} : ${role.name}`]

  async function changeProfile() {
    const choice = await pickOne({ title: 'choose_option', items: USER_PROFILE_OPTION })
    if (choice?.label === 'view_image') viewImages([photo])
    else if (choice) navigate(ROUTES.editUserProfile)
  }

  const press = isStudent
    ? { label: say('view_image'), edits: false, onPress: () => viewImages([photo]) }
    : { label: say('edit_profile'), edits: true, onPress: changeProfile }

  return (
    <Enter duration={1000} delay={100}>
      <Portrait
        uri={photo}
        gender={isStudent ? user.stuGender : user.gender}
        name={getFullName(user.firstName || user.stuFirstName, user.middleName, user.lastName || user.stuLastName)}
        lines={place}
        press={press}
      />
    </Enter>
  )
}
