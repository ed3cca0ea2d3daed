/*
 * Replaces the print function of the frame that the download creates, then checks the title it
 * would print under and the text left in it.
 */
import { expect, test } from '../journey'

test("a school's page is printed under a plain name, and none of its scripts runs", async ({ page, openKit }) => {
  await openKit('pdf')
  await page.evaluate(() => {
    const listen = ({ target }: Event) => {
      const { contentWindow, contentDocument } = target as HTMLIFrameElement
      if (contentWindow) contentWindow.print = () => (document.body.dataset.printed = contentDocument!.title)
    }
    // A load event doesn't bubble, so only a capturing listener on the document sees the frame's.
    // It must be in place before Download is pressed.
    document.addEventListener('load', listen, true)
  })
  await page.getByRole('button', { name: 'Download' }).click()
  await expect(page.locator('body')).toHaveAttribute('data-printed', 'Receipt 17-24')
  expect(await page.evaluate(() => frames[0]!.document.body.innerText)).toBe('Receipt 17')
})
