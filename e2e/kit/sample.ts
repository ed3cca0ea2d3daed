import dayjs from 'dayjs'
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

export type Sample = {
  as: (typeof SIGN_INS)[number]
  branch?: 1 | 2 | 3
  /** What the journey presses first, on a screen that has no records until something is chosen. */
  presses?: string[]
  /** A text of the screen's record, or a field of an empty form, in any case. It has to be there on every date. */
  shows: string | RegExp
}
type WithParams<Params> = undefined extends Params ? { params?: Params } : { params: Params }

/** A sample says who opens a route, in which branch, and with which parameters. */
export type Samples = { [Key in RouteKey]?: Sample & WithParams<ReactNavigation.RootParamList[(typeof ROUTES)[Key]]> }

/** The name of a school day in this week's strip, as a Sunday has no lessons or meals. */
export const MONDAY = dayjs().day(1).format('D MMMM YYYY')

export const heard = createStore<unknown[]>([])

/** Use this as a callback among the parameters. The screen under the route shows what it was called with. */
export const hear = (answer: unknown = 'called') => heard.set([...heard.get(), answer])
