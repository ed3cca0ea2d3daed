import { getDocumentAsync } from 'expo-document-picker'

const PDF = ['application/pdf']
const IMAGES = ['image/*']
const XLS = ['application/vnd.ms-excel', 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet']
const DOC = ['application/msword', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document']
const TYPES = { all: [...PDF, ...IMAGES, ...XLS, ...DOC], pdf: PDF, images: IMAGES, xls: XLS, doc: DOC }

export type DocumentOptions = {
  accept?: (keyof typeof TYPES)[]
  allowMultiSelection?: boolean
  /** The files' content isn't read at picking, for a caller that reads each file only when it sends it. */
  withoutContent?: boolean
}

/** Lets the user choose documents, without reading them. It gives none when the user cancels. */
export async function chooseDocuments({ accept = ['all'], allowMultiSelection }: DocumentOptions) {
  const type = accept.flatMap((kind) => TYPES[kind] ?? [])
  const { assets } = await getDocumentAsync({ type, multiple: allowMultiSelection, base64: false })
  return assets ?? []
}
