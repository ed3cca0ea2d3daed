import { File, Paths } from 'expo-file-system'
import { printToFileAsync } from 'expo-print'
import { Platform } from 'react-native'
import { safeFileName } from '@/base/files'
import { view, type Destination } from './handOver'

const A4 = { width: 595, height: 842 }

// An iPhone prints from a web view that would run the page's scripts. The doctype only counts at the very start.
const withoutScripts = (html: string) =>
  html.replace(/^\s*(<!doctype[^>]*>)?/i, `$&<meta http-equiv="Content-Security-Policy" content="script-src 'none'">`)

/** Up to iOS 18.1 a web view ignores the margin in a page's own "@page" rule. */
function marginsOf(html: string) {
  const margin = Number(/@page *{ *margin: *(\d+)px/.exec(html)?.[1])
  if (!margin || Platform.OS !== 'ios' || Number.parseFloat(Platform.Version) >= 18.2) return undefined
  return { top: margin, right: margin, bottom: margin, left: margin }
}

/** The caller must report a failure to the user. */
export async function downloadPdf(html: string, fileName: string): Promise<Destination> {
  const { uri } = await printToFileAsync({ html: withoutScripts(html), margins: marginsOf(html), ...A4 })
  const file = new File(Paths.document, safeFileName(fileName, 'pdf'))
  await new File(uri).move(file, { overwrite: true })
  return view(file, 'application/pdf')
}
