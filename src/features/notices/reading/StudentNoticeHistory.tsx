/*
 * Binds the shared history list to one student, whose id comes from the route as `stuId`. Two
 * kinds are passed, so school and class notices get a tab each.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import type { Id } from '@/base/people'
import { KIND } from '../kinds'
import { NoticeHistory } from './NoticeHistory'

export default function StudentNoticeHistory({ route }: StaticScreenProps<{ stuId: Id }>) {
  return (
    <NoticeHistory
      title="noticeHistory.stud_notice_history"
      userType="students"
      id={route.params.stuId}
      kinds={[
        { kind: KIND.school, title: 'notices.school' },
        { kind: KIND.classes, title: 'notices.class_notice' },
      ]}
    />
  )
}
