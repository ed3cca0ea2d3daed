/*
 * Opens the filter page with one tab, taps a row and applies. Each case checks both the request
 * that the panel sent and the value that `onSelect` receives.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'
import type { FilterValues } from './values'

/**
 * Two faculty members are chosen, but the batch request carries only the first, so its case
 * expects user "3".
 */
const CHOSEN = { section: 1, faculty: [3, 4], class: 2, batch: 3 }

// Without a chosen faculty member, the class case expects the signed-in user's id, "11". The exam
// case expects the whole row instead of an id.
test.each<[string, FilterValues, string, object, string, unknown]>([
  ['section', {}, 'section/list', { branch_id: 1 }, 'Secondary', 2],
  ['class', { section: 2 }, 'class-list', { user_id: '11', section_id: '2' }, 'Class 7', 7],
  ['batch', CHOSEN, 'batch-list', { user_id: '3', class_id: '2', section_id: '1' }, '2-B', 4],
  ['subject', { ...CHOSEN, faculty: 4 }, 'class-list', { user_id: '4', batch_id: '3' }, 'Hindi', 3],
  ['student', { batch: 1 }, 'studentdetail', { batchId: 1 }, 'Aarav', 1001],
  ['student', { batch: [1, 2] }, 'student-list', { batch_id: [{ id: 1 }, { id: 2 }] }, 'Aarav', 1001],
  ['examName', {}, 'exam-type/list', { branch_id: 1 }, 'Final', expect.objectContaining({ id: 3, name: 'Final' })],
])('the %s panel asks with %j and stores what is tapped', async (id, selectedFilters, path, sent, row, value) => {
  const onSelect = jest.fn()
  const params = { FILTER_LIST: [{ menuName: id, id, type: 'single' }], selectedFilters, onSelect }
  const { school } = await renderScreen('filters', { as: 'admin@demo.school', params })
  fireEvent.press((await screen.findAllByText(new RegExp(`^${row}`)))[0]!)
  fireEvent.press(screen.getByText('Apply'))

  expect(onSelect).toHaveBeenCalledWith({ ...selectedFilters, [id]: value })
  // The student panel has two possible requests, and this proves that only one is sent.
  expect(school.requests).toHaveLength(1)
  const [request] = school.requests
  expect(request!.path).toContain(path)
  // Some endpoints send their arguments in the query and others in the body, so both are merged
  // before the comparison.
  expect({ ...request!.query, ...request!.body }).toMatchObject(sent)
})
