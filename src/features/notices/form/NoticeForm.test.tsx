/*
 * Tries the notice form in three layers: the SMS options worked out from ticks and templates, the
 * form values read from a stored notice, and whole screens against a pretend school. The screen
 * tests press the same buttons as a user and then look at the request bodies the school received.
 * A plain text input stands in for the rich text editor, so its text reaches the form directly.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'
import { toasts } from '@/base/toaster'
import { toValues } from './noticeValues'
import { smsOptions } from './smsOptions'

// The editor needs a web view, so the journeys try it.
jest.mock('./Editor', () => {
  const { TextInput } = jest.requireActual('react-native')
  return function Editor({ html, label, onChange }: { html: string; label: string; onChange: () => void }) {
    return <TextInput aria-label={label} defaultValue={html} onChangeText={onChange} />
  }
})

/**
 * The spreads below reuse these pieces: `OFF` alone is the answer without SMS, and `WITH_PARENTS`
 * adds what the parents' template brings.
 */
const OFF = { send_student_sms: 0 }
const PARENTS = { id: 1, type: 'notice_for_parents', template: '' }
const OTHER = { id: 3, type: 'fees', template: '' }
const WITH_PARENTS = { parent_sms_template_id: 1, student_send_on_sms: 1 }

// The last two cases hold the same two templates in opposite order and expect different options,
// so the order of the list counts.
test.each([
  [0, [PARENTS], OFF],
  [1, [], OFF],
  [1, [PARENTS], { send_student_sms: 1, send_student: 0, send_father: 1, send_mother: 0, ...WITH_PARENTS }],
  [1, [PARENTS, OTHER], OFF],
  [1, [OTHER, PARENTS], { ...OFF, ...WITH_PARENTS }],
] as const)('the ticks and templates decide the SMS options, case %#', (send_father, templates, options) =>
  expect(smsOptions({ send_student: 0, send_father, send_mother: 0 }, [...templates])).toEqual(options),
)

// Escaped markup in a title is decoded, and a missing audience becomes empty lists. A bare section
// id of 2 serves as its own label, since no name came with it.
test.each([
  [{ title: '&lt;b&gt;Fair&lt;/b&gt;' }, { title: '<b>Fair</b>', section: [], batch: [] }],
  [{ payload: { section_id: 2 } }, { section: [{ value: 2, label: 2 }] }],
])('the stored notice %j fills the form', (notice, values) =>
  expect(toValues({ id: 1, ...notice })).toMatchObject(values),
)

const sendButton = () => screen.getByRole('button', { name: 'Send' })
/**
 * The button stays disabled while the audience loads, so a press without this wait could come too
 * early.
 */
async function send() {
  await waitFor(() => expect(sendButton()).toBeEnabled())
  fireEvent.press(sendButton())
}

test('an edit waits for its notice, and keeps the stored audience though the lists fail', async () => {
  const params = { mode: 'edit', id: 3, type: 'notice' }
  await renderScreen('noticeForm', { as: 'admin@demo.school', params, school: { 'notice/show': 500 } })
  await screen.findByText('Try Again')
  expect(sendButton()).toBeDisabled()
  screen.unmount()

  const { school } = await renderScreen('noticeForm', {
    as: 'admin@demo.school',
    params,
    school: { 'class-list': 500, 'get-batches': 500 },
  })
  // This tap puts the file's id into `deleted_id` below.
  fireEvent.press(await screen.findByLabelText('Delete consent.pdf'))
  await send()
  await waitFor(() => expect(toasts.get()).toMatchObject({ message: 'Notice Updated Successfully' }))
  // Both lists failed, so the section, class and batches here can only come from the stored
  // notice.
  expect(school.requests.find(({ path }) => path.endsWith('notice/update/3'))?.body).toMatchObject({
    ...{ ...OFF, noticeType: 3, title: 'Visit to the science museum', deleted_id: [1], id: 3 },
    section_id: [{ id: 1, name: 'Primary' }],
    classId: [1],
    batchId: [1, 2],
  })
})

test('a school notice that becomes one for classes reaches all of them', async () => {
  const stored = { id: 1, notice_type: 1, payload: { title: 'Fair', description: 'On Monday' } }
  const { school } = await renderScreen('noticeForm', {
    as: 'admin@demo.school',
    params: { mode: 'edit', id: 1 },
    school: { 'notice/show': { status: true, data: stored } },
  })
  fireEvent.press(await screen.findByText('School Notice'))
  fireEvent.press(await screen.findByText('Notice for Class'))
  // The test picks no batch itself, so this text shows that the audience has followed the new
  // kind.
  await screen.findByText('16 Selected')
  await send()
  await waitFor(() =>
    expect(school.requests.at(-1)?.body).toMatchObject({ noticeType: 3, section_id: [{ id: 1 }, { id: 2 }] }),
  )
  expect(school.requests.at(-1)?.body.batchId).toHaveLength(16)
})

test('a teacher starts on the kind they may send, and keeps the form when it reaches nobody', async () => {
  const nobody = { 'notice/create': 410 }
  const { school } = await renderScreen('noticeForm', { as: 'faculty@demo.school', school: nobody })
  await screen.findByText('16 Selected')
  fireEvent.changeText(screen.getByLabelText('Notice Title'), 'Fair')
  fireEvent.changeText(screen.getByLabelText('Notice Description'), 'On Monday')
  await send()
  // A new notice asks about SMS first, and the request leaves only after this answer. The edits
  // above skip the question.
  fireEvent.press(await screen.findByText('Apply'))
  await waitFor(() => expect(school.requests.at(-1)?.body).toMatchObject({ noticeType: 3, title: 'Fair' }))
  expect(school.requests.at(-1)?.body).not.toHaveProperty('studentId')
  // A refused notice must not empty the form, so the selection is still there.
  expect(screen.getByText('16 Selected')).toBeOnTheScreen()
})
