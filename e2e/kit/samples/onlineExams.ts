/*
 * Samples for making online exams, taking them and reading their results. The admin's name is a
 * constant used by key, because student entries are mixed in throughout.
 */
import { hear, type Samples } from '../sample'

const admin = 'admin@demo.school'

/**
 * Chapter 41 is passed with subject 4, the subject whose chapters the entry before it lists. The
 * details sample runs from 2020 to 2099, so the current time falls inside the exam's hours on any
 * run until then. Exams 21, 24 and 25 are different records, so their ids can't be swapped.
 */
export const onlineExams = {
  onlineExam: { as: admin, shows: 'First Test' },
  addExam: { as: admin, params: { mode: 'edit', id: 25, onRefresh: hear }, shows: 'Unit Revision' },
  selectChapter: { as: admin, params: { subjectId: 4, onChapterSelect: hear }, shows: 'Measures' },
  selectQuestion: {
    as: admin,
    params: { subject: 4, chapter: [41], onQuestionSelect: hear },
    shows: 'Is the pH of pure water 7?',
  },
  studentOnlineExam: { as: 'student', shows: 'Measures Quiz' },
  examsToday: { as: 'student', shows: 'Measures Quiz' },
  studentUpcomingExam: { as: 'student', shows: 'Unit Revision' },
  studentOnlineExamDetails: {
    as: 'student',
    params: { id: 21, start_time: '2020-01-01 09:00:00', end_time: '2099-01-01 09:00:00' },
    shows: 'Measures Quiz',
  },
  studentOnlineExamQuestionList: { as: 'student', params: { id: 21 }, shows: 'Which sign stands for a millimetre?' },
  studentOnlineExamResult: { as: 'student', params: { id: 24, from: 'list' }, shows: 'Science' },
  studentOnlineExamResultList: { as: 'student', shows: 'First Test' },
  examPaper: { as: admin, shows: 'Science' },
  examList: { as: admin, params: { subjectId: 4, batchId: 1, subjectName: 'Mathematics' }, shows: 'Unit test' },
  addExamPaper: { as: admin, shows: 'Select Exam Type' },
} satisfies Samples
