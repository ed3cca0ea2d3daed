import type { ImageSourcePropType } from 'react-native'
import excel from '../assets/images/excel.jpg'
import pdf from '../assets/images/pdf.jpg'
import unknown from '../assets/images/unknown.jpg'
import word from '../assets/images/word.jpg'
import { DATE_FORMAT, showDate } from './dates'
import { shortened } from './format'

const FILE_TYPES = [
  ['image', /(jpe?g|png|gif|tiff|bmp|heic)$/i],
  ['pdf', /^pdf?$/i],
  ['excel', /^xlsx?$/i],
  ['word', /docx?$/i],
  ['powerpoint', /pp[ts]x?$/i],
  ['audio', /(wav|mp3|aac|ogg)$/i],
  ['video', /(avi|mp4|wmv|mov|swf)$/i],
] as const
export type FileType = (typeof FILE_TYPES)[number][0] | 'unknown'

/** A name without a dot is returned whole. */
export const extensionOf = (fileName: string) => fileName.slice(fileName.lastIndexOf('.') + 1)

export const getFileTypeFromExtension = (extension: string | null | undefined): FileType =>
  FILE_TYPES.find(([, pattern]) => pattern.test(extension ?? ''))?.[0] ?? 'unknown'

export const fileTypeOf = (fileName: string | null | undefined) => getFileTypeFromExtension(extensionOf(fileName ?? ''))

export type FileKind = 'image' | 'pdf'

/** Extensions are compared case-sensitively, so "PDF" isn't recognised. */
export function fileKind(fileName: string | null | undefined): FileKind | undefined {
  const extension = extensionOf(fileName ?? '')
  if (extension === 'pdf') return 'pdf'
  return ['jpeg', 'jpg', 'png'].includes(extension) ? 'image' : undefined
}

const THUMBNAILS: Partial<Record<FileType, ImageSourcePropType>> = { pdf, word, excel }

/** An image is its own thumbnail, and any other file gets the icon of its kind. */
export const getImage = (kind: FileType, uri?: string): ImageSourcePropType =>
  kind === 'image' ? { uri } : (THUMBNAILS[kind] ?? unknown)

/** Makes the display name of a photo that was just taken. */
export function generateFileName(prefix: string, fileName: string) {
  const name = `${prefix}-${showDate(new Date(), DATE_FORMAT.YYYY_MM_DD_HH_MM_SS)}.${extensionOf(fileName)}`
  return shortened(name, 30)
}

/** Turns a record's name into a file name with the given extension, which can't point into another folder. */
export function safeFileName(name: string, extension: string) {
  const plain = name.replace(/^[./\\\s]+/, '').replace(/[\x00-\x1f\x7f/\\:*?"<>|]+/g, '-')
  const stem = plain.toLowerCase().endsWith(`.${extension}`) ? plain.slice(0, -extension.length - 1) : plain
  // A file name may have 255 bytes, and a Gujarati or Hindi letter takes three.
  return `${[...stem.trim()].slice(0, 80).join('') || 'Document'}.${extension}`
}
