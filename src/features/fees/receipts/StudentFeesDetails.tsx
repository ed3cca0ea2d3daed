/*
 * Shows the fee details of the student named in the route, with the totals on top.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useGetStudFeesDetailsMutation } from '@/api/endpoints/fees'
import type { Id } from '@/base/people'
import { usePlace } from '@/session/scope'
import { useHeader } from '@/ui/hooks/useHeader'
import { useFigures } from '../useFigures'
import { FeesKPIs } from './FeesKPIs'
import { FeesStudentDetails } from './FeesStudentDetails'

export default function StudentFeesDetails({ route }: StaticScreenProps<{ studentId?: Id }>) {
  const student_id = route.params?.studentId
  const place = usePlace()
  useHeader('fee.view_fee_detail')
  const details = useFigures(useGetStudFeesDetailsMutation(), student_id ? { student_id, ...place } : undefined)
  // Without an id the totals are left out, as they would show spinners with nothing to wait for.
  // The `!!` keeps an empty id from being rendered itself.
  return <FeesStudentDetails details={details} top={!!student_id && <FeesKPIs details={details} />} />
}
