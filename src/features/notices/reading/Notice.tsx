/*
 * Lists the notices, or attachments of another type, with search, filters and, for staff with the
 * rights, ways to add, edit and delete. The filters' values and the place form the request's body,
 * and the paged list adds the position and the search text. Two counters link the parts: one
 * empties the search, the other clears the list. A reset moves both, and so does a finished
 * delete.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDeleteNoticeMutation, useNoticeListMutation, type NoticeRecord } from '@/api/endpoints/notices'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { Enter } from '@/ui/controls/Enter'
import { FilterPanel, FilterRow } from '@/ui/filters/FilterPanel'
import { useFilters } from '@/ui/filters/useFilters'
import { useAction } from '@/ui/hooks/useAction'
import { useHandlers } from '@/ui/hooks/useHandlers'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import { permittedKinds } from '../kinds'
import { NoticeCard, type NoticeActions } from './NoticeCard'
import { dateRule, noticeQuery, staffChips } from './noticeFilters'

const NoticeRow = ({ row, index, ...actions }: CardProps<NoticeRecord, NoticeActions>) => (
  <Enter by="zoom" duration={400} index={index} step={50}>
    <NoticeCard item={row} {...actions} />
  </Enter>
)

export default function Notice({ route }: StaticScreenProps<{ type?: string } | undefined>) {
  // The type serves both as the key of the title's text and as the `attachmentType` of the
  // request.
  const { type = 'notice' } = route.params ?? {}
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const place = usePlace()
  const { isStudent } = useAuthState()
  const { can } = useAccess()
  const named = { type: t(type) }

  // The list is silent until the person has searched, filtered or reset it.
  const [isLoud, setLoud] = useState(false)
  const [resets, setResets] = useState(0)
  // A counter rather than a flag, since each further clearing has to be a change as well.
  const [searchClears, setSearchClears] = useState(0)
  const clearSearch = () => setSearchClears((count) => count + 1)
  // Students get only the date filter. The rules receive `clearSearch`, so that they can empty the
  // search box themselves.
  const filters = useFilters([
    ...(isStudent ? [] : staffChips(permittedKinds(can), clearSearch)),
    dateRule(clearSearch),
  ])
  const list = usePagedList({
    call: useNoticeListMutation(),
    body: {
      academicYear: place.academic_year_id,
      attachmentType: type,
      branchId: place.branch_id,
      ...noticeQuery(filters.values),
    },
    // Later pages are silent in any case: with `start` at 20, `isSilent` is true even after a
    // search. An empty search text becomes `undefined`, so no blank search is sent.
    page: ({ start, length, text }) => ({ start, length, isSilent: start > 0 || !isLoud, search: text || undefined }),
    read: 'nested',
    search: { wait: 1000, firstPageOnly: true, emptyOn: searchClears },
    clearOn: resets,
  })
  // Setting state while rendering makes React render again at once. The check of `isLoud` ends
  // this after one round, and nothing sets it back to false.
  if (!isLoud && (filters.count || resets || list.search?.text)) setLoud(true)

  // The form gets this too, to call after a save. Moving `resets` gives the list a change to react
  // to even when no filter or search was set.
  const { onRefresh } = useHandlers({
    onRefresh() {
      filters.reset()
      clearSearch()
      setResets((count) => count + 1)
    },
  })
  const [remove] = useAction(useDeleteNoticeMutation(), {
    confirm: ['resources.sure_to_delete', named],
    ok: ['resources.attachment_deleted', named],
    onDone: onRefresh,
  })
  // Students get `false` whatever their rights say. The same `false` then stands in for the
  // handler of adding, editing or deleting.
  const may = (flag: 'has_create' | 'has_edit' | 'has_delete') => !isStudent && can('administrator_notice', flag)

  // The end of the list shows only when the loaded rows equal the server's total. A missing total
  // becomes `NaN`, which equals no number, so the end stays hidden.
  return (
    <ListScreen
      title={{ text: named.type }}
      placeholder={['resources.search_attachmment', named]}
      add={may('has_create') && (() => navigate(ROUTES.noticeForm, { mode: 'create', type, onRefresh }))}
      filters={
        isStudent ? (
          <FilterRow filters={filters} />
        ) : (
          <FilterPanel filters={filters} texts={['filters', 'filters']} showCount onReset={onRefresh} />
        )
      }
      list={list}
      card={NoticeRow}
      on={{
        // The whole record goes along with its id, so the opened screen has it at hand.
        gotoNoticeView: (item: NoticeRecord) => navigate(ROUTES.noticeShow, { id: item.id, type, item }),
        onPressEdit:
          may('has_edit') && ((id: Id) => navigate(ROUTES.noticeForm, { mode: 'edit', id, type, onRefresh })),
        onPressDelete: may('has_delete') && ((id: Id) => void remove({ id })),
      }}
      empty={{ text: named.type }}
      showsEnd={list.rows.length === Number(list.reply?.data?.original?.recordsTotal)}
      toTopAfter={200}
      reloadsRights
    />
  )
}
