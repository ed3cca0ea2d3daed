import type { Destination } from './handOver'
import type { FileToSave } from './saveFile'

export async function saveFile({ bytes, name, type }: FileToSave): Promise<Destination> {
  const href = URL.createObjectURL(new Blob([bytes], { type }))
  Object.assign(document.createElement('a'), { href, download: name }).click()
  // The browser may ask where to save before it reads the address.
  setTimeout(() => URL.revokeObjectURL(href), 60_000)
  return 'downloads'
}
