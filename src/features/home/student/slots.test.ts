/*
 * Checks the slots that slotsOf picks from rights, modules and the build's slug, along with their
 * order.
 */
import type { Feature } from '@/base/accessKeys'
import { slotsOf } from './slots'

// The exam right alone opens two slots, upcomingUpdates and finishedExams; classwork adds
// resources between them.
test.each<[Feature[], string[], string, string[], boolean]>([
  [[], ['Event', 'Administrator', 'Finance'], '', [], false],
  [['student_gallery', 'student_calendar', 'student_timetable', 'student_fees'], [], '', [], false],
  [['student_calendar', 'student_gallery'], ['Event', 'Administrator'], '', ['banner', 'upcomingUpdates'], true],
  [['student_exam', 'student_classwork'], [], '', ['upcomingUpdates', 'resources', 'finishedExams'], true],
  [['student_fees'], ['Finance'], '', ['fees'], true],
  [['student_fees'], ['Finance'], 'brenholtschools', [], true],
])('rights %j with modules %j in the build "%s" show %j', (rights, modules, slug, slots, hasAny) => {
  // With no modules needed, every gives true and the right alone decides.
  const has = (feature: Feature, needed: string[] = []) =>
    rights.includes(feature) && needed.every((name) => modules.includes(name))
  expect(slotsOf(has, slug)).toEqual({ slots, hasAny })
})
