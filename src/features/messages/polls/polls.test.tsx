/*
 * Checks the rules of polls.ts directly and then runs the form and the vote screen against a
 * simulated school server. The direct tests cover the controls on a card, the body of a vote and
 * the rows of a result. The screen tests press and type as a user would, then check the request
 * that was sent or what remains on the screen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import dayjs from 'dayjs'
import type { PollRecord } from '@/api/endpoints/messages'
import { press, renderScreen } from '@/app/renderScreen'
import { pollActions, resultRows, voteBody } from './polls'

/**
 * Dates are counted from today, so that the cases keep their meaning on whatever day the tests
 * run.
 */
const day = (offset: number) => dayjs().add(offset, 'day').format('YYYY-MM-DD')

test.each([
  ['that ends today', true, {}, 'toggle vote details result edit remove'],
  ['that is over and has votes', true, { end_date: day(-1), total_votes: 1 }, 'details result remove'],
  ['that starts tomorrow', true, { start_date: day(1), end_date: day(2) }, 'toggle details result edit remove'],
  ['that is inactive', false, { status: 0, show_result: 1 }, 'vote'],
  ['that was answered', false, { show_result: 1, student_answers: [1] }, 'vote result'],
  ['that hides its result', false, { show_result: 0, student_answers: [1] }, 'vote'],
])('the controls of a poll %s', (_case, isAdmin, fields, controls) => {
  // Unless a case sets its own dates, the poll began two days ago and ends today, which still
  // counts as running.
  const poll = { start_date: day(-2), end_date: day(0), ...fields } as PollRecord
  // One flag stands for the role and both rights, so the cases cover a full admin and a voter
  // without rights, but no mixture of them.
  const has = pollActions(poll, { isAdmin, mayEdit: isAdmin, mayDelete: isAdmin })
  expect(
    Object.entries(has)
      .flatMap(([name, is]) => (is ? name : []))
      .join(' '),
  ).toBe(controls)
})

test.each([
  [{ isCustom: false, text: '' }, 'please_select_answer'],
  [{ isCustom: true, text: ' ' }, 'please_enter_answer'],
  [
    { isCustom: false, text: '', optionId: 4 },
    { poll_id: 1, branch_id: 2, student_id: 3, poll_details_id: 4 },
  ],
  [
    { isCustom: true, text: 'Zoo ' },
    { poll_id: 1, branch_id: 2, student_id: 3, answer: { ans: 'Zoo ', type: 1 } },
  ],
])('the vote for %j', (answer, body) => {
  // The scope includes an academic year that must not turn up in the vote. The text 'Zoo ' keeps
  // its trailing space, since trimming serves just to detect a blank answer.
  expect(voteBody(answer, 1, { branch_id: 2, academic_year_id: 9, student_id: 3 })).toEqual(body)
})

test('a result of no votes keeps its row', () => {
  // The keys are given as 1 and then 0, but JavaScript lists integer keys in ascending order, so
  // Yes comes first. The number under total_votes is no row and drops out.
  expect(resultRows({ 1: { No: 0, percentage: 0 }, 0: { Yes: 4, percentage: 100 }, total_votes: 4 })).toEqual([
    { option: 'Yes', percentage: 100 },
    { option: 'No', percentage: 0 },
  ])
})

test('an edit removes the middle option, and keeps untouched ids and the batches that are not offered', async () => {
  const { school } = await renderScreen('pollForm', {
    as: 'admin@demo.school',
    params: { mode: 'edit', pollId: 3 },
    school: {
      'api/batch-list': {
        data: [
          { id: 1, name: '1-A' },
          { id: 2, name: '1-B' },
        ],
      },
    },
  })
  // A single space counts as blank, so the first attempt to save must fail on this option.
  fireEvent.changeText(await screen.findByLabelText('Add Option - 2'), ' ')
  fireEvent.changeText(screen.getByLabelText('Add Option - 3'), 'At night')
  await press('Save')
  await screen.findByText('Please Enter the Option')
  // The first option has an add button instead of a delete button, so the first Delete belongs to
  // option 2.
  fireEvent.press(screen.getAllByRole('button', { name: 'Delete' })[0]!)
  await waitFor(() => expect(screen.queryByText('Please Enter the Option')).toBeNull())
  await press(/Select Batch/)
  // Batch 1-B is already stored with the poll, so this press unticks it.
  await press('1-B', 'checkbox')
  await press('Apply')
  await screen.findByText('15 Selected')
  await press('Save')
  await screen.findByText('Poll Updated Successfully')
  const { body } = school.requests.find(({ path }) => path.includes('poll/update'))!
  expect(body).toMatchObject({ id: 3, type: 2, status: 1, date: day(0) })
  // The untouched option keeps its id, while the retyped one is sent without an id, because typing
  // replaces the whole option.
  expect(body.options).toEqual([
    { id: expect.any(Number), ans: 'In the morning', type: 0 },
    { ans: 'At night', type: 0 },
  ])
  // Batch 2 was unticked. Batches 3 to 16 were not on offer and must survive, which with batch 1
  // makes the 15 that the picker reports.
  expect(body.batches).toEqual([1, ...Array.from({ length: 14 }, (_, i) => i + 3)])
})

test('a refused vote keeps its answer, and a cast one makes the screen read-only', async () => {
  const { school } = await renderScreen('votePoll', { as: 'student', params: { pollId: 2, showResult: 0 } })
  // The outer status is true and the inner one false, so this reply tests that the screen looks at
  // the inner one.
  school.next({ path: 'poll/ans', body: { status: true, data: { status: false, msg: 'Not now' } } })
  fireEvent.changeText(await screen.findByLabelText('your own answer'), 'Chess')
  await press('Vote')
  await screen.findByText('Not now')
  // The button must be usable again before the second press, or that press would do nothing.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Vote' })).toBeEnabled())
  await press('Vote')
  // The words are found as plain text here, not as the value of an input, which shows that the box
  // has become read-only.
  expect(await screen.findByText('Chess')).toBeOnTheScreen()
  expect(screen.queryByRole('button', { name: 'Vote' })).toBeNull()
})
