/*
 * Shows signed-in students their own fees: total tiles above two tabs, one with the fee details
 * and one with the receipts. A single `useReceipts` call feeds the tiles and both tabs.
 */
import { View } from 'react-native'
import { makeStyle } from '@/base/theme'
import { useAuthState } from '@/session/useAuthState'
import { TabPages } from '@/ui/controls/TabPages'
import { useHeader } from '@/ui/hooks/useHeader'
import { PagedList } from '@/ui/lists/PagedList'
import { FeesHistoryCard } from '../receipts/FeesHistoryCard'
import { FeesKPIs } from '../receipts/FeesKPIs'
import { FeesStudentDetails } from '../receipts/FeesStudentDetails'
import { useReceipts } from '../receipts/useReceipts'

export default function FeesStudent() {
  const styles = useFeesStudentStyle()
  const { user, userId, isStudent } = useAuthState()
  useHeader('student_fees')
  const place = { branch_id: user?.branch_id, academic_year_id: user?.academic_year_id }
  // A link can bring staff here, whose id may also be that of a student.
  const { receipts, details, generatePdf } = useReceipts(place, isStudent ? userId : undefined, 'Fees')

  // `FeesKPIs` shows spinners as long as it has neither data nor a failure, so the tiles are left
  // out for staff, for whom no student id is passed. The cards get `generatePdf` as their only
  // action, so they offer no editing, cancelling, deleting or attachments here.
  return (
    <View style={styles.screen}>
      {isStudent && (
        <View style={styles.tiles}>
          <FeesKPIs details={details} />
        </View>
      )}
      <TabPages
        tabs={[
          { title: 'fees_details', page: <FeesStudentDetails details={details} /> },
          {
            title: 'fees_history',
            page: (
              <PagedList list={receipts} card={FeesHistoryCard} on={{ generatePdf }} empty="fee.student_fee_data" />
            ),
          },
        ]}
      />
    </View>
  )
}

const useFeesStudentStyle = makeStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.mainBg },
  tiles: { paddingHorizontal: 16, paddingVertical: 12, backgroundColor: colors.white },
}))
