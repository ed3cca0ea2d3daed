import { memo } from 'react'
import type { RankListRow } from '@/api/endpoints/results'
import type { Id } from '@/base/people'
import { COLORS } from '@/base/theme'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import { TickBox } from '@/ui/controls/CheckBox'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import type { CardProps } from '@/ui/lists/PagedList'

export type Ticking = { ticked?: Id[]; onCheckPress?: (studentId: Id) => void }

/** The card gets only its own tick, so that a tick renders one card. */
export const RankRow = ({ row, ticked, onCheckPress }: CardProps<RankListRow, Ticking>) => (
  <StudentRankListCard item={row} isSelected={!!ticked?.includes(row.student_id)} onCheckPress={onCheckPress} />
)

type Props = Pick<Ticking, 'onCheckPress'> & { item: RankListRow; isSelected: boolean }

const StudentRankListCard = memo(function StudentRankListCard({ item, isSelected, onCheckPress }: Props) {
  const tick = onCheckPress && (
    <TickBox label={item.student_name} on={isSelected} onPress={() => onCheckPress(item.student_id)} />
  )
  const rank = (
    <AppText size={17} fontWeight="semiBold" color={COLORS.primary} style={{ lineHeight: 20 }}>
      {item.rank}
    </AppText>
  )
  return (
    <InfoCard
      lead={<UserAvatar uri={item.profile} height={44} width={44} />}
      title={`${item.student_rollno ? `(${item.student_rollno}) ` : ''}${item.student_name ?? ''}`}
      badge={tick}
      rows={[
        ['rank', rank],
        ['total_exam', item.total_exam],
        ['total_marks', item.total_marks],
        ['obtain_marks', item.total_obtain_marks],
        ['percentage', item.percentage],
      ]}
    />
  )
})
