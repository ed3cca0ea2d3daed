/*
 * Draws one row of the ranks as a card, with a tick box where the screen supplies a tick store.
 * Each box subscribes to that store by itself and writes the toggled list of student ids back to
 * it.
 */
import { useSyncExternalStore } from 'react'
import type { RankListRow } from '@/api/endpoints/results'
import type { Store } from '@/base/createStore'
import { toggledId } from '@/base/format'
import type { Id } from '@/base/people'
import { COLORS } from '@/base/theme'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import { TickBox } from '@/ui/controls/CheckBox'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import type { CardProps } from '@/ui/lists/PagedList'

/** The ticked students are held outside the screen's state, so that a tick renders one box and not the screen. */
export type Ticks = Store<Id[]>

function Tick({ item: { student_id, student_name }, ticks }: { item: RankListRow; ticks: Ticks }) {
  // The snapshot is a boolean, so React renders this box again only when its own answer flips.
  // Ticking student 7 notifies the box of student 8 as well, but its `includes` still gives the
  // same value.
  const isOn = useSyncExternalStore(ticks.watch, () => ticks.get().includes(student_id))
  return (
    <TickBox label={{ text: student_name }} on={isOn} onPress={() => ticks.set(toggledId(ticks.get(), student_id))} />
  )
}

export function StudentRankListCard({ row: item, ticks }: CardProps<RankListRow, { ticks?: Ticks }>) {
  // The rank is passed as an element because it has its own size and colour, unlike the plain
  // values in the other rows.
  const rank = (
    <AppText size={17} fontWeight="semiBold" color={COLORS.primary} style={{ lineHeight: 20 }}>
      {item.rank}
    </AppText>
  )
  // A roll number of 12 and the name Asha give "(12) Asha"; without a roll number the brackets go
  // too, and a missing name leaves an empty string.
  return (
    <InfoCard
      lead={<UserAvatar uri={item.profile} height={44} width={44} />}
      title={`${item.student_rollno ? `(${item.student_rollno}) ` : ''}${item.student_name ?? ''}`}
      badge={ticks && <Tick item={item} ticks={ticks} />}
      rows={[
        ['rank', rank],
        ['total_exam', item.total_exam],
        ['total_marks', item.total_marks],
        ['obtain_marks', item.total_obtain_marks],
        ['percentage', item.percentage],
      ]}
    />
  )
}
