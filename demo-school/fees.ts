/*
 * Serves the fee form: finding a pupil, showing what is owed, and taking or editing a payment. The
 * figures come from the fee book, and the rules for discounts, settings and receipt modes from the
 * pupil's or the caller's branch. The form gets its amounts in rupees, grouped by month, and sends
 * them back under the same months and head ids. `collect` matches them to the open dues again and
 * checks them all before it changes the book. A payment is therefore either stored whole or
 * refused with the book as it was.
 */
import {
  BANKS,
  byMonth,
  dueRow,
  makeFeeBook,
  MODES,
  nameOf,
  ODD,
  paidOf,
  toPaise,
  toRupees,
  YEAR_MONTHS,
  type Due,
  type ReceiptRow,
} from './feeBook'
import { keepFile } from './files'
import { batches, classes, make, type Staff, type Student } from './people'
import {
  byId,
  DENIED,
  done,
  MOMENT,
  narrow,
  NOT_FOUND,
  refused,
  sum,
  type Call,
  type Routes,
  type School,
} from './routes'

/** The last quarter has only two months, so that May belongs to none. */
const QUARTERS = make(4, (i) => ({
  id: i + 1,
  name: `Quarter ${i + 1}`,
  months: YEAR_MONTHS.slice(0, 11).slice(i * 3, i * 3 + 3),
}))

/** Each branch has its own rules. `receiptModes` allows cancelling (1), deleting (2) and editing (3). */
export const FEE_RULES = [
  { discount_type: 0, receiptModes: [1, 2, 3], settings: {} },
  {
    discount_type: 1,
    receiptModes: [1],
    settings: { is_quarter_wise_fees: 1, allow_collect_fees_on_previous_fees: 1 },
  },
  { discount_type: 0, receiptModes: [1, 2, 3], settings: { is_remarks_required: 1, is_attachments_required: 1 } },
]

export function fees(school: School): Routes {
  const book = () => school.book(makeFeeBook)
  // Gives 1 for staff of role 1 and 0 for others, as the form expects a number and not a boolean.
  const backDateOf = (call: Call) => Number((school.caller(call) as Staff).role_id === 1)

  // Each figure here is worked out from the book at the time of the call, so a payment shows in
  // the next reply.
  function detailsOf(student: Student, call: Call) {
    const standing = book().standingOf(student)
    const totals = book().totalsOf(student)
    const arrears = book().arrearsOf(student)
    const { discount_type, settings } = FEE_RULES[student.branch_id - 1]!
    // Heads are grouped by name, not by id, so two heads called "Activity" with 400 and 500 rupees
    // appear as one with 900. The `Set` keeps the order in which the names first occur.
    const heads = [...new Set(standing.map(({ due }) => nameOf(due)))].map((type_name) => {
      const own = standing.filter(({ due }) => nameOf(due) === type_name)
      return {
        category: { type_name },
        amount: toRupees(sum(own, ({ due }) => due.amount)),
        category_wise_discount_amount: toRupees(sum(own, ({ discount }) => discount)),
        category_wise_remaining_fees: toRupees(sum(own, ({ remaining }) => remaining)),
      }
    })
    // The receipt number is only a proposal and isn't reserved. Settled dues are left out of the
    // months, but still count in the totals.
    return {
      receipt_no: book().nextNumber(),
      ...byMonth(standing.filter(({ remaining }) => remaining > 0).map(dueRow)),
      monthIndex: Object.fromEntries(YEAR_MONTHS.map((month, i) => [month, i])),
      quarters: QUARTERS,
      collect_fees_settings: settings,
      discount_type,
      zero_fee_receipt: 0,
      permission: { back_date: backDateOf(call), payment_mode: MODES.map(({ id }) => id) },
      previous_year_fees: arrears.length
        ? Object.fromEntries(arrears.map(({ year, amount }) => [year, toRupees(amount)]))
        : [],
      total_fees: {
        total_fees: toRupees(totals.total),
        paid_fees: toRupees(totals.paid),
        remaining_fees: toRupees(totals.remaining),
        discount_on_fees: toRupees(totals.discount),
        category_wise: heads,
      },
      academicYear: { year: school.years[0]!.year },
      all_time_category_wise_remaining_fees: {
        grand_total_remaining: toRupees(totals.remaining + sum(arrears, ({ amount }) => amount)),
        current_year_remaining_amount: toRupees(totals.remaining),
        current_year_remaining: {
          categories: heads
            .filter((head) => head.category_wise_remaining_fees)
            .map((head) => ({ category: head.category, remaining_fees: head.category_wise_remaining_fees })),
        },
        previous_years_remaining: arrears.map(({ year, head, amount }) => ({
          year,
          categories: [{ category: head, remaining_fees: toRupees(amount) }],
        })),
      },
    }
  }

  function collect(call: Call) {
    const { body } = call
    if (!school.may(call, 'finance_collect_fees', body.edit ? 'update' : 'create')) return DENIED
    const student = byId(school.students, body.student_id)
    // An edit names its receipt by number and group id, both of which `find` reads from the body.
    const edited = body.edit ? book().find(body) : undefined
    if (!student || (body.edit && !edited)) return NOT_FOUND
    // Cancelled receipts count here too, so their numbers can't be used again. An edit skips this
    // test, since its own number is naturally in the book.
    if (!edited && book().receipts.some((one) => one.receipt_no === body.receipt_no))
      return refused('This receipt number has been used already')

    // The form sends amounts under the head's id. Late fees have no head and share one fixed key.
    const keyOf = (due: Due) => due.head?.id ?? 'late_fees'
    const rows: ReceiptRow[] = []
    // The receipt being edited is left out of the standing. Otherwise its own payment would lower
    // what remains, and saving it unchanged could be refused.
    for (const { due, remaining, autoLeft } of book().standingOf(student, edited)) {
      // A due that the form didn't send gives 0. For June's tuition the figure is `fees.June[1]`,
      // so 1000 there becomes 100000 paise.
      const amount = toPaise((due.month ? body.fees?.[due.month] : body.onetime_fees)?.[keyOf(due)])
      const discount = toPaise((due.month ? body.discount?.[due.month] : body.onetime_discount)?.[keyOf(due)])
      if (amount > remaining) return refused('An amount is above its due')
      // The automatic discount can't exceed the amount: with 10000 left and an amount of 4000,
      // 4000 is used and 6000 stays for later. Dues without an amount get no row.
      if (amount > 0) rows.push({ due, amount, discount, auto: Math.min(autoLeft, amount) })
    }
    // The total is what the payer hands over, after both discounts. Rows of 150000 paise with
    // 20000 discount need a total of 1300 rupees.
    if (paidOf({ rows }) !== toPaise(body.total_amount)) return refused('The total differs from its rows')

    const { receipt_no, payment_date, remarks = '', discount_by_id, payOnDate, cheque, upi_id } = body
    const others = { card_detail: body.card, fees_bank_detail: body.bank, other_payment_detail: body.other_payment }
    const details = { cheque, upi_id, ...others }
    const fields = { rows, payment_date, remarks, discount_by_id, payOnDate, details, mode: Number(body.payment_mode) }
    const { full_name } = school.caller(call)
    // An edit changes the existing object, so its id, number and first cashier stay. Those who
    // hold the receipt, such as the book's list, see the new rows.
    const receipt = edited
      ? Object.assign(edited, fields)
      : book().add(student, { ...fields, receipt_no, taken_by: full_name })
    const updated_at = school.day(0, MOMENT)
    // Only edits leave a history entry, signed with the name of the caller.
    edited?.edits.push({ receipt_no, updated_at, user: { full_name }, reason: body.reason })

    const upload = body.attachments?.[0]
    const file_url = keepFile(school, upload)
    // A stored upload replaces the whole list of attachments. If there is no file address, the
    // receipt keeps those it has.
    if (file_url)
      receipt.attachments = [
        { id: receipt.group_id, file_url, file_name: upload.name, file_type: upload.name.split('.').pop() },
      ]
    // The pupil is told about a new payment, not about a correction.
    if (!edited) school.notify(student, 'Fees', {}, `Fees of ₹ ${body.total_amount} received`)
    return done(edited ? 'Fees updated successfully' : 'Fees collected successfully')
  }

  return {
    'POST v1/api/studentFilter/:branch': (call) => {
      if (call.person?.kind !== 'staff') return DENIED
      const text = String(call.body.input ?? '').toLowerCase()
      const rooms = narrow(classes, { section_id: call.body.section_id })
      const found = narrow(school.students, { branch_id: call.params.branch, class_id: rooms }).filter((one) =>
        `${one.full_name} ${one.gr_number}`.toLowerCase().includes(text),
      )
      // At most 30 matches are sent. One sample pupil is shown without a number, so the form can
      // be tried with a null there.
      const data = found.slice(0, 30).map(({ id, unique_id, full_name, batch_id, gr_number }) => ({
        id,
        unique_id,
        full_name,
        batch: [{ name: byId(batches, batch_id)?.name }],
        studentId: id === ODD.noGrNumber ? null : gr_number,
      }))
      return { status: true, data }
    },
    'POST v1/api/fees/get-permissions-list': (call) => ({
      status: true,
      data: {
        bank_names: BANKS,
        payment_modes: MODES,
        receipt_mode: FEE_RULES[school.branchOf(call) - 1]?.receiptModes.map((id) => ({ id })),
        back_date: backDateOf(call),
      },
    }),
    'POST v1/api/fees/get-fees-details': (call) => {
      const student = byId(school.students, call.body.student_id)
      // Pupils may see only their own fees. This also denies a pupil who asks for an unknown id,
      // before the test for a missing pupil.
      if (call.person?.kind === 'student' && school.caller(call) !== student) return DENIED
      return student ? { status: true, data: detailsOf(student, call) } : NOT_FOUND
    },
    'POST v1/api/fees/collect-fees': collect,
  }
}
