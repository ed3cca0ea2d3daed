/*
 * Shows the holidays of the current place as read-only cards, loaded as a whole list instead of
 * page by page. The reply holds the rows one level deeper, under `data.data`, next to the total
 * that decides whether the end is reached.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useGetHolidaysMutation } from '@/api/endpoints/calendar'
import type { FromNotification } from '@/base/notificationRoutes'
import type { Id } from '@/base/people'
import { usePlace } from '@/session/scope'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { CalendarEventCard } from './CalendarEventCard'

type Props = StaticScreenProps<({ eventId?: Id } & FromNotification) | undefined>

export default function Holidays({ route }: Props) {
  const place = usePlace()
  const list = useWholeList({
    call: useGetHolidaysMutation(),
    body: place,
    read: (reply) => reply.data?.data,
    keepsRows: true,
  })
  // The end is marked when the row count equals the total, such as 12 of 12. Before a reply the
  // total is undefined and nothing matches, and a route with an `eventId` never marks it.
  const ended = !route.params?.eventId && list.rows.length === list.reply?.recordsTotal
  return (
    <ListScreen
      title="holidays"
      list={{ ...list, ended }}
      card={CalendarEventCard}
      on={{ shows: 'holiday' as const }}
      empty="event"
    />
  )
}
