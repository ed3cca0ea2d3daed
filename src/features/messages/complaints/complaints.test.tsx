/*
 * Checks the grouping of comments directly, and the thread and the form as rendered screens
 * against a simulated school server. Replies queued with school.next stand in for refusals and
 * failures, and the recorded requests show what the screens sent.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'
import { groupComments } from './complaints'

test("comments are grouped by day, and a staff user's id is not a student's", () => {
  const from = { first_name: 'Ira' }
  const rows = [
    { id: 1, comment: '', commenter_id: 12, created_at: '2024-03-05 11:00:00', comment_from_user: from },
    { id: 2, comment: '', commenter_id: 12, created_at: '2024-03-05 09:00:00', comment_from_student: from },
    { id: 3, comment: '', commenter_id: 13, created_at: '2024-05-03 09:00:00', comment_from_student: from },
  ]
  // The viewer's id is text while the rows hold numbers, so the comparison has to bridge the two.
  // Comment 1 has the viewer's number but comes from staff, and comment 3 comes from another
  // student, so only comment 2 is the viewer's own. On 5 March the comment from 09:00 precedes the
  // one from 11:00.
  const days = groupComments(rows, { isStudent: true, userId: '12' })
  expect(days.map(({ day, comments }) => [day, ...comments.map(({ id, isOwn }) => `${id} ${isOwn}`)])).toEqual([
    ['2024-05-03', '3 false'],
    ['2024-03-05', '2 true', '1 false'],
  ])
})

test('two quick comments are both posted, and a failed one returns ahead of what was typed since', async () => {
  const { school } = await renderScreen('complainThread', { as: 'student', params: { complainId: 1 } })
  const box = await screen.findByLabelText('Reply To Thread')
  // The delay keeps the first comment pending while the second is sent and the third is typed.
  school.next({ path: 'send-comment', delay: 100, body: { status: false, message: 'Not now' } })
  for (const text of ['First', 'Second']) {
    fireEvent.changeText(box, text)
    fireEvent.press(screen.getByRole('button', { name: 'Send' }))
  }
  fireEvent.changeText(box, 'Third')
  await screen.findByText('Not now')
  await waitFor(() => expect(box).toHaveDisplayValue('First Third'))
  expect(await screen.findByText('Second')).toBeOnTheScreen()
  // The last request is the reload of the comments, which runs after a refusal too and keeps
  // isSilent: true.
  expect(school.requests.at(-1)!.body).toEqual({
    id: 1,
    branch_id: 1,
    academic_year_id: 3,
    activity_log: 0,
    isSilent: true,
  })
})

test('an edit has no form until its concern has come', async () => {
  await renderScreen('complainForm', { as: 'student', params: { complainId: 1 }, school: { 'complain/show': 500 } })
  expect(await screen.findByText('Try Again')).toBeOnTheScreen()
  // Update is the label of the submit button in an edit, so its absence shows that the form isn't
  // drawn.
  expect(screen.queryByText('Update')).toBeNull()
})

test('a posted comment shows even when the thread cannot be reloaded', async () => {
  const { school } = await renderScreen('complainThread', { as: 'student', params: { complainId: 1 } })
  const box = await screen.findByLabelText('Reply To Thread')
  await screen.findByText('Is that from Monday?')
  // This is queued after the first comments have appeared, so the failure hits the reload that
  // follows the post.
  school.next({ path: 'comment-list', status: 500 })
  fireEvent.changeText(box, 'Thank you')
  fireEvent.press(screen.getByRole('button', { name: 'Send' }))
  expect(await screen.findByText('Thank you')).toBeOnTheScreen()
  expect(school.requests.at(-1)!.path).toContain('comment-list')
})
