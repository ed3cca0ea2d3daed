import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import type { ApiError } from './errors'
import type { ServerReply } from './replies'

/** How a request ended. A query that failed may still carry the data of the request before. */
export type Outcome<Reply = unknown> = { data?: Reply; error?: unknown }

/** A request on its way. Only that of a query has a `queryCacheKey`. */
export type Request<Reply = unknown> = PromiseLike<Outcome<Reply>> & { abort(): void; queryCacheKey?: string }

export type Trigger<Arg, Reply> = (arg: Arg) => Request<Reply>

/** The result of an endpoint's hook, such as `useGetWalletListMutation()`. */
export type Call<Arg, Reply> = readonly [Trigger<Arg, Reply>, ...unknown[]]

/** Aborts a mutation. A query runs on, because everyone who asks the same shares its request. */
export function abandon(request: Request | undefined) {
  if (!request?.queryCacheKey) request?.abort()
}

/** Whether a right is missing. The server says so by the status, or by a `code` under a good status. */
export const isDenied = ({ data, error }: Outcome) =>
  Number(error ? (error as ApiError).status : (data as ServerReply | undefined)?.code) === 403

/** The server confirms some saves and deletions without any `status`, so only a false one is a refusal. */
export const isNotRefused = (reply: ServerReply | undefined) => !!(reply?.status ?? true)

/** Whether a load brought nothing to show. With `denied`, a missing right is also told. */
export function hasFailed(outcome: Outcome, denied = false) {
  if (denied && isDenied(outcome)) showToaster(say('you_dont_have_permission'), 'E')
  return !!outcome.error || isDenied(outcome)
}

/** Whether a list's reply is a refusal under a good status, which must not pass for the end of the list. */
export function isRefusal(reply: unknown) {
  const { data, status } = (reply ?? {}) as ServerReply
  return !data && status === false
}
