/*
 * Keeps what each pupil owes and has paid, and fills the book with sample receipts. Dues are made
 * on first request for a pupil, and a receipt's rows point at those same due objects. What is
 * paid, discounted or still open is not stored: `standingOf` works it out from the receipts that
 * aren't cancelled, and the totals and the edit form build on it. Cancelling, deleting or editing
 * a receipt therefore changes the balance at once. The samples are added last, through the same
 * `add` that serves new payments.
 */
import dayjs from 'dayjs'
import { sampleFile, signed } from './files'
import { make, numbered, type Student } from './people'
import { nextId, remove, sum, type Fields, type School } from './routes'

// Every amount in this book is in paise. Routes answer in rupees.

export const YEAR_MONTHS = make(12, (i) => dayjs('2000-06-01').add(i, 'month').format('MMMM'))
/**
 * A receipt stores the id, and readers take `MODES[mode - 1]`, so the ids must run from 1 without
 * gaps, in the order of this list.
 */
export const MODES = numbered(['Cash', 'Cheque', 'POS', 'NEFT', 'UPI', 'Other'])
export const BANKS = ['River Bank', 'Hill Co-operative Bank', 'Lake Savings Bank'].map((name, i) => ({
  id: i + 1,
  name,
}))

/** These are the ids of the first branch's pupils whose fees are unusual. */
export const ODD = {
  paiseAndTwins: 1006,
  owesLastYear: 1007,
  owesTwoYears: 1008,
  owesNothing: 1009,
  fortyReceipts: 1010,
  noReceipt: 1011,
  noGrNumber: 1012,
  /** The two children of the sign-in "family" owe different amounts, so a switch between them shows. */
  higherTuition: 1013,
  hugeTotal: 1014,
  itemised: 1015,
}

type Head = { id: number; type_name: string }
/** A due without a month is paid once. `auto` is the discount that the school grants by itself. */
export type Due = { id: number; month?: string; head?: Head; isLate?: boolean; amount: number; auto: number }
/** `amount` comes off the due. The money taken is that less both discounts. */
export type ReceiptRow = { due: Due; amount: number; discount: number; auto: number }
/**
 * A receipt is identified by `receipt_no` and `group_id` together. Its branch is set when it is
 * added, and its rows must hold the due objects that `duesOf` gives, not copies.
 */
export type Receipt = {
  id: number
  group_id: number
  receipt_no: string
  student: Student
  branch_id: number
  academic_year_id: number
  payment_date: string
  mode: number
  /** The details of the payment mode are kept under the names that the edit form reads. */
  details: Fields
  remarks: string
  discount_by_id?: string
  payOnDate?: string
  taken_by: string
  rows: ReceiptRow[]
  attachments: { id: number; file_url: string; file_name: string; file_type: string }[]
  edits: { receipt_no: string; updated_at: string; user?: { full_name: string }; reason: string }[]
  is_cancelled: number
}

/**
 * Rounding removes the noise of fractions: 1.1 * 100 gives 110.00000000000001, which becomes 110.
 * A missing or empty figure counts as 0, and text that isn't a number gives NaN.
 */
export const toPaise = (figure: unknown) => Math.round(Number(figure || 0) * 100)
export const toRupees = (amount: number) => amount / 100

export const nameOf = (due: Due) => due.head?.type_name ?? 'Late Fees'
export const discountOf = ({ rows }: Pick<Receipt, 'rows'>) => sum(rows, (row) => row.discount + row.auto)
/**
 * A row with an amount of 100000, a discount of 20000 and no automatic discount counts as 80000
 * paid, though it takes the full 100000 off the due.
 */
export const paidOf = (receipt: Pick<Receipt, 'rows'>) => sum(receipt.rows, (row) => row.amount) - discountOf(receipt)

const head = (id: number, type_name: string) => ({ id, type_name })
const [TUITION, TRANSPORT, ADMISSION] = [head(1, 'Tuition'), head(2, 'Transport'), head(3, 'Admission')]

/**
 * Due ids are the pupil's id times 100 plus the position, so pupil 1006 starts at 100600. This
 * stays unique while a pupil has at most 100 dues; the fullest list here has 28.
 */
function makeDues({ id, branch_id }: Student): Due[] {
  const dues: Due[] = []
  // Amounts are given in rupees here and stored in paise. A due without a head is a late fee.
  const owe = (month: string | undefined, head: Head | undefined, amount: number, auto = 0) =>
    dues.push({ id: id * 100 + dues.length, month, head, isLate: !head, amount: toPaise(amount), auto: toPaise(auto) })
  if (id === ODD.itemised) {
    owe('June', TUITION, 500)
    owe('June', TRANSPORT, 300)
    return dues
  }
  const isOdd = id === ODD.paiseAndTwins
  const tuition = { [ODD.paiseAndTwins]: 1000.3, [ODD.higherTuition]: 1250 }[id] ?? 1000
  for (const month of YEAR_MONTHS) {
    // Pupils of branch 2 get 100 rupees off each month's tuition by themselves. June's tuition is
    // pushed first, and the samples rely on it as `dues[0]`.
    owe(month, TUITION, tuition, branch_id === 2 ? 100 : 0)
    owe(month, TRANSPORT, isOdd ? 200.1 : 500)
    if (month === 'July' && (isOdd || branch_id === 2)) owe(month, undefined, 50)
  }
  owe(undefined, ADMISSION, id === ODD.hugeTotal ? 1216567.5 : 2000)
  // The twins are two heads with different ids but the same name, of 400 and 500 rupees. They show
  // whether a reader goes by id or by name.
  if (isOdd) for (const twin of [4, 5]) owe(undefined, head(twin, 'Activity'), twin * 100)
  return dues
}

/** This book holds the dues and receipts of the current year, and the arrears of earlier years. */
export function makeFeeBook(school: School) {
  const receipts: Receipt[] = []
  const dues = new Map<number, Due[]>()
  let lastNumber = 500

  function duesOf(student: Student) {
    // The dues are kept after the first call because `standingOf` compares them by identity.
    // Building them again would make payments look as if they belonged to no due.
    if (!dues.has(student.id)) dues.set(student.id, makeDues(student))
    return dues.get(student.id)!
  }
  /** The receipts come newest first, and include the cancelled ones. */
  const receiptsOf = (student: Student) => receipts.filter((one) => one.student.id === student.id).reverse()

  /** Lists each due with what has been paid of it. `except` is a receipt to leave out, because it is being edited. */
  function standingOf(student: Student, except?: Receipt) {
    const rows = receiptsOf(student).flatMap((one) => (one.is_cancelled || one === except ? [] : one.rows))
    return duesOf(student).map((due) => {
      // The rows are wrapped in an object so that `paidOf` and `discountOf`, which expect a
      // receipt, work for a single due as well.
      const own = { rows: rows.filter((row) => row.due === due) }
      const [paid, discount] = [paidOf(own), discountOf(own)]
      const autoLeft = due.auto - sum(own.rows, (row) => row.auto)
      // Paid and discount together equal the rows' amounts. A due of 100000 with 10000 automatic
      // discount, settled in full, has 90000 paid, 10000 discount and 0 remaining.
      return { due, paid, discount, remaining: due.amount - paid - discount, autoLeft }
    })
  }

  function totalsOf(student: Student) {
    const all = standingOf(student)
    return {
      total: sum(all, ({ due }) => due.amount),
      paid: sum(all, ({ paid }) => paid),
      discount: sum(all, ({ discount }) => discount),
      remaining: sum(all, ({ remaining }) => remaining),
    }
  }

  /** Gives the amount still owed for each earlier year. */
  function arrearsOf({ id }: Student) {
    const count = { [ODD.owesLastYear]: 1, [ODD.owesTwoYears]: 2 }[id] ?? 0
    // The current year is at index 0, so earlier years start at 1. A pupil with two years of
    // arrears owes 3000 rupees for the nearer one and 1500 for the one before.
    return school.years.slice(1, 1 + count).map(({ year }, i) => ({ year, head: TUITION, amount: 300000 - i * 150000 }))
  }

  // This only proposes a number. The counter moves when a receipt is added, so asking twice gives
  // the same answer.
  const nextNumber = () => `R${lastNumber + 1}`

  // `fields` is spread last and so overrides the defaults, including the proposed number, the date
  // and the mode.
  function add(student: Student, fields: Pick<Receipt, 'rows'> & Partial<Receipt>) {
    const id = nextId(receipts)
    const receipt: Receipt = {
      ...{ id, group_id: 7000 + id, receipt_no: nextNumber(), student, branch_id: student.branch_id },
      academic_year_id: school.years[0]!.id,
      payment_date: school.day(0),
      taken_by: school.staff[0]!.full_name,
      ...{ mode: 1, details: {}, remarks: '', attachments: [], edits: [], is_cancelled: 0 },
      ...fields,
    }
    receipts.push(receipt)
    if (receipt.receipt_no === nextNumber()) lastNumber++
    // Numbers that were typed in ahead of the sequence are skipped. If R502 exists and R501 is
    // then added, the next proposal is R503. Deleting a receipt doesn't move the counter back.
    while (receipts.some((one) => one.receipt_no === nextNumber())) lastNumber++
    return receipt
  }

  const book = {
    ...{ receipts, duesOf, receiptsOf, standingOf, totalsOf, arrearsOf, nextNumber, add },
    find: ({ receipt_no, group_id }: { receipt_no?: unknown; group_id?: unknown }) =>
      receipts.find((one) => one.receipt_no === String(receipt_no) && one.group_id === Number(group_id)),
    // A cancelled receipt stays in the list and keeps its number in use, but `standingOf` ignores
    // it. A deleted one is gone from both.
    cancel: (receipt: Receipt) => void (receipt.is_cancelled = 1),
    delete: (receipt: Receipt) => remove(receipts, receipt),

    /**
     * Gives a receipt in the shape that the fee form reads. A row's remaining amount includes what this receipt paid.
     */
    editDataOf(receipt: Receipt) {
      // Leaving this receipt out opens its dues again, so the form can offer the amounts that it
      // had paid. The lookup below finds each due because the standing covers all dues of the
      // pupil.
      const open = standingOf(receipt.student, receipt)
      const rows = receipt.rows.map((row) => ({
        ...dueRow(open.find(({ due }) => due === row.due)!),
        paying_amount: toRupees(row.amount),
        added_discount: toRupees(row.discount),
      }))
      const { group_id, receipt_no, payment_date, remarks, discount_by_id, details, attachments } = receipt
      return {
        ...byMonth(rows),
        payOnDate: receipt.payOnDate ?? null,
        other_data: {
          ...{ group_id, receipt_no, payment_date, remarks, discount_by_id, ...details },
          total_amount: toRupees(paidOf(receipt)),
          payment_mode: MODES[receipt.mode - 1],
          fees_attachments: attachments,
        },
      }
    },
  }
  // The samples need `duesOf` and `add`, so they can be added only once the book is built.
  addSamples(school, book)
  return book
}

/**
 * Expects an entry of `standingOf` and turns its paise into rupees. The flags are written as 0 or
 * 1, not as booleans.
 */
export const dueRow = ({ due, remaining, autoLeft }: { due: Due; remaining: number; autoLeft: number }) => ({
  id: due.id,
  month: due.month,
  category: due.head ?? null,
  is_late_fees: Number(!!due.isLate),
  is_one_time: Number(!due.month),
  remaining_amount: toRupees(remaining),
  remaining_discount: toRupees(autoLeft),
})

/**
 * Months keep the order of the school year, from June to May, and those without rows are left out.
 * Rows without a month go to `onetime`.
 */
export function byMonth<Row extends { month?: string }>(rows: Row[]) {
  const months = YEAR_MONTHS.map((month) => [month, rows.filter((row) => row.month === month)] as const)
  const owed = months.filter(([, own]) => own.length)
  // The server writes an empty map as a list.
  return { remaining_fees: owed.length ? Object.fromEntries(owed) : [], onetime: rows.filter((row) => !row.month) }
}

type Writer = {
  duesOf(student: Student): Due[]
  add(student: Student, fields: Pick<Receipt, 'rows'> & Partial<Receipt>): Receipt
}

function addSamples(school: School, { duesOf, add }: Writer) {
  // Settles a due completely: the whole amount comes off, and the automatic discount is used up
  // with it.
  const whole = (due: Due): ReceiptRow => ({ due, amount: due.amount, discount: 0, auto: due.auto })
  const ofMonth = (student: Student, month: string) =>
    duesOf(student)
      .filter((due) => due.month === month)
      .map(whole)
  const file = (id: number, file_name: string) => [
    { id, file_name, file_type: file_name.split('.')[1]!, file_url: signed(sampleFile(school, file_name)) },
  ]

  // The first pupil gets a hand-made history below, and the others get a pattern.
  const [first, ...others] = school.students.slice(0, 240)
  for (const student of others) {
    const dues = duesOf(student)
    // The dates spread from 10 to 99 days back, depending on the pupil's id.
    const payment_date = school.day(-10 - (student.id % 90))
    if (student.id === ODD.noReceipt || student.id === ODD.itemised) continue
    // One pupil settles the whole year in one receipt. Another pays June's tuition of 1000 rupees
    // in forty parts of 25 rupees, one a day. The rest pay for June only.
    if (student.id === ODD.owesNothing) add(student, { payment_date, rows: dues.map(whole), mode: 4 })
    else if (student.id === ODD.fortyReceipts)
      make(40, (i) => add(student, { payment_date: school.day(i - 45), rows: [{ ...whole(dues[0]!), amount: 2500 }] }))
    else add(student, { payment_date, rows: ofMonth(student, 'June'), mode: [1, 1, 3, 4][student.id % 4] })
  }
  if (!first) return

  const pay = (month: string, daysAgo: number, fields?: Partial<Receipt>) =>
    add(first, { rows: ofMonth(first, month), payment_date: school.day(-daysAgo), ...fields })
  const cheque = { cheque_no: '004512', bank_name_id: 2, cheque_date: school.day(-90), cheque_status: 'clear' }
  // This number is outside the R sequence, so it leaves the counter where it was.
  pay('June', 90, { receipt_no: '24/118', mode: 2, details: { cheque }, attachments: file(1, 'cheque.pdf') })
  // July can be paid again on the next line because a cancelled receipt leaves its dues open.
  pay('July', 61, { is_cancelled: 1 })
  const edited = pay('July', 60)
  // The discount may be set after adding, since paid amounts are worked out on demand. The due
  // stays settled, and the money taken falls by 200 rupees.
  edited.rows[0]!.discount = 20000
  edited.edits = ['Wrong date', 'Discount for a sibling', 'Remark mended'].map((reason, i) => ({
    receipt_no: edited.receipt_no,
    updated_at: `${school.day(i - 59)} 10:30:00`,
    user: i === 1 ? undefined : { full_name: edited.taken_by },
    reason,
  }))
  pay('August', 1, { mode: 5, details: { upi_id: 'patel@demo' } })
  pay('September', 0, { attachments: file(2, 'slip.png') })
}
