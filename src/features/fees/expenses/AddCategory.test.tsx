/*
 * Adds an expense category through the rendered screen and checks the messages and the request
 * sent.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'

test('a new category needs a name, which is saved as it was typed', async () => {
  const { school } = await renderScreen('addExpense', { as: 'admin@demo.school', params: {} })
  fireEvent.press(await screen.findByLabelText('Add Category'))
  const name = await screen.findByPlaceholderText('Category Name')
  // Several texts may read "Save", so the last one is pressed, looked up anew each time.
  const save = () => fireEvent.press(screen.getAllByText('Save').at(-1)!)
  save()
  await screen.findByText('Please enter the category name')
  fireEvent.changeText(name, ' Meals ')
  save()
  await screen.findByText('Category added successfully!')
  // A single request also proves that the save without a name sent none.
  const saves = school.requests.filter(({ path }) => path.endsWith('setexpensecategories'))
  expect(saves.map(({ body }) => body)).toEqual([{ categoryName: ' Meals ', branchId: 1 }])
})
