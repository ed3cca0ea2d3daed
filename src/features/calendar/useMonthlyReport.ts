/*
 * Builds a download button that asks for the report with the calendar's current query and hands
 * the pending reply to `exportPdf`.
 */
import { useNewDownloadCalendarMontlyReportMutation } from '@/api/endpoints/calendar'
import { wire } from '@/base/dates'
import { COLORS } from '@/base/theme'
import type { IconAction } from '@/ui/cards/IconRow'
import { exportPdf } from '@/ui/files/exportPdf'
import { useOneAtATime } from '@/ui/hooks/useAction'
import type { Calendar } from './useCalendar'

/** Gives the button that saves the month of `day` as a PDF. */
export function useMonthlyReport(body: Calendar['body'], day: string): IconAction {
  const [ask] = useNewDownloadCalendarMontlyReportMutation()

  // The day "2025-03-10" gives month "3", without a leading zero, and year "2025".
  const [onPress] = useOneAtATime(() =>
    exportPdf(ask({ ...body, month: wire(day, 'M'), year: wire(day, 'YYYY') }), 'Calendar-Montly-Report.pdf'),
  )
  return { icon: 'filePdfSolidIcon', label: 'download', color: COLORS.red, onPress }
}
