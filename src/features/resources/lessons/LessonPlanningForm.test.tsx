/*
 * Fills in and saves the lesson plan form on a simulated school, and compares the recorded request
 * bodies with what should be sent. `open` renders the form and returns a reader for the saved
 * bodies, and `pick` makes one choice in a selection field. The cases cover a new plan, an edit, a
 * changed class and a plan that couldn't be loaded.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { press, renderScreen } from '@/app/renderScreen'

/**
 * Class and section ids are texts here while batch and subject ids are numbers, so the tests can
 * show that the saved ids are texts whichever way they came.
 */
const PLAN = {
  section_id: '1',
  class_id: '1',
  batch_id: 1,
  subject_id: 2,
  topic: 'Magnets',
  description: 'Poles',
  date: '2024-03-05',
}
const STORED = { 'lesson-planning/7': { status: true, data: PLAN } }

async function open(params: object, school = {}) {
  const onRefresh = jest.fn()
  const scene = await renderScreen('lessonPlanningForm', {
    as: 'admin@demo.school',
    params: { ...params, onRefresh },
    school,
  })
  // A topic in the body marks a save, which keeps the requests that load the plan or its choices
  // out of the result.
  const saved = () => scene.school.requests.filter(({ body }) => body?.topic).map(({ body }) => body)
  return { onRefresh, saved }
}

/**
 * The closing wait makes sure that a choice has arrived in its field before the next one, which
 * may depend on it, is made.
 */
async function pick(label: string, option: string) {
  await press(new RegExp(label))
  await press(option, 'radio')
  await screen.findByLabelText(`${label}, ${option}`)
}

test('a new plan is for tomorrow, needs no section, and sends its ids as texts', async () => {
  const { onRefresh, saved } = await open({})
  await press('Save')
  expect(await screen.findByText('Please select class')).toBeOnTheScreen()

  await pick('Select Class', 'Class 1')
  await pick('Select Batch', '1-A')
  await pick('Select Subject', 'Gujarati')
  fireEvent.changeText(screen.getByLabelText('Lesson Topic'), 'Magnets')
  fireEvent.changeText(screen.getByLabelText('Lesson Description'), 'Poles')
  await press('Save')
  expect(await screen.findByText('Lesson created')).toBeOnTheScreen()
  expect(onRefresh).toHaveBeenCalledTimes(1)
  // This repeats the form's own sum of 24 hours from now, written in the format that is sent.
  const date = dayjs().add(24, 'hours').format('DD-MM-YYYY')
  expect(saved()).toMatchObject([{ ...PLAN, section_id: '', batch_id: '1', subject_id: '2', date, branch_id: 1 }])
})

test('an edit shows the four stored choices and keeps a day in the past', async () => {
  const { saved } = await open({ id: 7 }, STORED)
  for (const choice of ['Primary', 'Class 1', '1-A', 'Gujarati']) await screen.findByText(choice)
  await press('Save')
  expect(await screen.findByText('Lesson Updated Successfully!')).toBeOnTheScreen()
  // The day is the same as in `PLAN`, only rewritten from 2024-03-05 to 05-03-2024, although it
  // lies before the earliest day the picker offers.
  expect(saved()).toMatchObject([{ ...PLAN, id: 7, batch_id: '1', subject_id: '2', date: '05-03-2024' }])
})

test("another class empties the batch and the subject, and the stored ones don't return", async () => {
  const { saved } = await open({ id: 7 }, STORED)
  await screen.findByText('Gujarati')
  await pick('Select Class', 'Class 2')
  await press('Save')
  expect(await screen.findByText('Please select batch')).toBeOnTheScreen()
  expect(screen.getByText('Please Select Lesson Subject')).toBeOnTheScreen()
  // Validation stops the save, so no body with a topic was recorded.
  expect(saved()).toEqual([])
})

// One reply is an error status and the other a normal reply without a plan. Neither gives the form
// any stored values.
test.each([
  ['is refused', 403, "You don't have permission!"],
  ['does not come', { status: false }, 'Try Again'],
])('a plan that %s cannot be saved over', async (_case, reply, text) => {
  await open({ id: 7 }, { 'lesson-planning/7': reply })
  expect(await screen.findByText(text)).toBeOnTheScreen()
  expect(screen.queryByText('Save')).toBeNull()
})
