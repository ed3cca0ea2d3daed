/*
 * Puts the composer and the log of sent messages on two tabs. The chosen day and the paged log
 * live here, above both tabs, and the log's page hands a newly picked day back through `setDay`. A
 * change to the second tab (index 1) reloads the log, so that a message sent meanwhile can appear.
 */
import { useGetSendMessageHistoryMutation } from '@/api/endpoints/messages'
import { wire } from '@/base/dates'
import { useAuthState } from '@/session/useAuthState'
import { TabPages } from '@/ui/controls/TabPages'
import { useDay } from '@/ui/hooks/useDay'
import { useHeader } from '@/ui/hooks/useHeader'
import { usePagedList } from '@/ui/lists/usePagedList'
import { SendMessage } from './SendMessage'
import { SendMessageHistory } from './SendMessageHistory'

export default function MessageMain() {
  const { branchId, academicYearId: academicYear } = useAuthState()
  useHeader('teacher_menu.message')
  const [shown, setDay] = useDay()
  const day = wire(shown)
  // `SendMessageHistory` tests for full pages of 10, so this `limit` and that test must change
  // together.
  const log = usePagedList({
    call: useGetSendMessageHistoryMutation(),
    body: { branchId, academicYear, date: wire(day, 'MM-DD-YYYY'), limit: 10 },
    page: ({ start }) => ({ start }),
    read: (reply) => ({ rows: reply?.SmsHistory ?? [] }),
  })

  return (
    <TabPages
      tabs={[
        { title: 'teacher_menu.send_message', page: <SendMessage /> },
        { title: 'send_message.message_history', page: <SendMessageHistory log={log} day={day} setDay={setDay} /> },
      ]}
      onChange={(index) => index === 1 && log.reload()}
    />
  )
}
