/*
 * Shows one student's record as sections under a portrait. The record is fetched by `uniqueId`,
 * while `id` goes to the photo upload and the edit form. The reply passes through `useKept`, so
 * the sections still have data to draw during a reload; a load that ends without data swaps them
 * for a retry button. Fresh data is asked for after an answered photo upload and whenever the edit
 * form calls the `countEdit` it was handed.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useReducer } from 'react'
import { useTranslation } from 'react-i18next'
import { useGetStudentProfileDetailsMutation } from '@/api/endpoints/students'
import { useLoad } from '@/api/useLoad'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import { useHeader } from '@/ui/hooks/useHeader'
import { useKept } from '@/ui/hooks/useKept'
import { TryAgain } from '@/ui/lists/TryAgain'
import { Portrait } from '@/ui/records/Portrait'
import { RecordSections } from '@/ui/records/RecordSections'
import { studentSections } from '@/ui/records/studentSections'
import { useStudentPhoto } from './useStudentPhoto'

export default function StudentDetails({ route }: StaticScreenProps<{ id: Id; uniqueId: Id; status?: Id }>) {
  // The inactive mark beside the name depends on this `status`, not on the loaded record. It may
  // be absent: the list's card, for one, passes just `id` and `uniqueId`.
  const { id, uniqueId, status } = route.params
  const styles = useStudentDetailsStyle()
  const { t } = useTranslation()
  const { can, DT_FORMAT } = useAccess()
  const { navigate } = useNavigation()
  const mayEdit = can('manageStudents', 'has_edit')
  useHeader('stud.stud_details')

  // The count has no meaning of its own; it gives `clearOn` a new value, for example 0 and then 1
  // after one call. React keeps a dispatch function the same between renders, so the form can hold
  // it and still raise the current count.
  const [edits, countEdit] = useReducer((count: number) => count + 1, 0)
  const wanted = { student_id: uniqueId, ...usePlace() }
  const profile = useLoad(useGetStudentProfileDetailsMutation(), wanted, { clearOn: edits })
  const loaded = profile.data?.data
  // Stays false while a load is running, so the retry button waits until the load has ended with
  // nothing to show.
  const hasFailed = !loaded && !profile.isLoading
  // A saved edit outdates the record, which stays until the new one comes, and gives way when none does.
  const record = useKept(loaded, hasFailed ? undefined : uniqueId)
  // With no record yet, the empty object leaves each field undefined, and the name and batch fall
  // back to '-' instead of throwing.
  const student = record ?? {}
  // Reloads whatever the upload's outcome, while the student list reloads after a saved one only.
  const onPhotoPress = useStudentPhoto(() => profile.reload())
  const edit = () => navigate(ROUTES.studentForm, { mode: 'edit', stuId: id, updateStudDetail: countEdit })

  return (
    <RecordSections sections={hasFailed ? [] : studentSections(student, t, DT_FORMAT, 'staff')}>
      <Portrait
        uri={student.profile_url}
        gender={student.gender}
        name={
          <>
            {student.full_name || '-'}
            {sameId(status, 0) && <AppText size={13} color={COLORS.red}>{` (${t('in_active')})`}</AppText>}
          </>
        }
        lines={[`${t('batch')}: ${student.batch_detail?.name || '-'}`]}
        press={{
          label: t('stud.students_profile'),
          edits: mayEdit,
          // The upload is keyed by `id`, although the record above was requested with `uniqueId`;
          // the two are not interchangeable.
          onPress: () => onPhotoPress(id, student.profile_url),
        }}
      />
      {mayEdit && <AppButton label="edit" labelColor={COLORS.white} style={styles.edit} onPress={edit} />}
      {hasFailed && <TryAgain load={profile} />}
    </RecordSections>
  )
}

const useStudentDetailsStyle = makeStyle(() => ({
  edit: { alignSelf: 'center', width: 'auto', minWidth: 120, height: 40, paddingHorizontal: 20, marginVertical: 4 },
}))
