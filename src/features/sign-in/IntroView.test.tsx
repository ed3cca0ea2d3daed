/*
 * Checks which screen each button opens and which user type it stores; only a student who already
 * has an account is led to adding another.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'

test.each([
  [undefined, "I'm a student", 'Login', 'STUDENT'],
  ['student', "I'm a student", 'AddStudent', 'STUDENT'],
  ['student', "I'm a faculty", 'Login', 'TEACHER'],
])('with the account %s, "%s" leads to %s', async (as, button, route, kind) => {
  const { navigation, store } = await renderScreen('authIntro', { as })
  fireEvent.press(await screen.findByText(button))
  expect(navigation.getCurrentRoute()?.name).toBe(route)
  expect(store.getState().auth.userType).toBe(kind)
})
