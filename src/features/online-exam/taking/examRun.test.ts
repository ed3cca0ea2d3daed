/*
 * Checks in which order an exam run sends answers, what refusals and breakdowns do to the finish,
 * and how `deliveryOf` sorts the ending of a request. Most tests get a run from `sit`, press its
 * steps, and compare the logged calls and the arguments of `onSaved`. The fake school answers
 * after a microtask instead of a timer, so presses can land in the middle of a post.
 */
import { deliveryOf } from './deliveryOf'
import { examRun, type Answer, type Delivery } from './examRun'

const ROWS = [1, 2, 3].map((id) => ({ id, question: '', options: ['a', 'b', 'c'] }))
/**
 * 'valueless' is a request that succeeds but brings no value, which a 'done' delivery allows.
 */
type Fate = Delivery['is'] | 'valueless'

/**
 * Runs an exam against a fake school that answers each request with the next `fate`.
 * Each entry of `log` is "question:answer", "empty" or "save value".
 */
function sit(fate: () => Fate | undefined) {
  const log: string[] = []
  // Holds the latest accepted answer of each question. Clearing an answer leaves the former entry
  // here, so only rows with an answer may be compared with it.
  const held = new Map<unknown, unknown>()
  const refused: (Answer | undefined)[] = []
  const onSaved = jest.fn()
  async function call(line: string, answer?: Answer): Promise<Delivery> {
    // `push` returns the new length, so the value of a request is its place in the log: the first
    // call brings 1, the second 2. Once the fates run out, `undefined` falls back to 'done'.
    const [is = 'done', value] = [fate(), log.push(line)]
    await Promise.resolve()
    if (is === 'refused') refused.push(answer)
    if (is === 'refused' || is === 'broken') return { is, message: is }
    if (answer?.answer) held.set(answer.questionId, answer.answer)
    return { is: 'done', value: is === 'done' ? value : undefined }
  }
  const run = examRun(ROWS, {
    post: (answer) => call(answer.questionId ? `${answer.questionId}:${answer.answer ?? ''}` : 'empty', answer),
    save: (value) => call(`save ${value}`),
    tell() {},
    onSaved,
  })
  return { run, log, held, refused, onSaved }
}

// Each row lists the step, the fates in order, the expected log and the arguments of `onSaved`,
// where `[undefined]` is a save without a refusal and `[]` is no save. When both are refused after
// the end, the empty post is the third call and brings 3, hence 'save 3'.
test.each<[string, 'finish' | 'timeUp', Fate[], string[], (string | undefined)[]]>([
  ['all arrives', 'finish', [], ['1:2', '3:1', 'save 2'], [undefined]],
  ['a post breaks', 'finish', ['broken'], ['1:2'], []],
  ['a post is refused', 'finish', ['refused'], ['1:2', '3:1'], []],
  ['no value comes', 'finish', ['done', 'valueless'], ['1:2', '3:1'], []],
  ['the save fails', 'finish', ['done', 'done', 'broken'], ['1:2', '3:1', 'save 2'], []],
  ['a post breaks after the end', 'timeUp', ['done', 'broken'], ['1:2', '3:1'], []],
  ['one is refused after the end', 'timeUp', ['done', 'refused'], ['1:2', '3:1', 'save 1'], ['refused']],
  ['both are refused after the end', 'timeUp', ['refused', 'refused'], ['1:2', '3:1', 'empty', 'save 3'], ['refused']],
  ['all is refused after the end', 'timeUp', ['refused', 'refused', 'refused'], ['1:2', '3:1', 'empty'], []],
])('a finish where %s', async (_case, step, fates, calls, told) => {
  const { run, log, onSaved } = sit(() => fates.shift())
  // The later choice for question 3 replaces this one and queues behind question 1, so the log
  // starts with '1:2' and never shows '3:3'.
  run.choose(3, 3)
  run.choose(1, 2)
  run.choose(3, 1)
  await run[step]()
  expect(log).toEqual(calls)
  expect(onSaved.mock.calls.flat()).toEqual(told)
})

test.each<[string, Fate[], string[]]>([
  ['the empty post alone', ['done', 'refused'], ['1:1', 'empty', 'save 1']],
  [
    'an answer for good',
    ['refused', 'refused', 'refused', 'refused', 'done'],
    ['1:1', '1:1', '1:1', '1:1', 'empty', 'save 5'],
  ],
  [
    'all for a while',
    ['refused', 'refused', 'refused', 'refused', 'refused'],
    ['1:1', '1:1', '1:1', '1:1', 'empty', '1:1', 'save 6'],
  ],
])(
  'before the end, a school that refuses %s holds up "Finish" only until the student knows',
  async (_case, fates, calls) => {
    const { run, log } = sit(() => fates.shift())
    run.choose(1, 1)
    await run.next()
    // The second press of a double tap comes before the refusal is told.
    await Promise.all([run.finish(), run.finish()])
    // This press knows of the refusal, so an answer refused once more no longer stops it: the
    // empty post follows the fourth '1:1'. If that brings a value the result is saved, and the
    // last press finds the run ended.
    await run.finish()
    await run.finish()
    expect(log).toEqual(calls)
  },
)

test('the end waits for a running step, saves once with an earlier value, and locks the options', async () => {
  const fates: Fate[] = ['done', 'refused']
  const { run, log, onSaved } = sit(() => fates.shift())
  run.choose(1, 1)
  void run.next()
  void run.next()
  // The time runs out while both steps are still queued. The lock applies at once, so the choice
  // for question 2 below is ignored and never posted.
  void run.timeUp()
  run.choose(2, 2)
  await run.finish()
  expect(log).toEqual(['1:1', 'empty', 'save 1'])
  // Both presses of `next` were made at index 0 and aimed at 1, so the second one doesn't move on
  // to 2.
  expect(run.state.get().index).toBe(1)
  expect(onSaved.mock.calls).toEqual([['refused']])
})

test('whatever is pressed and whatever fails, a saved result holds each last choice that was not refused again', async () => {
  // The fixed seed repeats the same presses and fates on each run, so a failure can be reproduced.
  // It must not be 0, because the multiplication would then stay at 0.
  let seed = 1
  const pick = <One>(all: One[]) => all[(seed = (seed * 48271) % 2147483647) % all.length]!
  let saves = 0
  for (let turn = 0; turn < 300; turn++) {
    const { run, held, refused, onSaved } = sit(() =>
      pick<Fate>(['done', 'done', 'done', 'broken', 'refused', 'valueless']),
    )
    const choose = () => run.choose(pick([1, 2, 3]), pick([1, 2, 3, null]))
    for (let press = 0; press < 40; press++) {
      void pick<() => unknown>([
        choose,
        choose,
        choose,
        run.next,
        run.previous,
        run.finish,
        () => run.jump(pick([0, 2])),
      ])()
      // Waiting for 0 to 9 microtasks places the next press before, during or after a running
      // post.
      for (let wait = pick([0, 1, 3, 9]); wait > 0; wait--) await Promise.resolve()
    }
    // This queues behind the steps that are still running, so the checks below see a settled run.
    await run.finish()
    expect(onSaved.mock.calls.length).toBeLessThan(2)
    if (!onSaved.mock.calls.length) continue
    saves++
    for (const { id, answer } of run.state.get().rows) {
      // A first refusal only holds up the finish, but a choice refused twice may be missing from
      // the saved result. The `?.` is needed because a refused save records `undefined`.
      const refusals = refused.filter((one) => one?.questionId === id && one.answer === answer)
      if (answer && refusals.length < 2) expect(held.get(id)).toBe(answer)
    }
  }
  // Without this the test could pass with hardly any turn reaching the checks on a saved result.
  expect(saves).toBeGreaterThan(100)
})

// The reply with code 403 has no error and a true `status`, so only `isDenied` can make it
// refused.
test.each([
  [{ data: { data: 7 } }, 'done'],
  [{ data: { status: false } }, 'refused'],
  [{ data: { status: true, code: 403 } }, 'refused'],
  [{ error: { status: 422 } }, 'refused'],
  [{ error: { status: 503 } }, 'broken'],
  [{ error: { status: null } }, 'broken'],
])('a request that ends with %j is %s', async (outcome, is) => {
  expect(await deliveryOf(Object.assign(Promise.resolve(outcome), { abort() {} }))).toMatchObject({ is })
})

test('a stalled request is aborted after 15 seconds', async () => {
  // The fake clock must be in place before `deliveryOf` sets its timer. The request never settles,
  // so only that timer can end it.
  jest.useFakeTimers()
  const abort = jest.fn()
  const delivery = deliveryOf(Object.assign(new Promise<never>(() => {}), { abort }))
  jest.advanceTimersByTime(15_000)
  jest.useRealTimers()
  expect(await delivery).toMatchObject({ is: 'broken' })
  expect(abort).toHaveBeenCalled()
})
