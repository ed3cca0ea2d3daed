/*
 * Gives a screen one `download` function that saves the gender report as a PDF or an Excel file
 * for the same filters. For a PDF it asks the API itself and hands the pending reply to `savePdf`;
 * for Excel it passes the path, the body and the message rules to `saveExcel`.
 */
import { useDownloadStudentGenderReportMutation, type GenderFilters } from '@/api/endpoints/results'
import { textOf } from '@/api/errors'
import type { BranchYearScope } from '@/api/replies'
import { capitalised } from '@/base/format'
import { withLoader } from '@/base/loader'
import { showToaster } from '@/base/toaster'
import { saveExcel } from '@/ui/files/saveExcel'
import { savePdf } from '@/ui/files/savePdf'

const FILE_NAME = 'Student Gender Report'
const DOWNLOADING = 'Downloading...'

export function useGenderReportFile(body: BranchYearScope & GenderFilters) {
  const [askReport] = useDownloadStudentGenderReportMutation()

  // Only an object has its message rewritten, so 'NO STUDENTS' is shown as 'No students'; any
  // other reply passes through as it came.
  async function askPage() {
    const { data, error } = await askReport(body)
    return {
      error,
      data: data && typeof data === 'object' ? { ...data, message: capitalised(textOf(data.message)) } : data,
    }
  }

  // The toast needs a truthy result from the PDF branch, so a refused report ends without it.
  return async function download(kind: 'pdf' | 'excel') {
    if (kind === 'excel') {
      const path = `api/student/get-batchwise-student-gender-summary/${body.branch_id}/pdf` as const
      const rules = {
        loaderText: DOWNLOADING,
        emptyFileMessage: 'data_not_available',
        readNotFoundMessage: true,
      } as const
      await saveExcel({ path, body, fileName: FILE_NAME, ...rules })
    } else if (await withLoader(DOWNLOADING, () => savePdf(askPage(), `${FILE_NAME}.pdf`)))
      showToaster('Downloaded Successfully...', 'S')
  }
}
