/*
 * Checks the action hook with a fake call whose requests are answered by hand, so that a test can
 * look at the state between the press and the reply. The first tests read the toast and the
 * result, the next one answers a question on the dialog stack, and the last mounts a navigator,
 * because going back depends on which screen has the focus. The toast and dialog stores outlive a
 * test, so the tests that read them reset them first.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import { Button } from 'react-native'
import type { Outcome } from '@/api/call'
import { fakeCall } from '@/api/fakeCall'
import { closeModal, dialogs } from '@/base/dialogStack'
import { navigation, openByName } from '@/base/navigation'
import { MODALS, ROUTES } from '@/base/routes'
import { showToaster, toasts } from '@/base/toaster'
import { useAction, type ActionRules } from './useAction'

type Rules = ActionRules<any, any>

const taken = { errors: { studentId: ['Taken'] } }
/**
 * Without an error for `studentId` this returns undefined, and the hook then falls back to the
 * reply's own message.
 */
const ifTaken: Rules = { refused: ({ reply }) => reply?.errors?.studentId && 'cancel' }

// Each row gives the rules, the answer, the expected toast and whether the action counts as done.
// An undefined toast means that nothing is shown.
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
  toasts.set(undefined)
  const { call, asked } = fakeCall()
  const onDone = jest.fn()
  const { result } = renderHook(() => useAction(call, { ...rules, onDone }))
  await act(async () => {
    const first = result.current[0]({ id: 1 })
    // This second press comes while the first is still running, so it must not add a request.
    void result.current[0]({ id: 1 })
    // The request is already there, because without a question the hook reaches the call before
    // its first await.
    asked[0]!.answer(answer)
    expect(await first).toBe(isDone)
  })
  expect(asked).toHaveLength(1)
  expect(toasts.get()?.message).toBe(told)
  expect(onDone).toHaveBeenCalledTimes(isDone ? 1 : 0)
})

test('a success is told at once, and what follows it may then tell an error of its own', async () => {
  const { call, asked } = fakeCall()
  let end = () => {}
  // This promise stays open until the test calls `end`, which holds the action between its success
  // and the error that follows.
  const onDone = () => new Promise<void>((resolve) => (end = resolve)).then(() => showToaster('No receipt', 'E'))
  const { result } = renderHook(() => useAction(call, { ok: 'save', onDone }))
  toasts.set(undefined)
  await act(async () => {
    void result.current[0]({})
    asked[0]!.answer({ data: { status: true } })
  })
  // This would fail if the hook waited for `onDone` before it showed the success.
  expect(toasts.get()?.message).toBe('Save')
  await act(async () => end())
  expect(toasts.get()?.message).toBe('No receipt')
})

test.each([true, false])('an action asks first, and is sent only on a yes (%s)', async (isYes) => {
  dialogs.set([])
  const { call, asked } = fakeCall()
  const confirm: Rules['confirm'] = ({ name }) => ({ message: { text: `Delete ${name}?` }, yes: 'delete' })
  const { result } = renderHook(() => useAction(call, { confirm }))
  await act(async () => {
    void result.current[0]({ name: 'Maths' })
    void result.current[0]({ name: 'Maths' })
  })
  // The match also fixes the count: two presses leave one question. The rule gives no `no`, so the
  // dismiss label is the default.
  const questions = dialogs.get().map(({ params }) => params as { callback(): void })
  expect(questions).toMatchObject([{ message: { text: 'Delete Maths?' }, successLabel: 'delete', dismissLabel: 'no' }])
  // The action is running, but an open question keeps it from showing as busy.
  expect(result.current[1]).toBe(false)
  await act(async () => {
    if (isYes) questions[0]!.callback()
    // The dialog closes in both cases. For a no, closing is all that happens, and that alone must
    // end the action without a request.
    closeModal(MODALS.alertMessage)
    // The pause lets the answer travel through the pending promises before the requests are
    // counted.
    await new Promise((resolve) => setTimeout(resolve, 10))
  })
  expect(asked).toHaveLength(isYes ? 1 : 0)
  // After a yes the request is left unanswered, so the action is still busy. After a no it has
  // ended.
  expect(result.current[1]).toBe(isYes)
})

const Stack = createNativeStackNavigator()
const Nothing = () => null
const leave = () => navigation.goBack()
const cover = () => openByName(ROUTES.notice)

// Each row gives what happens before the answer, the reply's `status`, the route in front after
// the answer, and the route after one more step back. That last step shows whether the form is
// still in the stack. In the fourth row the notice covers the form, so the success can't go back
// at once; when the notice goes, the form gets the focus and closes itself, which uncovers the
// lesson planning list.
test.each([
  ['goes back after a success', () => {}, true, ROUTES.lessonPlanning, ROUTES.home],
  ['stays after a refusal', () => {}, false, ROUTES.lessonPlanningForm, ROUTES.lessonPlanning],
  ['leaves the list open when it was left meanwhile', leave, true, ROUTES.lessonPlanning, ROUTES.home],
  ['stays closed when the screen that has come over it goes', cover, true, ROUTES.notice, ROUTES.lessonPlanning],
  ['is there again after a refusal under such a screen', cover, false, ROUTES.notice, ROUTES.lessonPlanningForm],
])('a form %s', async (_case, meanwhile, status, inFront, next) => {
  const { call, asked } = fakeCall()
  const onDone = jest.fn()
  function Form() {
    // The hook must run inside a screen here, since it takes the navigation object from the
    // context.
    const [save] = useAction(call, { onDone, back: true })
    return <Button title="Save" onPress={() => save({})} />
  }
  // The stack starts with the form on top of two screens, so that a step back too many would show
  // up as `home`.
  const routes = [ROUTES.home, ROUTES.lessonPlanning, ROUTES.lessonPlanningForm].map((name) => ({ name }))
  render(
    <NavigationContainer ref={navigation} initialState={{ routes }}>
      <Stack.Navigator>
        {[ROUTES.home, ROUTES.lessonPlanning, ROUTES.notice].map((name) => (
          <Stack.Screen key={name} name={name} component={Nothing} />
        ))}
        <Stack.Screen name={ROUTES.lessonPlanningForm} component={Form} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  fireEvent.press(screen.getByRole('button'))
  act(() => meanwhile())
  await act(async () => asked[0]!.answer({ data: { status } }))
  expect(navigation.getCurrentRoute()?.name).toBe(inFront)
  // Leaving or covering the form doesn't cancel `onDone`; only the refusals skip it.
  expect(onDone).toHaveBeenCalledTimes(status ? 1 : 0)
  act(leave)
  expect(navigation.getCurrentRoute()?.name).toBe(next)
})
