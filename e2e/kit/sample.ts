import { createStore } from '@/base/createStore'
import type { RouteKey, ROUTES } from '@/base/routes'

/** With "nobody", a route of the sign-in screens opens. */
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

/** A sample says who opens a route, in which branch, and with which parameters. */
export type Samples = { [Key in RouteKey]?: Sample & WithParams<ReactNavigation.RootParamList[(typeof ROUTES)[Key]]> }

export const heard = createStore<unknown[]>([])

/** Use this as a callback among the parameters. The screen under the route shows what it was called with. */
export const hear = (answer: unknown = 'called') => heard.set([...heard.get(), answer])
