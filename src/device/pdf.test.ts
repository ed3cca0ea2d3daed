/*
 * Checks which HTML and margins reach the printer, and which files the clean-up deletes. The
 * printer and viewer are mocked, and a set of paths stands for the file system that both parts of
 * the code work on.
 */
import { printToFileAsync } from 'expo-print'
import { Platform } from 'react-native'
import { deleteMadeFiles } from './madeFiles'
import { downloadPdf } from './pdf'

/**
 * Jest lifts the mocks above the imports and lets a factory use an outer variable only if its name
 * starts with "mock".
 */
const mockFiles = new Set<string>()
jest.mock('expo-print', () => ({ printToFileAsync: jest.fn(async () => ({ uri: 'printed' })) }))
jest.mock('./handOver', () => ({ view: async () => 'app' }))
jest.mock('expo-file-system', () => {
  class File {
    uri: string
    constructor(...parts: string[]) {
      this.uri = parts.join('/')
    }
    get name() {
      return this.uri.split('/').at(-1)!
    }
    move = async (to: File) => void mockFiles.add(to.uri)
    delete = () => void mockFiles.delete(this.uri)
  }
  // `toString` lets a folder be joined into a path. The list is a copy, so deleting during the
  // loop skips nothing.
  const folder = (name: string) => ({
    toString: () => name,
    list: () => [...mockFiles].filter((uri) => uri.startsWith(name)).map((uri) => new File(uri)),
  })
  return { File, Paths: { document: folder('documents'), cache: folder('cache') } }
})

const NO_SCRIPTS = `<meta http-equiv="Content-Security-Policy" content="script-src 'none'">`
const REPORT = '<html><head><style>@page { margin: 24px; }</style></head></html>'

// The policy follows a doctype but precedes anything else. Version "18.2.1" is parsed as 18.2, the
// first that gets no margins.
test.each([
  ['<!DOCTYPE html><p>Paid', `<!DOCTYPE html>${NO_SCRIPTS}<p>Paid`, '17.5', false],
  [REPORT, NO_SCRIPTS + REPORT, '17.5', true],
  [REPORT, NO_SCRIPTS + REPORT, '18.2.1', false],
])('%s is printed without scripts, and with its margin on an older iPhone', async (page, html, version, isOld) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version)
  await downloadPdf(page, 'Report')
  const margins = isOld && Platform.OS === 'ios' ? { top: 24, right: 24, bottom: 24, left: 24 } : undefined
  expect(printToFileAsync).toHaveBeenLastCalledWith({ html, margins, width: 595, height: 842 })
})

test('files made for one person are deleted, and no others', async () => {
  await downloadPdf('Paid', 'Receipt')
  // The spreadsheet matches by its extension, while the other name has none and must stay.
  for (const name of ['cache/marks.xlsx', 'cache/http-cache']) mockFiles.add(name)
  deleteMadeFiles()
  expect([...mockFiles]).toEqual(['cache/http-cache'])
})
