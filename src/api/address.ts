import { Platform } from 'react-native'
import { getEnvConfig } from '@/base/settings'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'

export type Generation = { apiVersion?: 'OLD' | 'NEW'; version?: 'v1' | 'v2' }

const SLUG = /^[\w.-]+$/

function originOf(slug: string) {
  const domain = getEnvConfig('API_DOMAIN') as string
  if (!/^localhost(:\d+)?$/.test(domain)) return `https://${slug}.${domain}`
  // Only a browser is sure to resolve a subdomain of "localhost".
  return Platform.OS === 'web' ? `http://${slug}.${domain}` : `http://${domain}`
}

/** Builds the URL on the school's own host. It gives undefined when the slug isn't valid in a host name. */
export async function getApiUrl({ apiVersion = 'NEW', version = 'v1' }: Generation, path: string) {
  const slug = (await getData<string>(ASYNC_STORE_VAR.apiSlug)) || getEnvConfig('API_SLUG') || ''
  if (!SLUG.test(slug)) return undefined
  return `${originOf(slug)}/${apiVersion === 'OLD' ? '' : `${version}/`}${path}`
}

export type Segment = string | number | null | undefined

/** Each segment is encoded, so a slash in a value can't change the path. */
export const joinPath = (path: string, tail: Segment[] = []) =>
  [path, ...tail.map((segment) => encodeURIComponent(String(segment ?? '')))].join('/')
