/*
 * Signs in as several users in turn, takes a screenshot of each scene and sets the five side by
 * side in one picture for the docs. The screenshots are kept as base64 text, so the last page can
 * hold them without any files between.
 */
import { test } from './journey'
import { watchScreens } from './sound'

/** A scene says who is signed in, and what they press after the menu's tab. Without presses the dashboard is shown. */
const SCENES: [who: string, presses?: (string | RegExp)[]][] = [
  ['student'],
  ['student', [/^Attendance/]],
  ['admin@demo.school', []],
  ['faculty@demo.school', ['Take Attendance', '1-A']],
  ['admin@demo.school', [/^Wallet/]],
]

test('five screens side by side', async ({ page, openAs }) => {
  const expectSound = watchScreens(page)
  const pictures: string[] = []
  for (const [who, presses] of SCENES) {
    await openAs(who)
    if (presses) await page.getByRole('tab', { name: /Menu/ }).click()
    for (const text of presses ?? []) await page.getByText(text).filter({ visible: true }).first().click()
    await expectSound(who)
    await page.waitForTimeout(1000)
    pictures.push((await page.screenshot()).toString('base64'))
    // The scenes share one page, so what this user left in storage goes before the next one signs
    // in.
    await page.evaluate(() => localStorage.clear())
  }

  const phone = 'width: 300px; border: 6px solid #1b1f24; border-radius: 28px'
  await page.goto('about:blank')
  // Each phone is 300 + 2 × 6 = 312 pixels wide. Five take 1560 of the 1680, which leaves six gaps
  // of 20.
  await page.setViewportSize({ width: 1680, height: 700 })
  await page.setContent(`<body style="margin: 0; height: 100vh; display: flex; align-items: center; justify-content: space-evenly">
    ${pictures.map((png) => `<img style="${phone}" src="data:image/png;base64,${png}">`).join('')}</body>`)
  await page.screenshot({ path: 'docs/screens.jpg', quality: 85 })
})
