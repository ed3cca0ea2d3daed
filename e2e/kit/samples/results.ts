import dayjs from 'dayjs'
import type { Samples } from '../sample'

const as = 'admin@demo.school'

export const results: Samples = {
  upcomingExam: { as: 'student' },
  examReport: { as: 'student', params: { startD: dayjs().subtract(20, 'day').format('YYYY-MM-DD') } },
  resultList: { as: 'student', params: { examId: 101, totalMarks: 50, passingMarks: 17.5 } },
  monthlyReport: { as: 'student' },
  studentOfMonth: { as: 'student' },
  downloadMarksheet: { as: 'student' },
  studentRankList: { as: 'student' },
  marksheet: { as },
  rankList: { as },
  batchWiseMonthlyReport: { as },
  studentGenderReport: { as },
  studentReport: { as: 'head@demo.school' },
}
