import { sanitizeUrl } from '@/base/format'
import { say } from '@/base/texts/words'
import { isWebAddress } from '@/device/links'
import type { Outcome } from './call'

const PATIENCE = 60_000

/** The school may name a page on any host, so this request carries no token and no cookies. */
export async function fetchPage(address: string): Promise<Outcome<string>> {
  const failure = { error: { status: null, message: say('something_went_wrong') } }
  if (!isWebAddress(address)) return failure
  const stop = new AbortController()
  const timer = setTimeout(() => stop.abort(), PATIENCE)
  try {
    const reply = await fetch(sanitizeUrl(address).trim(), { credentials: 'omit', signal: stop.signal })
    return reply.ok ? { data: await reply.text() } : failure
  } catch {
    return failure
  } finally {
    clearTimeout(timer)
  }
}
