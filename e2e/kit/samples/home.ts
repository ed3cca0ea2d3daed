import type { Samples } from '../sample'

export const home: Samples = {
  home: { as: 'faculty@demo.school' },
  studentDashboard: { as: 'student' },
  dashboard: { as: 'admin@demo.school' },
  settings: { as: 'student' },
  overview: { as: 'student' },
  studentProfileDetail: { as: 'student' },
  changePassword: { as: 'student' },
  editUserProfile: { as: 'admin@demo.school' },
}
