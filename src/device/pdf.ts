import { File, Paths } from 'expo-file-system'
import { startActivityAsync } from 'expo-intent-launcher'
import { printToFileAsync } from 'expo-print'
import { shareAsync } from 'expo-sharing'
import { Platform } from 'react-native'
import { safeFileName } from '@/base/files'

const A4 = { width: 595, height: 842 }
const PDF = 'application/pdf'
const GRANT_READ_URI_PERMISSION = 1

/** Makes a PDF of a page that the school sent and opens it; a failure is the caller's to tell. */
export async function downloadPdf(html: string, fileName: string): Promise<true> {
  const { uri } = await printToFileAsync({ html, ...A4 })
  const file = new File(Paths.document, safeFileName(fileName, 'pdf'))
  await new File(uri).move(file, { overwrite: true })
  if (Platform.OS === 'ios') await shareAsync(file.uri, { mimeType: PDF, UTI: 'com.adobe.pdf' })
  else {
    const wish = { data: file.contentUri, type: PDF, flags: GRANT_READ_URI_PERMISSION }
    await startActivityAsync('android.intent.action.VIEW', wish)
  }
  return true
}
