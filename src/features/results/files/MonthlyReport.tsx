/*
 * Lists the monthly reports in a striped table and downloads one as a PDF at the press of its
 * button. The list request carries the current place, and the download request adds the report's
 * id to it.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useDownloadMonthReportMutation, useGetMonthlyReportListMutation } from '@/api/endpoints/results'
import type { Named } from '@/api/replies'
import { usePlace } from '@/session/scope'
import { useHeader } from '@/ui/hooks/useHeader'
import { useWholeList } from '@/ui/lists/useWholeList'
import { downloadReportPdf } from '../reportFiles'
import { StripedTable } from '../StripedTable'
import { DownloadButton } from './DownloadButton'

export default function MonthlyReport(_props: StaticScreenProps<{ metaData?: object } | undefined>) {
  const place = usePlace()
  useHeader('monthly_report')
  const list = useWholeList({
    call: useGetMonthlyReportListMutation(),
    body: place,
    // The rows lie three levels deep in the reply; if a level is missing, the result is undefined
    // and nothing throws.
    read: (reply) => reply.data?.original?.data,
  })
  const [askReport] = useDownloadMonthReportMutation()
  // The call isn't awaited here: its pending result goes to `downloadReportPdf`. Report 7 is named
  // "Monthly_Report_7.pdf".
  const onDownloadPress = ({ id }: Named) => downloadReportPdf(askReport({ id, ...place }), `Monthly_Report_${id}.pdf`)

  return (
    <StripedTable
      list={list}
      empty="monthly_report"
      columns={[
        { title: 'number', width: 16, cell: (_row, index) => index + 1 },
        { title: 'report_name', width: 64, cell: (row) => row.name },
        {
          title: 'action',
          width: 20,
          // The button takes no row itself, so this closure binds the one it belongs to.
          cell: (row) => <DownloadButton name={row.name} onPress={() => onDownloadPress(row)} />,
        },
      ]}
    />
  )
}
