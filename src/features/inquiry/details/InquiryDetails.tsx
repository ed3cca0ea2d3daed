/*
 * Loads one inquiry by the id from the route and lays its fields out in three titled sections. The
 * id, the user's place and the rights' date format are gathered first, then the answer is turned
 * into rows of label and value. A failed load or an answer without a record leads to NoRecordYet
 * instead.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useGetInquiryDetailNewMutation } from '@/api/endpoints/inquiry'
import { useLoad } from '@/api/useLoad'
import { showDate } from '@/base/dates'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { GENDER, rowOf, WHATSAPP_NUMBER } from '@/base/tables'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { useHeader } from '@/ui/hooks/useHeader'
import { RecordSections } from '@/ui/records/RecordSections'

export default function InquiryDetails({ route }: StaticScreenProps<{ inquiryId?: Id } | undefined>) {
  // The route may come without params. The id is then undefined, and so is the argument of the
  // load.
  const id = route.params?.inquiryId
  const { t } = useTranslation()
  const place = usePlace()
  const { DT_FORMAT } = useAccess()
  useHeader('details')
  const load = useLoad(useGetInquiryDetailNewMutation(), id ? { id, ...place, activity_log: 1 as const } : undefined)
  // An answer that hasn't come yet isn't treated as a missing record; that takes an answer whose
  // data is empty. The return must stay below the hooks, which React needs in the same order on
  // each render.
  if (load.failed || (load.data && !load.data.data)) return <NoRecordYet load={load} />

  // Until the answer comes, an empty record lets the sections draw with their titles, and the
  // fields are read as undefined.
  const record = load.data?.data ?? {}
  const yesOrNo = (flag: unknown) => t(isSet(flag) ? 'yes' : 'no')
  return (
    <RecordSections
      first={0}
      sections={[
        {
          title: t('personal_details'),
          rows: [
            [t('first_name'), record.first_name],
            [t('middle_name'), record.middle_name],
            [t('last_name'), record.last_name],
            [t('stud.studs_phone'), record.student_mobile],
            [t('stud.fathers_phone'), record.parent_mobile],
            [t('stud.studs_whatsapp'), t(rowOf(WHATSAPP_NUMBER, record.watsapp_number).label)],
            [t('gender'), rowOf(GENDER, record.gender?.toLowerCase()).label],
            [t('birthdate'), showDate(record.date_of_birth, DT_FORMAT)],
            [t('stud.age'), record.age?.toString()],
          ],
        },
        { title: t('academic_details'), rows: [[t('class'), record.class?.name]] },
        {
          title: t('teacher_menu.inquiry_details'),
          rows: [
            [t('transportation_req'), yesOrNo(record.transportation_requirment)],
            [t('hostel_req'), yesOrNo(record.hostel_requirement)],
            [t('status'), record.status_name],
          ],
        },
      ]}
    />
  )
}
