/*
 * Renders the settings screen and the student's record as different accounts, and checks which
 * rows appear, where they lead and what a failed request shows. The tests go through
 * `renderScreen` with canned replies and press rows by their visible text, so a changed label or
 * translation breaks them as well as changed behaviour. Spies are the only state they share, and
 * these are undone after each test.
 */
import { act, screen } from '@testing-library/react-native'
import { BackHandler } from 'react-native'
import { press, renderScreen } from '@/app/renderScreen'
import { modalController } from '@/base/dialogStack'
import * as settings from '@/base/settings'

// Without this the replaced `getEnvConfig` would stay in place and later tests would also get the
// password row.
afterEach(() => jest.restoreAllMocks())

// The third column is one pattern for several rows. It is checked after the expected rows have
// been found, because on a page still being drawn the absence would prove nothing.
test.each([
  ['student', ['Batch : 1-A', /^Riverside Campus \(\d/, 'Change Language (English)', 'Logout'], /Academic|Branch|Role/],
  ['family', ['Profile Details', 'Logout All'], /User Details|Change Password/],
  ['admin@demo.school', ['Role : Administrator', /^Academic Year \(\d{4}-/, 'Logout'], /Switch Branch|Language/],
  ['faculty@demo.school', ['Switch Branch (Riverside Campus)', 'Logout All'], /Profile Details|Change Password/],
])('the settings of %s', async (as, shown, absent) => {
  await renderScreen('settings', { as })
  for (const text of shown) expect(await screen.findByText(text)).toBeOnTheScreen()
  expect(screen.queryByText(absent)).toBeNull()
})

test.each([
  ['student', 'Profile Details', 'StudentProfileDetail', { from: 'settings' }],
  ['student', 'Documents', 'Student Documents', { uniqueId: 'S1001' }],
  ['admin@demo.school', 'User Details', 'UserDetail', { from: 'settings', id: 11 }],
  ['admin@demo.school', 'Documents', 'UserDocuments', { from: 'settings' }],
  ['student', 'Change Password', 'ChangePassword', undefined],
])("in the one school's build that has all rows, %s opens %s", async (as, row, name, params) => {
  // The real function is kept before the spy replaces it. Calling `settings.getEnvConfig` inside
  // the mock would call the mock again without end.
  const { getEnvConfig } = settings
  jest
    .spyOn(settings, 'getEnvConfig')
    .mockImplementation((key) => (key === 'API_SLUG' ? 'brenholtschools' : getEnvConfig(key)))
  // Rendering comes after the spy, since the page reads the slug while it renders.
  const { navigation } = await renderScreen('settings', { as })
  await press(row)
  expect(navigation.getCurrentRoute()).toMatchObject({ name, params })
})

test("a student's photo opens at once, also when there is none, and the back button closes it", async () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener')
  await renderScreen('settings', { as: 'student' })
  await press('View Image')
  await screen.findByRole('button', { name: 'Cancel' })
  // The listener added last belongs to the open viewer. The test calls it directly in place of a
  // press on the device's back button.
  act(() => void listen.mock.lastCall![1]({} as never))
  expect(modalController.isModalOpened('ImageViewer')).toBe(false)
})

test("a student's record opens one section at a time", async () => {
  // The age is a number here and is expected on the screen as the text "7".
  const record = { first_name: 'Ira', last_name: 'Shah', secondary_first_name: 'ઇરા', age: 7, father_name: 'Jay Shah' }
  await renderScreen('studentProfileDetail', { as: 'student', school: { 'profile-details': { data: record } } })
  expect(await screen.findByText('Ira Shah')).toBeOnTheScreen()
  expect(screen.getByText('(ઇરા)')).toBeOnTheScreen()
  await press('Personal details')
  expect(screen.getByText('7')).toBeOnTheScreen()
  await press('Guardian details')
  expect(screen.getByText('Jay Shah')).toBeOnTheScreen()
  // Opening the guardian section must have folded the personal one, so its "Age" label is gone.
  expect(screen.queryByText('Age')).toBeNull()
})

test.each([
  [403, "You don't have permission!"],
  [500, 'Internal Server Error.'],
])("a student's record that fails with %s says so, and stays empty", async (status, toast) => {
  // A bare number in place of a reply makes the request fail with that status.
  await renderScreen('studentProfileDetail', { as: 'student', school: { 'profile-details': status } })
  expect(await screen.findByText(toast)).toBeOnTheScreen()
  expect(screen.getByText('-')).toBeOnTheScreen()
  expect(await screen.findByText('Try Again')).toBeOnTheScreen()
})
