/*
 * Samples for leave requests and for the permissions of users and roles, opened by a student or
 * the admin.
 */
import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
/**
 * The details route receives the whole record as a parameter. Its reject_reason is the text that
 * the sample expects on the screen, so the two must change together.
 */
const leaveDetails = {
  ...{ id: 1, leave_type: 'Sick leave', duration: 1, start_date: '2025-03-03', end_date: '2025-03-05', status: 2 },
  detail: 'Fever',
  reject_reason: 'Exams are held on these days',
  file_attachment: 'https://demo.school/a.pdf',
}

/**
 * The role's permissions appear only after a role is chosen, hence the two presses.
 */
export const leave = {
  leave: { as: 'student', shows: 'Family wedding' },
  addLeave: { as: 'student', params: { onRefresh: hear }, shows: 'Leave Type' },
  leaveDetails: { as: 'student', params: { leaveDetails }, shows: 'Exams are held on these days' },
  leaveTab: { as, shows: 'Family wedding' },
  leaveForm: { as, params: { id: 8, selectedTab: 1, updatePage: hear }, shows: 'Out of town' },
  facultyDetails: { as: 'student', shows: 'Avni Neel Joshi' },
  userList: { as, shows: 'Aarav Dhruv Desai' },
  userPermission: { as, params: { userid: 12 }, shows: 'Classwork' },
  rolePermission: { as, presses: ['Select Role', 'Teacher'], shows: 'Classwork' },
} satisfies Samples
