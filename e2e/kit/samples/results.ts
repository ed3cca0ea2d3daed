/*
 * Maps each result screen to the account that opens it, the params it receives and a text or
 * pattern that marks it as shown. The dates are worked out by dayjs when the module loads, so they
 * move with the day of the run.
 */
import dayjs from 'dayjs'
import type { Samples } from '../sample'

/**
 * Entries that open as the administrator use this as a shorthand property; the others write their
 * own account out.
 */
const as = 'admin@demo.school'

export const results = {
  upcomingExam: { as: 'student', shows: 'Mathematics test 4' },
  examReport: {
    as: 'student',
    params: { startD: dayjs().subtract(16, 'day').format('YYYY-MM-DD') },
    shows: 'Languages test 2',
  },
  resultList: {
    as: 'student',
    params: { examId: 101, totalMarks: 50, passingMarks: 17.5 },
    shows: 'Aarav Vivaan Patel',
  },
  monthlyReport: { as: 'student', shows: dayjs().format('MMMM YYYY') },
  studentOfMonth: { as: 'student', shows: 'Obtain Marks' },
  downloadMarksheet: { as: 'student', shows: 'Unit Tests' },
  studentRankList: { as: 'student', shows: 'Isha Rohan Shah' },
  marksheet: { as, shows: 'English test 1' },
  rankList: { as, presses: ['Show Filters', 'All Sections', 'Primary', 'Class', 'Class 1'], shows: 'Obtain Marks' },
  batchWiseMonthlyReport: { as, shows: 'Get Report' },
  studentGenderReport: { as, shows: 'Class : Class 1' },
  studentReport: { as: 'head@demo.school', shows: /Total No. of Students\W+[1-9]/ },
} satisfies Samples
