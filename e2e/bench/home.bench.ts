/*
 * Times two things on the home screen: opening a screen from its menu, and filling the dashboard
 * once its data has arrived. The first counts from the press, the second from the end of a reply,
 * so the network's time stays out of it.
 */
import { expect, median, report, test, timePress } from './measure'

test('a screen from the menu', async ({ page, device, openAs }) => {
  await openAs('admin@demo.school', { path: '/App/Home' })
  const tile = page.getByRole('button', { name: 'Manage Students' })
  await tile.hover()
  await device.slow()
  const opening = await median(async () => {
    const time = await timePress(page, () => tile.click(), 'Sort By')
    await page.goBack()
    // The watch looks for this text anywhere in the app, so it must be gone before the next press.
    await expect(page.getByText('Sort By')).toHaveCount(0)
    return time
  })
  report('opening a screen from the menu', opening, 'ms', 150)
})

const FIRST_CONTENT = [
  ['admin@demo.school', 'dashboard/statistics', 'Present- '],
  ['student', 'dashboard/get-student-upcoming-exams', 'Subjects'],
] as const

for (const [who, path, text] of FIRST_CONTENT) {
  test(`the dashboard of ${who}`, async ({ page, device, openAs }) => {
    // Set before the login, the script also runs on each reload below.
    await page.addInitScript(`window.filled = shown('${text}')`)
    await openAs(who)
    await device.slow()
    const delay = await median(async () => {
      await page.reload()
      const painted = await page.evaluate<number>('filled')
      return page.evaluate(
        ([path, painted]) => {
          const calls = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
          return painted - calls.find(({ name }) => name.includes(path))!.responseEnd
        },
        [path, painted] as const,
      )
    })
    report(`dashboard of ${who}: first content after its reply`, delay, 'ms', 100)
  })
}
