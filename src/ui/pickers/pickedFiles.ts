import { Platform } from 'react-native'
import type { FilePart } from '@/api/form'
import type { Base64Upload } from '@/api/replies'
import { showDate } from '@/base/dates'
import { extensionOf, getFileTypeFromExtension, type FileType } from '@/base/files'
import { readContent } from '@/device/content'

/** A document's content is in `imagebase64`, and a photo's in `base64`. */
export type PickedFile = FilePart & {
  fileName: string
  ext: string
  /** The size is in bytes. */
  size: number
  fileurl?: string
  fileType?: FileType
  imagebase64?: string
  fileSize?: number
  base64?: string
}

const sizeOf = (base64: string) => Math.floor((base64.length * 3) / 4) - (base64.slice(-2).split('=').length - 1)

type Document = { uri: string; name: string; mimeType?: string; size?: number }

/** Describes a chosen document without reading its content. */
export function describeDocument({ uri, name, mimeType, size = 0 }: Document) {
  const ext = extensionOf(name).toLowerCase()
  return {
    uri,
    name,
    fileName: name,
    ext,
    type: mimeType || 'application/octet-stream',
    size,
    fileurl: Platform.OS === 'ios' ? uri.replace('file://', '') : uri,
    fileType: getFileTypeFromExtension(ext),
  } satisfies PickedFile
}

export async function readDocument(document: Document) {
  const { base64, file } = await readContent(document.uri)
  return { ...describeDocument(document), file, size: sizeOf(base64), imagebase64: base64 } satisfies PickedFile
}

/** The name ends in the day of the month and the clock's hundredths, which count on until no listed file has it. */
export function photoName(files: { fileName: string }[], now = new Date(), ext = 'jpg') {
  const hundredths = Math.floor(now.getMilliseconds() / 10)
  const names = Array.from({ length: 100 }, (_, i) => {
    const number = String((hundredths + i) % 100).padStart(2, '0')
    return `IMG - ${showDate(now, 'DD')}${number}.${ext}`
  })
  return names.find((name) => !files.some(({ fileName }) => fileName === name)) ?? names[0]!
}

export async function readPhoto(photo: { uri: string }, name: string): Promise<PickedFile> {
  const { base64, file } = await readContent(photo.uri)
  const size = sizeOf(base64)
  return { ...photo, file, name, fileName: name, ext: 'jpg', type: 'image/jpeg', size, fileSize: size, base64 }
}

/** Appends the new files, except those whose name is already in the list. */
export const withNewFiles = (files: PickedFile[], rows: PickedFile[]) =>
  [...files, ...rows].filter((row, i, all) => all.findIndex(({ fileName }) => fileName === row.fileName) === i)

export const toUpload = ({ fileName, imagebase64, base64 }: PickedFile): Base64Upload => ({
  fileName,
  imagebase64: imagebase64 ?? base64 ?? '',
})
