/*
 * Loads the calendar's items and keeps two versions of their filters: those chosen in the controls
 * and those last shown. The chips and `eventFor` change only the chosen query. `show` copies it
 * into `shown`, whose new value changes the body given to `useLoad`. The handlers, the load and
 * the chosen body are returned together for the screens to use.
 */
import { useState } from 'react'
import calendarApi, { useGetNewViewCalendarDataMutation } from '@/api/endpoints/calendar'
import { useLoad } from '@/api/useLoad'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { say, useSay } from '@/base/texts/words'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { useFilters, type FilterRule } from '@/ui/filters/useFilters'
import { useHandlers } from '@/ui/hooks/useHandlers'
import { lookups } from '@/ui/selection/levels'
import { idsOf, optionsFrom } from '@/ui/selection/useOptions'
import { AUDIENCE } from './entryKinds'

const CHIP = { many: true, atOpening: 'load', ignoresEmpty: true } as const

const BATCH_CHIP = {
  ...CHIP,
  id: 'batch',
  title: 'select_batch',
  search: 'search_batch',
  countText: (count) => ({ text: `${count} ${say('batch_selected')}` }),
  load: optionsFrom(
    lookups.filterBatchList,
    ({ place, userId }) => ({ ...place, user_id: userId, isSilent: true }),
    (reply) => reply.data,
  ),
} as const satisfies Omit<FilterRule, 'name'>

/**
 * Exams and holidays are put before the types from the server, so the chosen values can mix these
 * two words with ids. If the reply has no data, the two remain.
 */
const TYPE_CHIP = {
  ...CHIP,
  id: 'eventType',
  title: 'form_labels.select_event_type',
  search: 'search_here',
  countText: (count) => ({ text: `${count} ${say('selected')}` }),
  load: optionsFrom(
    calendarApi.endpoints.getNewEventTypesList,
    ({ place }) => ({ ...place, isSilent: true }),
    (reply) => [
      { value: 'exam', label: 'Exam' },
      { value: 'holiday', label: 'Holiday' },
      ...(reply.data ?? []).map(({ id, name }) => ({ value: id, label: name })),
    ],
  ),
} as const satisfies Omit<FilterRule, 'name'>

type Query = { batch_id: Id[]; calendar_data_type: Id[]; event_for: Id[] }

/** Loads the year's items and holds their filters, which take effect only with the next load. */
export function useCalendar(assignFor?: Id) {
  const say = useSay()
  const place = usePlace()
  const { isStudent } = useAuthState()
  const filters = useFilters([
    !isStudent && { ...BATCH_CHIP, name: ['resources.all_filter', { filter: say('batch') }] },
    !isStudent && { ...TYPE_CHIP, name: ['resources.all_filter', { filter: say('form_labels.event_type') }] },
  ])
  const [eventFor, setEventFor] = useState(num(assignFor) || AUDIENCE.both)

  // A student's query ignores `audience` and asks for 1 and 3, which are students and both. Anyone
  // else asks for the single audience given.
  const unfiltered = (audience: Id = AUDIENCE.both): Query => ({
    batch_id: [],
    calendar_data_type: [],
    event_for: isStudent ? [AUDIENCE.students, AUDIENCE.both] : [audience],
  })
  // Spreading `unfiltered` first keeps the keys in one order, which the comparison in `show`
  // relies on.
  const chosen: Query = {
    ...unfiltered(eventFor),
    batch_id: idsOf(filters.values.batch),
    calendar_data_type: idsOf(filters.values.eventType),
  }
  // A default parameter replaces only undefined, so `||` turns an empty or zero `assignFor` into
  // undefined and the query falls back to both audiences.
  const [shown, setShown] = useState(() => unfiltered(assignFor || undefined))
  const bodyOf = (query: Query) => ({ ...place, ...query, isSilent: true })
  const load = useLoad(useGetNewViewCalendarDataMutation(), bodyOf(shown))

  // The objects are rebuilt on each render, so they are compared as text. An equal query would
  // leave the load's body unchanged, so it has to be reloaded explicitly.
  const show = (query: Query) => (JSON.stringify(query) === JSON.stringify(shown) ? load.reload() : setShown(query))
  // Resetting shows `unfiltered()` and not `chosen`, because `chosen` still holds the old filters
  // until the next render.
  const handlers = useHandlers({
    getEventList: () => show(chosen),
    resetAllFilters() {
      filters.reset()
      setEventFor(AUDIENCE.both)
      show(unfiltered())
    },
  })

  const isBusy = load.isLoading || load.isReloading
  // `body` follows the chosen filters, even before they have been shown.
  return { ...handlers, load, isBusy, filters, eventFor, setEventFor, body: bodyOf(chosen) }
}

export type Calendar = ReturnType<typeof useCalendar>
