import { safeFileName } from '@/base/files'
import type { Destination } from './handOver'

let frame: HTMLIFrameElement | undefined

/** A browser makes the PDF in its print window, from a frame that runs none of the page's scripts. */
export async function downloadPdf(html: string, fileName: string): Promise<Destination> {
  frame?.remove()
  const own = (frame = Object.assign(document.createElement('iframe'), { srcdoc: html, inert: true }))
  own.sandbox.value = 'allow-same-origin allow-modals'
  own.style.cssText = 'position: fixed; width: 0; height: 0; border: 0'
  await new Promise((loaded) => document.body.appendChild(own).addEventListener('load', loaded))

  // Browsers suggest either the page's title or the frame's as the file name.
  const { title } = document
  document.title = own.contentDocument!.title = safeFileName(fileName, 'pdf').replace(/\.pdf$/, '')
  try {
    own.contentWindow!.print()
  } finally {
    document.title = title
  }
  return 'app'
}
