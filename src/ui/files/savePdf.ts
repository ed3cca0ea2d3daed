import type { Outcome } from '@/api/call'
import type { ApiError } from '@/api/errors'
import { downloadPdf } from '@/device/pdf'
import { tellNoFile, tellRefusal, tellSaved } from './tell'

let newest: unknown
let isPrinting = false

/** Makes a PDF of a request's HTML, which `wrap` may put into a page. Tells every failure, and answers whether it made one. */
export async function savePdf(request: PromiseLike<Outcome>, fileName: string, wrap = (html: string) => html) {
  newest = request
  const { data, error } = (await request) as { data?: unknown; error?: ApiError }
  // A double press makes one file. The later request counts, so one that hangs doesn't block the next.
  if (newest !== request || isPrinting) return false
  // The road answers so when another person has signed in meanwhile.
  if (error?.status === null && !error.message) return false
  if (error || typeof data !== 'string' || !data.trim()) return tellRefusal({ data, error })

  isPrinting = true
  try {
    return tellSaved(await downloadPdf(wrap(data), fileName))
  } catch {
    return tellNoFile()
  } finally {
    isPrinting = false
  }
}
