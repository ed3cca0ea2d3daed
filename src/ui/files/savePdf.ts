import type { Outcome } from '@/api/call'
import type { ApiError } from '@/api/errors'
import { tellRefusal } from '@/api/tellRefusal'
import { downloadPdf } from '@/device/pdf'
import { watchSession } from '@/session/store'
import { tellNoFile, tellSaved } from './tell'

/** `newest` holds the latest request for each file name, and `printing` the files that are being made or are queued. */
const newest = new Map<string, unknown>()
const printing = new Set<string>()
let queue: Promise<unknown> = Promise.resolve()

/**
 * Makes a PDF of the HTML in a reply, which `wrap` may put into a page.
 * It shows a toast for every failure, and resolves to whether it succeeded.
 */
export async function savePdf(request: PromiseLike<Outcome>, fileName: string, wrap = (html: string) => html) {
  const isOver = watchSession()
  newest.set(fileName, request)
  const { data, error } = (await request) as { data?: unknown; error?: ApiError }
  // A double press makes one file. The later request counts, so one that hangs doesn't block the next.
  if (newest.get(fileName) !== request) return false
  newest.delete(fileName)
  if (printing.has(fileName)) return false
  // The file must not open before the next person.
  if (isOver()) return false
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
