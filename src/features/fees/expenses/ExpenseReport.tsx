/*
 * Lists the expenses of a date range, with totals above them and a header link for adding one. The
 * range and the session's branch and year form the request body, and the one reply supplies both
 * the rows and the totals. A saved expense comes back as a call to `countWrite`, whose new count
 * makes the list drop what it holds.
 */
import { useNavigation } from '@react-navigation/native'
import dayjs from 'dayjs'
import { useReducer, useState } from 'react'
import { View } from 'react-native'
import { useGetExpenseListMutation } from '@/api/endpoints/fees'
import { wire, type DateValue } from '@/base/dates'
import { ROUTES } from '@/base/routes'
import { makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { useHeaderLink } from '@/ui/hooks/useHeaderLink'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { ExpenseCard } from './ExpenseCard'
import { ExpenseKPIs } from './ExpenseKPIs'

/** The server reads the day alone, so the phone's time zone must not shift it. */
const midnightOf = (day: DateValue) => `${wire(day)}T00:00:00.000Z`

export default function ExpenseReport() {
  const styles = useExpenseReportStyle()
  const { branchId, academicYearId } = useAuthState()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  // The range opens on the current month, worked out once on mount. Both ends are kept in one
  // state because picking a start also moves the end to 30 days later: a start of 10 January gives
  // an end of 9 February. The end can therefore not be left before the new start, and the end
  // picker takes the start day as its minimum.
  const [{ start, end }, setRange] = useState(() => ({ start: dayjs().startOf('month'), end: dayjs().endOf('month') }))
  // The number itself means nothing; what counts is that it differs after each write. The range
  // stays as it was, so the request body alone would give no sign that the data has changed.
  const [writes, countWrite] = useReducer((count: number) => count + 1, 0)
  const list = useWholeList({
    call: useGetExpenseListMutation(),
    body: { branchId, startDate: midnightOf(start), endDate: midnightOf(end), academicYear: academicYearId },
    // Only the rows are taken here; the totals are read from `list.reply` further down.
    read: (reply) => reply.expenseResult,
    clearOn: writes,
  })
  const add = () => navigate(ROUTES.addExpense, { onRefresh: countWrite })
  // Without the create right the label is false instead of 'add', so the right decides whether the
  // link is offered.
  useHeaderLink('teacher_menu.expenses', can('expenses', 'has_create') && 'add', add)

  return (
    <ListScreen
      filters={
        <View style={styles.range}>
          <DatePickerModal
            label="start_date"
            selectedDate={start}
            style={styles.day}
            onChangeDate={(day) => setRange({ start: dayjs(day), end: dayjs(day).add(30, 'day') })}
          />
          <DatePickerModal
            label="end_date"
            selectedDate={end}
            minimumDate={start.startOf('day')}
            style={styles.day}
            onChangeDate={(day) => setRange({ start, end: dayjs(day) })}
          />
        </View>
      }
      top={list.reply?.totalResult && <ExpenseKPIs {...list.reply.totalResult} />}
      list={list}
      card={ExpenseCard}
      empty="expense.exp_data"
      reloadsRights
    />
  )
}

const useExpenseReportStyle = makeStyle(() => ({
  range: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingTop: 12 },
  day: { flex: 1 },
}))
