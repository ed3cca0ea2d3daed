import { make } from './people'
import { paper } from './paper'
import { narrow, page, type Routes, type School } from './routes'

const RECEIPT = { receipt_no: 'Receipt no.', payment_date: 'Date', amount: 'Amount', category: 'Paid for' }

const sum = (rows: { amount: number }[]) => rows.reduce((total, { amount }) => total + amount, 0)

/** Fee receipts. */
export function fees(school: School): Routes {
  const receipts = make(10, (i) => ({
    id: i + 1,
    receipt_no: `R${501 + i}`,
    payment_date: school.day(-30 * i),
    amount: 2500,
    category: i % 2 ? 'Transport' : 'Tuition',
  }))
  const receipt = (id: unknown) => paper('Fee receipt', narrow(receipts, { id }), RECEIPT)

  return {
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
