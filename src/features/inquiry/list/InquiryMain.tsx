/*
 * Shows the paged list of inquiries and joins its parts. The chosen filters become the request
 * body, the loaded rows feed the selection, and the ticked ids go both to the cards and to the
 * export. The row actions receive the list, so that they can reload or patch it, and the
 * selection's drop, so that a deleted inquiry loses its tick. Each hook uses the result of an
 * earlier one, which fixes their order.
 */
import { useNavigation } from '@react-navigation/native'
import type { ComponentProps } from 'react'
import { useGetInquiriesMutation, type InquiryRecord } from '@/api/endpoints/inquiry'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { Enter } from '@/ui/controls/Enter'
import { FilterPanel } from '@/ui/filters/FilterPanel'
import { useFilters } from '@/ui/filters/useFilters'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import { InquiryDetailsCard } from '../InquiryDetailsCard'
import { hasId, SelectionBar, useSelection } from '../selection'
import { INQUIRY_CHIPS, inquiryQuery } from './inquiryFilters'
import { InquiryKPIs } from './InquiryKPIs'
import { useInquiryActions } from './useInquiryActions'
import { useInquiryExport } from './useInquiryExport'

type On = Pick<ComponentProps<typeof InquiryDetailsCard>, 'onSelect' | 'onAction'> & { selected: Id[] }

/**
 * The card wants a yes or no for its own row, so the full id list is taken out here and compared.
 * What remains, such as onSelect and onAction, passes through unchanged.
 */
const InquiryRow = ({ row, index, selected, ...on }: CardProps<InquiryRecord, On>) => (
  <Enter index={index} step={50}>
    <InquiryDetailsCard item={row} isSelected={hasId(selected, row.id)} {...on} />
  </Enter>
)

export default function InquiryMain() {
  const place = usePlace()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const filters = useFilters(INQUIRY_CHIPS)
  const list = usePagedList({
    call: useGetInquiriesMutation(),
    body: { ...place, ...inquiryQuery(filters.values) },
    search: { wait: 500 },
  })
  const selection = useSelection(list.rows)
  const onAction = useInquiryActions(list, selection.drop)
  const download = useInquiryExport(selection.ids)
  // The form receives the list's reload as a route param, so it can refresh this screen from
  // there.
  const add = () => navigate(ROUTES.addInquiryDetails, { mode: 'create', updatePage: list.reload })

  return (
    <ListScreen
      title="teacher_menu.inquiry_details"
      add={can('inquiryDetails', 'has_create') && add}
      filters={
        <>
          <FilterPanel filters={filters} onReset={selection.clear} />
          <SelectionBar selection={selection} onDownload={download} />
        </>
      }
      top={list.reply?.countData && <InquiryKPIs countData={list.reply.countData} />}
      list={list}
      card={InquiryRow}
      on={{ selected: selection.ids, onSelect: selection.toggle, onAction }}
      empty="teacher_menu.inquiry_details"
      reloadsRights
    />
  )
}
