/*
 * Runs the gate screens against a simulated school and checks both what the user sees and what is
 * requested. One test answers a visitor from the list, the other saves an unchanged edit, so that
 * its body shows how the stored values travel through the form.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'

const count = (name: string) => screen.queryAllByRole('button', { name }).length

test('the employee to be met answers by the state, and the register reloads once', async () => {
  const { school } = await renderScreen('gateManagement', { as: 'faculty@demo.school' })
  await screen.findByText("Maria D'Souza")
  // The counts follow from the states: the requested entry offers approve and decline, the
  // approved one decline, and the declined one the wrong entry button. That makes 1, 2 and 1, and
  // faculty can't add.
  expect(['Approve', 'Decline', 'Wrong Entry', 'Add'].map(count)).toEqual([1, 2, 1, 0])

  fireEvent.press(screen.getByRole('button', { name: 'Approve' }))
  await waitFor(() => expect(screen.getAllByText('Approved')).toHaveLength(2))
  // One request comes from opening the screen and one from the reload after the approval. A third
  // would mean that the list reloads twice.
  expect(school.requests.filter(({ path }) => path.includes('list-visitors'))).toHaveLength(2)
  expect(screen.queryByText('Visitor answered')).toBeNull()
})

test('an edit sends the plain name, the contact as a text and the stored employee', async () => {
  const user = { id: 12, first_name: 'Ira', last_name: 'Shah' }
  const result = {
    id: 1,
    name: 'D&#039;Souza',
    contact_no: '9876500100',
    visiting_date: '2025-03-10',
    category: 1,
    purpose: 2,
    is_approve: 0,
    user,
  }
  const { school } = await renderScreen('gateVisitorForm', {
    as: 'guard@demo.school',
    params: { mode: 'edit', result },
  })
  await screen.findByText('Ira Shah')
  fireEvent.press(screen.getByRole('button', { name: 'Save' }))
  await screen.findByText('Visitor updated')
  expect(school.requests.find(({ path }) => path.includes('update-visitors'))?.body).toEqual({
    ...{ id: 1, branch_id: 1, academic_year_id: 3, name: "D'Souza", contact_no: '9876500100' },
    ...{ visiting_date: '2025-03-10', category: '1', purpose: '2', attachment: [], user_id: 12 },
  })
})
