import type { Call } from './call'

type Arg = Record<string, unknown>
type Answer = { data?: unknown; error?: unknown }

/** A test settles this fake endpoint's requests by hand, in any order. */
export function fakeCall() {
  const asked: { arg: Arg; aborted?: true; answer(reply: Answer): void }[] = []
  const ask = (arg: Arg) => {
    const entry: Partial<(typeof asked)[0]> = { arg }
    const promise = new Promise<Answer>((resolve) => (entry.answer = resolve))
    asked.push(entry as (typeof asked)[0])
    return Object.assign(promise, { abort: () => void (entry.aborted = true) })
  }
  // The fake stands in for every endpoint, so its argument and reply are `any`.
  return { call: [ask] as Call<any, any>, asked }
}
