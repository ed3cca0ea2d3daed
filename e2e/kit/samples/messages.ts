/*
 * Samples for complaints, polls, chats and messages. Several pairs show one record from both
 * sides, such as the same complaint or chat seen by the admin and by the student.
 */
import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
/**
 * Passed to the two poll screens that take the question as a parameter, each under a different
 * key. Both go with poll 6.
 */
const title = 'When shall the fair begin?'

/**
 * Both complaint screens that take an id open number 1. The admin's chat list stays empty until a
 * type is picked, so its sample presses the menu and then Student.
 */
export const messages = {
  complain: { as, shows: 'The bus comes late' },
  studentComplain: { as: 'student', shows: 'The bus comes late' },
  complainForm: { as: 'student', params: { complainId: 1, updatePage: hear }, shows: 'The bus comes late' },
  complainThread: { as: 'student', params: { complainId: 1 }, shows: 'Is that from Monday?' },
  managePoll: { as, shows: 'Which sport do you like best?' },
  pollForm: { as, params: { mode: 'edit', pollId: 3 }, shows: 'In the evening' },
  votePoll: { as: 'student', params: { pollId: 6, showResult: 1 }, shows: 'In the evening' },
  pollResult: { as, params: { pollId: 6, pollTitle: title }, shows: 'At noon' },
  pollDetails: {
    as,
    params: { pollId: 6, displayTitle: title, totVotes: 5, status: 'Started', pollFor: 2 },
    shows: 'Yash Solanki',
  },
  chat: { as: 'student', params: { receiverId: 11, receiverName: 'The office' }, shows: 'May we bring a table?' },
  chatList: { as, shows: 'May we bring a table?' },
  chatListAdmin: { as, presses: ['Please Select Type', 'Student'], shows: 'Aarav Patel' },
  message: { as, shows: 'Select Template' },
  selectFaculty: { as, params: { onFacultySelect: hear }, shows: 'Avni Joshi' },
  messageHistory: { as, shows: 'the school will stay closed' },
} satisfies Samples
