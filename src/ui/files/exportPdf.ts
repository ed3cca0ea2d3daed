import type { Outcome } from '@/api/call'
import { textOf, type ApiError } from '@/api/errors'
import { capitalised } from '@/base/format'
import { withLoader } from '@/base/loader'
import { showToaster } from '@/base/toaster'
import { savePdf } from './savePdf'

/** An export's error is shown in the school's own words, also for a missing right, and in sentence case. */
export function saveExport(request: PromiseLike<Outcome>, fileName: string) {
  const worded = request.then((outcome) => {
    const error = outcome.error as ApiError | undefined
    return error ? { error: { message: capitalised(textOf(error.message)) } } : outcome
  })
  return savePdf(worded, fileName)
}

/** The export endpoints are silent, so this shows the loader itself. */
export async function exportPdf(request: PromiseLike<Outcome>, fileName: string) {
  if (await withLoader('Downloading...', () => saveExport(request, fileName)))
    showToaster('Downloaded Successfully...', 'S')
}
