/*
 * Turns a notice's counters into rows for the card: students unless it is for employees, employees
 * unless it is for classes. Where a counter has two names, the second is read when the first is
 * missing or 0.
 */
import type { NoticeRecord } from '@/api/endpoints/notices'
import { num } from '@/base/format'
import { present } from '@/base/present'
import { KIND, kindOf } from '../kinds'

/**
 * Unread is derived and not read from the server: 30 students with 4 readers leave 26.
 */
const figures = (label: 'student' | 'employee', total: number, read: number) => ({
  label,
  total,
  read,
  unread: total - read,
})

/** Reads the counters of a notice's card. The server has two names for most of them. */
export const readersOf = (notice: NoticeRecord) =>
  present([
    kindOf(notice) !== KIND.employees &&
      figures(
        'student',
        num(notice.total_students),
        num(notice.student_status_count) || num(notice.student_viewers_count),
      ),
    kindOf(notice) !== KIND.classes &&
      figures(
        'employee',
        num(notice.total_users) || num(notice.total_faculty),
        num(notice.user_status_count) || num(notice.user_viewers_count),
      ),
  ])
