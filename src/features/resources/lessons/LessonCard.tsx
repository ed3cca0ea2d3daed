/*
 * Draws the card of a lesson plan, and offers the same card to other records that belong to a
 * lesson. `LessonCard` adapts a list row to `LessonRecordCard` by passing the row as the lesson,
 * its topic as a labelled row, and its date. The caller supplies topics and date separately
 * because they may come from another record than the lesson.
 */
import type { LessonPlan } from '@/api/endpoints/resources'
import { showDate } from '@/base/dates'
import { sameId } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'
import type { LabelRow } from '@/ui/cards/LabelRows'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import type { CardProps } from '@/ui/lists/PagedList'

export const LessonCard = ({ row, index }: CardProps<LessonPlan>) => (
  <LessonRecordCard lesson={row} topics={[['lesson.topic', row.topic]]} date={row.date} index={index} hasAvatar />
)

type Props = {
  lesson: Pick<LessonPlan, 'creator' | 'class' | 'batch' | 'subject'>
  topics: LabelRow[]
  date: string
  index: number
  hasAvatar?: boolean
}

/** This card shows a lesson plan, or the diary entry that was written for one. */
export function LessonRecordCard({ lesson, topics, date, index, hasAvatar }: Props) {
  const styles = useLessonCardStyle()
  const say = useSay()
  const { user } = useAuthState()
  // The date follows the display format that comes with the user's access, not the format of the
  // stored text.
  const { DT_FORMAT } = useAccess()
  const { creator } = lesson

  // The signed-in user's own plans show a phrase in place of the name. A lesson without a creator
  // is allowed for.
  const author = (
    <AppText fontWeight="semiBold" color={COLORS.primary} style={styles.author}>
      {sameId(creator?.id, user?.id) ? say('lesson.created_by_you') : creator?.full_name}
    </AppText>
  )
  const day = <IconLine icon="calendarRegularIcon" text={showDate(date, DT_FORMAT)} />

  // Missing names are filtered out before joining, so a lesson with a class but no batch gets one
  // subtitle line and no blank second one.
  return (
    <Enter by="right" duration={700} index={index}>
      <InfoCard
        lead={hasAvatar && <UserAvatar uri={creator?.profile} gender={creator?.gender} width={70} height={70} />}
        title={author}
        subtitle={[lesson.class?.name, lesson.batch?.name].filter(Boolean).join('\n')}
        rows={[['subject', lesson.subject?.name], ...topics, ['date', day]]}
      />
    </Enter>
  )
}

const useLessonCardStyle = makeStyle(({ fs }) => ({
  author: { fontSize: fs(16) },
}))
