/*
 * Puts a notification's title, module and age into the words shown on screen.
 */
import dayjs from 'dayjs'
import relativeTime from 'dayjs/plugin/relativeTime'
import { readDate } from '@/base/dates'
import { decoded } from '@/base/decoded'
import { capitalised, withCapitals } from '@/base/format'

// `from` in `ageOf` exists only with this plugin.
dayjs.extend(relativeTime)

export const titleOf = (title: string) => (decoded(title) === 'Complain' ? 'Concern' : withCapitals(decoded(title)))

export const moduleLabel = (name: string) => withCapitals(decoded(name).replaceAll('_', ' '))

/**
 * A missing or unreadable time gives an empty text. Part hours are cut off before the comparison.
 */
export function ageOf(createdAt: string | null | undefined, pattern: string, now = dayjs()) {
  const sent = readDate(createdAt)
  if (!sent) return ''
  return now.diff(sent, 'hours') <= 24 ? capitalised(sent.from(now)) : sent.format(pattern)
}
