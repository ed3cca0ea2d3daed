/*
 * Serves the receipts already issued and the finance report over them. The receipt routes go
 * through `onReceipt`, which finds the receipt, checks the caller, branch and mode, and only then
 * runs the route's own step; the history route makes its own checks, as it names a pupil. For the
 * report, receipts, open dues, wallets, refunds and expenses are first brought into one common
 * shape, `Item`. `byBranch` then filters and groups these items, and `totals` and `byMode` shape
 * the groups into replies. Amounts stay in paise until they are totalled.
 */
import { makeExpenses } from './expenses'
import { discountOf, makeFeeBook, MODES, nameOf, paidOf, toPaise, toRupees, type Receipt } from './feeBook'
import { FEE_RULES } from './fees'
import { paper } from './paper'
import { branches, make, type Staff } from './people'
import { byId, DENIED, done, during, narrow, NOT_FOUND, refused, remove, sum } from './routes'
import type { Call, Flag, Routes, School } from './routes'
import { makeWallets, totalsOf } from './wallets'

const RIGHT = 'finance_collect_fees'
/**
 * These numbers must match those in `receiptModes` of `FEE_RULES`, which decide what a branch
 * allows.
 */
const [CANCEL, DELETE, EDIT] = [1, 2, 3]

/**
 * A monthly due reads like "Tuition (June)", and one without a month just like "Admission".
 */
const headOf = ({ due }: Receipt['rows'][number]) => (due.month ? `${nameOf(due)} (${due.month})` : nameOf(due))

/**
 * The total is sent as text with two decimals, so 130000 paise become "1300.00", while the
 * discount stays a number.
 */
const listRow = (receipt: Receipt) => ({
  receipt_no: receipt.receipt_no,
  group_id: receipt.group_id,
  payment_date: receipt.payment_date,
  total_amount: toRupees(paidOf(receipt)).toFixed(2),
  discount: toRupees(discountOf(receipt)),
  taken_by: receipt.taken_by,
  payment_mode: MODES[receipt.mode - 1],
  category_names: receipt.rows.map(headOf).join(', '),
  is_cancelled: receipt.is_cancelled,
  fees_edit_history: receipt.edits,
})

export function feeReceipts(school: School): Routes {
  const book = () => school.book(makeFeeBook)

  /** Builds a route for the receipt that the request names. Its branch must allow the receipt mode `mode`. */
  const onReceipt = (call: Call, flag: Flag, mode: number | undefined, answer: (receipt: Receipt) => unknown) => {
    const receipt = book().find(call.body)
    if (!receipt) return NOT_FOUND
    // Pupils may download their own receipts without the finance right. The comparison is by
    // identity with the pupil object that the receipt holds.
    const isOwnDownload = flag === 'download' && school.caller(call) === receipt.student
    // Staff need the right with this flag and must also be working in the branch of the receipt.
    const mayAct = school.may(call, RIGHT, flag) && school.branchOf(call) === receipt.branch_id
    // Without a mode there is no branch rule to meet. Branch 2 lists only mode 1, so deleting a
    // receipt there is denied even to staff with the right.
    const isAllowed = !mode || FEE_RULES[receipt.branch_id - 1]!.receiptModes.includes(mode)
    return (isOwnDownload || mayAct) && isAllowed ? answer(receipt) : DENIED
  }

  return {
    'POST v1/api/fees/fees-history': (call) => {
      const student = byId(school.students, call.body.student_id)
      // Pupils may read their own history; other callers need the finance right.
      if (school.caller(call) !== student && !school.may(call, RIGHT)) return DENIED
      if (!student) return NOT_FOUND
      const receipts = narrow(book().receiptsOf(student), { academic_year_id: call.body.academic_year_id })
      return { status: true, data: receipts.map(listRow) }
    },
    'POST v1/api/fees/fees-edit': (call) =>
      onReceipt(call, 'edit', EDIT, (receipt) =>
        receipt.is_cancelled
          ? refused('This receipt is cancelled')
          : { status: true, data: book().editDataOf(receipt) },
      ),
    'POST v1/api/fees/delete-or-cancel-fees': (call) =>
      onReceipt(call, 'delete', call.body.is_cancelled ? CANCEL : DELETE, (receipt) => {
        if (!call.body.reason) return refused('A reason is required')
        // The same flag chose the mode that `onReceipt` has checked, so the check and the action
        // can't differ.
        book()[call.body.is_cancelled ? 'cancel' : 'delete'](receipt)
        return done(`Receipt ${call.body.is_cancelled ? 'cancelled' : 'deleted'} successfully`)
      }),
    'POST v1/api/fees/fees-attachments': (call) =>
      onReceipt(call, 'access', undefined, ({ attachments }) => ({ status: true, data: attachments })),
    'POST v1/api/fees/delete-fees-attachments': (call) =>
      onReceipt(call, 'delete', undefined, ({ attachments }) => {
        const attachment = byId(attachments, call.body.attachment_id)
        if (!attachment) return NOT_FOUND
        // `attachments` is the receipt's own array, so removing an entry here changes the receipt.
        remove(attachments, attachment)
        return done('Attachment deleted')
      }),
    'POST v1/api/fees/fees-receipt': (call) =>
      onReceipt(call, 'download', undefined, ({ receipt_no, student, rows, is_cancelled }) =>
        paper(
          `Fees receipt ${receipt_no} of ${student.full_name}${is_cancelled ? ' (cancelled)' : ''}`,
          rows.map((row) => ({ head: headOf(row), paid: toRupees(paidOf({ rows: [row] })) })),
          { head: 'Fee', paid: 'Paid' },
        ),
      ),
  }
}

/** An item is one amount that the report adds up, in paise. Without a date it counts in every period. */
type Item = { branch_id: number; academic_year_id: number; amount: number; date?: string; mode?: unknown }

const modeName = ({ name }: { name: string }) => (name === 'Other' ? 'Others' : name)

/** The report adds up fees, wallets and expenses by period, year and branch. */
export function feeReport(school: School): Routes {
  const book = () => school.book(makeFeeBook)
  const academic_year_id = school.years[0]!.id

  // `amountOf` decides what is added up: `paidOf` for the money taken, `discountOf` for the
  // discounts. The rest of the receipt is kept, because grouping needs its branch, year and mode.
  const fromReceipts = (amountOf: (receipt: Receipt) => number) =>
    narrow(book().receipts, { is_cancelled: 0 }).map((receipt) => ({
      ...receipt,
      date: receipt.payment_date,
      amount: amountOf(receipt),
    }))
  // These items carry no date, so a period chosen in the report doesn't hide open dues.
  // `arrearsOf` starts with the year at index 1, hence `i + 1`.
  const remaining = () =>
    school.students.flatMap((student) => [
      { branch_id: student.branch_id, academic_year_id, amount: book().totalsOf(student).remaining },
      ...book()
        .arrearsOf(student)
        .map(({ amount }, i) => ({ branch_id: student.branch_id, academic_year_id: school.years[i + 1]!.id, amount })),
    ])
  // `totalsOf` takes a list, so each entry is passed alone, which lets it keep its own date for
  // the period filter.
  const wallets = () =>
    school.book(makeWallets).rows.flatMap(({ student: { branch_id }, entries }) =>
      entries.map((entry) => ({
        branch_id,
        academic_year_id,
        date: entry.date,
        amount: toPaise(totalsOf([entry]).amount),
      })),
    )
  // The refunds are fixed samples, two for each of the three branches. They are made once, when
  // the routes are built.
  const refunds = make(6, (i) => ({
    branch_id: (i % 3) + 1,
    academic_year_id,
    date: school.day(-7 * i),
    mode: [1, 4, 1, 2, 1, 5][i],
    amount: i === 5 ? 5000 : 150000 + i * 50050,
  }))

  /** Groups the items by the requested branches. An empty list of branches means all of them. */
  function byBranch(call: Call, items: Item[]) {
    const { dates = [], academicYear = [] } = call.body
    // `parseInt` keeps the leading number of a year's name, so a name like "2024-25" matches a
    // requested 2024. The requested years must be numbers, as `includes` doesn't convert text.
    const years = school.years.filter(({ year }) => !academicYear.length || academicYear.includes(parseInt(year)))
    const wanted = items.filter(
      (item) => byId(years, item.academic_year_id) && (!item.date || during([item], 'date', ...dates).length),
    )
    // The caller's own branches are taken first and the requested ones picked from them, so asking
    // for another branch adds nothing to the report.
    const own = narrow(branches, { id: (school.caller(call) as Staff).branch_ids })
    // Each remaining branch gets an entry even if it has no items, and then shows a total of 0.
    return narrow(own, { id: call.body.branches }).map(({ id, name }) => ({
      id,
      branch_name: name,
      items: narrow(wanted, { branch_id: id }),
    }))
  }
  const totalOf = (items: Item[]) => toRupees(sum(items, ({ amount }) => amount))

  function totals(call: Call) {
    // The strings are the field names of the reply, which differ from block to block. With
    // `isKeyed` the branches come as an object under their ids, otherwise as a list.
    function group(items: Item[], total: string, list: string, amount: string, isKeyed = false) {
      const found = byBranch(call, items)
      const rows = found.map(({ id, branch_name, items }) => [id, { branch_name, [amount]: totalOf(items) }] as const)
      // The total covers just the branches found, so it agrees with the rows listed beside it.
      return {
        [total]: totalOf(found.flatMap(({ items }) => items)),
        [list]: isKeyed ? Object.fromEntries(rows) : rows.map(([, row]) => row),
      }
    }
    const collected = fromReceipts(paidOf)
    return {
      total_collection: group(collected, 'total_fees_collection', 'total_branchwise_fees_collection', 'paid_amount'),
      total_reamining_fee: group(remaining(), 'remainingTotal', 'reamaining_branchwise_Fees', 'remaining_fees', true),
      discount: group(fromReceipts(discountOf), 'total_discount', 'branch_wise_discount', 'discount_on_fees', true),
      refund: group(refunds, 'total_refund', 'branchwise_refund', 'total_fees'),
      walletDetails: group(wallets(), 'total_wallet', 'branch_wise_wallet', 'balance'),
      expense: group(school.book(makeExpenses).rows, 'total_Expense', 'branch_wise_Expense', 'total_amount'),
    }
  }

  function byMode(call: Call, items: Item[], field: string) {
    const found = byBranch(call, items)
    // The overall list names every mode, even at 0, while the lists by branch drop the modes
    // without an amount.
    const ofModes = (items: Item[]) =>
      MODES.map((mode) => [modeName(mode), totalOf(narrow(items, { mode: mode.id }))] as const)
    return {
      mode_wise_collection: ofModes(found.flatMap(({ items }) => items)).map(([payment_mode, amount]) => ({
        payment_mode,
        [field]: amount,
      })),
      branch_wise_collection: found.map(({ branch_name, items }) => ({
        branch_name,
        modes: Object.fromEntries(ofModes(items).filter(([, amount]) => amount)),
      })),
    }
  }

  // Wraps a builder into a route, so that no figures are worked out for a caller without the
  // right.
  const report = (dataOf: (call: Call) => object) => (call: Call) =>
    school.may(call, RIGHT) ? { status: true, data: dataOf(call) } : DENIED
  return {
    'POST v1/api/dashboard/fees-details': report(totals),
    'POST v1/api/dashboard/fees-details-amount-type': report((call) =>
      byMode(call, fromReceipts(paidOf), 'paid_amount'),
    ),
    'POST v1/api/dashboard/refund-details-amount-type': report((call) => byMode(call, refunds, 'total_amount')),
  }
}
