import { wire } from '@/base/dates'
import { ROUTES, type RouteKey } from '@/base/routes'
import { SCREENS } from './screens'

const SCHEME = 'quorvex://'

export type Target = { route: RouteKey; params: Record<string, string>; isTab?: true }

export const MENU: Target = { route: 'home', params: {}, isTab: true }
export const SIGN_IN: Target = { route: 'login', params: {} }

/** A reload loses the phone number and the one-time password, so these screens all start again at the sign-in. */
const FROM_SIGN_IN: RouteKey[] = ['login', 'loginSendOtp', 'loginVerifyOtp', 'loginChangePassword']

export const keyOf = (name: string) => (Object.keys(ROUTES) as RouteKey[]).find((key) => ROUTES[key] === name)

export function isForStaff(name: string) {
  const route = keyOf(name)
  return !!route && !!SCREENS[route].staff
}

const segmentsOf = (route: RouteKey) =>
  (SCREENS[route].link ?? '')
    .split('/:')
    .slice(1)
    .map((segment) => ({ name: segment.replace('?', ''), needed: !segment.endsWith('?') }))

/** `parts` holds the values of the link's parameters, in their order. An empty value leaves its parameter out. */
export function targetOf(route: RouteKey, parts: unknown[]): Target | undefined {
  const segments = segmentsOf(route)
  const texts = parts.map((part) => String(part ?? ''))
  if (SCREENS[route].link === undefined || texts.slice(segments.length).some(Boolean)) return undefined
  const filled = segments.map(({ name, needed }, at) => ({ name, needed, text: texts[at] }))
  if (filled.some(({ needed, text }) => needed && !text)) return undefined
  return { route, params: Object.fromEntries(filled.flatMap(({ name, text }) => (text ? [[name, text]] : []))) }
}

/** A screen's path is its route name, followed by the parameters that its link pattern lists. */
export function toPath(route: RouteKey, params: object = {}) {
  const parts = segmentsOf(route).map(({ name }) => (params as Record<string, unknown>)[name] ?? '')
  while (parts.length && parts.at(-1) === '') parts.pop()
  const texts = parts.map((part) => (part instanceof Date ? wire(part) : String(part)))
  return [ROUTES[route], ...texts].map(encodeURIComponent).join('/')
}

function decode(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Accepts both the app's deep links and browser URLs. */
export function parseLink(url: string): Target | undefined {
  const isAddress = !url.startsWith(SCHEME)
  const path = !isAddress ? url.slice(SCHEME.length) : /^https?:\/\/[^/]+\/([^?#]*)/.exec(url)?.[1]
  const [name = '', ...parts] = (path ?? '').split('/').map(decode)
  const isTab = name === ROUTES.app
  const route = keyOf(isTab ? (parts[0] ?? '') : name)
  if (route === 'home') return MENU
  if (!route) return undefined
  if (isAddress && FROM_SIGN_IN.includes(route)) return SIGN_IN
  // Anyone can write a link, so a chat's tells only whom to write to. The name comes from the school's contacts.
  if (route === 'chat') return targetOf(route, parts.slice(0, 1))
  if (!isTab) return targetOf(route, parts)
  // A browser URL may name a tab, so that a reload stays on it.
  return isAddress ? { route, params: {}, isTab } : undefined
}
