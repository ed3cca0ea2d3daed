/*
 * Checks what the filter chips and the filter button show for given values. The chip cases run the
 * same choices through different chip kinds, since the kinds disagree on whether 0 or an empty
 * list is set.
 */
import { render, screen } from '@testing-library/react-native'
import { AppProvider } from '@/app/AppProvider'
import { FilterButton } from './FilterButton'
import { ExamListFilters, NewFilter, RankListFilter } from './FilterChips'

/**
 * The value 0 separates the kinds: `NewFilter` offers a cross for it and `ExamListFilters`
 * doesn't.
 */
const ALL = { value: 0, label: 'all' }
const show = (children: React.ReactNode) => render(<AppProvider>{children}</AppProvider>)

test.each([
  ['Exam Type', false, NewFilter, null],
  ['All', true, NewFilter, ALL],
  ['All', false, ExamListFilters, ALL],
  ['(0) exam type Selected', true, NewFilter, []],
  ['(0) exam type Selected', false, ExamListFilters, []],
  ['(2) exam type Selected', true, ExamListFilters, [ALL, ALL]],
  ['(2) exam type Selected', false, RankListFilter, [ALL, ALL]],
  ['05-03-2026', true, ExamListFilters, '2026-03-05'],
  ['05-03-2026 To 09-03-2026', true, ExamListFilters, { startDate: '2026-03-05', endDate: '2026-03-09' }],
])('a chip reads "%s", with a cross: %s', (text, hasCross, Kind, choice) => {
  show(<Kind filters={{ type: choice }} id="type" name="exam.exam_type" onRemove={() => {}} />)
  expect(screen.getByText(text)).toBeOnTheScreen()
  expect(!!screen.queryByLabelText('Clear Exam Type')).toBe(hasCross)
})

// The 0 and the empty list both count, and only the null is left out, which gives 2.
test('the filter button counts what is set', () => {
  show(<FilterButton filters={{ class: 0, batch: [], subject: null }} onPress={() => {}} />)
  expect(screen.getByText('2')).toBeOnTheScreen()
})
