/*
 * Renders the wallet list against a fake school and checks what it shows for different replies,
 * then what is left of it for a user without rights.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'

/**
 * The null amount, the missing debit and the lower-case name are there to test the card's
 * fallbacks: '₹ 0', 'DB : 0' and 'Asha Rao'.
 */
const ASHA = { id: 1, student_unique_id: 'S1', student_name: 'asha rao', amount: null, credited_amount: 5, status: 1 }

test.each([
  ['its rows', {}, ['Student Wallet Details']],
  ['that there are none', { 'wallet-datatable': { data: [] } }, ['No Result Found', 'CR Amount']],
  ['a refusal', { 'wallet-datatable': 403 }, ["You don't have permission!"]],
  [
    'absent amounts as 0, and rounded totals',
    {
      'wallet-datatable': {
        data: [ASHA],
        recordsTotal: 1,
        totalAmount: 10.256,
        creditedAmount: 12.5,
        debitedAmount: 2,
      },
    },
    ['Asha Rao', '₹ 0', 'Total Balance ( CR : 5, DB : 0)', '₹ 10.26', '₹ 12.5'],
  ],
])('the wallet list shows %s', async (_case, school, texts) => {
  await renderScreen('wallet', { as: 'admin@demo.school', school })
  for (const text of texts) expect(await screen.findByText(text)).toBeOnTheScreen()
})

test('without the rights nothing is added, saved or switched, but the history opens', async () => {
  const { school, navigation } = await renderScreen('wallet', {
    as: 'faculty@demo.school',
    school: { 'wallet-datatable': { data: [ASHA] } },
  })
  // The student's name is the label of the switch, so this press tries to change the wallet's
  // status.
  fireEvent.press(await screen.findByLabelText('Asha Rao'))
  expect(await screen.findByText("You don't have permission!")).toBeOnTheScreen()
  // The message alone would not prove that no change was sent, so the requests are checked too.
  expect(school.requests.filter(({ method }) => method === 'PUT')).toEqual([])
  expect(screen.queryByLabelText(/^(Add|Download)$/)).toBeNull()
  fireEvent.press(screen.getByLabelText('View'))
  await waitFor(() =>
    expect(navigation.getCurrentRoute()).toMatchObject({ name: 'Wallet History', params: { stud_unique_id: 'S1' } }),
  )
})
