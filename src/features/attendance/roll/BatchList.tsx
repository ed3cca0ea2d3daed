/*
 * Lists the attendance summaries of the batches for one day and session, and leads to the roll
 * call of the batch that is pressed. The place, the working date and the session make up the body
 * of the list request. A pressed card passes its batch, with the same day and session, to the next
 * screen, along with this list's `reload` so that a save there can refresh the summaries here.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useGetDashboardAttendanceReportMutation, type BatchAttendanceSummary } from '@/api/endpoints/attendance'
import { wire } from '@/base/dates'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { usePlace } from '@/session/scope'
import { AppSwitch } from '@/ui/cards/AppSwitch'
import { AppText } from '@/ui/controls/AppText'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { useHasTwoSessions } from '../useHasTwoSessions'
import { BatchAttendanceCard } from './BatchAttendanceCard'
import { MoveDatePicker, useWorkingDate } from './MoveDatePicker'

export default function BatchList() {
  const say = useSay()
  const { navigate } = useNavigation()
  const bar = useWorkingDate()
  const hasTwoSessions = useHasTwoSessions()
  const [isFirst, setFirst] = useState(true)
  // The switch counts only where two sessions exist. With `isFirst` false the result is 2 if
  // `hasTwoSessions` is true, and 1 if it is not.
  const session = isFirst || !hasTwoSessions ? 1 : 2

  const list = useWholeList({
    call: useGetDashboardAttendanceReportMutation(),
    body: { ...usePlace(), date: wire(bar.selectedDate), session },
    read: (reply) => reply.data?.original?.data,
    // A summary is identified by its batch's id, and a row without a batch gives undefined.
    idOf: ({ batch }) => batch?.id,
    find: { by: ({ batch }) => batch?.name, dropOnLoad: true },
  })

  // The parameter is the switch's new value and hides the state of the same name. The search text
  // is cleared too, so a term typed for one session does not narrow the other.
  function flip(isFirst: boolean) {
    list.search?.setText('')
    setFirst(isFirst)
  }

  function open(batch: NonNullable<BatchAttendanceSummary['batch']>) {
    navigate(ROUTES.takeAttendance, {
      sessionId: session,
      batchId: batch.id,
      batchName: batch.name,
      date: bar.selectedDate.toDate(),
      getBatchData: list.reload,
    })
  }

  return (
    <ListScreen
      title="select_batch"
      placeholder="search_batch_here"
      filters={
        <>
          <MoveDatePicker {...bar} />
          {hasTwoSessions && (
            <View style={styles.session}>
              <AppText fontWeight="medium" color={COLORS.primary}>{`${say('session')} - ${session}`}</AppText>
              <AppSwitch label="session" value={isFirst} onChange={flip} />
            </View>
          )}
        </>
      }
      list={list}
      card={BatchAttendanceCard}
      on={{ open }}
      empty={{ text: 'Batch' }}
    />
  )
}

const styles = StyleSheet.create({
  session: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 10, marginHorizontal: 16 },
})
