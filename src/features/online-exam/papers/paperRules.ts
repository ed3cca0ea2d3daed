import { shortened } from '@/base/format'

const MOST_BYTES = 7.5 * 1024 * 1024
const KINDS = ['jpg', 'png', 'jpeg', 'heic', 'pdf']

/** Files may be sent when their kinds and total size are allowed, and at least one of them has a known size. */
export function areValidPapers(files: { size?: number; fileSize?: number; ext?: string }[]) {
  const sizes = files.flatMap(({ size, fileSize }) => size ?? fileSize ?? [])
  const total = sizes.reduce((sum, size) => sum + size, 0)
  return sizes.length > 0 && total < MOST_BYTES && files.every(({ ext }) => !ext || KINDS.includes(ext))
}

export const paperName = (path: string | null) => shortened(path?.split('/').at(-1) ?? '', 40)
