import {
  useGetCombineMarksheetMutation,
  useGetNewStudentMarksheetListMutation,
  type MarksheetFileRow,
} from '@/api/endpoints/results'
import { fetchPage } from '@/api/fetchPage'
import { sanitizeUrl } from '@/base/format'
import { usePlace } from '@/session/scope'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { InfoCard } from '@/ui/cards/InfoCard'
import { TabPages } from '@/ui/controls/TabPages'
import { savePdf } from '@/ui/files/savePdf'
import { useHeader } from '@/ui/hooks/useHeader'
import { useKept } from '@/ui/hooks/useKept'
import type { List } from '@/ui/lists/list'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import { DownloadButton } from './DownloadButton'

export default function DownloadMarksheet() {
  const body = usePlace()
  useHeader('download_marksheet')
  const single = useWholeList({ call: useGetNewStudentMarksheetListMutation(), body, read: (reply) => reply.data })
  const combined = useWholeList({ call: useGetCombineMarksheetMutation(), body, read: (reply) => reply.data })

  function reload() {
    single.reload()
    combined.reload()
  }

  return (
    <TabPages
      tabs={[
        { title: 'single', page: <MarksheetList {...single} reload={reload} /> },
        { title: 'combine', page: <MarksheetList {...combined} reload={reload} /> },
      ]}
    />
  )
}

function MarksheetList(list: List<MarksheetFileRow, { data?: MarksheetFileRow[] | null }>) {
  const rows = useKept(list.reply?.data) ?? []
  return <ListScreen list={{ ...list, rows }} card={MarksheetRow} empty="result" reloadsRights />
}

function MarksheetRow({
  row: { mark_sheet_name: name, result_file_url: url, student_roll_no },
}: CardProps<MarksheetFileRow>) {
  const download = (address: string) =>
    savePdf(fetchPage(sanitizeUrl(address)), `marksheet_${name ?? ''}_${student_roll_no ?? ''}`)
  return (
    <InfoCard
      title={<CapitalisedTitle>{name}</CapitalisedTitle>}
      badge={url && <DownloadButton name={name} onPress={() => download(url)} />}
    />
  )
}
