import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { Id } from '@/base/people'
import { useAuthState } from '@/session/useAuthState'
import { useFind } from '../../lists/useFind'
import { FindBox } from '../../pickers/OptionList'
import type { AnyLoad } from '../../pickers/useLateItems'
import { ListSelect, type SelectListItem } from '../../selection/ListSelect'
import { without, type FilterValues, type PanelProps } from './values'

/** A panel's rows depend on these values as they were when the panel opened. */
export type Opening = {
  scope: { branch_id?: Id; academic_year_id?: Id }
  userId?: Id
  filters: FilterValues
  data?: SelectListItem[]
}

export type Rows = { rows?: SelectListItem[] | null; load?: AnyLoad }

type Rules = {
  useRows: (opening: Opening) => Rows
  search?: { placeholder: string; trim: boolean; wait?: number }
  /** The filter's value is the chosen row itself instead of its id. */
  storesRow?: true
  /** A choice in this panel removes the filters listed in the tab's `parentOf`. */
  isParent?: true
}

const byName = ({ name }: SelectListItem) => name ?? ''

/** Makes the panel of a filter that is chosen from a list. */
export const listPanel = ({ useRows, search, storesRow, isParent }: Rules) =>
  function ListPanel({ id, type, parentOf, data, filters, setFilters }: PanelProps) {
    const { branchId, academicYearId, user } = useAuthState()
    const { t } = useTranslation()
    const scope = { branch_id: branchId, academic_year_id: academicYearId }
    const [opening] = useState({ scope, userId: user?.id, filters, data })
    const { rows, load } = useRows(opening)
    const find = useFind(Array.isArray(rows) ? rows : [], { by: byName, trim: search?.trim, wait: search?.wait })
    const chosen = [filters[id] ?? []].flat() as (Id | SelectListItem)[]

    return (
      <>
        {search && <FindBox find={find} placeholder={{ text: t(search.placeholder) }} />}
        <ListSelect
          isFilter
          selectionType={type === 'single' ? type : 'multi'}
          items={find.shown}
          load={load}
          selectedItem={chosen.map((one) => (typeof one === 'object' ? one.id : one))}
          onSelectItem={(ids, rows) =>
            setFilters((former) => ({
              ...(isParent ? without(former, parentOf) : former),
              [id]: storesRow ? rows : ids,
            }))
          }
        />
      </>
    )
  }
