/*
 * Drives the picture viewer with raw touch events and checks it through the page counter and the
 * size of the second picture.
 */
import { expect, test } from '../journey'

test.use({ hasTouch: true })

test('pictures are paged by a swipe and by the arrow keys, and zoomed by two fingers', async ({ page, openKit }) => {
  // Playwright's own touchscreen only taps, so moves with one or more fingers go through the
  // DevTools protocol, which needs a Chromium browser.
  const screen = await page.context().newCDPSession(page)
  /** Moves each finger from one position to another, across the middle of the screen. */
  async function slide(...fingers: [from: number, to: number][]) {
    // Step 0 puts the fingers down and steps 1 to 10 move them. From 390 to 20, each step is 37
    // pixels to the left.
    for (let step = 0; step <= 10; step++) {
      const touchPoints = fingers.map(([from, to], id) => ({ id, x: from + ((to - from) * step) / 10, y: 448 }))
      await screen.send('Input.dispatchTouchEvent', { type: step ? 'touchMove' : 'touchStart', touchPoints })
    }
    await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  }
  const orange = () => page.locator('img[src*="orange"]').boundingBox()

  await openKit('pictures')
  await page.getByText('Four, from the second').click()
  // The picture is 414 high and starts at 241, so its middle is at 448, the height at which the
  // fingers move.
  await expect.poll(orange).toEqual({ x: 0, y: expect.closeTo(241, 0), width: 414, height: 414 })
  await slide([390, 20])
  await expect(page.getByText('3 / 4')).toBeVisible()
  await page.keyboard.press('ArrowLeft')
  await expect(page.getByText('2 / 4')).toBeVisible()

  // The fingers go from 70 to 290 pixels apart, about four times as far. The check asks only for
  // roughly double the width of 414.
  await slide([170, 60], [240, 350])
  await expect.poll(async () => (await orange())!.width).toBeGreaterThan(800)
  await page.getByRole('button', { name: 'Cancel' }).click()
  await expect(page.getByRole('dialog')).toBeHidden()
})
