import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
const leaveDetails = {
  ...{ id: 1, leave_type: 'Sick leave', duration: 1, start_date: '2025-03-03', end_date: '2025-03-05', status: 2 },
  ...{ detail: 'Fever', reject_reason: 'Exams are held on these days', file_attachment: 'https://demo.school/a.pdf' },
}

export const leave: Samples = {
  leave: { as: 'student' },
  addLeave: { as: 'student', params: { onRefresh: hear } },
  leaveDetails: { as: 'student', params: { leaveDetails } },
  leaveTab: { as },
  leaveForm: { as, params: { id: 8, selectedTab: 1, updatePage: hear } },
  facultyDetails: { as: 'student' },
  userList: { as },
  userPermission: { as, params: { userid: 12 } },
  rolePermission: { as },
}
