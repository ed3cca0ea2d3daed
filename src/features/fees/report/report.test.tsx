/*
 * Checks the fee report on two levels: the pure rules that turn a reply into box figures and pie
 * slices, and the whole dashboard against a fake school whose requests are recorded.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'
import { BOXES, figuresOf, modeSlices } from './reportRules'

// JavaScript lists whole-number keys in ascending order, so branch 2 comes before 7. For B, '0.00'
// reads as 0 and is passed over in favour of the discount of 5.
test('branches keyed by id come in its order, each with its first amount that is not 0', () => {
  const branch_wise_discount = {
    7: { branch_name: 'B', paid_amount: '0.00' as never, discount_on_fees: 5 },
    2: { branch_name: 'A' },
  }
  expect(figuresOf({ discount: { branch_wise_discount } }, BOXES[2]!)).toEqual({
    amount: 0,
    branches: [
      { name: 'A', amount: 0 },
      { name: 'B', amount: 5 },
    ],
  })
})

test('a small refund is drawn as 1 % but listed with its true amount, and one of 0 has no line', () => {
  // The sum is 1000, so 1 % is 10, and both 0 and 5 are drawn as 10.
  const modes = [995, 0, 5].map((total_amount) => ({ payment_mode: 'Cash', total_amount }))
  expect(modeSlices(modes, 'total_amount')).toMatchObject([
    { value: 995, amount: '995' },
    { value: 10, label: false },
    { value: 10, amount: '5', color: '#A792C1' },
  ])
})

test('the report is asked again with all branches, and a failed load leaves no figure', async () => {
  const { school } = await renderScreen('feesDashboard', { as: 'head@demo.school' })
  const asked = () => school.requests.filter(({ path }) => path.endsWith('dashboard/fees-details'))
  await waitFor(() => expect(asked().map(({ body }) => body.branches)).toEqual([[], [1, 2, 3]]))
  await screen.findByText('Payment By')

  // Each of the three failed requests must leave its own 'Try Again'.
  school.next({ path: 'dashboard/', status: 500, times: 3 })
  fireEvent.press(screen.getByText('(1) Year Selected'))
  fireEvent.press(await screen.findByText('Apply'))
  await waitFor(() => expect(screen.getAllByText('Try Again')).toHaveLength(3))
  expect(screen.queryByText(/\d,\d\d\d/)).toBeNull()
})
