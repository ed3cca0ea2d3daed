/*
 * Draws the part the report tabs share: the month field, the chart and the list of rows that fold
 * open. The tab creates the state with useReportState and passes it in, because it needs the month
 * for its own request. Picking a month here changes that state, the tab builds a new body from it,
 * and the new rows come back through list.
 */
import dayjs from 'dayjs'
import { useState, type ReactNode } from 'react'
import { DATE_FORMAT, MONTHS } from '@/base/dates'
import { closeModal, openModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { SelectPicker } from '@/ui/controls/SelectPicker'
import type { List } from '@/ui/lists/list'
import { ListScreen } from '@/ui/lists/ListScreen'
import { AttendanceChartReport, AttendanceListReport } from './ReportCards'
import { sharesOf, type AttendanceReportRow } from './rows'

/** Holds a tab's month, and which of its rows are open. */
export function useReportState() {
  // Starting from the first keeps later changes of month exact. From the 31st, a move to April
  // would have to be cut back to a day that April has.
  const [month, setMonth] = useState(() => dayjs().startOf('month'))
  // The flags go by row position, and a missing one means closed.
  const [expand, setExpand] = useState<boolean[]>([])
  return { month, setMonth, wireMonth: month.format(DATE_FORMAT.MM_YYYY), expand, setExpand }
}

type Props = {
  state: ReturnType<typeof useReportState>
  list: List<AttendanceReportRow>
  /** The title says whose report it is. The user's own report has none. */
  title?: string
  /** These controls are shown before and after the month field. */
  before?: ReactNode
  after?: ReactNode
}

export function MonthReport({ state: { month, setMonth, expand, setExpand }, list, title, before, after }: Props) {
  // month() counts from 0, so January is 0 and indexes MONTHS directly.
  const selectedMonth = MONTHS[month.month()]!

  // The flags are copied because React skips an update that returns the same array. Toggling row 2
  // of an empty list sets index 2 to true and leaves 0 and 1 as holes, which read as closed.
  const toggle = (index: number) => setExpand((old) => Object.assign([...old], { [index]: !old[index] }))
  const openMonthPicker = () =>
    openModal(MODALS.selectMonthYear, {
      selectedMonth,
      selectedYear: month.year(),
      onClose: () => closeModal(MODALS.selectMonthYear),
      // The name is turned back into its index, the reverse of the lookup for selectedMonth. The
      // open rows are cleared because the same positions will hold another month's rows.
      onItemPress(name, year) {
        setMonth(month.year(year).month(MONTHS.indexOf(name)))
        setExpand([])
      },
    })

  // The chart is worked out from the listed rows and left out when there are none, since its three
  // shares would then all be 0.
  return (
    <ListScreen
      top={
        <>
          {before}
          <SelectPicker
            label="select_month"
            placeholder="month_year"
            value={`${selectedMonth}, ${month.year()}`}
            onPickerPress={openMonthPicker}
          />
          {after}
          {list.rows.length > 0 && <AttendanceChartReport title={title} chartData={sharesOf(list.rows)} />}
        </>
      }
      list={list}
      card={AttendanceListReport}
      on={{ expand, toggle }}
      empty="teacher_menu.attendance_report"
    />
  )
}
