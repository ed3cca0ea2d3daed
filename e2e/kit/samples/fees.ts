import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
const owed = { totalfees: 800, paidFees: 0, discount: 0, remainingFees: 800 }

export const fees: Samples = {
  collectFees: { as, params: { studentId: 1006, updatePage: hear } },
  wallet: { as },
  walletHistory: { as, params: { stud_unique_id: 'S1001' } },
  addWallet: { as, params: { mode: 'create', updatePage: hear } },
  teacherFees: { as },
  teacherPayFees: { as, params: { studentId: 1015, studentName: 'Krish Jay Vyas', ...owed, onRefreshData: hear } },
  teacherFeesDetails: { as, params: { studentId: 1001 } },
  fees: { as: 'student' },
  feesReceipt: { as },
  expense: { as },
  addExpense: { as, params: { onRefresh: hear } },
  addVendor: { as, params: { getDropdownData: hear } },
}
