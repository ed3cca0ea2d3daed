import { textOf } from '@/api/errors'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import type { Destination } from '@/device/handOver'

export function tellNoFile(message?: unknown) {
  showToaster(textOf(message) || say('something_went_wrong'), 'E')
  return false
}

/** Only a file saved to the Download folder needs a toast, because the user sees the others open. */
export function tellSaved(destination: Destination) {
  if (destination === 'downloads') showToaster(say('file_download_success'), 'S')
  return true
}
