/*
 * Draws the breakdown of a total by branch as two separate pieces, a toggle button and a table.
 * The toggle keeps no state: it shows the open flag it is given and reports presses, so its parent
 * must flip the flag and decide when the table is mounted. The table enters from the left on
 * mounting and lists the branches in the order received, without sorting or adding them up.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { getIndianCurrency } from '@/base/format'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Enter } from '../controls/Enter'
import { Touch } from '../controls/Touch'

/** Opens and closes a table of branches. `of` tells a screen reader whose table it is. */
export function BranchesToggle({ of, isOpen, onPress }: { of: Words; isOpen: boolean; onPress: () => void }) {
  const say = useSay()
  // The text and the chevron share this colour, so both change together with the open state.
  const color = isOpen ? COLORS.primary : COLORS.black
  return (
    <Touch
      aria-label={`${say('view-all')}: ${say(of)}`}
      aria-expanded={isOpen}
      hitSlop={12}
      style={styles.button}
      onPress={onPress}
    >
      <AppText size={12} fontWeight="medium" color={color}>
        {say('view-all')}
      </AppText>
      <AppIcon name={isOpen ? 'chevronDownSolidIcon' : 'chevronRightSolidIcon'} size={11} color={color} />
    </Touch>
  )
}

/**
 * A branch without a name still gets a row, with the name left blank. Rows are keyed by position,
 * so two branches may have the same name.
 */
type Props = { fill: string; branches: { name?: string | number | null; amount: unknown }[] }

/** Shows how a total of all branches is made up. */
export function BranchTotals({ fill, branches }: Props) {
  const say = useSay()
  return (
    <Enter by="left" duration={700} style={[styles.table, { backgroundColor: fill }]}>
      <View style={[styles.row, styles.head]}>
        <AppText fontWeight="semiBold" style={styles.name}>
          {say('fees-dashboard.branch-name')}
        </AppText>
        <AppText fontWeight="semiBold">{say('total')}</AppText>
      </View>
      <ScrollView nestedScrollEnabled persistentScrollbar style={styles.rows}>
        {branches.map(({ name, amount }, index) => (
          <View key={index} accessible style={styles.row}>
            <AppText numberOfLines={1} style={styles.name}>
              {name}
            </AppText>
            <AppText fontWeight="medium">{getIndianCurrency(amount)}</AppText>
          </View>
        ))}
      </ScrollView>
    </Enter>
  )
}

/**
 * `name` takes the width that is left in the header and in the rows alike, which keeps the amounts
 * at the right edge. `rows` grows with its content up to 130 and scrolls beyond that.
 */
const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 26,
    marginTop: 'auto',
  },
  table: { paddingVertical: 6, borderRadius: 14 },
  head: { borderBottomWidth: 1, borderBottomColor: COLORS.lightGray },
  rows: { maxHeight: 130 },
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 14, paddingVertical: 7 },
  name: { flex: 1 },
})
