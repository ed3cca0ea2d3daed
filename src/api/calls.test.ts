/*
 * Tests the two hooks through which screens call the server: `useAction` for something done once,
 * and `useLoad` for data that is shown. A fake call records each request in `asked` and leaves it
 * open until the test answers it. That lets a test choose the order of the answers, and act while
 * a request is still running.
 */
import { act, renderHook } from '@testing-library/react-native'
import { toasts } from '@/base/toaster'
import { useAction, type ActionRules } from '@/ui/useAction'
import type { Outcome } from './call'
import { fakeCall } from './fakeCall'
import { useLoad } from './useLoad'

type Rules = ActionRules<any, any>

const taken = { errors: { studentId: ['Taken'] } }
/**
 * For a reply without this error the function gives undefined, and the server's own message is
 * told instead.
 */
const ifTaken: Rules = { refused: ({ reply }) => reply?.errors?.studentId && 'cancel' }

// Each row holds the case, the rules, the outcome, the toast's text and whether the action counts
// as done. With `refused` set, even a reply without a `status` is a refusal, though `isNotRefused`
// alone would let it pass.
test.each<[string, Rules, Outcome, string | undefined, boolean]>([
  ['done, in the school’s words', {}, { data: { status: true, message: 'Saved' } }, 'Saved', true],
  ['done, in the app’s words', { ok: 'save' }, { data: { status: true } }, 'Save', true],
  ['done without a word', { ok: false }, { data: { status: true, message: 'Saved' } }, undefined, true],
  ['a refusal inside a good answer', {}, { data: { status: false, message: 'Too late' } }, 'Too late', false],
  ['a refusal without words', {}, { data: { status: false } }, 'Something went wrong', false],
  ['a refusal in the app’s words', { refused: 'cancel' }, { data: { message: 'Too late' } }, 'Cancel', false],
  ['a refusal read from the reply', ifTaken, { data: taken }, 'Cancel', false],
  ['a refusal read from a failure’s body', ifTaken, { error: { status: 422, data: taken } }, 'Cancel', false],
  ['a refusal that its function passes over', ifTaken, { data: { message: 'Too late' } }, 'Too late', false],
  ['a missing right in the school’s words', { denied: false }, { data: { code: 403, message: 'No' } }, 'No', false],
  ['a missing right', {}, { data: { code: 403 } }, "You don't have permission!", false],
  ['a refused request', {}, { error: { status: 403, message: 'Access denied' } }, "You don't have permission!", false],
  ['a failure', {}, { error: { status: 500, message: 'Internal Server Error.' } }, 'Internal Server Error.', false],
  ['that the person has moved on', {}, { error: { status: null } }, undefined, false],
])('an action tells %s', async (_case, rules, answer, told, isDone) => {
  // The toast is shared by all rows, so one left from the row before would spoil those that expect
  // none.
  toasts.set(undefined)
  const { call, asked } = fakeCall()
  const then = jest.fn()
  const { result } = renderHook(() => useAction(call, { ...rules, then }))
  await act(async () => {
    const first = result.current[0]({ id: 1 })
    // This second press comes while the first request is open and must send nothing, which is why
    // `asked` holds one request at the end.
    void result.current[0]({ id: 1 })
    asked[0]!.answer(answer)
    expect(await first).toBe(isDone)
  })
  expect(asked).toHaveLength(1)
  expect(toasts.get()?.message).toBe(told)
  expect(then).toHaveBeenCalledTimes(isDone ? 1 : 0)
})

test('only the answer to what is asked now shows', async () => {
  const { call, asked } = fakeCall()
  const { result, rerender } = renderHook(({ id }: { id: number }) => useLoad(call, { id }), {
    initialProps: { id: 1 },
  })
  await act(async () => asked[0]!.answer({ data: 'first' }))
  expect(result.current.data).toBe('first')
  rerender({ id: 2 })
  // The data of id 1 must vanish at once, or it would show under id 2.
  expect(result.current).toMatchObject({ data: undefined, isLoading: true })
  rerender({ id: 3 })
  await act(async () => {
    asked[2]!.answer({ data: 'third' })
    // The request for id 2 is answered last, and its late answer must not replace that for id 3.
    asked[1]!.answer({ data: 'second' })
  })
  expect(result.current.data).toBe('third')
  await act(async () => result.current.reload())
  await act(async () => asked[3]!.answer({ error: { status: 500 } }))
  // A failed reload is marked as failed but keeps the data already on screen.
  expect(result.current).toMatchObject({ data: 'third', failed: true })
})
