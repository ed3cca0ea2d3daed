import { isDenied, type Outcome } from '@/api/call'
import { textOf, type ApiError } from '@/api/errors'
import type { ServerReply } from '@/api/replies'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'

/** Tells the failure of a silent request that may overlap with others, which `useAction` would drop. */
export function tellRefusal(outcome: Outcome<ServerReply>) {
  const message = textOf(((outcome.error as ApiError | undefined) ?? outcome.data)?.message)
  showToaster(isDenied(outcome) ? say('you_dont_have_permission') : message || say('something_went_wrong'), 'E')
}
