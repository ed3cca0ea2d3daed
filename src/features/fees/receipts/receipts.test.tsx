/*
 * Tests the receipt rules and the card builder as plain functions, then the fee history screen as
 * a whole. The screen tests open it through `renderScreen` with a `school` whose replies they can
 * set, and check what is on the screen after a request is refused or fails.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'
import { safeFileName } from '@/base/files'
import { feeCards } from './feeCards'
import { receiptActions, receiptFileName } from './receiptRules'

/**
 * One id is a string, so the cases also check that a mode is matched whatever the type of its id.
 */
const ALL = [{ id: 1 }, { id: '2' }, { id: 3 }]
const RIGHTS = { edit: true, delete: true }

test.each([
  ['of today', {}, { receipt_mode: ALL }, RIGHTS, 'edit cancel delete'],
  ['of yesterday', { payment_date: '2025-03-02 23:59:00' }, { receipt_mode: ALL }, RIGHTS, 'cancel delete'],
  ['without a date', { payment_date: '' }, { receipt_mode: ALL, back_date: '0' }, RIGHTS, 'cancel delete'],
  ['that may be back-dated', { payment_date: '' }, { receipt_mode: ALL, back_date: '1' }, RIGHTS, 'edit cancel delete'],
  ['that is cancelled', { is_cancelled: '1' }, { receipt_mode: ALL }, RIGHTS, 'delete'],
  ['in a branch that only cancels', { is_cancelled: '0' }, { receipt_mode: [{ id: 1 }] }, RIGHTS, 'cancel'],
  ['without the right to delete', {}, { receipt_mode: ALL }, { edit: true, delete: false }, 'edit'],
  ['before the settings have come', {}, undefined, RIGHTS, ''],
])('the actions of a receipt %s', (_case, receipt, settings, rights, expected) => {
  // A case's receipt is spread over one that was paid today, 2025-03-03, so a row states only what
  // differs. The allowed actions are joined in the order of the returned object, which the
  // expected text therefore has to follow.
  const may = Object.entries(receiptActions({ payment_date: '2025-03-03', ...receipt }, settings, rights, '2025-03-03'))
  expect(may.flatMap(([name, is]) => (is ? name : [])).join(' ')).toBe(expected)
})

// In the last row the ending `_241-18` takes 7 of the 80 letters, which leaves 73 for the label.
// Passing the result through `safeFileName` shows that it has nothing left to cut or replace.
test.each([
  ['Fees', '24/118', 'Fees_24-118.pdf'],
  ['Asha (5/A) ', 7, 'Asha (5-A) _7.pdf'],
  ['અ'.repeat(100), '241/18', `${'અ'.repeat(73)}_241-18.pdf`],
])('a file of %s keeps the number %s', (label, number, name) => {
  expect(safeFileName(receiptFileName(label, number), 'pdf')).toBe(name)
})

test('a head is named by its month first, and a year without a total has an empty one', () => {
  const category = { type_name: 'Tuition' }
  const { fees, remaining } = feeCards({
    total_fees: { category_wise: [{ month: 'June', category, amount: '10.50' }, { category }] },
    all_time_category_wise_remaining_fees: { previous_years_remaining: [{ year: '2023' }, { year: '2022' }] },
    previous_year_fees: { 2022: 30 },
  })
  // The second row has neither a month nor an amount, so it falls back to its category and to 0.
  expect(fees.lines.flat()).toEqual(['June', '10.50', 'Tuition', 0])
  // The current year has no amount but the details are there, so its total is 0. The year 2023 has
  // no entry in `previous_year_fees` and stays empty, while 2022 finds its 30.
  expect(remaining.map(({ total }) => total[1])).toEqual([0, '', 30])
})

const item = { id: 1001, full_name: 'Asha Rao', batch_detail: { name: '1-A' }, studentId: 21 }
const open = (school = {}) => renderScreen('studentFeesHistory', { as: 'admin@demo.school', params: { item }, school })

test('clearing the student also closes the results of what was typed', async () => {
  await open()
  fireEvent.changeText(await screen.findByPlaceholderText('Search Student Here'), 'Aarav')
  // The results have to be on the screen before the press on `Clear`, or their absence afterwards
  // would prove nothing.
  await screen.findAllByText(/GR NO/, {}, { timeout: 5000 })
  expect(screen.getByText('Asha Rao (1-A) (21)')).toBeOnTheScreen()
  fireEvent.press(screen.getByLabelText('Clear'))
  await screen.findByText('Please Select Student')
  expect(screen.queryAllByText(/GR NO/)).toHaveLength(0)
})

test('no figure stays when the reload after a deletion fails', async () => {
  const { school } = await open()
  fireEvent.press((await screen.findAllByLabelText('Delete'))[0]!)
  fireEvent.changeText(await screen.findByPlaceholderText('Enter Reason For Deletion'), 'Paid twice')
  // The failures are set after the first load and just before the save, so they meet the reloads
  // that follow the deletion and not the opening of the screen.
  for (const path of ['fees-history', 'get-fees-details']) school.next({ path, status: 500 })
  fireEvent.press(screen.getByText('Save'))

  await waitFor(() => expect(screen.getAllByText('Try Again')).toHaveLength(2))
  expect(screen.queryByText(/₹|No Result Found/)).toBeNull()
  // `is_cancelled: false` is what makes this request a deletion, since a cancellation uses the
  // same endpoint.
  expect(school.requests.find(({ path }) => path.endsWith('delete-or-cancel-fees'))?.body).toEqual({
    branch_id: 1,
    is_cancelled: false,
    reason: 'Paid twice',
    receipt_no: expect.any(String),
    group_id: expect.any(Number),
  })
  fireEvent.press(screen.getAllByText('Try Again')[0]!)
  expect(await screen.findByText('₹ 4300')).toBeOnTheScreen()
})

// The first reply is a refusal, which shows its message and keeps the file. The second is empty,
// yet it counts as done and empties the sheet.
test.each([
  [{ status: false, message: 'It is locked' }, 'It is locked', true],
  [{}, 'No Attachments Available', false],
])('deleting an attachment, answered %j', async (reply, text, stays) => {
  await open({ 'delete-fees-attachments': reply })
  fireEvent.press((await screen.findAllByLabelText('Attachment'))[0]!)
  fireEvent.press(await screen.findByText('Delete'))
  expect(await screen.findByText(text)).toBeOnTheScreen()
  expect(!!screen.queryByText('slip.png')).toBe(stays)
})
