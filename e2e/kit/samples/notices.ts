/*
 * Samples for notices and their history, where each admin entry passes the type or the id that its
 * screen needs.
 */
import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'

/**
 * The view and the edit form both open notice 3, so a change to that record affects both expected
 * texts.
 */
export const notices = {
  notification: { as: 'student', shows: 'there is something new for you' },
  notice: { as, params: { type: 'notice' }, shows: 'white shoes' },
  noticeShow: { as, params: { id: 3, type: 'notice' }, shows: 'Aarav Vivaan Patel' },
  noticeForm: {
    as,
    params: { mode: 'edit', id: 3, type: 'notice', onRefresh: hear },
    shows: 'Visit to the science museum',
  },
  generalNotice: { as: 'student', shows: 'Winter timings' },
  studentNoticeHistory: { as, params: { stuId: 1001 }, shows: 'white shoes' },
  userNoticeHistory: { as, params: { id: 12 }, shows: 'Staff meeting' },
} satisfies Samples
