import { getEnvConfig } from '@/app/settings'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'

export type Generation = { apiVersion?: 'OLD' | 'NEW'; version?: 'v1' | 'v2' }

const SLUG = /^[\w.-]+$/

/** The tenant's address; none without a slug that can stand in a host name. */
export async function getApiUrl({ apiVersion = 'NEW', version = 'v1' }: Generation, path: string) {
  const slug = (await getData<string>(ASYNC_STORE_VAR.apiSlug)) || getEnvConfig('API_SLUG') || ''
  if (!SLUG.test(slug)) return undefined
  const domain = getEnvConfig('API_DOMAIN') as string
  const scheme = /^localhost(:\d+)?$/.test(domain) ? 'http' : 'https'
  return `${scheme}://${slug}.${domain}/${apiVersion === 'OLD' ? '' : `${version}/`}${path}`
}

export type Segment = string | number | null | undefined

/** A path followed by segments, each encoded so that it stays one. */
export const joinPath = (path: string, tail: Segment[] = []) =>
  [path, ...tail.map((segment) => encodeURIComponent(String(segment ?? '')))].join('/')
