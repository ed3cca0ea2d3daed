/*
 * Shows the resources of one kind that a student has for a single day, with a strip calendar to
 * change the day. The day comes from the route or from the last pick, goes into the request, and
 * notesOf turns the reply into rows for AttachmentCard.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { useGetAttachmentsMutation } from '@/api/endpoints/resources'
import { useWithToken } from '@/api/useWithToken'
import { convertDate, DATE_FORMAT, wire } from '@/base/dates'
import type { FromNotification } from '@/base/notificationRoutes'
import { useAuthState } from '@/session/useAuthState'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { StripCalendar } from '@/ui/selection/StripCalendar'
import type { Kind } from '../kinds'
import { AttachmentCard } from './AttachmentCard'
import { notesOf } from './olderRules'

type Props = StaticScreenProps<{ type: Kind; date?: string } & FromNotification>

export default function Resources({ route }: Props) {
  const { type, date } = route.params
  const { userId } = useAuthState()
  const [picked, setPicked] = useState<{ over?: string; day: string }>()
  // A pick counts only for the route date it was made over. If the screen opens with the 5th and
  // the user picks the 7th, the 7th shows; if the route then brings the 9th, the pick no longer
  // matches and the 9th shows.
  const day = picked && picked.over === date ? picked.day : convertDate(date)

  const list = useWholeList({
    call: useWithToken(useGetAttachmentsMutation()),
    body: userId ? { studentId: userId, attachmentType: type, date: wire(day, DATE_FORMAT.DD_MM_YYYY) } : undefined,
    read: (reply) => notesOf(reply.notes, type),
    idOf: (note) => note.noteId,
  })

  return (
    <ListScreen
      title={type === 'videolink' ? { text: 'Videos' } : type}
      filters={<StripCalendar selectedDate={day} onDatePress={(day) => setPicked({ over: date, day: wire(day) })} />}
      list={list}
      card={AttachmentCard}
      on={{ type }}
      empty={type}
    />
  )
}
