/*
 * Shows one leave in full as a column of captioned cards. The leave comes with the navigation
 * parameters and nothing is loaded here, so the screen shows the record as it was when opened. Its
 * parts are first gathered as caption and value pairs and then drawn by one loop.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { ScrollView, StyleSheet } from 'react-native'
import type { LeaveRecord } from '@/api/endpoints/leave'
import { DATE_FORMAT } from '@/base/dates'
import { present } from '@/base/present'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AttachmentLink } from '@/ui/cards/AttachmentLink'
import { Card } from '@/ui/cards/Card'
import type { LabelRow } from '@/ui/cards/LabelRows'
import { Plain } from '@/ui/cards/Plain'
import { AppText } from '@/ui/controls/AppText'
import { useBottomInset } from '@/ui/hooks/useBottomInset'
import { useHeader } from '@/ui/hooks/useHeader'
import { daysOf, durationOf, statusOf } from './leaveRules'

export default function LeaveDetails({ route }: StaticScreenProps<{ leaveDetails?: Partial<LeaveRecord> }>) {
  // Without a passed leave an empty object stands in, so the reads below give undefined instead of
  // failing.
  const leave = route.params?.leaveDetails ?? {}
  const say = useSay()
  const inset = useBottomInset()
  useHeader('leave_details')
  // statusOf may find no status, hence the optional access to its label.
  const [duration, status] = [durationOf(leave), statusOf(leave)?.label]
  // The last two entries are false when their field is empty. The loop below takes each entry
  // apart as a pair, so a false left in the list would throw, and present has to return pairs
  // alone.
  const blocks = present<LabelRow>([
    ['type', leave.leave_type],
    ['details', leave.detail],
    ['from_to', daysOf(leave, DATE_FORMAT.DD_MMM_YYYY)],
    ['duration', duration && say(duration)],
    ['status', status && say(status)],
    !!leave.reject_reason && ['reason_of_decline', leave.reject_reason],
    !!leave.file_attachment && ['attachment', <AttachmentLink key="link" url={leave.file_attachment} />],
  ])

  // paddingBottom overrides the bottom side of the general padding of 16: with an inset of 34 the
  // list ends 50 above the edge.
  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.blocks, { paddingBottom: 16 + inset }]}>
      {blocks.map(([caption, value], index) => (
        <Card key={index} style={styles.block}>
          <AppText size={13} color={COLORS.muted}>
            {say(caption)}
          </AppText>
          <Plain fontWeight="medium" color={COLORS.black}>
            {value}
          </Plain>
        </Card>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.mainBg },
  blocks: { gap: 10, padding: 16 },
  block: { gap: 2 },
})
