import { SCREENS } from '@/app/navigation/screens'
import { ROUTES, type RouteKey } from '@/base/routes'
import { SAMPLES } from './samples'

/** The URL chooses what shows first: a `page`, or a `route` with `as`, `branch` and `params`. */
export const wanted = new URLSearchParams(location.search)

/** Reloads the kit at another URL, with the same school and language, so that nothing of the previous user remains. */
export function reopen(query: Record<string, string | undefined>) {
  const all = { ...query, school: wanted.get('school'), language: wanted.get('language') }
  location.search = String(
    new URLSearchParams(Object.entries(all).flatMap(([name, value]) => (value ? [[name, value]] : []))),
  )
}

/** Reads who signs in and which route opens. What the URL leaves out comes from the route's sample. */
export function readOpening() {
  const key = wanted.get('route') as RouteKey | null
  if (key && !SCREENS[key]) throw new Error(`There is no route ${key}.`)
  const sample = key ? SAMPLES[key] : undefined
  if (key && !sample && !wanted.get('as')) throw new Error(`The route ${key} has no row in e2e/kit/samples.`)
  const who = wanted.get('as') ?? sample?.as ?? 'admin@demo.school'
  const branch = Number(wanted.get('branch')) || (who === sample?.as ? sample.branch : undefined)
  if (!key) return { who, branch }

  const { in: navigators = ['app'], staff } = SCREENS[key]
  const isThere = who === 'nobody' ? navigators.includes('auth') : navigators.some((kind) => kind !== 'auth')
  if (!isThere || (staff && !who.includes('@'))) throw new Error(`The route ${key} isn't there for ${who}.`)

  const given = wanted.get('params')
  const params = given ? { ...sample?.params, ...JSON.parse(given) } : sample?.params
  const isTab = who !== 'nobody' && !navigators.includes('app')
  const route = isTab ? { name: ROUTES.app, params: { screen: ROUTES[key], params } } : { name: ROUTES[key], params }
  return { who, branch, route }
}

export type Opening = ReturnType<typeof readOpening>
