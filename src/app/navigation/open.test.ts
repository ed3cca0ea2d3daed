/*
 * Checks two rules of opening a target: `staff` routes stay closed to students, and an open dialog
 * is gone before the new screen appears.
 */
import { modalController, openModal } from '@/base/dialogStack'
import { navigation } from '@/base/navigation'
import { MODALS } from '@/base/routes'
import { accessOf } from '@/session/rights/access'
import { makeStore } from '@/session/store'
import { mayOpen, openRoute } from './open'

test.each([
  ['quickAttendance', false],
  ['schedules', true],
] as const)('a link leads a student to %s: %s', (route, isAllowed) => {
  expect(mayOpen({ route, params: {} }, 'STUDENT', accessOf(makeStore().getState().auth))).toBe(isAllowed)
})

test('a question is dismissed before a link or notification opens another screen', () => {
  openModal(MODALS.alertMessage, { message: { text: 'Delete this homework?' } })
  // The check sits inside the mock because the order matters. After `openRoute` returns, the
  // dialog would be gone even if it had been dismissed too late.
  const dispatch = jest.spyOn(navigation, 'dispatch').mockImplementation(() => {
    expect(modalController.isModalOpened(MODALS.alertMessage)).toBe(false)
  })
  openRoute({ route: 'notice', params: {} })
  expect(dispatch).toHaveBeenCalled()
})
