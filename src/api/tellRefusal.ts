import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { isDenied, type Outcome } from './call'
import { textOf } from './errors'

/** Shows the error of a silent request that `useAction` doesn't handle. It returns false, for "not done". */
export function tellRefusal(outcome: Outcome) {
  const { message } = (outcome.error ?? outcome.data ?? {}) as { message?: unknown }
  showToaster(isDenied(outcome) ? say('you_dont_have_permission') : textOf(message) || say('something_went_wrong'), 'E')
  return false
}
