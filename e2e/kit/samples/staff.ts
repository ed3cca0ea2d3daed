import { hear, type Samples } from '../sample'

export const staff: Samples = {
  userForm: { as: 'admin@demo.school', params: { mode: 'edit', id: 35, updatePage: hear } },
  userDetail: { as: 'admin@demo.school', params: { id: 35 } },
  userDocuments: { as: 'admin@demo.school', params: { facultyId: 35 } },
  teacherAchievement: { as: 'admin@demo.school' },
  teacherAchievementForm: { as: 'admin@demo.school', params: { updatePage: hear } },
}
