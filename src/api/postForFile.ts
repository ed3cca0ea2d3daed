import { isAxiosError } from 'axios'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'
import { getApiUrl } from './address'
import { getApiError, type ApiError } from './errors'
import type { ServerReply } from './replies'
import { apiClient } from './road'

/** `bytes` is the body under any status, and is absent when no reply came. */
type FileOutcome = { bytes?: Uint8Array<ArrayBuffer>; error?: ApiError }

/** The server may send a JSON error in place of the file. This gives undefined when the bytes aren't JSON. */
export function readRefusal(bytes: Uint8Array): ServerReply | undefined {
  try {
    return JSON.parse(new TextDecoder().decode(bytes))
  } catch {
    return undefined
  }
}

/** This request bypasses `apiBaseQuery`, so it shows no loader or toast, and a 401 doesn't sign the user out. */
export async function postForFile(path: string, body: object): Promise<FileOutcome> {
  try {
    const [token, url] = await Promise.all([getData<string>(ASYNC_STORE_VAR.token), getApiUrl({}, path)])
    if (!url) throw new Error('No school is chosen')
    // The default Accept header asks for JSON, and some paths would then reply with a page of rows instead of the file.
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
