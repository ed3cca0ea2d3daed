import { Platform } from 'react-native'
import { postForFile, readRefusal } from '@/api/postForFile'
import { tellRefusal } from '@/api/tellRefusal'
import { safeFileName } from '@/base/files'
import { withLoader } from '@/base/loader'
import { say, type Words } from '@/base/texts/words'
import { saveFile } from '@/device/saveFile'
import { watchSession } from '@/session/store'
import { tellNoFile, tellSaved } from './tell'

export type ExcelRequest = {
  /** The path is relative to "/v1/", as in `URLS`. */
  path: `api/${string}`
  body: object
  /** The name may be given with or without ".xlsx". */
  fileName: string
  /** The loader shows only when this text is given. */
  loaderText?: string
  /** This message shows for a reply under 100 bytes, whatever its status. */
  emptyFileMessage?: Words
  /** When this is set, a 404 shows the reply's own message. */
  readNotFoundMessage?: boolean
}

const XLSX = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet'
const running = new Set<string>()

/** Downloads a spreadsheet and opens it. It shows a toast for every failure, and resolves to whether it succeeded. */
export async function saveExcel(request: ExcelRequest) {
  // A double press is recognised by the request, because the file name may contain the current time.
  const key = JSON.stringify([request.path, request.body])
  if (running.has(key)) return false
  running.add(key)
  try {
    const work = () => fetchAndOpen(request)
    return await (request.loaderText ? withLoader(request.loaderText, work) : work())
  } finally {
    running.delete(key)
  }
}

// A spreadsheet is a zip archive, and those begin with "PK".
const isSpreadsheet = (bytes: Uint8Array) => String.fromCharCode(...bytes.subarray(0, 2)) === 'PK'

async function fetchAndOpen({ path, body, fileName, emptyFileMessage, readNotFoundMessage }: ExcelRequest) {
  const isOver = watchSession()
  const { bytes, error } = await postForFile(path, body)
  // The file must not open before the next person.
  if (isOver()) return false
  if (!bytes) return tellRefusal({ error })
  if (emptyFileMessage && bytes.length < 100) return tellNoFile(say(emptyFileMessage))
  if (error?.status === 500) return tellNoFile('Internal Server Error')
  if (error?.status === 404 && readNotFoundMessage) return tellNoFile(readRefusal(bytes)?.message || error.message)
  if (error || !isSpreadsheet(bytes)) return tellRefusal({ data: readRefusal(bytes), error })

  try {
    return tellSaved(await saveFile({ bytes, name: safeFileName(fileName, 'xlsx'), type: XLSX, open: true }))
  } catch {
    return tellNoFile(Platform.OS === 'ios' ? say('pls_install_excel_app') : undefined)
  }
}
