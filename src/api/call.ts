import { isSet } from '@/base/format'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { textOf, type ApiError } from './errors'
import type { ServerReply } from './replies'

/** A failed query may still carry the `data` of the previous request. */
export type Outcome<Reply = unknown> = { data?: Reply; error?: unknown }

/** Only a query's request has a `queryCacheKey`; a mutation's has none. */
export type Request<Reply = unknown> = PromiseLike<Outcome<Reply>> & { abort(): void; queryCacheKey?: string }

export type Trigger<Arg, Reply> = (arg: Arg) => Request<Reply>

/** The result of an endpoint's hook, such as `useGetWalletListMutation()`. */
export type Call<Arg, Reply> = readonly [Trigger<Arg, Reply>, ...unknown[]]

/** Only a mutation is aborted, because a query's request is shared by all callers with the same argument. */
export function abandon(request: Request | undefined) {
  if (!request?.queryCacheKey) request?.abort()
}

/** The server reports a missing right either as HTTP 403 or as `code: 403` in a successful reply. */
export const isDenied = ({ data, error }: Outcome) =>
  Number(error ? (error as ApiError).status : (data as ServerReply | undefined)?.code) === 403

/** The server confirms some saves and deletions without any `status`, so only a false one is a refusal. */
export const isNotRefused = (reply: ServerReply | undefined) => isSet(reply?.status ?? true)

/** The server can refuse a load with HTTP 200, and that reply must not be mistaken for an empty one. */
export function isRefusal(reply: unknown) {
  const { data, status } = (reply ?? {}) as ServerReply
  return !data && status === false
}

/** Tells whether a load has failed. With `denied`, a missing right also shows a toast. */
export function hasFailed(outcome: Outcome, denied = false) {
  if (denied && isDenied(outcome)) showToaster(say('you_dont_have_permission'), 'E')
  return !!outcome.error || isDenied(outcome) || isRefusal(outcome.data)
}

/** Gives the school's own message in a refusal with HTTP 200, of which the request itself shows no toast. */
export const reasonOf = ({ data, error }: Outcome) =>
  error ? undefined : textOf((data as ServerReply | undefined)?.message) || undefined
