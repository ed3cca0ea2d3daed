import { useEffect, useState } from 'react'
import type { StaffDocument } from '@/api/endpoints/staff'
import { fileKind, type FileKind } from '@/base/files'
import { sanitizeUrl } from '@/base/format'
import { isWebAddress } from '@/device/links'

const asked = new Map<string, Promise<FileKind | undefined>>()

/** The file may lie on another host, so the request carries neither the token nor cookies. */
async function getFileType(url: string) {
  try {
    const { ok, headers } = await fetch(url, { method: 'HEAD', credentials: 'omit' })
    const type = (ok && headers.get('Content-Type')) || ''
    return (['image', 'pdf'] as const).find((kind) => type.includes(kind))
  } catch {
    asked.delete(url)
    return undefined
  }
}

/**
 * Finds a document's kind by its name, or else by asking its server.
 * Cards are recycled, so a reply is kept with its URL.
 */
export function useFileType({ document, document_url }: StaffDocument) {
  const byName = fileKind(document)
  const url = sanitizeUrl(document_url)
  const [reply, setReply] = useState<{ url: string; kind?: FileKind }>()

  useEffect(() => {
    if (byName || !isWebAddress(url)) return
    let isWanted = true
    if (!asked.has(url)) asked.set(url, getFileType(url))
    void asked.get(url)?.then((kind) => isWanted && setReply({ url, kind }))
    return () => void (isWanted = false)
  }, [byName, url])

  return byName ?? (reply?.url === url ? reply?.kind : undefined)
}
