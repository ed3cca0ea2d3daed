import { createStore } from '@/base/createStore'
import type { RouteKey, ROUTES } from '@/base/routes'

/** "nobody" opens a route on the way in. */
export const SIGN_INS = [
  'admin@demo.school',
  'head@demo.school',
  'faculty@demo.school',
  'accounts@demo.school',
  'guard@demo.school',
  'student',
  'family',
  'nofees',
  'nobody',
] as const

export type Sample = { as: (typeof SIGN_INS)[number]; branch?: 1 | 2 | 3 }
type WithParams<Params> = undefined extends Params ? { params?: Params } : { params: Params }

/** Who opens each route of an area, in which branch, and with which parameters. */
export type Samples = { [Key in RouteKey]?: Sample & WithParams<ReactNavigation.RootParamList[(typeof ROUTES)[Key]]> }

export const heard = createStore<unknown[]>([])

/** Stands for a callback among the parameters. The screen under the route shows what it was called with. */
export const hear = (answer: unknown = 'called') => heard.set([...heard.get(), answer])
