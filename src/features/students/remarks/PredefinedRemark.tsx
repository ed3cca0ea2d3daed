/*
 * Manages the list of ready-made remark titles: search, add, edit and delete. Adding and editing
 * share one sheet, opened by `editTitle`, whose answer is sent from here. Each successful change
 * reloads this list, and an update also calls back to the screen that opened this one.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import {
  useAddPreRemarkMutation,
  useDeletePreRemarkMutation,
  useGetPreRemarksMutation,
  useUpdatePreRemarkMutation,
  type RemarkTitle,
} from '@/api/endpoints/students'
import { columnsOf } from '@/api/paged'
import { openModal } from '@/base/dialogStack'
import type { Id } from '@/base/people'
import { MODALS } from '@/base/routes'
import { usePlace } from '@/session/scope'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'
import { PredefineRemarksCard } from './cards'

/**
 * The order of the names matters: the list sorts by `column: 1`, which is `remark`, so moving the
 * names would change the sorting.
 */
const COLUMNS = columnsOf(['remark_type', 'remark'])

export default function PredefinedRemark({ route }: StaticScreenProps<{ updateMainPage?: () => void } | undefined>) {
  // Shared by the list and by each change, so all of them concern the same place. `as const` keeps
  // the type at the literal 1 instead of widening it to number.
  const logged = { ...usePlace(), activity_log: 1 as const }
  const list = usePagedList({
    call: useGetPreRemarksMutation(),
    body: { ...logged, columns: COLUMNS, order: [{ column: 1, dir: 'asc' }] },
    search: { wait: 500, lower: true, firstPageOnly: true },
  })
  const [add] = useAction(useAddPreRemarkMutation(), { ok: 'remark_title_added_successfully', onDone: list.reload })
  const [update] = useAction(useUpdatePreRemarkMutation(), {
    ok: 'remark_title_updated_successfully',
    // Remarks already given show their title's text, so a reworded title outdates the opener's
    // rows as well. The callback is optional because the screen can be opened without params.
    onDone() {
      list.reload()
      route.params?.updateMainPage?.()
    },
  })
  const [remove] = useAction(useDeletePreRemarkMutation(), {
    confirm: 'sure_to_delete_remark_title',
    ok: 'remark_title_deleted_successfully',
    onDone: list.reload,
  })

  // Called without a title it opens an empty sheet for adding; with one, the sheet starts from
  // that title's text and type.
  function editTitle(title?: RemarkTitle): void {
    openModal(MODALS.addRemark, {
      mode: title ? 'edit' : 'add',
      remark: title?.remark,
      remarkType: title?.remark_type,
      // `title` is still the one the sheet was opened with, so it decides between update and add.
      // Only an update carries an `id`.
      onAddPress({ remark, remarkType }) {
        const body = { ...logged, remark, remark_type: remarkType }
        void (title ? update({ ...body, id: title.id }) : add(body))
      },
    })
  }

  return (
    <ListScreen
      title="remark_title_list"
      add={() => editTitle()}
      list={list}
      card={PredefineRemarksCard}
      on={{ editTitle, deleteTitle: (id: Id) => void remove({ id, ...logged }) }}
      empty="remarks"
    />
  )
}
