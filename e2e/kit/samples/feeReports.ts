import type { Samples } from '../sample'

const as = 'admin@demo.school'
const item = { id: 1001, full_name: 'Aarav Patel', batch_detail: { name: '1-A' }, studentId: '1001' }

export const feeReports: Samples = {
  studentFeesHistory: { as, params: { item } },
  studentFeesDetails: { as, params: { studentId: 1008 } },
  feesStudent: { as: 'student' },
  studentWalletHistory: { as: 'student' },
  feesDashboard: { as: 'head@demo.school' },
}
