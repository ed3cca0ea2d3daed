/*
 * Checks which dashboard slots a student gets for given rights and modules, and how exam, fee and
 * mark figures are shown. The cases call the plain functions directly, without drawing a
 * component.
 */
import type { Feature } from '@/base/accessKeys'
import { examDays, paidOf, subjectsOf, wholeMarks } from './figures'
import { slotsOf } from './slots'

// The second row has four rights but no modules, and each of those slots needs one, so nothing
// shows. The third lists the calendar first, yet the banner leads, because the page sets the
// order. In the last row the build hides the fees slot while hasAny stays true.
test.each<[Feature[], string[], string, string[], boolean]>([
  [[], ['Event', 'Administrator', 'Finance'], '', [], false],
  [['student_gallery', 'student_calendar', 'student_timetable', 'student_fees'], [], '', [], false],
  [['student_calendar', 'student_gallery'], ['Event', 'Administrator'], '', ['banner', 'upcomingUpdates'], true],
  [['student_exam', 'student_classwork'], [], '', ['upcomingUpdates', 'resources', 'finishedExams'], true],
  [['student_fees'], ['Finance'], '', ['fees'], true],
  [['student_fees'], ['Finance'], 'brenholtschools', [], true],
])('rights %j with modules %j in the build "%s" show %j', (rights, modules, slug, slots, hasAny) => {
  // Stands in for the access check: the right must be held and each needed module present. An
  // empty list of modules passes.
  const has = (feature: Feature, needed: string[] = []) =>
    rights.includes(feature) && needed.every((name) => modules.includes(name))
  expect(slotsOf(has, slug)).toEqual({ slots, hasAny })
})

test.each([
  [{ subjects: 'Maths,,Science,' }, '10/06/2025 To 12/06/2025', ['Maths', 'Science']],
  [{ subjects: 'Maths' }, '10/06/2025 (10:00 AM - 01:00 PM)', ['Maths']],
  [{ subjects: null, start_time: null, end_time: '' }, '10/06/2025', []],
  [{ subjects: '', start_date: null }, '(10:00 AM - 01:00 PM)', []],
])('the exam %j is on %s', (own, line, subjects) => {
  const exam = { start_date: '10-06-2025', end_date: '12-06-2025', start_time: '10:00 AM', end_time: '01:00 PM' }
  expect(examDays({ ...exam, ...own }, 'DD/MM/YYYY', 'To')).toBe(line)
  expect(subjectsOf(own.subjects)).toEqual(subjects)
})

// The fee may come as text or number, and an undefined or empty part counts as 0.
test.each([
  ['1000.00', '50.00', '150.00', 800],
  [0.6, 0.1, 0.2, 0.3],
  [500, undefined, '', 500],
])('of %j with %j off and %j open, %d is paid', (amount, off, open, paid) => {
  expect(paidOf({ amount, category_wise_discount_amount: off, category_wise_remaining_fees: open })).toBe(paid)
})

test('marks show whole', () => expect(['33.50', 100, '0', null].map(wholeMarks)).toEqual([33, 100, 0, '-']))
