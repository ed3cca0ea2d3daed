/*
 * Checks the body that the older form sends and the days on which work may be handed in.
 */
import dayjs from 'dayjs'
import { emptyAttachment, maySubmit, toAttachmentBody } from './olderRules'

test.each([
  ['videolink', 'link', 'file'],
  ['notes', 'file', 'link'],
])('the older form sends a %s with an empty %s and no %s', (type, sent, left) => {
  const body = toAttachmentBody({ ...emptyAttachment(), type }, [])
  expect(body).toHaveProperty(sent, null)
  expect(body).not.toHaveProperty(left)
})

// The days count from today. Work from -2 to -1 is over, so only the permission for late work
// opens it; work from 1 to 2 hasn't begun.
test.each([
  [0, 0, false, true],
  [1, 2, false, false],
  [-2, -1, false, false],
  [-2, -1, true, true],
])('work from day %i to day %i, late allowed %s, may be handed in: %s', (from, to, allowLetSubmission, may) => {
  const [workDate, submissionDate] = [from, to].map((days) => dayjs().add(days, 'day').format('DD-MM-YYYY'))
  expect(maySubmit({ workDate, submissionDate, allowLetSubmission })).toBe(may)
})
