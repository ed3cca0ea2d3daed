/*
 * Shows who voted in a poll and what they answered, under a strip of summary tiles. The voters are
 * loaded with the poll id from the route, but the figures in the strip come from the route params
 * that PollCard sends. The tiles therefore keep the values they had when the card was pressed,
 * even if the loaded list is newer.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useLazyGetPollDetailQuery, type PollVoter } from '@/api/endpoints/messages'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { ATTENDANCE_COLORS, COLORS } from '@/base/theme'
import { useScope } from '@/session/scope'
import { Capitalised } from '@/ui/cards/Capitalised'
import { Card } from '@/ui/cards/Card'
import { IconLine } from '@/ui/cards/IconLine'
import { LabelRows } from '@/ui/cards/LabelRows'
import { StatTiles } from '@/ui/cards/StatTiles'
import { AppText } from '@/ui/controls/AppText'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import { FREE } from './polls'

/**
 * These fields are optional, and a tile whose value is absent stays in the strip with an empty
 * text.
 */
type Summary = { totVotes?: number; status?: string; pollFor?: Id }

/**
 * The position is the code that the poll stores in poll_for, so the order must not change: 0 reads
 * as students and 2 as both.
 */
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
  // NaN stands in for an absent value because Number(null) is 0, which would wrongly read as
  // students. Indexing with NaN gives undefined, and the tile stays empty.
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

/**
 * The name falls back to student when user is null or undefined. The type is that of the answer
 * rather than of the poll, so one list can mix Custom and Default rows.
 */
function PollDetailCard({ row }: CardProps<PollVoter>) {
  const value = (text?: string | null) => <Capitalised>{text}</Capitalised>
  return (
    <Card>
      <LabelRows
        rows={[
          ['name', value(row.user ?? row.student)],
          ['answer', value(row.answer)],
          ['type', value(num(row.type) === FREE ? 'Custom' : 'Default')],
        ]}
      />
      <IconLine icon="calendarRegularIcon" text={row.date} />
    </Card>
  )
}
