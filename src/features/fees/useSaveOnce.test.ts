/*
 * Drives `useSaveOnce` without a screen, through a fake call whose replies each test gives by
 * hand. Every test starts with `open`, then orders saving, answering and unmounting in its own
 * way. What counts is how many requests went out and how often the opener was told to reload.
 */
import { act, renderHook } from '@testing-library/react-native'
import { fakeCall } from '@/api/fakeCall'
import { closeModal, dialogs } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { logoutAction } from '@/base/sessionActions'
import { store } from '@/session/store'
import { useSaveOnce } from './useSaveOnce'

/**
 * A status of exactly 500 is the school's own refusal, so it leaves no doubt, unlike 504 or no
 * status.
 */
const REFUSED = { error: { status: 500, message: 'Internal Server Error.' } }

const open = () => {
  // A question left by an earlier case would otherwise be taken for this one's.
  dialogs.set([])
  const { call, asked } = fakeCall()
  const reloadOpener = jest.fn()
  const { result, unmount } = renderHook(() => useSaveOnce(call, { reloadOpener }))
  // `void` keeps `act` from waiting for the save, whose reply comes only with a later `answer`.
  const save = () => act(async () => void result.current[0]({ amount: 500 }))
  const answer = (outcome: object) => act(async () => asked.at(-1)!.answer(outcome))
  return { asked, reloadOpener, unmount, save, answer }
}

test.each([null, 504])(
  'a save whose reply was lost (%s) is repeated only on a yes, and leaving reloads',
  async (status) => {
    const { asked, reloadOpener, unmount, save, answer } = open()
    await save()
    await answer({ error: { status, message: 'Network Error' } })
    for (const [isYes, sent] of [
      [false, 1],
      [true, 2],
    ] as const) {
      await save()
      // A dialog that is on its way out can still be in the stack, so only one that is not closing
      // counts as the question.
      const [question] = dialogs.get().filter(({ closing }) => !closing)
      expect(question?.params).toMatchObject({ message: 'may_be_saved_save_again' })
      await act(async () => {
        if (isYes) (question!.params as unknown as { callback(): void }).callback()
        closeModal(MODALS.alertMessage)
        // The pause lets the answer take effect first; without it a request sent late would escape
        // the count below.
        await new Promise((resolve) => setTimeout(resolve, 10))
      })
      expect(asked).toHaveLength(sent)
    }
    // A refusal of the second request says nothing about the first.
    await answer(REFUSED)
    // The refusal leaves the state at 'uncertain', so the reload is still due, and it comes on
    // leaving.
    expect(reloadOpener).not.toHaveBeenCalled()
    unmount()
    expect(reloadOpener).toHaveBeenCalledTimes(1)
  },
)

test.each([
  ['is lost', { error: { status: null, message: 'Network Error' } }],
  ['comes late', { data: { status: true } }],
])('a form that is left while it saves reloads its opener, and again when the reply %s', async (_case, outcome) => {
  const { reloadOpener, unmount, save, answer } = open()
  await save()
  // The request is still running here, which is doubt enough for the first reload. The reply then
  // causes the second.
  unmount()
  expect(reloadOpener).toHaveBeenCalledTimes(1)
  await answer(outcome)
  expect(reloadOpener).toHaveBeenCalledTimes(2)
})

test('a form that closes because the session has ended during its save reloads nothing', async () => {
  const { reloadOpener, unmount, save } = open()
  await save()
  // The session must end before the unmount, because the hook asks about it while leaving.
  store.dispatch(logoutAction())
  unmount()
  expect(reloadOpener).not.toHaveBeenCalled()
})

test('a refused save is repeated without a question, and a saved one never', async () => {
  const { asked, reloadOpener, unmount, save, answer } = open()
  for (const outcome of [REFUSED, { data: { status: true } }]) {
    await save()
    await answer(outcome)
  }
  // This third save stops at the 'saved' state, so two requests remain. The one reload comes from
  // the success, and leaving adds none.
  await save()
  unmount()
  expect(asked).toHaveLength(2)
  expect(reloadOpener).toHaveBeenCalledTimes(1)
})
