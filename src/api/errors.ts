import { isAxiosError } from 'axios'

export type ApiError = {
  /** The message is usually a string, but the server may send a list or a map of strings. `textOf` reads all three. */
  message?: unknown
  /** The status is null when no usable reply arrived. */
  status: number | null
  /** This holds the error reply's body, or its status when the body is empty. */
  data?: unknown
  /** This is the HTTP status of a reply that was unusable because its body was empty. */
  emptyStatus?: number
}

type FailedBody = { message?: unknown; errors?: unknown } | undefined

/** Returns the first non-empty text in a message, however deeply it is nested. */
export function textOf(message: unknown): string {
  if (typeof message === 'string' || typeof message === 'number') return String(message)
  if (!message || typeof message !== 'object') return ''
  for (const part of Object.values(message)) {
    const text = textOf(part)
    if (text) return text
  }
  return ''
}

export const isEmpty = (body: unknown) =>
  !body || (typeof body === 'object' && Object.keys(body as object).length === 0)

const firstWithText = (...messages: unknown[]) => messages.find((message) => textOf(message))

export function getApiError(failure: unknown): ApiError {
  const reply = isAxiosError(failure) ? failure.response : undefined
  if (!reply) return { message: 'Network Error', status: null }
  const { status } = reply
  const { message, errors } = (reply.data as FailedBody) || {}
  switch (status) {
    case 500:
      return { message: 'Internal Server Error.', status }
    case 503:
      return { message: 'Service Unavailable.', status }
    case 400:
      return { message: firstWithText(reason(message), message, errors, 'Internal Server Error'), status }
    case 401:
      return { message: firstWithText(errors, 'Unauthorized'), status }
    case 403:
      return { message: firstWithText(errors, 'Access denied'), status }
    case 404:
      return { message: firstWithText(errors, 'Not Found'), status }
  }
  if (isEmpty(reply.data)) return { message: 'Internal Server Error', status: null }
  if (message === 'The given data was invalid.') return { message: firstOfFirst(errors), status }
  return { message: firstWithText(message, 'Something went wrong'), status }
}

const reason = (message: unknown) => (message as { error?: { reason?: unknown } } | undefined)?.error?.reason

function firstOfFirst(errors: unknown) {
  const first: unknown = errors && typeof errors === 'object' ? Object.values(errors)[0] : undefined
  return Array.isArray(first) ? first[0] : first
}
