/*
 * Pages through the students with a search that waits 500 ms, and hands the resulting list to a
 * screen that draws one card per row.
 */
import { useManageStudentsListMutation, type StudentListRow } from '@/api/endpoints/students'
import { InfoCard } from '@/ui/cards/InfoCard'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'

/**
 * Read once when the module loads, so a new size needs a page load. Without the parameter, a page
 * has 10 rows.
 */
const size = Number(new URLSearchParams(location.search).get('size') ?? 10)

const Card = ({ row }: { row: StudentListRow }) => <InfoCard title={row.full_name} subtitle={row.unique_id} />

/** Shows a growing list of the demo school's students, with `?size=` rows in each page. */
export function StudentList() {
  const body = { custom_search: {}, isSilent: true }
  const list = usePagedList({
    call: useManageStudentsListMutation(),
    body,
    read: 'nested',
    size,
    search: { wait: 500 },
  })
  return <ListScreen title="students" list={list} card={Card} empty="students" toTopAfter={200} />
}
