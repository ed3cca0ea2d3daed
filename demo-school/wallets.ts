/*
 * Keeps pupils' wallets as lists of credits and debits and answers the requests about them.
 * Balances are not stored as a running figure: `totalsOf` sums the entries whenever a balance is
 * needed, so a cancelled entry drops out at once. New entries go through `enter`, for the samples
 * and for requests alike, which opens the wallet if needed and numbers the entry. Reading a
 * history or a receipt is open to the pupil concerned and to holders of the wallet right, while
 * changes need the right.
 */
import { paper } from './paper'
import { batches, branches, classes, make, type Student } from './people'
import {
  byId,
  DENIED,
  done,
  during,
  narrow,
  nested,
  NOT_FOUND,
  page,
  refused,
  type Call,
  type Flag,
  type Routes,
  type School,
} from './routes'

const ENTRIES = { receipt_no: 'Receipt no.', date: 'Date', type: 'Type', amount: 'Amount', note: 'Note' }

type NewEntry = { date: string; type: 'cr' | 'dr'; amount: number; note: string }
/**
 * `existing_amount` is the balance just after this entry was made. It is a snapshot, so cancelling
 * an earlier entry doesn't change it.
 */
type Entry = NewEntry & { id: number; receipt_no: string; existing_amount: number; is_cancelled: number }
type Wallet = { id: number; student: Student; status: number; entries: Entry[] }

/** The sums are made in paise, so that 0.1 and 0.2 give 0.3. A cancelled entry doesn't count. */
export function totalsOf(entries: Entry[]) {
  // Rounding happens per amount, before adding: 1.15 * 100 comes out just under 115 and would
  // otherwise carry its error into the sum.
  const paise = (type: Entry['type']) =>
    narrow(entries, { type, is_cancelled: 0 }).reduce((sum, { amount }) => sum + Math.round(amount * 100), 0)
  return { amount: (paise('cr') - paise('dr')) / 100, credited: paise('cr') / 100, debited: paise('dr') / 100 }
}

/** The first 25 pupils have a wallet, and the first of them has 25 entries. */
export function makeWallets(school: School) {
  const rows: Wallet[] = []
  // One counter serves all wallets, so an entry id is unique across them. Cancelling and printing
  // a receipt rely on this, as they get only the entry id.
  let lastId = 0

  /** A pupil's first entry opens their wallet. */
  function enter(student: Student, entry: NewEntry) {
    if (!rows.some((row) => row.student === student))
      rows.push({ id: rows.length + 1, student, status: 1, entries: [] })
    const { entries } = rows.find((row) => row.student === student)!
    // The amount starts at 0 because the entry must be in the list before `totalsOf` can include
    // it. The real figure is filled in two lines further down.
    const entered = { ...entry, id: ++lastId, receipt_no: `W${1000 + lastId}`, existing_amount: 0, is_cancelled: 0 }
    entries.push(entered)
    entered.existing_amount = totalsOf(entries).amount
    return entered
  }

  school.students.slice(0, 25).forEach((student, i) => {
    // Pupil i gets 25 - i entries, so the last of the 25 still has one. For the first pupil, n =
    // 1, 2 and 3 take 30, 40 and 50, leaving 130 of a 250 credit. Three debits in a row come to
    // 150 at most, less than one credit.
    make(25 - i, (n) => {
      const date = school.day(n - 30)
      if (n % 4 === 0) return enter(student, { date, type: 'cr', amount: 250, note: 'Paid in by the parents' })
      const note = ['Canteen', 'Stationery', 'Excursion'][n % 3]!
      return enter(student, { date, type: 'dr', amount: 20 + ((i + n) % 5) * 10, note })
    })
    // Switches off the wallets at indexes 5, 11, 17 and 23. Using `i` on `rows` works because each
    // pupil has opened a wallet in turn by now.
    if (i % 6 === 5) rows[i]!.status = 0
  })
  return { rows, enter }
}

/**
 * The sums are worked out anew for each listing. The `class_name` column carries the name of the
 * batch.
 */
function listRow({ id, student, status, entries }: Wallet) {
  const { amount, credited, debited } = totalsOf(entries)
  return {
    id,
    student_id: student.id,
    student_unique_id: student.unique_id,
    student_name: student.full_name,
    branch_id: student.branch_id,
    section_id: byId(classes, student.class_id)?.section_id,
    class_id: student.class_id,
    batch_id: student.batch_id,
    class_name: byId(batches, student.batch_id)?.name,
    status,
    amount,
    credited_amount: credited,
    debited_amount: debited,
  }
}

export function wallets(school: School): Routes {
  const { rows, enter } = school.book(makeWallets)

  const studentOf = ({ body }: Call) => school.students.find(({ unique_id }) => unique_id === body.student_unique_id)
  // A pupil without a wallet has an empty history, not an error.
  const entriesOf = (student: Student, { body }: Call) =>
    during(rows.find((row) => row.student === student)?.entries ?? [], 'date', body.start_date, body.end_date)
  // The caller is compared by object, so a pupil passes for their own row without holding the
  // right. The flag matters only for others.
  const mayRead = (call: Call, student: Student, flag: Flag) =>
    school.caller(call) === student || school.may(call, 'finance_wallets', flag)

  return {
    'POST v1/api/wallet-datatable': (call) => {
      if (!school.may(call, 'finance_wallets')) return DENIED
      const { section_id, class_id, batch_id, student_id, status } = call.body
      const branch_id = school.branchOf(call)
      const found = narrow(rows.map(listRow), { branch_id, section_id, class_id, batch_id, student_id, status })
      // The totals cover the wallets that match the filters, not just the page that is sent. They
      // are summed from the entries again, so the paise arithmetic applies here too.
      const { amount, credited, debited } = totalsOf(found.flatMap(({ id }) => byId(rows, id)!.entries))
      return {
        ...page(found, call, ['student_name', 'class_name']),
        activeWallets: found.filter((row) => row.status).length,
        inActiveWallets: found.filter((row) => !row.status).length,
        totalAmount: amount,
        creditedAmount: credited,
        debitedAmount: debited,
      }
    },
    'PUT v1/api/wallet/:id': (call) => {
      if (!school.may(call, 'finance_wallets', 'update')) return DENIED
      const wallet = byId(rows, call.params.id)
      if (!wallet) return NOT_FOUND
      // The query holds text, and the text '0' is truthy, so without the conversion a switched-off
      // wallet would be counted as active.
      wallet.status = Number(call.query.status)
      return done('Wallet updated')
    },

    'POST v1/api/wallet': (call) => {
      if (!school.may(call, 'finance_wallets', 'create')) return DENIED
      const student = studentOf(call)
      if (!student) return NOT_FOUND
      const { date, type, note } = call.body
      const amount = Number(call.body.amount)
      // A pupil without a wallet has a balance of 0, so a debit above 0 is refused and opens none.
      const balance = totalsOf(rows.find((row) => row.student === student)?.entries ?? []).amount
      // A debit may use up the balance exactly: with 130 left, 130 passes and 131 is refused.
      // Credits skip the check.
      if (type === 'dr' && amount > balance) return refused('The balance is too low for this debit')
      return done('Wallet saved', { history: enter(student, { date, type, amount, note }) })
    },
    'POST v1/api/cancel-wallet-receipt': (call) => {
      if (!school.may(call, 'finance_wallets', 'delete')) return DENIED
      const entry = byId(
        rows.flatMap(({ entries }) => entries),
        call.body.wallet_history_id,
      )
      if (!entry) return NOT_FOUND
      if (entry.is_cancelled) return refused('This receipt has been cancelled already')
      // The entry is marked and not removed, so it stays in the history while the sums leave it
      // out.
      entry.is_cancelled = 1
      return done('Receipt cancelled successfully')
    },

    'POST v1/api/wallet-history-datatable': (call) => {
      const student = studentOf(call)
      if (!student) return NOT_FOUND
      if (!mayRead(call, student, 'access')) return DENIED
      const entries = entriesOf(student, call)
      // The sums follow the chosen dates, so with a date range `amount` is the net change in that
      // period and not the current balance.
      const { amount, credited, debited } = totalsOf(entries)
      return {
        ...nested(page(entries, call, ['receipt_no', 'note', 'amount'])),
        student_name: student.full_name,
        branch: byId(branches, student.branch_id)?.name,
        class: byId(batches, student.batch_id)?.name,
        amount,
        creditedAmount: credited,
        debitedAmount: debited,
      }
    },
    'POST v1/api/wallet-history-datatable/pdf': (call) => {
      const student = studentOf(call)
      if (!student) return NOT_FOUND
      return mayRead(call, student, 'download') ? paper('Wallet history', entriesOf(student, call), ENTRIES) : DENIED
    },
    'POST v1/api/wallet-receipt': (call) => {
      const id = call.body.wallet_history_id
      // The request names only the entry, so its wallet is searched for in order to learn whose
      // receipt it is before access is decided.
      const wallet = rows.find(({ entries }) => byId(entries, id))
      if (!wallet) return NOT_FOUND
      if (!mayRead(call, wallet.student, 'download')) return DENIED
      return paper('Wallet receipt', narrow(wallet.entries, { id }), ENTRIES)
    },
  }
}
