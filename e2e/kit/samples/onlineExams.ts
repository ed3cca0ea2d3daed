import { hear, type Samples } from '../sample'

const admin = 'admin@demo.school'

export const onlineExams: Samples = {
  onlineExam: { as: admin },
  addExam: { as: admin, params: { mode: 'edit', id: 25, onRefresh: hear } },
  selectChapter: { as: admin, params: { subjectId: 4, onChapterSelect: hear } },
  selectQuestion: { as: admin, params: { subject: 4, chapter: [41], onQuestionSelect: hear } },
  studentOnlineExam: { as: 'student' },
  examsToday: { as: 'student' },
  studentUpcomingExam: { as: 'student' },
  studentOnlineExamDetails: {
    as: 'student',
    params: { id: 21, start_time: '2020-01-01 09:00:00', end_time: '2099-01-01 09:00:00' },
  },
  studentOnlineExamQuestionList: { as: 'student', params: { id: 21 } },
  studentOnlineExamResult: { as: 'student', params: { id: 24, from: 'list' } },
  studentOnlineExamResultList: { as: 'student' },
  examPaper: { as: admin },
  examList: { as: admin, params: { subjectId: 4, batchId: 1, subjectName: 'Mathematics' } },
  addExamPaper: { as: admin },
}
