/*
 * Takes a stored receipt through `startValues`, `startChoices`, `lackOf` and `toRequest` with no
 * edits, to see that its days survive or that an unreadable payment date is reported.
 */
import type { FeeReceiptEditData } from '@/api/endpoints/fees'
import { open } from './ledger'
import { lackOf, startChoices, startValues, toRequest } from './receipt'

const DETAILS = { monthIndex: { April: 0 }, remaining_fees: {}, discount_type: 0 }

test.each([
  ['2026/12/20', '2027/01/05', '2026-12-20', '2027-01-05', false],
  ['some day', null, '', undefined, 'validations.pls_select_date'],
])('a receipt of %s, saved as it was, keeps its days or asks for one', (paid, next, day, nextDay, lack) => {
  // The mode and the amount of 500 are there so that `lackOf` finds nothing else missing.
  const stored = { group_id: 1, payment_date: paid, payment_mode: { id: 1 }, total_amount: 500 }
  const onetime = [{ id: 8, paying_amount: 500 }]
  const editData: FeeReceiptEditData = { onetime, payOnDate: next, other_data: stored }
  // Today's date has no effect, because `open` returns before using it for an edited receipt.
  const ledger = open(DETAILS, new Date(), editData)
  const [values, choices] = [startValues(editData), startChoices(editData)]
  expect(lackOf(ledger, values, choices, true) ?? false).toBe(lack)
  const sendTo = { father: false, mother: false, student: false }
  const sent = Object.fromEntries(toRequest(ledger, values, choices, { studentId: 1, editData, sendTo }))
  expect([sent.payment_date, sent.payOnDate]).toEqual([day, nextDay])
})
