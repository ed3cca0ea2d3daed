/*
 * Turns the ending of an exam request into the `Delivery` that the exam run acts on. `deliveryOf`
 * races the request against a timer, and `judge` sorts an outcome that arrives in time.
 */
import { isDenied, type Outcome, type Request } from '@/api/call'
import { textOf, type ApiError } from '@/api/errors'
import type { ServerReply } from '@/api/replies'
import type { Id } from '@/base/people'
import { say } from '@/base/texts/words'
import type { Delivery } from './examRun'

const REFUSALS = [400, 403, 404, 422]
const PATIENCE = 15_000

function judge(outcome: Outcome<ServerReply>): Delivery {
  const error = outcome.error as ApiError | undefined
  const message = isDenied(outcome)
    ? say('you_dont_have_permission')
    : textOf((error ?? outcome.data)?.message) || say('something_went_wrong')
  // A 422 is refused and a 503 is broken. Without any status `Number(undefined)` gives NaN, which
  // isn't listed, so that is broken too.
  if (error) return { is: REFUSALS.includes(Number(error.status ?? error.emptyStatus)) ? 'refused' : 'broken', message }
  if (isDenied(outcome) || outcome.data?.status === false) return { is: 'refused', message }
  const value = outcome.data?.data as Id | null | undefined
  return { is: 'done', value: value === '' ? undefined : (value ?? undefined) }
}

/** Resolves to how a request of the exam ended. A stalled one is aborted, because finishing the exam waits for it. */
export function deliveryOf(request: Request<ServerReply>) {
  return new Promise<Delivery>((resolve) => {
    const timer = setTimeout(() => {
      // The promise settles only once, so resolving before the abort makes this message win over
      // any outcome the abort causes.
      resolve({ is: 'broken', message: 'Network Error' })
      request.abort()
    }, PATIENCE)
    void request.then((outcome) => {
      clearTimeout(timer)
      resolve(judge(outcome))
    })
  })
}
