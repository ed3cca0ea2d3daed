import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { isWebAddress } from '@/device/links'
import { saveFile } from '@/device/saveFile'

const running = new Set<string>()

async function fetchAndSave(address: string) {
  if (!isWebAddress(address)) return false
  // The picture may be on any host, so it is fetched directly and without the session's token.
  const response = await fetch(address.trim(), { credentials: 'omit' })
  if (response.status !== 200) return false
  const bytes = new Uint8Array(await response.arrayBuffer())
  await saveFile({ bytes, name: `image${Date.now()}.jpg`, type: 'image/jpeg' })
  return true
}

export async function downloadImage(address: string) {
  if (running.has(address)) return
  running.add(address)
  const isSaved = await fetchAndSave(address).catch(() => false)
  running.delete(address)
  if (isSaved) showToaster(say('image_download_successfully'), 'S')
  else showToaster(say('failed_to_download_image'), 'E')
}
