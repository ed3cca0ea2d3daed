import { hear, type Samples } from '../sample'

export const resources: Samples = {
  resourceListing: { as: 'faculty@demo.school', params: { type: 'homework' } },
  resourceView: { as: 'faculty@demo.school', params: { id: 1, type: 'homework', onRefresh: hear } },
  resourceForm: { as: 'faculty@demo.school', params: { mode: 'edit', id: 7, type: 'homework', onRefresh: hear } },
  resource: { as: 'student', params: { type: 'homework' } },
  sendResources: { as: 'student', params: { noteId: 1, type: 'homework', isAllowToSubmit: true } },
  sendAttachments: { as: 'faculty@demo.school' },
  viewHomeworks: { as: 'faculty@demo.school' },
  viewAssignments: { as: 'faculty@demo.school' },
  viewAttachmentDetails: { as: 'faculty@demo.school', params: { id: 2 } },
  studentAttachment: {
    as: 'faculty@demo.school',
    params: { attachments: [{ attachment: 'work/answers.pdf', attachment_url: 'https://example.com/answers.pdf' }] },
  },
  teachersDiary: { as: 'admin@demo.school' },
  teachersDiaryForm: { as: 'faculty@demo.school', params: { mode: 'create', onRefresh: hear } },
  lessonPlanning: { as: 'admin@demo.school' },
  lessonPlanningForm: { as: 'admin@demo.school', params: { mode: 'edit', id: 1, batchId: 1, onRefresh: hear } },
}
