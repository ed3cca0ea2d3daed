/*
 * Checks that a download runs once at a time and reports whether it succeeded.
 */
import { readFile } from 'node:fs/promises'
import { expect, test } from '../journey'
import { answers, press } from './answers'

test('a double press downloads one spreadsheet, and a refused one shows an error', async ({
  page,
  openKit,
  school,
}) => {
  await openKit('files')
  // The delay keeps the first request open while the second press arrives.
  await school.next({ path: 'demo/excel', delay: 300 })
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Excel', exact: true }).dblclick()
  expect((await download).suggestedFilename()).toBe('Students of 1-A.xlsx')
  // An xlsx file is a zip archive, which starts with "PK".
  expect(await readFile(await (await download).path(), 'latin1')).toMatch(/^PK/)
  expect(await school.requests('demo/excel')).toHaveLength(1)

  await school.next({ path: 'demo/excel', status: 403 })
  await press(page, 'Excel under the loader')
  await expect(page.getByText("You don't have permission!")).toBeVisible()
  // The surplus press answers false before the delayed download answers true; the 403 adds the
  // last false.
  await answers(page).toEqual([false, true, false])
})
