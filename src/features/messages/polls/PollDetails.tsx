import type { StaticScreenProps } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { useLazyGetPollDetailQuery, type PollVoter } from '@/api/endpoints/messages'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { ATTENDANCE_COLORS, COLORS } from '@/base/theme'
import { useScope } from '@/session/scope'
import { Card } from '@/ui/cards/Card'
import { LabelRows } from '@/ui/cards/LabelRows'
import { StatTiles } from '@/ui/cards/StatTiles'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import { FREE } from './polls'

type Summary = { totVotes?: number; status?: string; pollFor?: Id }

const AUDIENCES = ['students', 'faculties', 'both'] as const

export default function PollDetails({ route }: StaticScreenProps<Summary & { pollId: Id; displayTitle?: string }>) {
  const { user_id, branch_id } = useScope()
  const body = { user_id, poll_id: route.params.pollId, branch_id }
  const list = useWholeList({ call: useLazyGetPollDetailQuery(), body, read: (reply) => reply.data })
  return (
    <ListScreen
      top={<PollSummaryStrip {...route.params} />}
      list={list}
      card={PollDetailCard}
      empty="poll.poll_details"
    />
  )
}

function PollSummaryStrip({ totVotes, status, pollFor }: Summary) {
  const say = useSay()
  const audience = AUDIENCES[Number(pollFor ?? NaN)]
  const value = (text?: Id) => (
    <AppText size={14} fontWeight="semiBold" color={COLORS.black}>
      {text}
    </AppText>
  )
  return (
    <StatTiles
      tiles={[
        { label: 'total_votes', value: value(totVotes), tint: ATTENDANCE_COLORS.p.color },
        { label: 'poll.poll_for_2', value: value(audience && say(audience)), tint: ATTENDANCE_COLORS.a.color },
        { label: 'status', value: value(status), tint: ATTENDANCE_COLORS.l.color },
      ]}
    />
  )
}

function PollDetailCard({ row }: CardProps<PollVoter>) {
  const value = (text?: string | null) => (
    <AppText fontWeight="medium" color={COLORS.label} textTransform="capitalize" style={look.value}>
      {text}
    </AppText>
  )
  return (
    <Card>
      <LabelRows
        rows={[
          ['name', value(row.user ?? row.student)],
          ['answer', value(row.answer)],
          ['type', value(num(row.type) === FREE ? 'Custom' : 'Default')],
        ]}
      />
      <View style={look.day}>
        <AppIcon name="calendarRegularIcon" size={14} color={COLORS.muted} />
        <AppText color={COLORS.muted}>{row.date}</AppText>
      </View>
    </Card>
  )
}

const look = StyleSheet.create({
  value: { maxWidth: '100%' },
  day: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
