import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AppProvider } from '@/app/AppProvider'
import { dialogs } from '@/base/dialogStack'
import type { PickerOption } from '../pickers/options'
import { FilterButton } from './FilterButton'
import { ExamListFilters, NewFilter, RankListFilter } from './FilterChips'
import { FilterPanel } from './FilterPanel'
import { useFilters } from './useFilters'

const ALL = { value: 0, label: 'all' }
const show = (children: React.ReactNode) => render(<AppProvider>{children}</AppProvider>)

/** A sheet answers on the next turn; until then its chip takes no other press. */
async function press(name: string | RegExp, role = 'button') {
  fireEvent.press(screen.getByRole(role, { name }))
  await act(() => jest.advanceTimersByTimeAsync(100))
}

beforeEach(() => {
  jest.useFakeTimers()
  dialogs.set([])
})
afterEach(() => jest.useRealTimers())

test.each([
  ['Exam Type', false, NewFilter, null],
  ['All', true, NewFilter, ALL],
  ['All', false, ExamListFilters, ALL],
  ['(0) exam type Selected', true, NewFilter, []],
  ['(0) exam type Selected', false, ExamListFilters, []],
  ['(2) exam type Selected', true, ExamListFilters, [ALL, ALL]],
  ['(2) exam type Selected', false, RankListFilter, [ALL, ALL]],
  ['05-03-2026 To 09-03-2026', true, ExamListFilters, { startDate: '2026-03-05', endDate: '2026-03-09' }],
])('a chip reads "%s", with a cross: %s', (text, hasCross, Kind, choice) => {
  show(<Kind filters={{ type: choice }} id="type" name="exam.exam_type" onRemove={() => {}} />)
  expect(screen.getByText(text)).toBeOnTheScreen()
  expect(!!screen.queryByLabelText('Clear Exam Type')).toBe(hasCross)
})

test('the filter button counts what is set', () => {
  show(<FilterButton filters={{ class: 0, batch: [], subject: null }} onPress={() => {}} />)
  expect(screen.getByText('2')).toBeOnTheScreen()
})

describe('a panel of filters', () => {
  type Chosen = { class?: PickerOption; batch?: PickerOption[] }
  const CLASSES = ['Five', 'Six'].map((label, at) => ({ value: at + 5, label }))
  const batches = jest.fn()

  function Panel() {
    const filters = useFilters<Chosen>([
      { id: 'class', name: 'class', pick: 'one', items: CLASSES, clears: ['batch'] },
      { id: 'batch', name: 'batch', pick: 'many', load: batches, needs: ['class', 'validations.pls_select_class'] },
    ])
    return <FilterPanel filters={filters} />
  }

  async function chooseClass(label: string) {
    await press(/^Class/)
    await press(label, 'radio')
  }

  beforeEach(async () => {
    batches.mockReset()
    batches.mockImplementation(async (chosen) => ({ data: [{ value: 1, label: `${chosen.class.value} A` }] }))
    show(<Panel />)
    await press('Show Filters')
  })

  test('asks for the class first; another class empties the batches and offers its own', async () => {
    await press('Batch')
    expect(screen.getByText('Please select class')).toBeOnTheScreen()
    await chooseClass('Five')
    await press('Batch')
    await press('5 A', 'checkbox')
    await press('Apply')
    await press('Batch, (1) batch Selected')
    expect(screen.getByRole('checkbox', { name: '5 A' })).toBeChecked()
    await press('Apply')
    await chooseClass('Six')
    await press('Batch')
    expect(screen.getByRole('checkbox', { name: '6 A' })).not.toBeChecked()
    expect(batches).toHaveBeenCalledTimes(2)
  })

  test('rows that failed are asked for again; rows that come after a reset open nothing', async () => {
    await chooseClass('Five')
    batches.mockResolvedValueOnce({ error: {} })
    await press('Batch')
    let answer!: (reply: object) => void
    batches.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
    await press('Batch')
    await press('Reset')
    await act(async () => answer({ data: [ALL] }))
    expect(batches).toHaveBeenCalledTimes(2)
    expect(screen.queryByText('Apply')).not.toBeOnTheScreen()
    expect(screen.queryByText('Five')).not.toBeOnTheScreen()
  })
})
