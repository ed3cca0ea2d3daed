import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
const item = { id: 1, first_name: 'Aarav', last_name: 'Desai', section: 'Primary', class: 'Class 1' }

export const inquiry: Samples = {
  inquiryDetails: { as },
  addInquiryDetails: { as, params: { mode: 'create', updatePage: hear } },
  details: { as, params: { inquiryId: 1 } },
  inquiryFollowUp: { as, params: { inquiry_id: 1, item } },
  inquiryFollowUpForm: { as, params: { mode: 'create', inquiry_id: 1, onRefresh: hear } },
  inquirySms: { as, params: { item: { inquiryId: 1, parentName: 'Dhruv' } } },
}
