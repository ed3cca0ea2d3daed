/*
 * Samples for the home, dashboard, profile and settings routes. None passes parameters, and the
 * satisfies check at the end would reject an entry whose route requires them.
 */
import type { Samples } from '../sample'

export const home = {
  home: { as: 'faculty@demo.school', shows: 'Quick Attendance' },
  studentDashboard: { as: 'student', shows: 'Mathematics test 4' },
  dashboard: { as: 'admin@demo.school', shows: 'Class 1 → 1-A' },
  settings: { as: 'student', shows: 'Aarav Vivaan Patel' },
  overview: { as: 'student', shows: 'Welcome to our school' },
  studentProfileDetail: { as: 'student', shows: 'Aarav Vivaan Patel' },
  changePassword: { as: 'student', shows: 'Current Password' },
  editUserProfile: { as: 'admin@demo.school', shows: 'admin@demo.school' },
} satisfies Samples
