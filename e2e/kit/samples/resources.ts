/*
 * Samples for homework, assignments, attachments, the teachers' diary and lesson planning. The
 * sign-in is written out in each entry, since four different ones are used. Entries with a form in
 * edit mode expect a text from the saved record, while the one in create mode expects the name of
 * a field.
 */
import { hear, type Samples } from '../sample'

/**
 * The student's attachment screen gets its files as parameters, so the expected answers.pdf comes
 * from the list given here. Callbacks are passed as hear, which records the answer for the screen
 * below.
 */
export const resources = {
  resourceListing: { as: 'faculty@demo.school', params: { type: 'homework' }, shows: 'Read pages 12 to 18' },
  resourceView: {
    as: 'faculty@demo.school',
    params: { id: 1, type: 'homework', onRefresh: hear },
    shows: 'Aarav Vivaan Patel',
  },
  resourceForm: {
    as: 'faculty@demo.school',
    params: { mode: 'edit', id: 7, type: 'homework', onRefresh: hear },
    shows: 'Sow five beans',
  },
  resource: { as: 'student', params: { type: 'homework' }, shows: 'Read pages 12 to 18' },
  sendResources: {
    as: 'family',
    params: { noteId: 2, type: 'assignment', isAllowToSubmit: true },
    shows: 'answers.pdf',
  },
  sendAttachments: { as: 'faculty@demo.school', shows: 'Attachment Title' },
  viewHomeworks: { as: 'faculty@demo.school', shows: 'Read pages 12 to 18' },
  viewAssignments: { as: 'faculty@demo.school', shows: 'Solve the exercises' },
  viewAttachmentDetails: { as: 'faculty@demo.school', params: { id: 2 }, shows: 'Aarav Vivaan Patel' },
  studentAttachment: {
    as: 'faculty@demo.school',
    params: { attachments: [{ attachment: 'work/answers.pdf', attachment_url: 'https://example.com/answers.pdf' }] },
    shows: 'answers.pdf',
  },
  teachersDiary: { as: 'admin@demo.school', shows: 'Magnets, first half' },
  teachersDiaryForm: {
    as: 'faculty@demo.school',
    params: { mode: 'create', onRefresh: hear },
    shows: 'Topic to Cover',
  },
  lessonPlanning: { as: 'admin@demo.school', shows: 'The water cycle' },
  lessonPlanningForm: {
    as: 'admin@demo.school',
    params: { mode: 'edit', id: 1, batchId: 1, onRefresh: hear },
    shows: 'Fractions',
  },
} satisfies Samples
