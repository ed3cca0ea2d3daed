/*
 * Lays out the details of one concern as labelled rows, followed by its attachment and a coloured
 * bar. The rows reuse the badge, priority and date from the shared pieces, so they look the same
 * here as on the card in the list. The badge gets no press handler, which makes the status
 * read-only in the thread.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import type { ComplainRecord } from '@/api/endpoints/messages'
import { getFullName } from '@/base/format'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { Capitalised } from '@/ui/cards/Capitalised'
import { Card } from '@/ui/cards/Card'
import { LabelRows } from '@/ui/cards/LabelRows'
import { ComplainAttachment, Priority, raisedAt, StatusBadge, Value } from './pieces'

const person = (name?: string) => (
  <Value numberOfLines={1} color={COLORS.primary}>
    {name}
  </Value>
)

export function ComplainThreadCard({ complain }: { complain: ComplainRecord }) {
  // This is only the pattern for the day. raisedAt adds the time to it.
  const { DT_FORMAT } = useAccess()
  const { isStudent } = useAuthState()
  // The student can be missing from the record, so each read below is optional. A student sees the
  // name joined from its first and last parts, and other users see full_name.
  const by = complain.created_by_student
  return (
    <Card style={styles.card}>
      <LabelRows
        rows={[
          ['complain.complain_by', person(isStudent ? getFullName(by?.first_name, by?.last_name) : by?.full_name)],
          ['batch', by?.class_room_with_section?.name],
          ['title', <Capitalised key="title">{complain.title}</Capitalised>],
          ['description', complain.description],
          ['date', raisedAt(complain, DT_FORMAT)],
          ['status', <StatusBadge key="status" complain={complain} />],
          ['complain.priority', <Priority key="priority" complain={complain} />],
          ['complain.complain_for', person(complain.complain_for_user?.full_name)],
        ]}
      />
      <ComplainAttachment complain={complain} />
      <LinearGradient colors={[COLORS.primary, COLORS.lightPrimary]} start={[0, 0]} end={[1, 0]} style={styles.bar} />
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginVertical: 4 },
  bar: { height: 4, borderRadius: 2 },
})
