/*
 * Shows the paged resources of one kind, with their filters, the drafts switch and the actions for
 * adding, viewing, editing and deleting. The chosen filters and the switch form the request body,
 * readDays turns each reply into rows, and DayAndCard shows them. The restarts counter ties the
 * parts together: picking a period, resetting the panel or finishing a change elsewhere raises it,
 * and the list starts over.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { useDeleteNewResourceMutation, useGetNewResourceListMutation } from '@/api/endpoints/resources'
import { isSet } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { FilterPanel, FilterRow } from '@/ui/filters/FilterPanel'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'
import type { Kind } from '../kinds'
import { useKind } from '../useKind'
import { DayAndCard, type CardRules } from './DayAndCard'
import { DraftsToggle } from './DraftsToggle'
import { listingQuery, readDays } from './listingRules'
import { useListingFilters } from './useListingFilters'

export default function ResourceListing({ route }: StaticScreenProps<{ type: Kind }>) {
  const { type } = route.params
  const { navigate } = useNavigation()
  const { user } = useAuthState()
  const { branch_id: branchId, academic_year_id } = usePlace()
  const { name, isTask, isStudent, may } = useKind(type)

  // Each restart loads the first page again and drops the search term, while its text stays in the box.
  const [restarts, setRestarts] = useState(0)
  // The number has no meaning of its own, only its change matters. The updater form makes two
  // calls in one handler count as two.
  const restart = () => setRestarts((count) => count + 1)
  const [isDraft, setDraft] = useState(false)
  const { filters, chosen } = useListingFilters(isStudent, restart)

  // The year of the chosen place goes before the user's own. The user's batches go in as the own
  // batches, which listingQuery prefers to those chosen in the filter.
  const list = usePagedList({
    call: useGetNewResourceListMutation(),
    body: {
      academicYear: academic_year_id ?? user?.academic_year_id,
      attachmentType: type,
      branchId,
      isDraft: isDraft ? 1 : 0,
      ...listingQuery(chosen, user?.batch_id),
    },
    // An empty search box gives undefined instead of an empty string.
    page: ({ page, text }) => ({ page, search: text || undefined }),
    read: readDays,
    search: { wait: 1000, dropOn: restarts },
    clearOn: restarts,
  })
  const [remove] = useAction(useDeleteNewResourceMutation(), {
    confirm: ['resources.sure_to_delete', { type: name }],
    ok: ['resources.attachment_deleted', { type: name }],
    onDone: onRefresh,
  })

  // The view and form screens get this too, so a change made there also renews the list behind
  // them. It leaves the drafts switch as it is. As a function declaration it is hoisted, so the
  // delete action above can already use it.
  function onRefresh() {
    filters.reset()
    restart()
  }

  // Unlike onRefresh, this also turns the drafts off.
  function onReset() {
    setDraft(false)
    restart()
  }

  // The right to statuses and remarks comes with the list's reply, not from the rights that
  // useKind gives.
  const on: CardRules = {
    type,
    statusRemarkAccess: isSet(list.reply?.data?.has_access),
    gotoResourceView: (item) => navigate(ROUTES.resourceView, { id: item.id, type, item, onRefresh }),
    onPressEdit: (id) => navigate(ROUTES.resourceForm, { mode: 'edit', id, type, onRefresh }),
    onPressDelete: (id) => remove({ id }),
  }

  return (
    <ListScreen
      title={type}
      placeholder={['resources.search_attachmment', { type: name }]}
      add={may('has_create') && (() => navigate(ROUTES.resourceForm, { mode: 'create', type, onRefresh }))}
      filters={
        isStudent ? (
          <FilterRow filters={filters} />
        ) : (
          <FilterPanel filters={filters} texts={['filters', 'filters']} showCount onReset={onReset}>
            {isTask && <DraftsToggle isOn={isDraft} onPress={() => setDraft(!isDraft)} />}
          </FilterPanel>
        )
      }
      list={list}
      card={DayAndCard}
      on={on}
      empty={type}
      reloadsRights
    />
  )
}
