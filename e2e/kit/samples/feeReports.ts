/*
 * Samples for the fee history, fee details, wallet history and fee dashboard routes.
 */
import type { Samples } from '../sample'

const as = 'admin@demo.school'
/**
 * The same student's id is given as a number in id and as text in studentId.
 */
const item = { id: 1001, full_name: 'Aarav Patel', batch_detail: { name: '1-A' }, studentId: '1001' }

export const feeReports = {
  studentFeesHistory: { as, params: { item }, shows: 'Paid Amount' },
  studentFeesDetails: { as, params: { studentId: 1008 }, shows: 'Tuition' },
  feesStudent: { as: 'student', shows: 'Tuition' },
  studentWalletHistory: { as: 'student', shows: 'W1025' },
  feesDashboard: { as: 'head@demo.school', shows: 'Payment By' },
} satisfies Samples
