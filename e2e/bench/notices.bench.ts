/*
 * Scrolls through 200 notices with formatted text on a slowed processor, and checks on the way
 * that the list loads no editor code. The notices come from a prepared reply, and the scripts are
 * examined before the slowing starts.
 */
import { make } from '../../demo-school/people'
import { escaped, nested } from '../../demo-school/routes'
import { expect, percentile, report, test } from './measure'

const NOTICES = make(200, (i) => ({
  id: i + 1,
  notice_type: 1 + (i % 3),
  title: escaped(`<h3>Science fair ${i + 1}</h3>`),
  description: escaped(
    '<p>Bring a <b>model</b> and a <span style="color: #c1121f">poster</span>:</p><ul><li>H<sub>2</sub>O</li><li><i>Plants</i></li></ul>',
  ),
  create_at: '2024-03-05 14:30:00',
  created_by: { full_name: 'Asha Patel' },
}))

test('scrolling through formatted notices', async ({ page, school, device, openAs }) => {
  await school.next({ path: 'notice/list', body: nested({ data: NOTICES, recordsFiltered: 10 }) })
  await openAs('admin@demo.school', { path: '/App/Home' })
  await page.getByText('Notice', { exact: true }).click()
  await expect(page.getByText('Science fair 1', { exact: true })).toBeVisible()
  // The editor's code belongs to the form alone.
  const scripts = await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name))
  // Fetches each script that the page has loaded so far and searches its text. The address is
  // passed as the message, so a failure names the script.
  for (const url of scripts.filter((name) => name.endsWith('.js')))
    expect((await (await page.request.get(url)).text()).includes('ProseMirror'), url).toBe(false)

  await device.slow()
  const frames = await page.evaluate(async () => {
    const list = Array.from(document.querySelectorAll('div')).findLast(
      (box) => box.scrollHeight > box.clientHeight + 10_000,
    )!
    const times: number[] = []
    // Runs to the end of the list instead of for a fixed number of frames. The height is read anew
    // each time, since it may change as rows are drawn.
    while (list.scrollTop + list.clientHeight < list.scrollHeight - 40) {
      times.push(await new Promise<number>(requestAnimationFrame))
      list.scrollTop += 40
    }
    return times.slice(1).map((time, at) => time - times[at]!)
  })
  report('200 formatted notices, scrolling: 95th percentile of frames', percentile(frames, 0.95), 'ms', 34)
})
