/*
 * Lets the user pick one of the permitted downloads and exports the ticked inquiries as a PDF. The
 * option's value is the key to both the right and the request, so a new option needs an entry in
 * each of the two tables here.
 */
import {
  useDownloadAllInquiryFollowupsMutation,
  useDownloadInquiryStatusLogsMutation,
  useDownloadSelectedInquiryMutation,
} from '@/api/endpoints/inquiry'
import type { Id } from '@/base/people'
import { INQUIRY_DOWNLOAD_OPTIONS } from '@/base/tables'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { pickOne } from '@/ui/dialogs/questions'
import { exportPdf } from '@/ui/files/exportPdf'
import { useOneAtATime } from '@/ui/hooks/useAction'
import { FOLLOWUPS_PDF } from '../messages'

const RIGHTS = { 1: 'inquiryDetails', 2: 'inquiryStatus', 3: 'inquiryFollowup' } as const

/** Gives the handler of "Download", or false when the user may export nothing. */
export function useInquiryExport(ids: Id[]) {
  const place = usePlace()
  const { can } = useAccess()
  const [details] = useDownloadSelectedInquiryMutation()
  const [statusLogs] = useDownloadInquiryStatusLogsMutation()
  const [followUps] = useDownloadAllInquiryFollowupsMutation()
  // These are functions, so no request starts before its option is picked. The field names differ
  // between the calls: the status logs take ids where the others take inquiryIds, and the
  // follow-ups take document_type instead of type.
  const exports = {
    1: () => exportPdf(details({ ...place, inquiryIds: ids, type: 'pdf' }), 'Inquiry-Details.pdf'),
    2: () => exportPdf(statusLogs({ ...place, ids, type: 'pdf' }), 'Inquiry-Status-Logs.pdf'),
    3: () => exportPdf(followUps({ ...place, inquiryIds: ids, document_type: 'pdf' }), FOLLOWUPS_PDF),
  }
  const items = INQUIRY_DOWNLOAD_OPTIONS.filter(({ value }) => can(RIGHTS[value], 'has_download'))

  // The question and the export form one task, so the guard spans both.
  const [download] = useOneAtATime(async () => {
    const choice = await pickOne({ title: 'download', items })
    if (choice) await exports[choice.value]()
  })
  return items.length > 0 && download
}
