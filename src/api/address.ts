import { Platform } from 'react-native'
import { getEnvConfig } from '@/base/settings'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'

export type Generation = { apiVersion?: 'OLD' | 'NEW'; version?: 'v1' | 'v2' }

const SLUG = /^[\w.-]+$/

function originOf(slug: string) {
  const domain = getEnvConfig('API_DOMAIN') as string
  if (!/^localhost(:\d+)?$/.test(domain)) return `https://${slug}.${domain}`
  // only a browser is sure to find a name before "localhost"
  return Platform.OS === 'web' ? `http://${slug}.${domain}` : `http://${domain}`
}

/** The tenant's address; none without a slug that can stand in a host name. */
export async function getApiUrl({ apiVersion = 'NEW', version = 'v1' }: Generation, path: string) {
  const slug = (await getData<string>(ASYNC_STORE_VAR.apiSlug)) || getEnvConfig('API_SLUG') || ''
  if (!SLUG.test(slug)) return undefined
  return `${originOf(slug)}/${apiVersion === 'OLD' ? '' : `${version}/`}${path}`
}

export type Segment = string | number | null | undefined

/** A path followed by segments, each encoded so that it stays one. */
export const joinPath = (path: string, tail: Segment[] = []) =>
  [path, ...tail.map((segment) => encodeURIComponent(String(segment ?? '')))].join('/')
