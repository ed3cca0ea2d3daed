/*
 * Checks the greeting at the hours where it changes, the menu search, and the rows of the grid.
 */
import { MENU_CATEGORIES } from '@/base/menus'
import { prepareMessage } from './greeting'
import { gridOf, searchMenu } from './menu'

test.each([
  [0, 'good_morning'],
  [11, 'good_morning'],
  [12, 'good_noon'],
  [13, 'good_afternoon'],
  [17, 'good_afternoon'],
  [18, 'good_evening'],
])('hour %i greets with %s', (hour, key) => expect(prepareMessage(hour)).toBe(key))

// The keys stand in for their translations here. Case is ignored, but the text isn't trimmed, so
// the space after "homework" finds nothing.
test.each([
  ['WORK', ['activity_resouece: homework', 'activity_resouece: classwork']],
  ['notice', ['activity_resouece: notice', 'others: general_notice']],
  ['academics', []],
  ['homework ', []],
])('a search for "%s" gives a card for each entry found', (text, cards) => {
  const found = searchMenu(MENU_CATEGORIES, text, (key) => key)
  expect(found.map((card) => `${card.categoryName}: ${card.subCategories.map(({ name }) => name)}`)).toEqual(cards)
})

test('an entry that is left out shortens its own row only', () => {
  const exams = MENU_CATEGORIES[2]!.subCategories
  // Seven entries make rows of 3, 3 and 1. The hole is in the second row, and the last entry
  // doesn't move up to fill it.
  expect(gridOf(exams).map((row) => row.length)).toEqual([3, 3, 1])
  expect(gridOf(exams, 'student_of_month').map((row) => row.length)).toEqual([3, 2, 1])
})
