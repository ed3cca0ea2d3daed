import { File, Paths } from 'expo-file-system'
import { printToFileAsync } from 'expo-print'
import { safeFileName } from '@/base/files'
import { view, type Destination } from './handOver'

const A4 = { width: 595, height: 842 }

/** The caller must report a failure to the user. */
export async function downloadPdf(html: string, fileName: string): Promise<Destination> {
  const { uri } = await printToFileAsync({ html, ...A4 })
  const file = new File(Paths.document, safeFileName(fileName, 'pdf'))
  await new File(uri).move(file, { overwrite: true })
  return view(file, 'application/pdf')
}
