import { textOf, type ApiError } from '@/api/errors'
import { i18n } from '@/base/texts/i18n'
import { showToaster } from '@/base/toaster'

/** By status: a translation key, or the words themselves. */
type Refusals = Partial<Record<number, string>>

export const SIGN_IN_REFUSALS: Refusals = { 401: 'validations.invalid-username-mobile', 406: 'student-not-active' }

/** Says in plainer words what the request's own toast has just said; without such words that toast stays. */
export function retellRefusal(error: unknown, refusals: Refusals, otherwise?: string) {
  const words = refusals[(error as ApiError | undefined)?.status ?? 0] ?? otherwise
  if (words) showToaster(i18n.t(words), 'E')
}

/** The request road toasts only failures, and the school may refuse a sign-in under status 200. */
export const tellQuietRefusal = (reply?: { message?: string }) =>
  showToaster(textOf(reply?.message) || i18n.t('something_went_wrong'), 'E')
