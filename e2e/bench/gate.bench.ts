/*
 * Scrolls a list of 2,000 visitors on a slowed processor and reports the frame time that 95 in 100
 * frames keep within. The reply is prepared before the route opens, and `is_approve` runs through
 * 0, 1 and 2.
 */
import { expect, percentile, report, scrollFrames, test } from './measure'

test("a year's visitors", async ({ page, device, school, openRoute }) => {
  const data = Array.from({ length: 2000 }, (_, id) => ({
    ...{ id, name: `Visitor ${id}`, contact_no: '9876500100', visiting_date: '2025-03-10', is_approve: id % 3 },
    category_name: 'Parent',
    purpose_name: 'Meeting',
    user: { id: 12, first_name: 'Ira', last_name: 'Shah' },
  }))
  await school.next({ path: 'list-visitors', body: { status: true, data } })
  await openRoute('gateManagement')
  await expect(page.getByText('Visitor 0')).toBeVisible()
  await device.slow()
  report('2,000 visitors, scrolling: 95th percentile of frames', percentile(await scrollFrames(page), 0.95), 'ms', 34)
})
