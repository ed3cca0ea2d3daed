import { useNewDownloadCalendarMontlyReportMutation } from '@/api/endpoints/calendar'
import { textOf, type ApiError } from '@/api/errors'
import { wire } from '@/base/dates'
import { capitalised } from '@/base/format'
import { withLoader } from '@/base/loader'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import type { IconAction } from '@/ui/cards/IconRow'
import { savePdf } from '@/ui/files/savePdf'
import { useOneAtATime } from '@/ui/hooks/useAction'
import type { Calendar } from './useCalendar'

/** Gives the button that saves the month of `day` as a PDF. */
export function useMonthlyReport(body: Calendar['body'], day: string): IconAction {
  const [ask] = useNewDownloadCalendarMontlyReportMutation()

  async function fetchReport() {
    const outcome = await ask({ ...body, month: wire(day, 'M'), year: wire(day, 'YYYY') })
    const error = outcome.error as ApiError | undefined
    return error ? { error: { ...error, message: capitalised(textOf(error.message)) } } : outcome
  }

  const [onPress] = useOneAtATime(async () => {
    const isSaved = await withLoader('Downloading...', () => savePdf(fetchReport(), 'Calendar-Montly-Report.pdf'))
    if (isSaved) showToaster('Downloaded Successfully...', 'S')
  })
  return { icon: 'filePdfSolidIcon', label: 'download', color: COLORS.red, onPress }
}
