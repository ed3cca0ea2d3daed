import { FlashList } from '@shopify/flash-list'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { EmptyView } from '../controls/EmptyView'
import { Touch } from '../controls/Touch'
import { RefreshButton } from '../lists/RefreshButton'
import { listCell } from '../lists/ListCell'
import { TryAgain } from '../lists/TryAgain'
import type { AnyLoad } from '../pickers/useLateItems'

/** A caller may add its own fields to a row. */
export type SelectListItem = { id: Id; name?: string; firstName?: string; lastName?: string }
export type SelectionType = 'single' | 'multi'

export type ListSelectProps<Row> = {
  selectionType?: SelectionType
  items?: Row[]
  /** These are the rows that match the search. The hidden ones keep their ticks. */
  shown?: Row[]
  /** This is one id, or in multiple choice the ids in the order they were chosen. */
  selectedItem?: Id | Id[] | null
  onSelectItem: (ids: Id | Id[], rows: Row | Row[]) => void
  /** This is the load that `items` come from. If it fails, "Try Again" replaces the empty view. */
  load?: AnyLoad
  onRefresh?: () => void
  /** With "faculty" the rows show first and last names. With "selectStudent" they are ticked as they arrive. */
  fromScreen?: string
  /** When this is set, the rows use the compact layout of the filter screen. */
  isFilter?: boolean
}

const MARKS = {
  multi: { role: 'checkbox', on: 'squareCheckSolidIcon', off: 'squareRegularIcon' },
  single: { role: 'radio', on: 'circleDotRegularIcon', off: 'circleRegularIcon' },
} as const

const idsOf = (rows: SelectListItem[]) => rows.map(({ id }) => id)

/** Tells whether an id is one of these, as `sameId` would, without a search through a long list for every row. */
function among(ids: Id[]) {
  const texts = new Set(ids.map(String))
  return (id: Id) => texts.has(String(id))
}

/** The parent holds the selection, of one row or several, and is told of each change. */
export function ListSelect<Row extends SelectListItem>({
  selectionType = 'multi',
  items = [],
  shown = items,
  selectedItem,
  onSelectItem,
  load,
  onRefresh,
  fromScreen,
  isFilter,
}: ListSelectProps<Row>) {
  const styles = useListSelectStyle()
  const { t } = useTranslation()
  const [isTouched, setTouched] = useState(false)
  const isMulti = selectionType === 'multi'
  const ids = [selectedItem ?? []].flat()
  const isMarked = among(ids)
  const isAll = isTouched && shown.every(({ id }) => isMarked(id))

  function report(next: Id[]) {
    const isWanted = among(next)
    setTouched(true)
    onSelectItem(
      next,
      items.filter(({ id }) => isWanted(id)),
    )
  }

  function press(row: Row) {
    if (isMulti) report(isMarked(row.id) ? ids.filter((id) => !sameId(id, row.id)) : [...ids, row.id])
    else if (!isMarked(row.id)) onSelectItem(row.id, row)
  }

  function pressAll() {
    const isShown = among(idsOf(shown))
    const hidden = idsOf(items).filter((id) => isMarked(id) && !isShown(id))
    report(isAll ? hidden : [...hidden, ...idsOf(shown)])
  }

  // The first rows to arrive are all ticked. Later rows are ticked only if the user hasn't unticked any.
  const former = useRef<Id[]>([])
  const tickArrived = useEffectEvent(() => {
    const arrived = idsOf(items)
    report(former.current.every((id) => isMarked(id)) ? arrived : arrived.filter((id) => isMarked(id)))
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
  const isLoading = !!load && (load.isLoading || load.isReloading)
  const empty = load?.failed && !items.length ? <TryAgain load={load} isAlone /> : <EmptyView actionName="records" />

  return (
    <View style={styles.fill}>
      {onRefresh && <RefreshButton onPress={onRefresh} isBusy={isLoading} />}
      {isMulti && shown.length > 0 && (
        <Touch role={role} aria-checked={isAll} style={styles.row} onPress={pressAll}>
          <AppText size={size} fontWeight="semiBold" color={COLORS.primary} style={styles.fill}>
            {t(isAll ? 'unselect_all' : 'select_all')}
          </AppText>
          {mark(isAll)}
        </Touch>
      )}
      <FlashList
        data={shown}
        CellRendererComponent={listCell()}
        keyExtractor={({ id }) => String(id)}
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardShouldPersistTaps="handled"
        onRefresh={onRefresh}
        refreshing={onRefresh && isLoading}
        ListEmptyComponent={isLoading ? null : empty}
        renderItem={({ item }) => (
          <Touch role={role} aria-checked={isMarked(item.id)} style={styles.row} onPress={() => press(item)}>
            <AppText size={size} color={COLORS.muted} style={styles.fill}>
              {labelOf(item)}
            </AppText>
            {mark(isMarked(item.id))}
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
