/*
 * Holds what the result reports share for their files: wrapping a report's HTML for a PDF, and the
 * two download buttons.
 */
import type { Outcome } from '@/api/call'
import { actOn } from '@/base/texts/words'
import type { IconAction } from '@/ui/cards/IconRow'
import { savePdf } from '@/ui/files/savePdf'

const wrapReportHtml = (html: string) =>
  `<html><head><style>@page { margin: 24px; } body .content { width: 100%; }</style></head><body><div class="content">${html}</div></body></html>`

/**
 * The wrapper goes to savePdf as a function, because the HTML is not known until the request has
 * answered.
 */
export const downloadReportPdf = (request: PromiseLike<Outcome>, fileName: string) =>
  savePdf(request, fileName, wrapReportHtml)

/**
 * Both buttons call the same handler, which tells them apart by the format.
 */
export const fileButtons = (download: (format: 'pdf' | 'excel') => unknown): IconAction[] => [
  { icon: 'filePdfSolidIcon', label: actOn('download', 'PDF'), onPress: () => download('pdf') },
  { icon: 'fileExcelSolidIcon', label: actOn('download', 'Excel'), onPress: () => download('excel') },
]
