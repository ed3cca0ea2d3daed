import { sanitizeUrl } from '@/base/format'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { isWebAddress } from '@/device/links'
import { saveFile } from '@/device/saveFile'

const running = new Set<string>()

async function fetchAndSave(address: string) {
  if (!isWebAddress(address)) return 'failed'
  // The picture may be on any host, so it is fetched directly and without the session's token.
  const response = await fetch(sanitizeUrl(address).trim(), { credentials: 'omit' })
  if (response.status !== 200) return 'failed'
  const bytes = new Uint8Array(await response.arrayBuffer())
  return saveFile({ bytes, name: `image${Date.now()}.jpg`, type: 'image/jpeg' })
}

export async function downloadImage(address: string) {
  if (running.has(address)) return
  running.add(address)
  const outcome = await fetchAndSave(address).catch(() => 'failed')
  running.delete(address)
  // Whether a picture is kept from the share sheet, only the user knows.
  if (outcome === 'downloads') showToaster(say('image_download_successfully'), 'S')
  if (outcome === 'failed') showToaster(say('failed_to_download_image'), 'E')
}
