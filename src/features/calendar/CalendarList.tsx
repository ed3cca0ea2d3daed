/*
 * Lists the events or the holidays, with search, paging and the view, edit and delete actions of
 * each card. The route's `from` picks the endpoints, the texts and the requested columns, so both
 * kinds run through the same code. Each page request also decides whether it is silent, using two
 * refs that remember the last search text and whether a change has just been made. After a save or
 * a deletion, `updatePage` refreshes the screen behind and then this list.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useRef } from 'react'
import calendarApi, { type CalendarEntryRow } from '@/api/endpoints/calendar'
import { openModal } from '@/base/dialogStack'
import { MODALS, ROUTES } from '@/base/routes'
import { actOn, useSay } from '@/base/texts/words'
import { usePlace } from '@/session/scope'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'
import { CalendarMainCard } from './CalendarMainCard'
import { ENTRY_KINDS, type EntryKind } from './entryKinds'

type Props = StaticScreenProps<{ from?: EntryKind; onRefreshCalendar?: () => void } | undefined>

const { endpoints } = calendarApi
const CALLS = {
  event: { list: endpoints.getNewCalendarEventList, remove: endpoints.deleteNewCalendarEvent },
  holiday: { list: endpoints.getNewHolidayList, remove: endpoints.deleteNewHoliday },
}

export default function CalendarList({ route }: Props) {
  const { from = 'event', onRefreshCalendar } = route.params ?? {}
  const kind = ENTRY_KINDS[from]
  const say = useSay()
  const place = usePlace()
  const { branch_id, academic_year_id: academicYear } = place
  const { navigate } = useNavigation()

  // A search, its clearing and the load after a change show the loader. The other loads have the list's own spinner.
  const followsChange = useRef(false)
  // Refs rather than state, since these values are needed while a request is being built and a
  // change to them should not cause a render.
  const lastText = useRef('')
  // Reads and then overwrites the last text, so it must run once per request. Loading with 'ma'
  // returns false, the next load with an empty text still returns false because a search was just
  // cleared, and the one after that returns true.
  function isSilentFor(text: string) {
    const wasSearching = !!lastText.current
    lastText.current = text
    return !text && !wasSearching && !followsChange.current
  }
  const list = usePagedList({
    call: CALLS[from].list.useMutation(),
    body: { academicYear, branchId: branch_id, branch_id, columns: kind.columns },
    page: ({ start, length, text }) => ({
      start,
      length,
      isSilent: isSilentFor(text),
      search: text ? { value: text, regex: false as const } : undefined,
    }),
    search: { wait: 1000, firstPageOnly: true },
  })

  // The flag is up only while `reload` is being called, so it affects a request whose `page` runs
  // within that call. Later page loads find it lowered and are silent again.
  function updatePage() {
    onRefreshCalendar?.()
    followsChange.current = true
    list.reload()
    followsChange.current = false
  }

  const [deleteEntry] = useAction(CALLS[from].remove.useMutation(), {
    confirm: ['resources.sure_to_delete', { type: say(from) }],
    ok: ['deleted_successfully', { name: say(from) }],
    onDone: updatePage,
  })
  const remove = ({ id }: CalendarEntryRow) => deleteEntry({ id, ...place })
  // With `from` set to 'list', EventDetails leaves out its Edit button, and no `gotoEdit` has to
  // be passed.
  const view = (row: CalendarEntryRow) =>
    openModal(MODALS.eventDetails, { data: { ...row, type: kind.type }, from: 'list' })
  // A row may hold its name under either key, so the form is given whichever is filled as `name`.
  const edit = (row: CalendarEntryRow) =>
    navigate(ROUTES.addCalendarEvent, {
      data: { ...row, name: row.event_name || row.name },
      eventId: row.id,
      from,
      updatePage,
    })

  // The end is shown once the loaded rows reach the reported total: 20 of 45 rows gives false, 45
  // of 45 gives true. Without a reply the total counts as 0.
  return (
    <ListScreen
      title={kind.list}
      placeholder={actOn('search', say(from))}
      list={list}
      card={CalendarMainCard}
      on={{ kind: from, view, edit, remove }}
      empty={from}
      showsEnd={list.rows.length >= (list.reply?.recordsTotal ?? 0)}
      toTopAfter={200}
      reloadsRights
    />
  )
}
