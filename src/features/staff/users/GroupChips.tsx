/*
 * Draws a row of tabs, one for each group name, between two arrow buttons. The parent owns the
 * choice: a press on a tab reports its name through `onChoose`, and the highlight moves when the
 * parent passes the new `chosen` back. The arrows change only the scroll position and never the
 * choice.
 */
import { useRef } from 'react'
import { ScrollView, View } from 'react-native'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { IconButton, Touch } from '@/ui/controls/Touch'

/**
 * A tab is matched by its name, so two equal names would be highlighted together. Without `chosen`
 * no tab is selected.
 */
type Props = { names: string[]; chosen?: string; onChoose: (name: string) => void }

/** The groups scroll sideways, and the two arrows jump to the ends of the row. */
export function GroupChips({ names, chosen, onChoose }: Props) {
  const styles = useGroupChipsStyle()
  const say = useSay()
  // The arrows need the scroll view itself, and the ref is null until it is mounted, which is why
  // both presses use `?.`.
  const row = useRef<ScrollView>(null)
  return (
    <View style={styles.bar}>
      <IconButton
        icon="chevronLeftSolidIcon"
        label={say('scroll_to_start')}
        size={13}
        hitSlop={6}
        style={styles.arrow}
        onPress={() => row.current?.scrollTo({ x: 0 })}
      />
      <ScrollView ref={row} horizontal showsHorizontalScrollIndicator={false} role="tablist">
        {names.map((name, index) => (
          <Touch
            key={index}
            role="tab"
            aria-selected={name === chosen}
            style={[styles.chip, name === chosen && styles.chosen]}
            onPress={() => onChoose(name)}
          >
            <AppText size={13} fontWeight="medium" color={name === chosen ? COLORS.primary : COLORS.black}>
              {name}
            </AppText>
          </Touch>
        ))}
      </ScrollView>
      <IconButton
        icon="chevronRightSolidIcon"
        label={say('scroll_to_end')}
        size={13}
        hitSlop={6}
        style={styles.arrow}
        onPress={() => row.current?.scrollToEnd()}
      />
    </View>
  )
}

/**
 * The radii are half the heights, 16 of 32 and 19 of 38, which makes the arrows round and the tabs
 * pill-shaped. `chosen` is applied after `chip`, so its background wins.
 */
const useGroupChipsStyle = makeStyle(({ colors }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.brightGray,
  },
  arrow: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.brightGray,
  },
  chip: {
    height: 38,
    justifyContent: 'center',
    marginHorizontal: 3,
    paddingHorizontal: 14,
    borderRadius: 19,
    backgroundColor: colors.brightGray,
  },
  chosen: { backgroundColor: addAlphaToHex(colors.lightPrimary, 0.4) },
}))
