/*
 * Checks how the collect-fees screen replaces an attachment, and how little it renders on a key
 * press. Both tests open the whole screen, with the document picker and the file reading mocked.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { getDocumentAsync } from 'expo-document-picker'
import { press, renderScreen } from '@/app/renderScreen'

/**
 * Jest lets a mock factory use an outer variable only if its name begins with `mock`.
 */
const mockDrawn: unknown[] = []
jest.mock('@/ui/controls/FieldFrame', () => {
  const real = jest.requireActual('@/ui/controls/FieldFrame')
  function FieldFrame(props: { label?: string | null }) {
    mockDrawn.push(props.label)
    // The real frame is still drawn; the mock only notes the labels in the order of rendering.
    return <real.FieldFrame {...props} />
  }
  return { ...real, FieldFrame }
})

jest.mock('expo-document-picker')
jest.mock('@/device/content', () => ({ readContent: async () => ({ base64: 'YQ==' }) }))

test('a stored attachment can be replaced but not removed, because the school would keep it', async () => {
  const stored = { group_id: 1, fees_attachments: [{ file_name: 'cheque.pdf', file_type: 'pdf' }] }
  await renderScreen('collectFees', {
    as: 'admin@demo.school',
    params: { studentId: 1011, editData: { other_data: stored } },
  })
  await screen.findByText('cheque.pdf')
  expect(screen.queryByLabelText('Delete cheque.pdf')).toBeNull()
  const assets = [{ name: 'new.pdf', uri: 'file:///cache/new.pdf' }]
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets } as never)
  await press(/^Add Attachment/)
  const remove = await screen.findByLabelText('Delete new.pdf')
  // The new file takes the stored one's place, and removing it brings the stored one back.
  expect(screen.queryByText('cheque.pdf')).toBeNull()
  fireEvent.press(remove)
  await screen.findByText('cheque.pdf')
})

test('a key press renders only its own row and the total', async () => {
  await renderScreen('collectFees', { as: 'admin@demo.school', params: { studentId: 1011 } })
  const amount = await screen.findByLabelText('June Tuition')
  // Drops what the first drawing noted, so that only the key press counts.
  mockDrawn.length = 0
  fireEvent.changeText(amount, '900')
  // A row's field has no label of its own.
  expect(mockDrawn).toEqual([null, 'wallet.total_amount'])
})
