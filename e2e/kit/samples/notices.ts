import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'

export const notices: Samples = {
  notification: { as: 'student' },
  notice: { as, params: { type: 'notice' } },
  noticeShow: { as, params: { id: 3, type: 'notice' } },
  noticeForm: { as, params: { mode: 'edit', id: 3, type: 'notice', onRefresh: hear } },
  generalNotice: { as: 'student' },
  studentNoticeHistory: { as, params: { stuId: 1001 } },
  userNoticeHistory: { as, params: { id: 12 } },
}
