/*
 * Lists a staff member's lectures for one day, with tabs for the lecture types and a filter by
 * batch. Two loads stand side by side, one for the day's own lectures and one for proxy lectures,
 * and the chosen tab decides which of them gets a body and is shown. Both are turned into the same
 * slot shape, so filter and card treat them alike. What the tabs and filter offer comes from the
 * last reply for a day, not from the rows on screen.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useGetProxyLectureListMutation, useGetTeacherTimeTableMutation } from '@/api/endpoints/attendance'
import { wire } from '@/base/dates'
import { isSet, sameId } from '@/base/format'
import type { FromNotification } from '@/base/notificationRoutes'
import { LECTURE_TYPE } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { useFilterScreen } from '@/ui/filters/page/useFilterScreen'
import { useReturnCount } from '@/ui/hooks/useReturn'
import { useDay } from '@/ui/hooks/useDay'
import { useLoadedList } from '@/ui/lists/list'
import { ListScreen } from '@/ui/lists/ListScreen'
import { StripCalendar } from '@/ui/selection/StripCalendar'
import { legacySlot, proxySlots } from './slots'
import { SlotRow } from './TimeTableSlotCard'

type Props = StaticScreenProps<({ date?: string } & FromNotification) | undefined>
type Tab = (typeof LECTURE_TYPE)[number]['value']

export default function TeacherTimeTable({ route }: Props) {
  const say = useSay()
  const place = usePlace()
  const { hasFacultyRole } = useAccess()
  const [date, setDate] = useDay(route.params?.date)
  const [tab, setTab] = useState<Tab>('subject')
  const isProxy = tab === 'proxy'

  // The rows belong to this tab, day and visit. The tab must be listed because two tabs can share
  // the same request body and differ only in how the reply is read.
  const clearOn = [tab, wire(date), useReturnCount()]
  // The proxy tab leaves this undefined, just as the other tabs leave the proxy request without a
  // body.
  const body = isProxy ? undefined : { branch_id: place.branch_id, date: wire(date) }
  const day = useLoadedList(useGetTeacherTimeTableMutation(), body, {
    clearOn,
    // Rows are split by tab only for the faculty role and only if the reply has its notification
    // set: the class tab then keeps facultyType 1, and the other keeps 0. In other cases every row
    // stays.
    read: ({ timetables, notification }) =>
      timetables
        .filter((row) => !hasFacultyRole || !isSet(notification) || sameId(row.facultyType, tab === 'class' ? 1 : 0))
        .map(legacySlot),
  })
  const proxies = useLoadedList(useGetProxyLectureListMutation(), isProxy ? place : undefined, {
    clearOn,
    // The proxy request carries no date, so the chosen day is picked out here.
    read: ({ data }) => proxySlots(data ?? [], date),
  })

  // The tabs and the filter's options are kept while another day loads.
  const [known, setKnown] = useState({ reply: day.reply, hasTabs: false })
  // Setting state while rendering is allowed in React if a condition ends it: once this reply is
  // stored, the comparison is false. A missing reply changes nothing, and hasTabs never goes back
  // to false.
  if (day.reply && day.reply !== known.reply)
    setKnown({ reply: day.reply, hasTabs: known.hasTabs || isSet(day.reply.notification) })
  // Batches A, A, B and one without a name give the options A and B. Before the first reply the
  // set is empty.
  const names = [...new Set(known.reply?.timetables.map(({ batch }) => batch))].filter(Boolean)
  const filter = useFilterScreen([
    { menuName: 'Class', id: 'customFilter', type: 'single', data: names.map((name) => ({ id: name, name })) },
  ])

  const list = isProxy ? proxies : day
  // Accepts a single value or an array: 'A' and ['A'] both give 'A', and no choice gives
  // undefined, which lets all rows through.
  const [batch] = [filter.values.customFilter].flat()
  const rows = list.rows.filter(({ batchName }) => !batch || sameId(batchName, batch))

  // The filter is reset with the tab, so a batch chosen in one tab can't hide the rows of the
  // next.
  function choose(tab: Tab) {
    setTab(tab)
    filter.reset()
  }

  // The list keeps its loading state and handlers, and only its rows are replaced by the filtered
  // ones. The class tab is offered to the faculty role alone, matching the split made when the
  // reply is read.
  return (
    <ListScreen
      title="timetable"
      buttons={[filter.button]}
      filters={
        <>
          <StripCalendar selectedDate={date} onDatePress={setDate} />
          {known.hasTabs && (
            <View role="tablist" style={styles.tabs}>
              {LECTURE_TYPE.filter(({ value }) => value !== 'class' || hasFacultyRole).map(({ value }) => (
                <Touch
                  key={value}
                  role="tab"
                  aria-selected={value === tab}
                  style={[styles.tab, value === tab && styles.chosen]}
                  onPress={() => choose(value)}
                >
                  <AppText fontWeight="medium" color={value === tab ? COLORS.primary : COLORS.black}>
                    {say(value)}
                  </AppText>
                </Touch>
              ))}
            </View>
          )}
        </>
      }
      list={{ ...list, rows }}
      card={SlotRow}
      empty="timetable"
      reloadsRights
    />
  )
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', backgroundColor: COLORS.white },
  tab: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  chosen: { borderBottomWidth: 2, borderColor: COLORS.primary },
})
