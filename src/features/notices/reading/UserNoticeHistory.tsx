/*
 * Binds the shared history list to one staff user by the route's `id`. With employee notices as
 * the single kind, no tabs are drawn.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import type { Id } from '@/base/people'
import { KIND } from '../kinds'
import { NoticeHistory } from './NoticeHistory'

export default function UserNoticeHistory({ route }: StaticScreenProps<{ id: Id }>) {
  return (
    <NoticeHistory
      title="noticeHistory.user_notice_history"
      userType="users"
      id={route.params.id}
      kinds={[{ kind: KIND.employees, title: 'notices.employee' }]}
    />
  )
}
