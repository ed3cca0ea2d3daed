/*
 * Samples for listing, adding and following up inquiries, all as the admin.
 */
import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
const item = { id: 1, first_name: 'Aarav', last_name: 'Desai', section: 'Primary', class: 'Class 1' }

/**
 * The follow-up list takes the inquiry's id and the item, and both must name inquiry 1. The text
 * expected of the SMS screen contains the parentName passed in its item.
 */
export const inquiry = {
  inquiryDetails: { as, shows: 'Aarav Dhruv Desai' },
  addInquiryDetails: { as, params: { mode: 'create', updatePage: hear }, shows: 'Previous Class' },
  details: { as, params: { inquiryId: 1 }, shows: 'Desai' },
  inquiryFollowUp: { as, params: { inquiry_id: 1, item }, shows: 'They will visit the school' },
  inquiryFollowUpForm: {
    as,
    params: { mode: 'create', inquiry_id: 1, onRefresh: hear },
    shows: 'Enter follow up message',
  },
  inquirySms: { as, params: { item: { inquiryId: 1, parentName: 'Dhruv' } }, shows: 'Dear Dhruv' },
} satisfies Samples
