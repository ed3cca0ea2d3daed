/*
 * Tests the inquiry screens through what a user sees and what the school's server receives. Most
 * cases render a route with a signed-in user, override single server replies where needed, press
 * controls by their text, and then check the toast or the recorded requests. The actions of a row
 * are tested as a plain function.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { press, renderScreen } from '@/app/renderScreen'
import { closeModal, openModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { toasts } from '@/base/toaster'
import { actionsOf } from './list/actionsOf'

const as = 'admin@demo.school'
/**
 * Toasts appear after a reply has come in, so the message is polled for instead of read once.
 */
const told = (message: string) => waitFor(() => expect(toasts.get()?.message).toBe(message))

// The buttons are compared as a list, so their order counts too. Status arrives as text or number.
// Of these rows just the one with status '0' may change its status, and the rejected one with a
// reason loses 'edit' and gains 'rejection'.
test.each([
  [{ status: '0' }, true, true, 'edit delete view message followUps'],
  [{ status: 3 }, false, false, 'view message convert'],
  [{ status: 3, student_id: 7 }, true, false, 'edit delete view message followUps'],
  [{ status: 4, reason_for_rejection: 'Full' }, true, false, 'delete view message followUps rejection'],
])('the actions of %j, with rights: %s', (row, may, mayChangeStatus, buttons) =>
  expect(actionsOf(row, () => may)).toEqual({ mayChangeStatus, buttons: buttons.split(' ') }),
)

// The last column is the switch's final state: it ends off for the admin, and ends on for the user
// whose change is refused.
test.each([
  [as, 'Visibility Updated Successfully!', false],
  ['faculty@demo.school', "You don't have permission!", true],
])('when %s presses the visibility switch, the toast says "%s"', async (as, message, checked) => {
  await renderScreen('inquiryDetails', { as })
  fireEvent.press((await screen.findAllByRole('switch'))[0]!)
  await press('Yes')
  await told(message)
  // The state is waited for, as the toast and the switch need not settle in the same render.
  await waitFor(() =>
    expect(screen.getAllByRole('switch')[0]).toHaveProp('accessibilityState', expect.objectContaining({ checked })),
  )
})

test('with messages switched off the card says so before any dialog', async () => {
  const { school } = await renderScreen('inquiryDetails', {
    as,
    school: { 'get-branch-notification': { data: { inquiry_sms: '0' } } },
  })
  // The press is repeated inside the wait, because a press made before the setting has loaded
  // might not give this toast yet.
  await waitFor(async () => {
    await press('Message')
    expect(toasts.get()?.message).toBe('Your Message service currently not Enabled')
  })
  // The toast alone wouldn't prove that the message was held back, so the requests are checked as
  // well.
  expect(school.requests.filter(({ path }) => path.includes('send-message'))).toEqual([])
})

// The 'Download' button stands for a selection that isn't empty. It appears after the tick and has
// to go once the ticked inquiry is deleted, or the deleted id would still be selected.
test('a deleted inquiry leaves the selection', async () => {
  await renderScreen('inquiryDetails', { as })
  await screen.findByText('Select All')
  fireEvent.press(screen.getAllByRole('checkbox')[1]!)
  await screen.findByText('Download')
  await press('Delete')
  await press('Yes')
  await waitFor(() => expect(screen.queryByText('Download')).not.toBeOnTheScreen())
})

// The form library reads a dot in a field name as a path, so an answer under 'a.b' could get lost
// between loading and saving. The body must hold it twice: plain, and with the prefix inside
// custom_field_data.
test('an edit sends the stored answers back, also under a name with a dot', async () => {
  const definitions = [{ field_name: 'a.b', field_title: 'A', field_type: 'text', required: '1' }]
  const item = {
    id: 1,
    first_name: 'Ira',
    parent_name: 'Dev',
    parent_mobile: '9925020000',
    date_of_birth: '2019-03-05',
    custom_field_data: '{"extra_a.b":"x"}',
  }
  const { school } = await renderScreen('addInquiryDetails', {
    as,
    params: { mode: 'edit', item },
    school: { 'category-type': { data: { custom_fields_inquiry: definitions } } },
  })
  // The button is disabled while the definitions and rules load, and a press before that would
  // send nothing.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Update' })).toBeEnabled())
  await press('Update')
  await told('Inquiry Updated Successfully')
  // The mobile number enters as text and is expected as a number in the body.
  expect(school.requests.at(-1)?.body).toMatchObject({
    parent_mobile: 9925020000,
    'a.b': 'x',
    custom_field_data: { 'extra_a.b': 'x' },
    id: 1,
  })
})

test.each([
  [1, 'Message send successfully!', 1],
  [2, 'Your Message service currently not Enabled', 0],
])('the older SMS screen in branch %i says "%s"', async (branch, message, sent) => {
  // In a replacement string '$&' stands for the matched text, so this name shows whether the
  // template inserts the parent's name literally.
  const params = { item: { inquiryId: 4, parentName: 'A $& B' } }
  const { school } = await renderScreen('inquirySms', { as: 'head@demo.school', branch, params })
  await screen.findByDisplayValue(/^Dear A \$& B,/)
  await press('Send')
  await told(message)
  // One check covers both count and header: [undefined] means one request without an authorization
  // header, and an empty list means that none was sent.
  expect(
    school.requests.filter(({ path }) => path.includes('sendinquirysms')).map(({ headers }) => headers.authorization),
  ).toEqual(Array(sent).fill(undefined))
})

test('the export dialog sends one request, reports a failure and closes', async () => {
  const { school } = await renderScreen('details', {
    as,
    school: { 'export-followup': { status: false, message: 'No follow-ups' } },
  })
  // The dialog is opened from outside any component, so act is needed to let React apply the
  // change before the next query.
  act(() => openModal(MODALS.downloadInquiryFollowups, { onClose: () => closeModal(MODALS.downloadInquiryFollowups) }))
  fireEvent.press(await screen.findByText('In Person'))
  const download = await screen.findByText('Download')
  // Waiting for the checked radio makes sure the choice has been rendered before the download is
  // pressed.
  await screen.findByRole('radio', { name: 'In Person', checked: true })
  // Two presses in a row must lead to a single request, whose follow_up_type 5 comes from choosing
  // 'In Person'.
  fireEvent.press(download)
  fireEvent.press(download)
  await told('No follow-ups')
  expect(school.requests.filter(({ path }) => path.includes('export')).map(({ body }) => body)).toEqual([
    { branch_id: 1, type: 'pdf', follow_up_type: 5 },
  ])
  await waitFor(() => expect(screen.queryByText('Cancel')).toBeNull())
})

// With sections 4 and 7 on offer and none picked, the request must name both. The latest request
// is looked up again on each try, since an earlier one may have gone out before the sections were
// known.
test('without a chosen section the classes of all sections are requested', async () => {
  const sections = { data: [4, 7].map((id) => ({ id, name: `Section ${id}` })) }
  const { school } = await renderScreen('inquiryDetails', { as, school: { 'section/list': sections } })
  fireEvent.press(await screen.findByText('Show Filters'))
  fireEvent.press(await screen.findByLabelText('Class'))
  const asked = () => school.requests.findLast(({ path }) => path.includes('get-classes'))
  await waitFor(() => expect(asked()?.body).toMatchObject({ section: [4, 7] }))
})
