import { accessOf } from '@/session/rights/access'
import { makeStore } from '@/session/store'
import { mayOpen } from './open'

test.each([
  ['quickAttendance', false],
  ['schedules', true],
] as const)('a link leads a student to %s: %s', (route, isAllowed) => {
  expect(mayOpen({ route, params: {} }, 'STUDENT', accessOf(makeStore().getState().auth))).toBe(isAllowed)
})
