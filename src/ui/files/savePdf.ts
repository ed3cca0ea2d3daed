import type { Outcome } from '@/api/call'
import type { ApiError } from '@/api/errors'
import { downloadPdf } from '@/device/pdf'
import { tellNoFile, tellRefusal, tellSaved } from './tell'

/** The newest request for each file that is wanted, and the files that are being made or wait for their turn. */
const newest = new Map<string, unknown>()
const printing = new Set<string>()
let queue: Promise<unknown> = Promise.resolve()

/** Makes a PDF of a request's HTML, which `wrap` may put into a page. Tells every failure, and answers whether it made one. */
export async function savePdf(request: PromiseLike<Outcome>, fileName: string, wrap = (html: string) => html) {
  newest.set(fileName, request)
  const { data, error } = (await request) as { data?: unknown; error?: ApiError }
  // A double press makes one file. The later request counts, so one that hangs doesn't block the next.
  if (newest.get(fileName) !== request) return false
  newest.delete(fileName)
  if (printing.has(fileName)) return false
  // `apiBaseQuery` gives this error when another person has signed in meanwhile.
  if (error?.status === null && !error.message) return false
  if (error || typeof data !== 'string' || !data.trim()) return tellRefusal({ data, error })

  printing.add(fileName)
  // The phone makes and opens one file at a time.
  const made = queue.then(() => downloadPdf(wrap(data), fileName))
  queue = made.catch(() => {})
  try {
    return tellSaved(await made)
  } catch {
    return tellNoFile()
  } finally {
    printing.delete(fileName)
  }
}
