/*
 * Shows the users in pages, with search, filters, and actions to add, edit and delete. The filters
 * and the current place form the request body, and the list hook adds paging and search to it. The
 * fold state and the row actions reach the cards through `on`. A finished delete and the user form
 * share one way to refresh, the list's own reload.
 */
import { useNavigation } from '@react-navigation/native'
import { useDeleteUserMutation, useGetUserListMutation } from '@/api/endpoints/staff'
import { columnsOf } from '@/api/paged'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { FilterRow } from '@/ui/filters/FilterPanel'
import { useFilters } from '@/ui/filters/useFilters'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'
import { useUnfolded } from '@/ui/lists/useUnfolded'
import { USER_CHIPS } from './userChips'
import { UserListCard } from './UserListCard'

/**
 * The request sorts by column 0, which is `full_name` here, so the order of these names matters.
 */
const COLUMNS = columnsOf(['full_name', 'email', 'user_batch'])

export default function UserList() {
  const place = usePlace()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const filters = useFilters(USER_CHIPS)
  const { user, batch, subject } = filters.values
  // A filter that is not set goes out as an empty string, so the body has the same fields whatever
  // is chosen.
  const list = usePagedList({
    call: useGetUserListMutation(),
    body: {
      ...place,
      role: user?.value || '',
      batch: batch?.value || '',
      subject: subject?.value || '',
      order: [{ column: 0, dir: 'asc' }],
      columns: COLUMNS,
    },
    size: 20,
    search: { wait: 200, trim: true, lower: true, firstPageOnly: true },
  })
  // The form receives this as a route parameter, so that it can refresh the list it was opened
  // from.
  const updatePage = list.reload
  const [deleteUser] = useAction(useDeleteUserMutation(), {
    confirm: 'users.are_you_sure_to_delete_user',
    ok: 'users.user_deleted_successfully',
    onDone: updatePage,
  })

  return (
    <ListScreen
      title="user_management"
      placeholder="search_user_here"
      add={can('manageUsers', 'has_create') && (() => navigate(ROUTES.userForm, { mode: 'create', updatePage }))}
      filters={<FilterRow filters={filters} />}
      list={list}
      card={UserListCard}
      on={{
        ...useUnfolded(),
        edit: (id: Id) => navigate(ROUTES.userForm, { id, mode: 'edit', updatePage }),
        // `void` drops the promise, because the card expects a handler that returns nothing.
        remove: (id: Id) => void deleteUser({ id, ...place }),
      }}
      empty="user"
      reloadsRights
    />
  )
}
