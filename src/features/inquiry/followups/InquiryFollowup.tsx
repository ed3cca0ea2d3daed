/*
 * Lists the follow-ups of one inquiry below its summary, with filters by type and period, a
 * selection for PDF export, and adding, editing and deleting as far as rights allow. The filter
 * values feed the body of the paged list, and the loaded rows feed the selection. Changes come
 * together in onRefresh, which clears the filters and starts the list again; the form, the delete
 * action and the list's own refresh all use it.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import {
  useDeleteInquiryFollowupMutation,
  useDownloadAllInquiryFollowupsMutation,
  useGetInquiryFollowupsMutation,
  type InquiryFollowupRecord,
  type InquiryRecord,
} from '@/api/endpoints/inquiry'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { INQUIRY_FOLLOWUP_TYPE } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { Enter } from '@/ui/controls/Enter'
import { exportPdf } from '@/ui/files/exportPdf'
import { FilterPanel } from '@/ui/filters/FilterPanel'
import { useFilters } from '@/ui/filters/useFilters'
import { useAction, useOneAtATime } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import { InquirySummary } from '../InquiryDetailsCard'
import { FOLLOWUPS_PDF } from '../messages'
import { hasId, SelectionBar, useSelection } from '../selection'
import { InquiryFollowupCard, type FollowupHandlers } from './InquiryFollowupCard'

/**
 * Takes index out so that it isn't spread onto the card, and turns the list of selected ids into
 * one flag for this row. It stands outside the screen because a component made anew on each render
 * would mount every row again.
 */
const FollowupRow = ({
  row,
  index: _index,
  selected,
  ...on
}: CardProps<InquiryFollowupRecord, FollowupHandlers & { selected: Id[] }>) => (
  <Enter duration={300}>
    <InquiryFollowupCard item={row} isSelected={hasId(selected, row.id)} {...on} />
  </Enter>
)

export default function InquiryFollowup({ route }: StaticScreenProps<{ inquiry_id: Id; item: InquiryRecord }>) {
  const { inquiry_id, item } = route.params
  const say = useSay()
  const place = usePlace()
  const { can } = useAccess()
  const { navigate } = useNavigation()

  // The request tells the server whether a change of the filters has caused it.
  const [isFiltered, setFiltered] = useState(false)
  // Counts up so that clearOn changes even when no filter was set and the body stays the same.
  const [resets, setResets] = useState(0)
  const onPick = () => setFiltered(true)
  const filters = useFilters([
    { id: 'type', name: 'inquiry.all-types', title: 'inquiry.sel-type', items: INQUIRY_FOLLOWUP_TYPE, onPick },
    { id: 'date', name: 'select_date', date: 'period', onPick },
  ])
  const { type, date } = filters.values
  const list = usePagedList({
    call: useGetInquiryFollowupsMutation(),
    body: { ...place, inquiry_id, start_date: date?.startDate, end_date: date?.endDate, type: type && [type.value] },
    // Not silent just for the first page after a filter was picked: start 0 with isFiltered true
    // gives false. Further pages, and the first load, are silent.
    page: ({ start, length }) => ({ start, length, isSilent: start > 0 || !isFiltered }),
    clearOn: resets,
  })
  const selection = useSelection(list.rows)

  // Clears the flag along with the filters, so the reload that follows isn't reported as caused by
  // a filter.
  function onRefresh() {
    filters.reset()
    setFiltered(false)
    setResets((count) => count + 1)
  }

  const named = { type: say('inquiry.this-followup') }
  const [remove] = useAction(useDeleteInquiryFollowupMutation(), {
    confirm: ['resources.sure_to_delete', named],
    ok: ['resources.attachment_deleted', named],
    onDone: onRefresh,
  })
  const [askExport] = useDownloadAllInquiryFollowupsMutation()
  // Sends the ids ticked at the time of the press, together with this one inquiry.
  const [download] = useOneAtATime(() =>
    exportPdf(
      askExport({ ...place, document_type: 'pdf', inquiryIds: [inquiry_id], followUpIds: selection.ids }),
      FOLLOWUPS_PDF,
    ),
  )

  // refresh is placed after the spread to replace the list's own, so refreshing also resets the
  // filters.
  return (
    <ListScreen
      title={{ text: ROUTES.inquiryFollowUp }}
      add={
        can('inquiryFollowup', 'has_create') &&
        (() => navigate(ROUTES.inquiryFollowUpForm, { mode: 'create', inquiry_id, onRefresh }))
      }
      filters={
        <>
          <FilterPanel filters={filters} texts={['filters', 'filters']} showCount onReset={onRefresh} />
          <SelectionBar selection={selection} onDownload={can('inquiryFollowup', 'has_download') && download} />
        </>
      }
      top={<InquirySummary item={item} />}
      list={{ ...list, refresh: onRefresh }}
      card={FollowupRow}
      on={{
        selected: selection.ids,
        onSelect: selection.toggle,
        // This item is the follow-up of the row and hides the screen's item, which is the inquiry.
        gotoEdit: (item: InquiryFollowupRecord) =>
          navigate(ROUTES.inquiryFollowUpForm, { mode: 'edit', inquiry_id, item, onRefresh }),
        // The id leaves the selection once remove gives a truthy result, so a later export doesn't
        // ask for a deleted follow-up. Otherwise the row stays ticked.
        onDelete: async (id: Id) => {
          if (await remove({ id, branch_id: place.branch_id })) selection.drop(id)
        },
      }}
      empty="records"
      toTopAfter={150}
      reloadsRights
    />
  )
}
