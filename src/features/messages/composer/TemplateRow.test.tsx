/*
 * Runs the message screen against a server that refuses a new template. The template bears the
 * name of a stored one, so picking "Holiday" afterwards must fill in the stored text and not the
 * refused one.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { press, renderScreen } from '@/app/renderScreen'

test('a refused template leaves the saved one of its name in its place', async () => {
  const { school } = await renderScreen('message', { as: 'admin@demo.school' })
  school.next({ path: 'addsmstemplates', body: { status: false } })
  await press('Add', 'button', -1)
  fireEvent.changeText(await screen.findByPlaceholderText('Template Title'), 'Holiday')
  fireEvent.changeText(screen.getByPlaceholderText('Template Content'), 'The school is open.')
  await press('Add Template')
  await screen.findByText('Template is not added!')
  await press(/Select Template/)
  await press('Holiday', 'radio')
  expect(await screen.findByDisplayValue('Dear parents, the school is closed tomorrow.')).toBeOnTheScreen()
})
