import { useManageStudentsListMutation, type StudentListRow } from '@/api/endpoints/students'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { InfoCard } from '@/ui/cards/InfoCard'
import { StatTiles } from '@/ui/cards/StatTiles'
import { TabPages } from '@/ui/controls/TabPages'
import { useFilters } from '@/ui/filters/useFilters'
import { AddButton } from '@/ui/lists/AddButton'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useNumberedList } from '@/ui/lists/useNumberedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import { BATCH, CLASS, SECTION, STUDENTS, SUBJECT } from '@/ui/selection/levels'
import { useAudience } from '@/ui/selection/useAudience'

const LONG = { text: 'Pupils of every branch who have not yet handed in their forms for the annual excursion' }
const LEVELS = [SECTION, CLASS, BATCH, SUBJECT, STUDENTS]
const TILES = [COLORS.crAmount, COLORS.dbAmount, COLORS.primary, COLORS.red].map((tint, i) => ({
  label: { text: `Total ${i + 1}` },
  value: 1250 * i,
  tint,
}))
const body = { custom_search: {}, isSilent: true }
const tell = (text: string) => () => showToaster(text, 'S')

const Card = ({ row }: { row: StudentListRow }) => <InfoCard title={row.full_name} subtitle={row.unique_id} />

/** Shows all of a list's parts at once, under a long title. The chips don't narrow the rows. */
export function FullList() {
  const filters = useFilters([...useAudience(LEVELS).chips, { id: 'date', name: 'date', date: 'period' }])
  const list = usePagedList({ call: useManageStudentsListMutation(), body, read: 'nested', search: { wait: 500 } })
  return (
    <ListScreen
      title={LONG}
      buttons={[{ icon: 'filter', label: 'reset', onPress: filters.reset }]}
      add={tell('Add')}
      filters={filters}
      top={!!list.reply && <StatTiles across={2} tiles={TILES} />}
      list={list}
      card={Card}
      empty={LONG}
      toTopAfter={200}
      reloadsRights
    />
  )
}

export function NumberedList() {
  const list = useNumberedList({ call: useManageStudentsListMutation(), body, read: 'nested' })
  return (
    <ListScreen
      title={LONG}
      add={tell('Add')}
      list={list}
      card={Card}
      swipe={(row) => [{ icon: 'addSolidIcon', label: 'add', onPress: tell(`Add ${row.full_name}`) }]}
      empty="students"
    />
  )
}

function WholeList({ length }: { length: number }) {
  const list = useWholeList({
    call: useManageStudentsListMutation(),
    body: { ...body, start: 0, length },
    read: (reply) => reply.data?.original?.data?.slice(0, length),
    find: { by: (row) => row.full_name },
  })
  return <ListScreen list={list} card={Card} top={!length && <AddButton onPress={tell('Add')} />} empty={LONG} />
}

const refused = Object.assign(Promise.resolve({ data: { status: false, message: 'Today is a holiday' } }), {
  abort() {},
})
const askInVain = () => refused

function RefusedList() {
  const list = useWholeList({ call: [askInVain], body: {}, read: (): StudentListRow[] => [] })
  return <ListScreen list={list} card={Card} empty={LONG} />
}

export const ListsInTabs = () => (
  <TabPages
    tabs={[
      { title: { text: 'Whole' }, page: <WholeList length={30} /> },
      { title: { text: 'Empty' }, page: <WholeList length={0} /> },
      { title: { text: 'Refused' }, page: <RefusedList /> },
    ]}
  />
)
