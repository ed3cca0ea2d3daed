/*
 * Shows one module of the permission matrix as a card with a header that folds and a tick line for
 * each access flag. It keeps no state: the header reports the module's id, a tick line reports the
 * id and the flag, and the parent returns the changed row through the props.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { ACCESS_LIST } from '@/base/accessKeys'
import { isSet } from '@/base/format'
import type { AccessFlag, Id, PermissionEntry } from '@/base/people'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { TickLine } from '@/ui/controls/CheckBox'
import { Enter } from '@/ui/controls/Enter'
import { FoldArrow } from '@/ui/controls/FoldArrow'
import { Touch } from '@/ui/controls/Touch'

type Props = {
  row: PermissionEntry
  index: number
  isOpen: boolean
  toggle: (id: Id) => void
  tick: (id: Id, flag: AccessFlag) => void
}

/**
 * `memo` spares the other rows a redraw on each tick. It works only while `toggle`, `tick` and an
 * untouched `row` keep their identity, so the parent must not pass functions made anew in each
 * render.
 */
export const ModuleRow = memo(function ModuleRow({ row, index, isOpen, toggle, tick }: Props) {
  const styles = useModuleRowStyle()
  return (
    <Enter by="left" index={index}>
      <Card style={styles.card}>
        <Touch aria-expanded={isOpen} style={styles.head} onPress={() => toggle(row.id)}>
          <AppText fontWeight="medium" color={COLORS.black} style={styles.text}>
            {row.name}
          </AppText>
          <FoldArrow isOpen={isOpen} />
        </Touch>
        {isOpen && (
          <View style={styles.flags}>
            {ACCESS_LIST.map(({ label, value: flag }) => (
              <TickLine
                key={flag}
                label={{ text: label }}
                on={isSet(row[flag])}
                style={styles.flag}
                onPress={() => tick(row.id, flag)}
              />
            ))}
          </View>
        )}
      </Card>
    </Enter>
  )
})

/**
 * Half the width for each flag, together with the wrapping, puts them in two columns. The card
 * gives up its own vertical padding, and the header's minimum height of 50 sizes the folded card.
 */
const useModuleRowStyle = makeStyle(({ colors }) => ({
  card: { gap: 0, paddingVertical: 0 },
  head: { minHeight: 50, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 6 },
  text: { flex: 1 },
  flags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingVertical: 6,
    borderTopWidth: 1,
    borderTopColor: colors.antiFlashWhite,
  },
  flag: { width: '50%' },
}))
