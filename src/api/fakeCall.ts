import type { Call } from './call'

type Answer = { data?: any; error?: any }

/** A test settles this fake endpoint's requests by hand, in any order. */
export function fakeCall() {
  const asked: { arg: any; aborted?: true; answer(reply: Answer): void }[] = []
  const ask = (arg: any) => {
    const entry: Partial<(typeof asked)[0]> = { arg }
    const promise = new Promise<Answer>((resolve) => (entry.answer = resolve))
    asked.push(entry as (typeof asked)[0])
    return Object.assign(promise, { abort: () => void (entry.aborted = true) })
  }
  return { call: [ask] as Call<any, any>, asked }
}
