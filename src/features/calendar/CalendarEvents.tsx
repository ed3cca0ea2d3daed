/*
 * Shows calendar events as a list of cards, either in full or narrowed to one event. The route
 * decides: with an `eventId` the single event is drawn read-only, otherwise the paged list with
 * its add, edit and delete actions. Both use the same list endpoint and the current branch and
 * academic year. In the full list, `reload` is the common follow-up to a deletion and to a save in
 * the form.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import {
  useDeleteCalendarEventMutation,
  useLazyGetCalendarEventListQuery,
  type CalendarEntryRow,
} from '@/api/endpoints/calendar'
import { DATE_FORMAT, formattedDate } from '@/base/dates'
import { sameId } from '@/base/format'
import type { FromNotification } from '@/base/notificationRoutes'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import { CalendarEventCard } from './CalendarEventCard'
import { isAccepted } from './entryKinds'

type Params = { eventId?: Id; date?: string } & FromNotification

export default function CalendarEvents({ route }: StaticScreenProps<Params | undefined>) {
  const { eventId, date } = route.params ?? {}
  return eventId ? <OneEvent eventId={eventId} date={date} /> : <AllEvents />
}

/**
 * Finds the event by loading the entries of its day and keeping the one with the wanted id, so
 * `date` has to be a day on which the event is listed.
 */
function OneEvent({ eventId, date }: Params) {
  const { branch_id: branchId, academic_year_id } = usePlace()
  // Used as both start and end, which limits the request to this one day.
  const day = formattedDate(date, DATE_FORMAT.DD_MM_YYYY)
  const list = useWholeList({
    call: useLazyGetCalendarEventListQuery(),
    body: { branchId, academic_year_id, start_date: day, end_date: day },
    // Other events may share the day, so the reply is filtered by id. A reply without `data` gives
    // undefined instead of rows.
    read: (reply) => reply.data?.filter(({ id }) => sameId(id, eventId)),
  })
  return (
    <ListScreen
      title="event_detail"
      list={list}
      card={CalendarEventCard}
      on={{ shows: 'event' as const }}
      empty="event"
    />
  )
}

function AllEvents() {
  const { branch_id: branchId, academic_year_id } = usePlace()
  const { can } = useAccess()
  const { navigate } = useNavigation()

  const list = usePagedList({ call: useLazyGetCalendarEventListQuery(), body: { branchId, academic_year_id } })
  const updatePage = list.reload
  const [remove] = useAction(useDeleteCalendarEventMutation(), {
    confirm: 'sure_to_delete_event',
    accept: isAccepted,
    ok: 'event_delete_success',
    onDone: updatePage,
  })

  // `from` is left out here and in `editEvent`, which CalendarEventForm reads as 'event'.
  const add = () => navigate(ROUTES.addCalendarEvent, { updatePage })
  const deleteEvent = ({ id }: CalendarEntryRow) => remove({ eventId: id, branchId })
  // The row becomes the form's starting data, with its `event_name` repeated under `name`. Passing
  // the id is what switches the form to editing.
  const editEvent = (row: CalendarEntryRow) =>
    navigate(ROUTES.addCalendarEvent, { eventId: row.id, data: { ...row, name: row.event_name }, updatePage })

  return (
    <ListScreen
      title="event_list"
      add={can('calendar', 'has_create') && add}
      list={list}
      card={CalendarEventCard}
      on={{ shows: 'listed' as const, editEvent, deleteEvent }}
      empty="event"
    />
  )
}
