/*
 * Signs in a further student with a username and password. The schema checks the form,
 * `addStudent` makes the attempt, and its result decides what follows: a refusal is retold, a
 * single account leaves the screen as it is, and several accounts lead to the list where one is
 * chosen.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { useAuthState } from '@/session/useAuthState'
import { useAppForm } from '@/ui/forms/form'
import { AuthForm } from './AuthForm'
import { AuthPage } from './AuthPage'
import { PASSWORD, USERNAME } from './fields'
import { SIGN_IN_REFUSALS, retellRefusal } from './refusals'
import { addStudentFormSchema } from './rules'
import { addStudent, type Credentials } from './session'

export default function AddStudent() {
  const { isValidUser } = useAuthState()
  const say = useSay()
  const navigation = useNavigation()
  const form = useAppForm<Credentials>(addStudentFormSchema, { username: '', password: '' })

  async function onAdd(credentials: Credentials) {
    const { students, error } = await addStudent(credentials)
    if (error) return retellRefusal(error, SIGN_IN_REFUSALS, 'something_went_wrong')
    // With fewer than two students there is nothing to choose between, so this function doesn't
    // navigate. The error is handled first, because a failed attempt may bring no students either.
    if (!students || students.length < 2) return
    // Without a session the screen below is the welcome screen, not the list of accounts.
    if (isValidUser) navigation.goBack()
    else navigation.dispatch(StackActions.replace(ROUTES.switchUser))
  }

  return (
    <AuthPage
      title={say('add_student')}
      subtitle={say('please_login_with_proper_cred_student')}
      back="chevron"
      hasLanguage={false}
    >
      <AuthForm form={form} fields={[USERNAME, PASSWORD]} submit="add" onSubmit={onAdd} />
    </AuthPage>
  )
}
