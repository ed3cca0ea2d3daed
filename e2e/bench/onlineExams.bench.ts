/*
 * Times a tap on an option and a jump between questions in an exam of 100. Waits and return trips
 * stay outside the timed part.
 */
import { expect, median, report, test, timePress } from './measure'

test('an exam of 100 questions', async ({ page, device, openRoute }) => {
  // Triples the time limit, as the many turns and pauses take long.
  test.slow()
  await openRoute('studentOnlineExamQuestionList', { params: { id: 22 } })
  // The comma keeps question 5 from matching 50.
  const number = (n: number) => page.getByLabel(new RegExp(`^${n}, `))
  await expect(number(1)).toBeVisible()
  await device.slow()

  let taps = 0
  const tap = await median(async () => {
    const watch = await page.evaluateHandle(() => ({
      at: new Promise<number>((resolve) =>
        addEventListener('click', () => resolve(window.painted()), { once: true, capture: true }),
      ),
    }))
    // Goes round the first four options, so no tap hits the one just chosen.
    const option = page.getByRole('radio').nth(taps++ % 4)
    await option.click()
    await expect(option).toBeChecked()
    return watch.evaluate(async ({ at }) => (await at) - window.lastInput)
  })
  report('a tap on an option in an exam of 100', tap, 'ms', 50)

  // The strip scrolls by itself after each jump, and would move the next number away under the pointer.
  const stripRests = () => page.waitForTimeout(1300)
  const jump = await median(async () => {
    const time = await timePress(page, () => number(90).click(), 'Question 90/100')
    await stripRests()
    // Goes back to question 5, so that the next turn has a jump to make.
    await number(5).click()
    await stripRests()
    return time
  })
  report('a jump to question 90 in an exam of 100', jump, 'ms', 50)
})
