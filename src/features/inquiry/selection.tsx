/*
 * Keeps the ticked inquiry ids and draws the bar that ticks all rows and starts a download. The
 * ids are held apart from the rows: the "select all" state looks at the loaded rows, while the
 * download button depends on the ids alone. Ids are compared through sameId throughout.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import type { Maybe } from '@/base/present'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { TickLine } from '@/ui/controls/CheckBox'
import { Touch } from '@/ui/controls/Touch'

export const hasId = (ids: Id[], id: Id) => ids.some((one) => sameId(one, id))

/** Holds the ticked ids in the order of ticking. They survive searches and filters. */
export function useSelection(rows: { id: Id }[]) {
  const [ids, setIds] = useState<Id[]>([])
  // For an empty list every gives true, so isAll is also true without rows. The bar checks hasRows
  // first and never shows that state.
  const isAll = rows.every(({ id }) => hasId(ids, id))
  // The update works on the latest ids, because drop can run after a request, when the ids of its
  // own render may be old.
  const drop = (id: Id) => setIds((old) => old.filter((one) => !sameId(one, id)))
  return {
    ids,
    isAll,
    hasRows: rows.length > 0,
    drop,
    toggle: (id: Id) => (hasId(ids, id) ? drop(id) : setIds([...ids, id])),
    // Ticking all replaces the whole selection with the loaded rows, in row order.
    toggleAll: () => setIds(isAll ? [] : rows.map(({ id }) => id)),
    clear: () => setIds([]),
  }
}

export function SelectionBar({
  selection,
  onDownload,
}: {
  selection: ReturnType<typeof useSelection>
  /**
   * A falsy value means that there is nothing the user may download, and the button stays away.
   */
  onDownload: Maybe<() => void>
}) {
  const styles = useSelectionStyle()
  const say = useSay()
  if (!selection.hasRows) return null
  return (
    <View style={styles.bar}>
      <TickLine
        label={selection.isAll ? 'unselect_all' : 'select_all'}
        on={selection.isAll}
        onPress={selection.toggleAll}
      />
      {onDownload && selection.ids.length > 0 && (
        <Touch style={styles.control} onPress={() => onDownload()}>
          <AppIcon name="downloadSolidIcon" size={15} color={COLORS.primary} />
          <AppText fontWeight="medium" color={COLORS.primary}>
            {say('download')}
          </AppText>
        </Touch>
      )}
    </View>
  )
}

const useSelectionStyle = makeStyle(() => ({
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 },
  control: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
}))
