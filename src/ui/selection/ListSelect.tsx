import { FlashList } from '@shopify/flash-list'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { Id } from '@/base/people'
import { COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { EmptyView } from '../controls/EmptyView'
import { Touch } from '../controls/Touch'
import { RefreshButton } from '../lists/RefreshButton'

/** A row to select; further fields are the owner's. */
export type SelectListItem = { id: Id; name?: string; firstName?: string; lastName?: string }
export type SelectionType = 'single' | 'multi'

export type ListSelectProps<Row> = {
  selectionType?: SelectionType
  items?: Row[]
  /** one id, or in multiple choice the ids in the order they were chosen */
  selectedItem?: Id | Id[] | null
  onSelectItem: (ids: Id | Id[], rows: Row | Row[]) => void
  isLoading?: boolean
  onRefresh?: () => void
  /** "faculty" shows first and last names; "selectStudent" ticks the rows as they arrive */
  fromScreen?: string
  /** the compact look */
  isFilter?: boolean
}

const MARKS = {
  multi: { role: 'checkbox', on: 'squareCheckSolidIcon', off: 'squareRegularIcon' },
  single: { role: 'radio', on: 'circleDotRegularIcon', off: 'circleRegularIcon' },
} as const

const idsOf = (rows: SelectListItem[]) => rows.map(({ id }) => id)

/** Rows to choose one or several from. The owner keeps the selection and hears each change. */
export function ListSelect<Row extends SelectListItem>({
  selectionType = 'multi',
  items = [],
  selectedItem,
  onSelectItem,
  isLoading = false,
  onRefresh,
  fromScreen,
  isFilter,
}: ListSelectProps<Row>) {
  const style = useListSelectStyle()
  const { t } = useTranslation()
  const [isTouched, setTouched] = useState(false)
  const isMulti = selectionType === 'multi'
  const ids = [selectedItem ?? []].flat()
  const marked = new Set(ids)
  const isAll = isTouched && items.every(({ id }) => marked.has(id))

  function report(next: Id[]) {
    const wanted = new Set(next)
    setTouched(true)
    onSelectItem(
      next,
      items.filter(({ id }) => wanted.has(id)),
    )
  }

  function press(row: Row) {
    if (isMulti) report(marked.has(row.id) ? ids.filter((id) => id !== row.id) : [...ids, row.id])
    else if (!marked.has(row.id)) onSelectItem(row.id, row)
  }

  // the first rows are all ticked; later ones only while nobody was left out
  const former = useRef<Id[]>([])
  const tickArrived = useEffectEvent(() => {
    const arrived = idsOf(items)
    report(former.current.every((id) => marked.has(id)) ? arrived : arrived.filter((id) => marked.has(id)))
    former.current = arrived
  })
  const arrivals = isMulti && fromScreen === 'selectStudent' ? idsOf(items).join() : ''
  useEffect(() => {
    if (arrivals) tickArrived()
  }, [arrivals])

  const size = isFilter ? 14 : 16
  const { role, on, off } = MARKS[selectionType]
  const mark = (isOn: boolean) => <AppIcon name={isOn ? on : off} size={isFilter ? 20 : 28} color={COLORS.primary} />
  const labelOf = ({ name = '', firstName, lastName }: Row) =>
    fromScreen === 'faculty' ? [firstName, lastName].filter(Boolean).join(' ') : t(name)

  return (
    <View style={style.fill}>
      {onRefresh && <RefreshButton onPress={onRefresh} isBusy={isLoading} />}
      {isMulti && items.length > 0 && (
        <Touch role={role} aria-checked={isAll} style={style.row} onPress={() => report(isAll ? [] : idsOf(items))}>
          <AppText size={size} fontWeight="semiBold" color={COLORS.primary} style={style.fill}>
            {t(isAll ? 'unselect_all' : 'select_all')}
          </AppText>
          {mark(isAll)}
        </Touch>
      )}
      <FlashList
        data={items}
        keyExtractor={({ id }) => String(id)}
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardShouldPersistTaps="handled"
        onRefresh={onRefresh}
        refreshing={onRefresh && isLoading}
        ListEmptyComponent={isLoading ? null : <EmptyView actionName={t('records')} />}
        renderItem={({ item }) => (
          <Touch role={role} aria-checked={marked.has(item.id)} style={style.row} onPress={() => press(item)}>
            <AppText size={size} color={COLORS.text} style={style.fill}>
              {labelOf(item)}
            </AppText>
            {mark(marked.has(item.id))}
          </Touch>
        )}
      />
    </View>
  )
}

const useListSelectStyle = makeStyle(({ colors }) => ({
  fill: { flex: 1 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    outlineOffset: -2,
    borderBottomWidth: 1,
    borderColor: colors.brightGray,
    backgroundColor: colors.white,
  },
}))
