import type { StaticScreenProps } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { useGetAttachmentsMutation } from '@/api/endpoints/resources'
import { convertDate, DATE_FORMAT, wire } from '@/base/dates'
import type { Id } from '@/base/people'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'
import { useAuthState } from '@/session/useAuthState'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { StripCalendar } from '@/ui/selection/StripCalendar'
import type { Kind } from '../kinds'
import { AttachmentCard } from './AttachmentCard'
import { notesOf } from './olderRules'

type Props = StaticScreenProps<{ type: Kind; date?: string; from?: string; onRefreshNotification?: () => void }>
type Wanted = { studentId: Id; attachmentType: string; date: string }

/** The server wants the token in the body too. It is read for each request, so that the screen's state never holds it. */
function useCallWithToken() {
  const [ask] = useGetAttachmentsMutation()
  const withToken = useCallback(
    (wanted: Wanted) => {
      const request = getData<string>(ASYNC_STORE_VAR.token).then((token) =>
        ask({ ...wanted, bearerToken: token ?? null }),
      )
      // The list drops a late reply by itself, so the request needn't be stopped.
      return Object.assign(request, { abort() {} })
    },
    [ask],
  )
  return [withToken] as const
}

export default function Resources({ route }: Props) {
  const { type, date } = route.params
  const { userId } = useAuthState()
  const [picked, setPicked] = useState<{ over?: string; day: string }>()
  const day = picked && picked.over === date ? picked.day : convertDate(date)

  const list = useWholeList({
    call: useCallWithToken(),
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
