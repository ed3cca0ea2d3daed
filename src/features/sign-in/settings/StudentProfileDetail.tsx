/*
 * Loads the signed-in student's own record for the current academic year and lays it out in
 * sections under a portrait. The page is drawn from the start with whatever is there, so loading
 * and failure show the same layout with empty values, and a failure adds a retry.
 */
import { useTranslation } from 'react-i18next'
import { useGetStudentProfileDetailsMutation } from '@/api/endpoints/students'
import { useLoad } from '@/api/useLoad'
import { capitalised, getFullName } from '@/base/format'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import { Portrait } from '@/ui/records/Portrait'
import { RecordSections } from '@/ui/records/RecordSections'
import { studentSections } from '@/ui/records/studentSections'

export default function StudentProfileDetail() {
  const { user, academicYearId } = useAuthState()
  const { DT_FORMAT } = useAccess()
  const { t } = useTranslation()
  useHeader({ text: capitalised(t('student_profile')) })

  // `failed` is taken out for the condition below, and the rest of the loader goes to `TryAgain`.
  const { data, failed, ...load } = useLoad(useGetStudentProfileDetailsMutation(), {
    student_id: user?.unique_id,
    branch_id: user?.branch_id,
    academic_year_id: academicYearId,
  })
  // The empty object lets the lines below read fields before a reply or after a failure; the name
  // then falls back to "-".
  const student = data?.data ?? {}
  // The line under the name depends on the secondary first name alone, so a middle or last name
  // without it isn't shown.
  const secondName = getFullName(
    student.secondary_first_name,
    student.secondary_middle_name,
    student.secondary_last_name,
  )

  return (
    <RecordSections sections={studentSections(student, t, DT_FORMAT)}>
      <Portrait
        uri={student.profile_url}
        gender={student.gender}
        name={getFullName(student.first_name, student.middle_name, student.last_name) || '-'}
        lines={[student.secondary_first_name && `(${secondName})`]}
      />
      {failed && <TryAgain load={load} />}
    </RecordSections>
  )
}
