/*
 * Describes staff screens as one administrator opens them. Three entries pass the number 35, so
 * the stored data must keep the expected name, mail and document under it.
 */
import { hear, type Samples } from '../sample'

export const staff = {
  userForm: { as: 'admin@demo.school', params: { mode: 'edit', id: 35, updatePage: hear }, shows: 'Riya' },
  userDetail: { as: 'admin@demo.school', params: { id: 35 }, shows: 'staff25@demo.school' },
  userDocuments: { as: 'admin@demo.school', params: { facultyId: 35 }, shows: 'Degree' },
  teacherAchievement: { as: 'admin@demo.school', shows: 'Teacher of the year' },
  teacherAchievementForm: { as: 'admin@demo.school', params: { updatePage: hear }, shows: 'Upload Image' },
} satisfies Samples
