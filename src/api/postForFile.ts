import { isAxiosError } from 'axios'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'
import { getApiUrl } from './address'
import { getApiError, type ApiError } from './errors'
import type { ServerReply } from './replies'
import { apiClient } from './road'

/** `bytes` is the body under any status, and is absent when no reply came. */
type FileOutcome = { bytes?: Uint8Array<ArrayBuffer>; error?: ApiError }

/** What the server says in place of a file; nothing if the bytes are no JSON. */
export function readRefusal(bytes: Uint8Array): ServerReply | undefined {
  try {
    return JSON.parse(new TextDecoder().decode(bytes))
  } catch {
    return undefined
  }
}

/** Asks for a file beside the road: no loader, no toast, and no sign-out on a 401. */
export async function postForFile(path: string, body: object): Promise<FileOutcome> {
  try {
    const [token, url] = await Promise.all([getData<string>(ASYNC_STORE_VAR.token), getApiUrl({}, path)])
    if (!url) throw new Error('No school is chosen')
    // The client's default names JSON, for which a path that serves both would answer its page instead of the file.
    const headers = { Accept: '*/*', Authorization: `Bearer ${token}` }
    const { data } = await apiClient.post<ArrayBuffer>(url, body, { headers, responseType: 'arraybuffer' })
    return { bytes: new Uint8Array(data) }
  } catch (failure) {
    if (!isAxiosError(failure) || !failure.response) return { error: getApiError(failure) }
    const bytes = new Uint8Array(failure.response.data)
    failure.response.data = readRefusal(bytes)
    return { bytes, error: getApiError(failure) }
  }
}
