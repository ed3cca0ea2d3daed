/*
 * Lists the remarks given to students, newest change first, with filters for type, title, students
 * and period. The filter values are turned into the request body on each render, so the list
 * follows them. `useRemarkTitles` links the first two filters: picking a type chooses which titles
 * the second one offers. The form and the title list open as separate screens and receive this
 * list's reload, so a change made there shows up here.
 */
import { useNavigation } from '@react-navigation/native'
import { useDeleteRemarkMutation, useNewRemarksListMutation, type RemarkRecord } from '@/api/endpoints/students'
import { columnsOf } from '@/api/paged'
import type { Option } from '@/api/replies'
import { DATE_FORMAT, wire } from '@/base/dates'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { REMARKS_TYPES } from '@/base/tables'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { addAction } from '@/ui/cards/actions'
import { PERIOD } from '@/ui/filters/commonChips'
import { useFilters } from '@/ui/filters/useFilters'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'
import { useLateItems } from '@/ui/pickers/useLateItems'
import { RemarkCard } from './cards'
import { ALL_STUDENTS, useRemarkTitles } from './lookups'
import { CUSTOM } from './remarkTypes'

/**
 * Sorting refers to these by position: column 0 is `updated_at`, and adding a name in front would
 * sort by something else.
 */
const COLUMNS = columnsOf(['updated_at', 'student.first_name', 'remark.remark_type', 'comment', 'user.first_name'])
/**
 * `||` turns an empty result into null as well, so an open end of the period goes out as null and
 * not as empty text.
 */
const dayOrNull = (day?: string) => wire(day, DATE_FORMAT.DD_MM_YYYY) || null

export default function Remarks() {
  const place = usePlace()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const titles = useRemarkTitles()
  // Connects the title filter to the titles and their load, which depend on the type picked beside
  // it.
  const loadItems = useLateItems(titles.items, titles.load)
  const filters = useFilters([
    {
      id: 'remarkType',
      name: 'remark.remark_type',
      items: REMARKS_TYPES,
      clears: ['remarkTitle'],
      // The option's value may be text, while the titles are chosen by number. `clears` drops the
      // title picked before, as it belonged to the former type.
      onPick: ({ value }: Option) => titles.choose(Number(value)),
    },
    {
      id: 'remarkTitle',
      name: 'remark.sub_remark',
      items: titles.items,
      loadItems,
      // A custom remark has free text instead of a ready-made title, so there is nothing to choose
      // from. With no type picked the filter stays visible.
      when: ({ remarkType }: { remarkType?: Option }) => remarkType?.value !== CUSTOM,
    },
    { ...ALL_STUDENTS, keepsEmpty: true },
    PERIOD,
  ])

  // `students` is undefined until that filter is used; the empty array lets the body map over it
  // and send an empty list.
  const { remarkType, remarkTitle, students = [], date } = filters.values
  const list = usePagedList({
    call: useNewRemarksListMutation(),
    body: {
      ...place,
      columns: COLUMNS,
      order: [{ column: 0, dir: 'desc' }],
      date: null,
      remarkType: remarkType && Number(remarkType.value),
      remarkTitle: remarkTitle?.value,
      student: students.map(({ value }) => value),
      start_date: dayOrNull(date?.startDate),
      end_date: dayOrNull(date?.endDate),
      activity_log: 1,
    },
    search: { wait: 500, lower: true, firstPageOnly: true },
  })
  // Handed to the other screens under this name, so they can refresh the list without knowing it.
  const updatePage = list.reload
  const [remove] = useAction(useDeleteRemarkMutation(), {
    confirm: 'remark.sure_to_delete_remark',
    ok: 'remark.remark_delete_success',
    // A reply without a `status` counts as success; an empty reply or a `status` of exactly false
    // does not, and then neither the message nor the reload follows.
    accept: (reply) => !!reply && reply.status !== false,
    onDone: updatePage,
  })

  // Creating sends no `item`, which is how the form knows to start empty and to ask for students.
  const add = () => navigate(ROUTES.remarksForm, { mode: 'create', updatePage })
  const editRemark = (item: RemarkRecord): void => navigate(ROUTES.remarksForm, { mode: 'edit', item, updatePage })
  const deleteRemark = (id: Id) => void remove({ id, studentId: id, ...place, activity_log: 1 })
  // The title list calls this after an update, when the wording shown in these rows may have
  // changed.
  const openTitles = () => navigate(ROUTES.predefinedRemarks, { updateMainPage: updatePage })

  return (
    <ListScreen
      title="remarks"
      placeholder="remarks"
      buttons={[
        can('remarks', 'has_create') && addAction(add),
        can('remarksTitle', 'has_create') && { icon: 'folderOpen', label: 'remark_title_list', onPress: openTitles },
      ]}
      filters={filters}
      list={list}
      card={RemarkCard}
      on={{ editRemark, deleteRemark }}
      empty="remarks"
      reloadsRights
    />
  )
}
