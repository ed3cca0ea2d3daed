import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
const title = 'When shall the fair begin?'

export const messages: Samples = {
  complain: { as },
  studentComplain: { as: 'student' },
  complainForm: { as: 'student', params: { complainId: 1, updatePage: hear } },
  complainThread: { as: 'student', params: { complainId: 1 } },
  managePoll: { as },
  pollForm: { as, params: { mode: 'edit', pollId: 3 } },
  votePoll: { as: 'student', params: { pollId: 6, showResult: 1 } },
  pollResult: { as, params: { pollId: 6, pollTitle: title } },
  pollDetails: { as, params: { pollId: 6, displayTitle: title, totVotes: 5, status: 'Started', pollFor: 2 } },
  chat: { as: 'student', params: { receiverId: 11, receiverName: 'The office' } },
  chatList: { as },
  chatListAdmin: { as },
  message: { as },
  selectFaculty: { as, params: { onFacultySelect: hear } },
  messageHistory: { as },
}
