import type { ComplainComment, ComplainRecord } from '@/api/endpoints/messages'
import { isEmpty } from '@/api/errors'
import { columnsOf } from '@/api/paged'
import { DATE_FORMAT, wire } from '@/base/dates'
import { getFullName, sameId } from '@/base/format'
import type { Id, SessionUser } from '@/base/people'
import { COMPLAIN_PRIORITY, COMPLAIN_STATUS } from '@/base/tables'
import { PERIOD, STATUS } from '@/ui/filters/commonChips'
import type { FilterRule, ValuesOf } from '@/ui/filters/useFilters'
import { idsOf } from '@/ui/selection/useOptions'
import { timeOf } from '../moments'

export const PRIORITY_CHIP = {
  id: 'priority',
  name: 'complain.priority',
  title: 'complain.select_priority',
  items: COMPLAIN_PRIORITY,
} as const satisfies FilterRule
export const STATUS_CHIP = { ...STATUS, items: COMPLAIN_STATUS } as const satisfies FilterRule

const COLUMNS = columnsOf(['title', 'created_by_student.first_name', 'complain_for_user.first_name'], false)

export const complainQuery = ({
  priority,
  status,
  date,
}: ValuesOf<typeof PRIORITY_CHIP | typeof STATUS_CHIP | typeof PERIOD>) => ({
  start_date: wire(date?.startDate, DATE_FORMAT.DD_MM_YYYY),
  end_date: wire(date?.endDate, DATE_FORMAT.DD_MM_YYYY),
  priority: idsOf(priority),
  status: idsOf(status),
  type: 2 as const,
  columns: COLUMNS,
})

/** A student can only close and reopen, and only once staff have dealt with the concern. */
export const STUDENT_STATUSES = COMPLAIN_STATUS.slice(2)

export function statusRights({ status }: ComplainRecord, isStudent: boolean, mayChange: boolean) {
  if (!isStudent) return { canPress: mayChange, hasPen: mayChange }
  return { canPress: ![1, 2].includes(Number(status)), hasPen: [3, 4].includes(Number(status)) }
}

export type Comment = { id: Id; text: string; at: string; name: string; isOwnSide: boolean; isOwn: boolean }
export type CommentDay = { day: string; comments: Comment[] }
type Viewer = { isStudent: boolean; userId?: Id; user?: SessionUser }

/** Makes the record of a comment that was just posted. */
export const toComment = (comment: string, { user, userId, isStudent }: Viewer): ComplainComment => ({
  id: `posted ${Date.now()}`,
  comment,
  commenter_id: userId ?? '',
  created_at: wire(new Date(), DATE_FORMAT.YYYY_MM_DD_HH_MM_SS),
  [isStudent ? 'comment_from_student' : 'comment_from_user']: {
    first_name: user?.first_name ?? user?.stuFirstName,
    last_name: user?.last_name ?? user?.stuLastName,
  },
})

/**
 * The newest day comes first, because the thread is drawn from the bottom up. Within a day the oldest comment is first.
 */
export function groupComments(rows: ComplainComment[], viewer: Viewer): CommentDay[] {
  const days = new Map<string, Comment[]>()
  for (const row of [...rows].sort((one, other) => timeOf(one.created_at) - timeOf(other.created_at))) {
    // The side that didn't write comes as null or as an empty list.
    const [student, staff] = [row.comment_from_student, row.comment_from_user].map((one) => !isEmpty(one) && one)
    const writer = staff || student || undefined
    // Students and staff are numbered separately, so an id alone doesn't tell who wrote a comment.
    const isOwnSide = !!(viewer.isStudent ? student : staff)
    const day = wire(row.created_at)
    if (!days.has(day)) days.set(day, [])
    days.get(day)!.push({
      id: row.id,
      text: row.comment,
      at: row.created_at,
      name: getFullName(writer?.first_name, writer?.last_name),
      isOwnSide,
      isOwn: isOwnSide && sameId(row.commenter_id, viewer.userId),
    })
  }
  return [...days].map(([day, comments]) => ({ day, comments })).reverse()
}
