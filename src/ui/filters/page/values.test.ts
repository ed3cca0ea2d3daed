/*
 * Checks, against one table of tabs, which filter values Apply and Clear pass on, and when there
 * is something to reset.
 */
import { TEACHERS_LESSON_FILTERS as TABS } from '@/base/tables'
import { applied, cleared, holdsAny, type FilterValues } from './values'

const ALL = { section: 1, class: 2, batch: 3, subject: 4 }

// Without a batch value the subject's tab is hidden, so the subject goes. An empty array is truthy
// and shows the tab, though the array itself is then dropped.
test.each<[string, FilterValues, FilterValues]>([
  ['all that is chosen', ALL, ALL],
  ['no null and no empty list', { date: null, class: [], section: undefined }, {}],
  ['0, the empty text and keys without a tab', { class: 0, batch: '', own: 'x' }, { class: 0, batch: '', own: 'x' }],
  ['no subject whose tab is hidden', { class: 5, subject: 4 }, { class: 5 }],
  ['a subject whose tab an empty list shows', { class: 2, batch: [], subject: 4 }, { class: 2, subject: 4 }],
])('Apply hands over %s', (_case, values, expected) => {
  // `toStrictEqual` tells a missing key from one that holds undefined, so a dropped filter must
  // lose its key.
  expect(applied(values, TABS)).toStrictEqual(expected)
})

// Unlike Apply, Clear keeps a null, as `date` shows.
test.each<[string, FilterValues, FilterValues]>([
  ['class', ALL, { section: 1, batch: 3 }],
  ['batch', ALL, { section: 1, class: 2 }],
  ['section', { ...ALL, date: null }, { class: 2, batch: 3, subject: 4, date: null }],
])('Clear on %s hands over the rest', (id, values, expected) => {
  expect(
    cleared(
      values,
      TABS,
      TABS.find((tab) => tab.id === id)!,
    ),
  ).toStrictEqual(expected)
})

// An empty list counts here, because only null and undefined mean that nothing is held.
test.each<[FilterValues, boolean]>([
  [{}, false],
  [{ date: null }, false],
  [{ class: [] }, true],
])('there is something to reset in %j: %s', (values, expected) => {
  expect(holdsAny(values)).toBe(expected)
})
