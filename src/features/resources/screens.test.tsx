/*
 * Drives the resource and diary screens as a user would and checks both the texts on show and the
 * requests that reached the school. `open` renders a route and adds `sent`, which filters the
 * recorded requests by a part of their path, while `press` and `pick` wait for a control before
 * they use it. The `school` argument replaces the reply of a path, either by a status code such as
 * 500 or by a body. The steps are awaited in order, since each one needs what the step before has
 * put on the screen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { leaveOvernight, renderScreen } from '@/app/renderScreen'
import type { ScreenKey } from '@/app/navigation/screens'

async function open(route: ScreenKey, params?: object, school = {}, as = 'faculty@demo.school') {
  const scene = await renderScreen(route, { as, params, school })
  const sent = (path: string) => scene.school.requests.filter((call) => call.path.includes(path))
  return { ...scene, sent }
}
/**
 * Takes the last match, so that with two buttons of one name the one rendered later is pressed. It
 * settles as soon as one match exists, so a test must first wait for a dialog whose button shares
 * its name with one on the page.
 */
const press = async (name: string | RegExp, role = 'button') =>
  void fireEvent.press((await screen.findAllByRole(role, { name })).at(-1)!)

/**
 * Once chosen, the field's accessible label is its name, a comma and the value, as in "Subject,
 * Hindi". That is why the opening press matches only the start of the name, and the last wait
 * proves that the choice has reached the form.
 */
async function pick(label: string, option: string) {
  await press(new RegExp(`^${label}`))
  await press(option, 'radio')
  await screen.findByLabelText(`${label}, ${option}`)
}

describe('an edit of a homework for 1-A and 1-B', () => {
  const EDIT = { type: 'homework', mode: 'edit', id: 7 }
  async function untickBatch() {
    // The stored pupils must be in the form before the batch is changed. A string matches the
    // whole text, so the later wait for "1 Selected", the one batch left, isn't met by "21
    // Selected".
    await screen.findByText('21 Selected')
    await press(/^Select Batch/)
    await press('1-A', 'checkbox')
    await press('Apply')
    await screen.findByText('1 Selected')
  }

  test('keeps only the pupils of the batch that is left, and names the removed files', async () => {
    const { sent } = await open('resourceForm', EDIT)
    await untickBatch()
    // Of the 21 pupils, 6 belong to 1-B. Saving before this text appears would not test the
    // reduced list.
    await screen.findByText('6 Selected')
    await pick('Subject', 'Hindi')
    await press('Delete page-3.pdf')
    await press('Delete page-1.pdf')
    await press('Save')
    await screen.findByText('Homework Updated Successfully')
    const body = sent('updatenotes')[0]?.body
    // Array order counts here: page-3 was deleted first, so its id 62 comes before 60.
    expect(body).toMatchObject({ id: 7, batchId: [2], subjectId: 3, deleted_id: [62, 60] })
    expect(body.student_ids).toHaveLength(6)
  })

  test("chooses nobody when the new batch's pupils do not come, and says so", async () => {
    // The pupils' request fails, so the 21 old pupils must not survive as the choice for 1-B. The
    // form then refuses to save and sends nothing.
    const { sent } = await open('resourceForm', EDIT, { 'get-students-by-batch': 500 })
    await untickBatch()
    await press('Save')
    expect(await screen.findByText('Please select at least one student')).toBeOnTheScreen()
    expect(sent('updatenotes')).toEqual([])
  })

  test('cannot be saved over a record that did not come', async () => {
    await open('resourceForm', EDIT, { 'notes/show': 500 })
    expect(await screen.findByText('Try Again')).toBeOnTheScreen()
    // The query doesn't wait, so it has to follow the awaited "Try Again", which shows that the
    // failed load has been handled.
    expect(screen.queryByText('Save')).toBeNull()
  })
})

// The columns after the name are the presses on the draft box, the expected flag and the expected
// day counted from today. Record 169 opens as a draft set two days ahead: one press publishes it
// with today's date, two presses leave it a draft with its own day.
test.each([
  ['published before its day is released today', 1, 0, 0],
  ['unticked by mistake keeps its day', 2, 1, 2],
])('a draft that is %s', async (_case, presses, isDraft, days) => {
  const { sent } = await open('resourceForm', { type: 'homework', mode: 'edit', id: 169 })
  for (let done = 0; done < presses; done++) await press('Save as draft', 'checkbox')
  await press('Save')
  await screen.findByText('Homework Updated Successfully')
  const workDate = expect.stringContaining(dayjs().add(days, 'day').format('DD-MM-YYYY'))
  expect(sent('updatenotes')[0]?.body).toMatchObject({ isDraft, workDate })
})

test('a task opened from a push counts the pupils that "Not Read" leaves', async () => {
  const { sent } = await open('resourceView', { id: '1', type: 'homework' })
  await press('Read Status')
  await press('Not Read', 'radio')
  // The first request belongs to the opening list and the second to the new filter. Without this
  // wait the details could still show the counts of the unfiltered list.
  await waitFor(() => expect(sent('notes/show')).toHaveLength(2))
  await press('Show Details')
  expect(await screen.findByText('Total : 7')).toBeOnTheScreen()
  expect(screen.getByLabelText('Read 0')).toBeOnTheScreen()
  expect(screen.getByLabelText('Not Read 7')).toBeOnTheScreen()
})

// The cases are a missing id, an unknown type and missing params. "constructor" is a name that
// plain objects inherit, so a careless lookup in a table of kinds would accept it.
test.each([
  ['resourceView', { type: 'homework' }],
  ['resourceView', { id: 1, type: 'constructor' }],
  ['viewAttachmentDetails', undefined],
] as const)('%s with %j asks for nothing', async (route, params) => {
  const { sent } = await open(route, params)
  expect(await screen.findByText('No Result Found')).toBeOnTheScreen()
  expect([...sent('notes'), ...sent('attachment')]).toEqual([])
})

// `days` places the lesson plan relative to today, and undefined means that the school has no
// plan. `saves` is the number of diary entries that must be sent.
test.each([
  ["today's plan is saved", 0, 'Diary created', 1],
  ["tomorrow's plan is refused", 1, /^You cannot add diary before its lesson date/, 0],
  ['no plan is refused', undefined, 'Please Enter Lesson Topic', 0],
])('a diary entry for %s', async (_case, days, text, saves) => {
  const date = dayjs()
    .add(days ?? 0, 'day')
    .format('DD-MM-YYYY')
  const data = days === undefined ? null : { id: 4, date, topic: 'Our town', description: 'A walk' }
  const { sent } = await open('teachersDiaryForm', {}, { 'record-by-criteria': { status: true, data } })
  await pick('Select Class', 'Class 5')
  await pick('Select Batch', '5-B')
  await pick('Select Subject', 'Hindi')
  // The plan fills the topic when its reply comes. Typing before that could let the late reply
  // overwrite the typed text.
  if (data) await screen.findByDisplayValue('Our town')
  fireEvent.changeText(screen.getByLabelText('Topic Covered'), 'The market')
  fireEvent.changeText(screen.getByLabelText('Details'), 'We drew it')
  await press('Save')
  expect(await screen.findByText(text)).toBeOnTheScreen()
  expect(sent('criteria')).toMatchObject([{ body: { class_id: 5, batch_id: 10, subject_id: 3 } }])
  const entry = { body: { topic: 'The market', description: 'We drew it', lesson_planning_id: 4 } }
  // An expected array must match in length too, so `[entry]` proves exactly one save and `[]`
  // proves none. The plan's id 4 comes back as `lesson_planning_id`.
  expect(sent('api/teacher-diary')).toMatchObject(saves ? [entry] : [])
})

test.each([
  ['homework', 0, undefined],
  ['a draft', 1, () => press('Save as draft', 'checkbox')],
])('%s begun in the evening and saved the next morning belongs to the new day', async (_case, isDraft, evening) => {
  const scene = { as: 'faculty@demo.school', params: { type: 'homework' } }
  const { school } = await leaveOvernight('Save', 'resourceForm', scene, evening)
  // Read after the night has passed, so this is the new day and not the one on which the form was
  // opened.
  const today = dayjs().format('DD-MM-YYYY')
  expect(screen.getByText(today)).toBeOnTheScreen()
  await pick('Select Class', 'Class 1')
  await press(/^Select Batch/)
  await press('1-B', 'checkbox')
  await press('Apply')
  await screen.findByText('6 Selected')
  await pick('Subject', 'Hindi')
  fireEvent.changeText(screen.getByLabelText('Homework Title'), 'Sums')
  fireEvent.changeText(screen.getByLabelText('Homework Description'), 'Page 4')
  await press('Save')
  // The first press leads to this question instead of a request. Without the wait, the next press
  // could hit the form's own button again.
  await screen.findByText('Send Message to')
  await press('Save')
  await screen.findByText('Homework Added Successfully')
  const { body } = school.requests.find(({ path }) => path.includes('addnotes'))!
  expect(body).toMatchObject({ isDraft, workDate: expect.stringContaining(today) })
})

test("a pupil's list that stays open overnight shows the new day's homework", async () => {
  const { school } = await leaveOvernight('Homework', 'resourceListing', {
    as: 'student',
    params: { type: 'homework' },
  })
  // The list is asked for with the year first, unlike the saved `workDate`, which has the day
  // first.
  const days = () => school.requests.filter(({ path }) => path.includes('notes/list')).map(({ body }) => body.workDate)
  await waitFor(() => expect(days().at(-1)).toBe(dayjs().format('YYYY-MM-DD')))
})

test('the older form sends the subject by its name, without a token', async () => {
  const { sent } = await open('sendAttachments')
  await pick('Select Batch', '1-B')
  await press(/^Select Student/)
  await press('Select All', 'checkbox')
  await press('Apply')
  await screen.findByText('6 Selected')
  await pick('Select Attachment Type', 'Notes')
  await pick('Subject', 'Hindi')
  fireEvent.changeText(screen.getByLabelText('Attachment Title'), 'Vowels')
  fireEvent.changeText(screen.getByLabelText('Attachment Description'), 'Copy them')
  await press('Save')
  await screen.findByText('Attachment sent successfully!')
  // This form sends the subject's name where the newer one sends `subject_id`.
  expect(sent('api/addnotes')).toMatchObject([{ body: { subject: 'Hindi', attachmentType: 'notes', file: null } }])
  expect(sent('api/addnotes')[0]?.headers.authorization).toBeUndefined()
})

test("the older list shows the day's homework, whose button leads to the upload", async () => {
  const { navigation } = await open('resource', { type: 'homework' }, {}, 'student')
  await press('Submit')
  // `isAllowToSubmit` matters because SendResources shows no file picker without it.
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'Send Homework', params: { isAllowToSubmit: true } })
})

test('a classwork whose stored link is no address says why it is not saved', async () => {
  // The record has a title, a batch, a subject and a pupil, so that the link "page 4" is what
  // stops the save.
  const batch = [{ id: 1, name: '1-A', class: { id: 1 } }]
  const record = {
    title: 'Sums',
    description: 'Page 4',
    link: 'page 4',
    batch,
    subject: { id: 1 },
    students_notes_status: [{ id: 1001 }],
  }
  await open(
    'resourceForm',
    { type: 'classwork', mode: 'edit', id: 7 },
    { 'notes/show': { status: true, data: record } },
  )
  await press('Save')
  expect(await screen.findByText('Please enter a valid link')).toBeOnTheScreen()
})
