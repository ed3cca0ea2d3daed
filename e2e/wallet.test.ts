/*
 * Takes an administrator through the wallet list: filtering by class and batch, searching,
 * switching one wallet off and saving its history. After each step that reloads the list, the
 * newest request body is compared with what was chosen on the screen.
 */
import { expect, test, toastPasses } from './journey'

const LIST = 'wallet-datatable'

test('wallets are narrowed and searched, and one is switched off and its history saved', async ({
  page,
  openAs,
  school,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  // Gives undefined while nothing has been sent to the path, so a poll can keep trying until the
  // first request is there.
  const lastBody = async (path: string) => (await school.requests(path)).at(-1)?.body
  const switches = page.getByRole('switch')
  await openAs('admin@demo.school')
  await page.getByRole('tab', { name: /Menu/ }).click()
  await page.getByText('Wallet', { exact: true }).click()
  await expect(page.getByText('Student Wallet Details')).toBeVisible()
  expect(await lastBody(LIST)).toMatchObject({ class_id: null, batch_id: null, student_id: [], status: null, draw: 1 })

  await button('Show Filters').click()
  await button('Class').click()
  await page.getByRole('dialog').getByText('Class 1', { exact: true }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await button('Batch').click()
  await page.getByRole('checkbox', { name: '1-A' }).click()
  await button('Apply').click()
  await expect.poll(() => lastBody(LIST)).toMatchObject({ class_id: 1, batch_id: [{ id: 1 }] })
  await expect(page.getByText('1-B', { exact: true })).toHaveCount(0)

  const name = (await switches.first().getAttribute('aria-label'))!
  // The slow answer leaves time to see that the old rows and the amounts stay on the screen while
  // the search is running.
  await school.next({ path: LIST, delay: 1500 })
  await button('Search').click()
  await page.getByRole('textbox', { name: 'Search', exact: true }).fill(name)
  await expect.poll(() => lastBody(LIST)).toMatchObject({ search: { value: name.toLowerCase() } })
  // Counted once without retrying, because this must hold before the delayed answer arrives. The
  // later check for a single switch does retry.
  expect(await switches.count()).toBeGreaterThan(1)
  expect(await page.getByText('CR Amount').isVisible()).toBe(true)
  await expect(switches).toHaveCount(1)

  await expect(switches).toBeChecked()
  await switches.click()
  await toastPasses(page, 'Wallet updated')
  await expect(switches).not.toBeChecked()
  await expect(page.getByText('In-Active : 1')).toBeVisible()

  await button('Download').click()
  await expect(page.frameLocator('iframe').locator('body')).toContainText('Wallet history')
  // No period was chosen, so both dates are sent as empty strings.
  expect(await lastBody('datatable/pdf')).toMatchObject({ start_date: '', end_date: '' })
})
