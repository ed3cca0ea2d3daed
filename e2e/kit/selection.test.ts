/*
 * Drives the day, period, branch, batch and student pickers of the kit's 'selection' page and
 * checks what each hands back. Every test starts with that page opened, works it through `press`,
 * and then compares `answers` with the whole list of values returned so far. Because the full list
 * is compared, a missing, repeated or misplaced answer fails as surely as a wrong one.
 */
import { expect, test, toastPasses } from '../journey'
import { answers, press } from './answers'

test.beforeEach(({ openKit }) => openKit('selection'))

test('the day sheet keeps to its bounds and answers the first day tapped', async ({ page }) => {
  await press(page, 'Day sheet')
  // Without `exact`, Playwright matches part of a name, so '4 March 2025' would also find the 14th
  // and the 24th.
  const day = (name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true })
  await expect(day('4 March 2025')).toBeDisabled()
  await expect(day('12 March 2025')).toBeDisabled()
  await press(page, 'Next Month')
  await expect(day('21 April 2025')).toBeDisabled()
  // Both clicks are made in one script, with no round trip to the test between them, like two very
  // quick taps. Only the 20th, tapped first, may be answered.
  await day('20 April 2025').evaluate((last: HTMLElement) => {
    last.click()
    document.querySelector<HTMLElement>('[aria-label="19 April 2025"]')!.click()
  })
  await answers(page).toEqual(['2025-04-20'])
})

test('the period sheet answers a period, none after Reset, and nothing when dismissed', async ({ page }) => {
  // The first round yields the period from 25 March to 2 April, which spans two months; the second
  // clears it and yields null.
  for (const buttons of [
    ['25 March 2025', 'Next Month', '2 April 2025', 'Apply'],
    ['Reset', 'Apply'],
  ]) {
    await press(page, 'Period sheet')
    for (const name of buttons) await press(page, name)
    await expect(page.getByRole('dialog')).toBeHidden()
  }
  await press(page, 'Period sheet')
  await press(page, '25 March 2025')
  // This point is outside the sheet, so the click dismisses it after a single day was pressed. The
  // answer is 'dismissed', not half a period.
  await page.mouse.click(200, 20)
  await answers(page).toEqual([{ startDate: '2025-03-25', endDate: '2025-04-02' }, null, 'dismissed'])
})

test('the branch sheet wants at least one branch', async ({ page }) => {
  await press(page, 'Branch sheet')
  // The two clicks leave no branch ticked, which is the state Apply has to refuse with the toast.
  await page.getByRole('checkbox', { name: 'Select All Branch' }).dblclick()
  await press(page, 'Apply')
  await toastPasses(page, 'You have to select atleast one branch')
  // Lakeside is ticked first, yet the answer starts with Hilltop: the order of ticking doesn't
  // count.
  await page.getByRole('checkbox', { name: 'Lakeside' }).click()
  await page.getByRole('checkbox', { name: 'Hilltop' }).click()
  await press(page, 'Apply')
  await answers(page).toMatchObject([[{ name: 'Hilltop Campus' }, { name: 'Lakeside Campus' }]])
})

test('the day screen answers once, however often Apply is pressed', async ({ page }) => {
  await press(page, 'Day screen')
  await press(page, '20 March 2025')
  // Two clicks in one script reach the button before the test could see the screen close, so a
  // second answer would show up in the list.
  await page.getByRole('button', { name: 'Apply' }).evaluate((apply: HTMLElement) => [apply.click(), apply.click()])
  await answers(page).toEqual(['2025-03-20'])
})

test('a double click on Apply presses nothing on the screen underneath', async ({ page }) => {
  // The overlap described below depends on this viewport size.
  await page.setViewportSize({ width: 414, height: 500 })
  await press(page, 'One batch')
  await page.getByRole('radio', { name: '1-B' }).click()
  // "One batch" lies under the button, and a second click on it would open this screen again.
  await page.getByRole('button', { name: 'Apply' }).dblclick({ delay: 100 })
  // This button can be pressed only if the batch screen stayed closed. Applying with no day tapped
  // then answers 2025-03-12.
  await press(page, 'Day screen')
  await press(page, 'Apply')
  await answers(page).toMatchObject([{ name: '1-B' }, '2025-03-12'])
})

test('the batch screen returns nothing for an empty choice, and several batches in the order of the list', async ({
  page,
}) => {
  await press(page, 'One batch')
  // Nothing is chosen here, so no entry is added and the final list begins with the later 1-B.
  await press(page, 'Apply')
  await press(page, 'One batch')
  await page.getByRole('radio', { name: '1-B' }).click()
  await press(page, 'Apply')
  await press(page, 'Batches of a class')
  // 2-B starts out ticked. Adding 2-A completes the class, which turns the label into 'Unselect
  // All', and 2-A comes first in the answer although it was ticked last.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText('2-B')
  await page.getByRole('checkbox', { name: '2-A' }).click()
  await expect(page.getByRole('checkbox', { name: 'Unselect All' })).toBeChecked()
  await press(page, 'Apply')
  await answers(page).toMatchObject([{ name: '1-B' }, [{ name: '2-A' }, { name: '2-B' }]])
})

test('students arrive ticked; a reload keeps the ticks, and adds newcomers only while all were ticked', async ({
  page,
  school,
}) => {
  // Sets the reply for the next studentdetail request, so it has to be called before the press
  // that loads the list.
  const enrol = (...names: string[]) =>
    school.next({ path: 'studentdetail', body: names.map((firstName) => ({ studentId: firstName, firstName })) })
  const ticked = page.getByRole('checkbox', { checked: true })
  await enrol('Asha', 'Bina')
  await press(page, 'Students')
  await expect(ticked).toHaveText(['Unselect All', 'Asha', 'Bina'])

  await enrol('Asha', 'Bina', 'Chirag')
  await press(page, 'Refresh')
  await expect(ticked).toHaveText(['Unselect All', 'Asha', 'Bina', 'Chirag'])

  // Asha and Chirag stay ticked. The next reply drops Asha and brings Dev, who isn't ticked
  // because Bina was not, so Chirag alone is answered.
  await page.getByRole('checkbox', { name: 'Bina' }).click()
  await enrol('Bina', 'Chirag', 'Dev')
  await press(page, 'Refresh')
  await expect(page.getByRole('checkbox', { name: 'Dev' })).toBeVisible()
  await press(page, 'Apply')
  await answers(page).toMatchObject([[{ name: 'Chirag' }]])
})

test('the strip turns its week by a swipe, which picks no day, and follows the chosen day', async ({ page }) => {
  const chosen = page.getByRole('button', { pressed: true })
  await page.getByRole('button', { name: '14 March 2025' }).hover()
  await page.mouse.down()
  // The drag runs left from 14 March and brings in the week of the 18th. Going back must show the
  // 12th still chosen, which proves the swipe picked nothing.
  await page.mouse.move(100, 140, { steps: 8 })
  await page.mouse.up()
  await expect(page.getByRole('button', { name: '18 March 2025' })).toBeVisible()
  await press(page, 'Previous Week')
  await expect(chosen).toHaveText('Wed12')
  await press(page, '10 March 2025')
  await expect(chosen).toHaveText('Mon10')
  await press(page, 'Strip to New Year')
  await expect(page.getByText('December 2025 / January 2026')).toBeVisible()
  await expect(chosen).toBeInViewport()
})
