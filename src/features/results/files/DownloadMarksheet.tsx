/*
 * Offers marksheet files in two tabs, single and combined, each with its own list. Both lists use
 * the same request body and the same way of reading the reply, and refreshing either tab reloads
 * both. A row with a file address gets a button that fetches the file and saves it as a PDF.
 */
import {
  useGetCombineMarksheetMutation,
  useGetNewStudentMarksheetListMutation,
  type MarksheetFileRow,
} from '@/api/endpoints/results'
import { fetchPage } from '@/api/fetchPage'
import type { ServerReply } from '@/api/replies'
import { usePlace } from '@/session/scope'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { InfoCard } from '@/ui/cards/InfoCard'
import { TabPages } from '@/ui/controls/TabPages'
import { savePdf } from '@/ui/files/savePdf'
import { useHeader } from '@/ui/hooks/useHeader'
import type { List } from '@/ui/lists/list'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import { DownloadButton } from './DownloadButton'

export default function DownloadMarksheet() {
  const rules = { body: usePlace(), read: (reply: ServerReply<MarksheetFileRow[]>) => reply.data, keepsRows: true }
  useHeader('download_marksheet')
  const single = useWholeList({ call: useGetNewStudentMarksheetListMutation(), ...rules })
  const combined = useWholeList({ call: useGetCombineMarksheetMutation(), ...rules })

  function refresh() {
    single.refresh()
    combined.refresh()
  }

  // `refresh` has to come after the spread, or each list's own refresh would win and reload just
  // its own tab.
  return (
    <TabPages
      tabs={[
        { title: 'single', page: <MarksheetList {...single} refresh={refresh} /> },
        { title: 'combine', page: <MarksheetList {...combined} refresh={refresh} /> },
      ]}
    />
  )
}

/**
 * The list is spread into the props, so the props object itself serves as the list.
 */
const MarksheetList = (list: List<MarksheetFileRow>) => (
  <ListScreen list={list} card={MarksheetRow} empty="result" reloadsRights />
)

function MarksheetRow({
  row: { mark_sheet_name: name, result_file_url: url, student_roll_no },
}: CardProps<MarksheetFileRow>) {
  // The name Term and roll number 12 give "marksheet_Term_12". A missing part is left empty, but
  // its underscore stays.
  const download = (address: string) => savePdf(fetchPage(address), `marksheet_${name ?? ''}_${student_roll_no ?? ''}`)
  return (
    <InfoCard
      title={<CapitalisedTitle>{name}</CapitalisedTitle>}
      badge={url && <DownloadButton name={name} onPress={() => download(url)} />}
    />
  )
}
