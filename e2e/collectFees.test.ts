/*
 * Checks what three payment screens send and show: the fee receipt, the wallet and the older fee
 * form. The tests fill the visible fields, save, and compare the recorded requests with the
 * amounts that were typed. The receipt test also queues failing and slow answers before its saves,
 * so the order of `school.next` and `save` matters.
 */
import type { Page } from '@playwright/test'
import { button, choose, expect, test, toastPasses } from './journey'

const box = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true })

test('a receipt survives two refused saves, and is then booked once', async ({ page, openRoute, school }) => {
  async function save() {
    await button(page, 'Save').click()
    await page.getByRole('dialog').getByText('Father').click()
    await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click()
  }
  await openRoute('collectFees', { params: { studentId: 1011 } })
  await box(page, 'June Tuition').fill('1600')
  await toastPasses(page, 'Amount can not be higher than 1000.')
  // The amount is spread over the open fees: 1000 and 0.3 for June and 2000 for the one-time fee
  // make 3000.30. The discount of 100.1 then leaves the total of 2900.2.
  await box(page, 'Adjust Amount').fill('3000.30')
  await button(page, 'Adjust').click()
  await choose(page, /^Discount For/, 'Admission')
  await box(page, 'Admission').last().fill('100.1')
  await expect(box(page, 'Total Amount')).toHaveValue('2900.2')
  await page.getByRole('radio', { name: 'Cheque' }).click()
  await box(page, 'Cheque Number').fill('004512')
  await choose(page, /^Bank Name/, 'River Bank')

  await school.next({ path: 'collect-fees', status: 500 })
  await save()
  await toastPasses(page, 'Internal Server Error.')
  await school.next({ path: 'collect-fees', body: { message: 'Not today' } })
  await save()
  await toastPasses(page, 'Not today')
  // The late answer keeps the save pending for two seconds, which leaves time for the further
  // presses below.
  await school.next({ path: 'collect-fees', delay: 2000 })
  await save()
  await expect(page.getByRole('dialog').getByText('Father')).toHaveCount(0)
  // `dispatchEvent` skips Playwright's checks that an element is enabled and uncovered, so the
  // presses reach the page even while the button is blocked.
  for (let press = 0; press < 3; press++) await page.getByText('Save', { exact: true }).first().dispatchEvent('click')
  await expect(page.getByText('Fees collected successfully')).toBeVisible()
  await expect(box(page, 'Total Amount')).toHaveCount(0)

  const sent = await school.requests('collect-fees')
  // Two refused saves and one accepted save make three requests. A fourth would come from the
  // extra presses.
  expect(sent).toHaveLength(3)
  // The third body equals the first, so the refusals have changed nothing in the form.
  expect(sent[2]!.body).toEqual(sent[0]!.body)
  expect(sent[2]!.body).toEqual({
    ...{ branch_id: '1', student_id: '1011', payment_date: expect.any(String), receipt_no: expect.any(String) },
    ...{ total_amount: '2900.2', adjust_amount: '3000.30', remarks: '', payment_mode: '2' },
    is_father_message: '1',
    is_mother_message: '0',
    is_student_message: '0',
    'cheque[cheque_no]': '004512',
    'cheque[bank_name_id]': '1',
    'cheque[cheque_date]': '',
    'cheque[cheque_status]': 'received',
    'fees[June][1]': '1000',
    'fees[June][2]': '0.3',
    'onetime_discount[3]': '100.1',
    'onetime_fees[3]': '2000',
  })
})

test('a wallet is credited with a printed receipt, and the entry is cancelled', async ({ page, openRoute, school }) => {
  await openRoute('walletHistory', { params: { stud_unique_id: 'S1025' } })
  await expect(page.getByText('Balance : 250')).toBeVisible()
  await button(page, 'Add').click()
  await choose(page, /^Type/, 'Credit')
  await box(page, 'Amount').fill('250.50')
  await box(page, 'Note').fill('For the trip')
  await button(page, 'Save & Print').click()
  await expect.poll(() => school.requests('api/wallet-receipt')).toHaveLength(1)
  // The opening balance of 250 and the credit of 250.50 give 500.5. The figure stands in two
  // places, and both must lose it once the entry is cancelled.
  await expect(page.getByText('₹ 500.5', { exact: true })).toHaveCount(2)

  await button(page, 'Cancel').first().click()
  await page.getByPlaceholder('Enter Reason For Cancellation').fill('Entered twice')
  await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click()
  await expect(page.getByText('Cancelled', { exact: true })).toBeVisible()
  await expect(page.getByText('₹ 500.5', { exact: true })).toHaveCount(0)
})

test('the older form pays two rows less a discount', async ({ page, openRoute, school }) => {
  await openRoute('teacherPayFees')
  await choose(page, /^Select Month/, 'June')
  await choose(page, /^Select Discount/, 'June fees')
  await box(page, 'June fees').fill('100')
  await choose(page, /^Select Payment Mode/, 'Cash')
  await button(page, 'Save').click()
  await expect(page.getByText('Fees paid successfully')).toBeVisible()
  // June's 500 and the transport's 300, less the discount of 100, give the payment of 700. The
  // three maps are sent as JSON text, so they are compared as strings.
  expect((await school.requests('collectstudentfees'))[0]!.body).toMatchObject({
    payment_amount: '700',
    monthlyfees: '{"June":500}',
    category: '{"June":{"transport":300}}',
    discountCategory: '{"June":{"June":100}}',
  })
})
