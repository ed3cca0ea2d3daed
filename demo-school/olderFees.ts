/*
 * Answers the older fee screens, and a few newer receipt routes, from the shared fee book. The
 * book's amounts are in paise and the replies are in rupees, so figures are converted on the way
 * in and out. Reading goes through figuresOf for totals and accountOf for one student's account
 * with payments. Paying spreads one sum over the student's open dues and adds a single receipt to
 * the book, which later reads then include.
 */
import { makeFeeBook, nameOf, ODD, paidOf, toPaise, toRupees, type Receipt, type ReceiptRow } from './feeBook'
import { paper } from './paper'
import type { Student } from './people'
import {
  byId,
  dayOf,
  DENIED,
  done,
  narrow,
  NOT_FOUND,
  page,
  refused,
  sum,
  type Call,
  type Routes,
  type School,
} from './routes'

const COLUMNS = { receipt_no: 'Receipt no.', payment_date: 'Date', student_name: 'Student', fees_amount: 'Amount' }
/** This maps each payment mode of the older API to the fee book's mode. */
const OLDER_MODES = [2, 1, 3, 4, 5]

/**
 * The keys receipt_no, payment_date, student_name and fees_amount must match COLUMNS, as print
 * hands over both together.
 */
const listRow = (receipt: Receipt) => ({
  fees_id: receipt.id,
  receipt_no: receipt.receipt_no,
  payment_date: receipt.payment_date,
  fees_amount: toRupees(paidOf(receipt)),
  student_name: receipt.student.full_name,
  roll_no: receipt.student.rollno,
  gr_no: receipt.student.gr_number,
})

/** The older screens use the same fee book. Staff send no token to the older API, so it checks no rights. */
export function olderFees(school: School): Routes {
  const book = () => school.book(makeFeeBook)
  const validOf = (student: Student) => narrow(book().receiptsOf(student), { is_cancelled: 0 })
  const admission = { date: `${school.day(-400)} 00:00:00.000000` }
  const payOnDate = { date: `${school.day(20)} 00:00:00.000000` }

  function figuresOf(students: Student[]) {
    // totalsOf is passed on its own, without its book, so it must work without relying on this.
    // The sums are made in paise and converted once at the end.
    const all = students.map(book().totalsOf)
    const of = (key: keyof (typeof all)[number]) => toRupees(sum(all, (one) => one[key]))
    return { totalfees: of('total'), paidfees: of('paid'), remaingfees: of('remaining'), discount: of('discount') }
  }

  function accountOf(student: Student) {
    const { totalfees, paidfees, remaingfees, discount } = figuresOf([student])
    const payments = validOf(student).map((receipt) => ({
      paymentDate: { date: receipt.payment_date },
      paymentMode: OLDER_MODES.indexOf(receipt.mode),
      chequeno: receipt.details.cheque?.cheque_no,
      amount: toRupees(paidOf(receipt)),
    }))
    return { totalFees: totalfees, paidFees: paidfees, remainingFees: remaingfees, discount, payments }
  }

  function print(call: Call, id: unknown) {
    const receipt = byId(book().receipts, id)
    if (!receipt) return NOT_FOUND
    // Students may print their own receipts; anyone else needs the download right.
    if (school.caller(call) !== receipt.student && !school.may(call, 'finance_fees', 'download')) return DENIED
    return paper('Fee receipt', [listRow(receipt)], COLUMNS)
  }

  /** The older form names months, not dues, so the money goes to the open dues of those months first. */
  function pay(call: Call) {
    const { body } = call
    const student = byId(school.students, body.studentId)
    if (!student) return NOT_FOUND
    // The receipts are not narrowed here, so the number of a cancelled receipt can't be used again
    // either.
    if (book().receipts.some((one) => one.receipt_no === body.receiptNo))
      return refused('This receipt number has been used already')

    const mapOf = <Value>(text: string | null): Record<string, Value> => JSON.parse(text ?? '{}')
    // Just the month names matter, not the amounts beside them. Merging the two maps leaves each
    // month once.
    const months = Object.keys({ ...mapOf(body.monthlyfees), ...mapOf(body.category) })
    const discounts = Object.values(mapOf<Record<string, number>>(body.discountCategory)).flatMap((heads) =>
      Object.values(heads),
    )
    // The general discount and those listed by category form one sum, which is then spread over
    // the dues.
    let discountLeft = toPaise(discounts.reduce((total, one) => total + one, body.discount ?? 0))
    // A due is settled by money and discount together. Paying 900 with a discount of 100 covers
    // 1000: with open dues of 600 and 400, the first row has amount 600 and discount 100, the
    // second amount 400 and discount 0.
    let left = toPaise(body.payment_amount) + discountLeft
    const isNamed = (month = '') => Number(months.includes(month))
    const open = book().standingOf(student)
    const rows: ReceiptRow[] = []
    // Dues of the named months come first. The sort is stable, so within both groups the order
    // from standingOf stays.
    for (const { due, remaining } of open.sort((a, b) => isNamed(b.due.month) - isNamed(a.due.month))) {
      const amount = Math.min(left, remaining)
      const discount = Math.min(discountLeft, amount)
      if (amount > 0) rows.push({ due, amount, discount, auto: 0 })
      left -= amount
      discountLeft -= discount
    }
    // Money left after all the open dues means an overpayment. Both refusals come before the book
    // is changed, so a refused payment leaves nothing behind.
    if (left > 0) return refused('An amount is above its due')
    if (!rows.length) return refused('Nothing has been paid')

    // Cheque details are kept for older mode 0 alone.
    book().add(student, {
      ...{ rows, receipt_no: body.receiptNo, remarks: body.remarks, payment_date: dayOf(body.payment_date) },
      mode: OLDER_MODES[body.paymentMode],
      details: body.paymentMode === 0 ? { cheque: { cheque_no: String(body.cheque_no) } } : {},
    })
    school.notify(student, 'Fees', {}, `Fees of ₹ ${body.payment_amount} received`)
    return done('Fees paid successfully')
  }

  return {
    'POST v1/api/student/receipt/list': (call) =>
      page(validOf(school.caller(call) as Student).map(listRow), call, ['receipt_no']),
    'POST v1/api/student/receipt-download': (call) => print(call, call.body.fees_id),
    'GET v1/api/fees/get-receipt-details/:id': (call) => print(call, call.params.id),
    'POST v1/api/fees/receipt/list': (call) => {
      if (!school.may(call, 'finance_fees')) return DENIED
      const { page: number, length } = call.body
      // reverse works in place, so this relies on narrow giving back a list of its own and not the
      // book's array. The page is cut afterwards, which puts the receipts added last on page 1.
      const all = narrow(book().receipts, { branch_id: school.branchOf(call), is_cancelled: 0 }).reverse()
      return { data: { data: all.slice((number - 1) * length, number * length).map(listRow), total: all.length } }
    },
    'POST v1/api/view/fees/receipt-no': (call) => {
      if (!school.may(call, 'finance_fees', 'delete')) return DENIED
      const receipt = byId(book().receipts, call.body.id)
      if (!receipt) return refused('There is no such receipt')
      book().delete(receipt)
      return done('Receipt deleted', true)
    },

    'POST studentapi/studentfees': ({ body }) => {
      const student = byId(school.students, body.studentId)
      // An unknown student gets an empty object here, not NOT_FOUND as in the details route below.
      if (!student) return {}
      const { payments, ...account } = accountOf(student)
      return { feesdetails: { addmissionDate: admission, feesData: { ...account, installment: payments }, payOnDate } }
    },
    'POST api/studentfeeshistories': (call) => {
      const students = narrow(school.students, { batch_id: call.body.batchId, branch_id: school.branchOf(call) })
      const studentfeeslist = students.map((one) => ({
        ...{ id: one.id, firstname: one.first, middleName: one.middle, lastname: one.last, rollno: one.rollno },
        ...figuresOf([one]),
        duedate: school.day(20, 'DD-MM-YYYY'),
      }))
      // The same four figures appear twice: summed over the whole batch at the top, and for one
      // student in each row.
      return { ...figuresOf(students), studentfeeslist }
    },
    'POST api/studentfeesdetails': ({ body }) => {
      const student = byId(school.students, body.studentId)
      if (!student) return NOT_FOUND
      const { payments, ...account } = accountOf(student)
      const open = book().standingOf(student)
      // The form offers dues that have a month and are still open. A due without a month is not
      // listed, though pay can still put money on it after the named ones. lastReceiptNo carries
      // the book's next number.
      return {
        feestype: Number(student.id === ODD.itemised),
        forMonthlyFees: open
          .filter(({ due, remaining }) => due.month && remaining > 0)
          .map(({ due, remaining }) => ({
            ...{ id: due.id, month_name: due.month, typeName: nameOf(due), amount: toRupees(remaining) },
            type: due.head?.id === 1 ? 'monthly_fees' : 'category_fees',
          })),
        lastReceiptNo: book().nextNumber(),
        studentFeesDetails: { ...account, createAt: admission, payOnDate },
        paidDetail: payments,
      }
    },
    'POST api/collectstudentfees': pay,
  }
}
