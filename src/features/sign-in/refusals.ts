import { textOf, type ApiError } from '@/api/errors'
import { i18n } from '@/base/texts/i18n'
import { showToaster } from '@/base/toaster'

/** Each HTTP status maps to a translation key, or to the text itself. */
type Refusals = Partial<Record<number, string>>

export const SIGN_IN_REFUSALS: Refusals = { 401: 'validations.invalid-username-mobile', 406: 'student-not-active' }

/** Replaces the request's own error toast with plainer words. Without such words that toast stays. */
export function retellRefusal(error: unknown, refusals: Refusals, otherwise?: string) {
  const words = refusals[(error as ApiError | undefined)?.status ?? 0] ?? otherwise
  if (words) showToaster(i18n.t(words), 'E')
}

/** A request shows a toast only when it fails, but the school may refuse a sign-in with HTTP 200. */
export const tellQuietRefusal = (reply?: { message?: string }) =>
  showToaster(textOf(reply?.message) || i18n.t('something_went_wrong'), 'E')
