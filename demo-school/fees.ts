import { batches, branches, make, type Student } from './people'
import { paper } from './paper'
import { during, narrow, nested, page, type Call, type Routes } from './routes'
import type { School } from './school'

const ENTRIES = { receipt_no: 'Receipt no.', date: 'Date', type: 'Type', amount: 'Amount', note: 'Note' }
const RECEIPT = { receipt_no: 'Receipt no.', payment_date: 'Date', amount: 'Amount', category: 'Paid for' }

const sum = (rows: { amount: number }[]) => rows.reduce((total, { amount }) => total + amount, 0)

/** Fee receipts, and wallets with their entries. */
export function fees(school: School): Routes {
  const makeWallet = (student: Student, i: number) => {
    const batch = batches[student.batch_id - 1]!
    let balance = 0
    const entries = make(25 - i, (n) => {
      const type = n % 4 ? 'dr' : 'cr'
      const amount = n % 4 ? 20 + ((i + n) % 5) * 10 : 250
      balance += type === 'cr' ? amount : -amount
      return {
        id: i * 100 + n + 1,
        receipt_no: `W${1000 + i * 100 + n}`,
        date: school.day(n - 30),
        type,
        amount,
        existing_amount: balance,
        note: type === 'cr' ? 'Paid in by the parents' : ['Canteen', 'Stationery', 'Excursion'][n % 3],
        is_cancelled: 0,
      }
    })
    return {
      id: i + 1,
      student_id: student.id,
      student_unique_id: student.unique_id,
      student_name: student.full_name,
      class_id: student.class_id,
      batch_id: student.batch_id,
      class_name: batch.name,
      status: Number(i % 6 !== 5),
      entries,
    }
  }
  const wallets = school.students.slice(0, 20).map(makeWallet)

  function totals({ entries }: { entries: (typeof wallets)[number]['entries'] }) {
    const valid = entries.filter((entry) => !entry.is_cancelled)
    const credited = sum(valid.filter(({ type }) => type === 'cr'))
    const debited = sum(valid.filter(({ type }) => type === 'dr'))
    return { amount: credited - debited, credited, debited }
  }
  const entriesOf = ({ student_unique_id, start_date, end_date }: Call['body']) => {
    const wallet = wallets.find((row) => row.student_unique_id === student_unique_id)
    return during(wallet?.entries ?? [], 'date', start_date, end_date)
  }

  const receipts = make(10, (i) => ({
    id: i + 1,
    receipt_no: `R${501 + i}`,
    payment_date: school.day(-30 * i),
    amount: 2500,
    category: i % 2 ? 'Transport' : 'Tuition',
  }))
  const receipt = (id: unknown) => paper('Fee receipt', narrow(receipts, { id }), RECEIPT)

  return {
    'POST v1/api/wallet-datatable': (call) => {
      const { class_id, batch_id, student_id, status } = call.body
      const rows = narrow(wallets, { class_id, batch_id, student_id, status }).map(({ entries, ...row }) => {
        const { amount, credited, debited } = totals({ entries })
        return { ...row, amount, credited_amount: credited, debited_amount: debited }
      })
      const { amount, credited, debited } = totals({ entries: wallets.flatMap((wallet) => wallet.entries) })
      return {
        ...page(rows, call, ['student_name', 'class_name']),
        activeWallets: wallets.filter((row) => row.status).length,
        inActiveWallets: wallets.filter((row) => !row.status).length,
        totalAmount: amount,
        creditedAmount: credited,
        debitedAmount: debited,
      }
    },
    'POST v1/api/wallet-history-datatable': (call) => {
      const student = school.students.find(({ unique_id }) => unique_id === call.body.student_unique_id)!
      const { amount, credited, debited } = totals({ entries: entriesOf(call.body) })
      return {
        ...nested(page(entriesOf(call.body), call, ['receipt_no', 'note', 'amount'])),
        student_name: student.full_name,
        branch: branches[student.branch_id - 1]!.name,
        class: batches[student.batch_id - 1]!.name,
        amount,
        creditedAmount: credited,
        debitedAmount: debited,
      }
    },
    'POST v1/api/wallet-history-datatable/pdf': ({ body }) => paper('Wallet history', entriesOf(body), ENTRIES),
    'POST v1/api/wallet-receipt': ({ body }) => {
      const entries = wallets.flatMap((wallet) => wallet.entries)
      return paper('Wallet receipt', narrow(entries, { id: body.wallet_history_id }), ENTRIES)
    },

    'POST v1/api/student/receipt/list': (call) => page(receipts, call, ['receipt_no']),
    'POST v1/api/student/receipt-download': ({ body }) => receipt(body.fees_id),
    'GET v1/api/fees/get-receipt-details/:id': ({ params }) => receipt(params.id),
    'POST v1/api/fees/fees-receipt': ({ body }) =>
      paper('Fee receipt', narrow(receipts, { receipt_no: body.receipt_no }), RECEIPT),

    // the older interface
    'POST studentapi/studentfees': () => ({
      feesdetails: {
        addmissionDate: { date: school.day(-400) },
        feesData: {
          totalFees: 32000,
          discount: 2000,
          paidFees: sum(receipts),
          installment: receipts.map(({ payment_date, amount }) => ({ paymentDate: { date: payment_date }, amount })),
        },
        payOnDate: { date: school.day(20) },
      },
    }),
  }
}
