/*
 * Samples for collecting fees, wallets, receipts and expenses, all opened by the admin except the
 * student's own fees.
 */
import { hear, type Samples } from '../sample'

const as = 'admin@demo.school'
/**
 * The amounts have to agree: 800 less 0 paid and 0 discount leaves 800, which is also the sum that
 * the payment screen is expected to show.
 */
const owed = { totalfees: 800, paidFees: 0, discount: 0, remainingFees: 800 }

/**
 * Wallet history finds its student by the text S1001, while the fee screens take a plain number
 * such as 1001.
 */
export const fees = {
  collectFees: { as, params: { studentId: 1006, updatePage: hear }, shows: 'Admission' },
  wallet: { as, shows: 'Aarav Vivaan Patel' },
  walletHistory: { as, params: { stud_unique_id: 'S1001' }, shows: 'W1025' },
  addWallet: { as, params: { mode: 'create', updatePage: hear }, shows: 'Cheque' },
  teacherFees: { as, presses: ['Batch', '1-A', 'Apply'], shows: 'Aarav Vivaan Patel' },
  teacherPayFees: {
    as,
    params: { studentId: 1015, studentName: 'Krish Jay Vyas', ...owed, onRefreshData: hear },
    shows: '₹ 800',
  },
  teacherFeesDetails: { as, params: { studentId: 1001 }, shows: '₹ 20000' },
  fees: { as: 'student', shows: '₹ 20000' },
  feesReceipt: { as, shows: 'Aarav Vivaan Patel' },
  expense: { as, shows: 'Chalk and registers' },
  addExpense: { as, params: { onRefresh: hear }, shows: 'Select Vendor' },
  addVendor: { as, params: { getDropdownData: hear }, shows: 'Landmark' },
} satisfies Samples
