import { fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'

const mockDrawn: unknown[] = []
jest.mock('@/ui/controls/FieldFrame', () => {
  const real = jest.requireActual('@/ui/controls/FieldFrame')
  function FieldFrame(props: { label?: string | null }) {
    mockDrawn.push(props.label)
    return <real.FieldFrame {...props} />
  }
  return { ...real, FieldFrame }
})

test('a key press renders only its own row and the total', async () => {
  await renderScreen('collectFees', { as: 'admin@demo.school', params: { studentId: 1011 } })
  const amount = await screen.findByLabelText('June Tuition')
  mockDrawn.length = 0
  fireEvent.changeText(amount, '900')
  // A row's field has no label of its own.
  expect(mockDrawn).toEqual([null, 'wallet.total_amount'])
})
