/*
 * Draws a row of icon buttons from a list of actions, each with an optional count on its corner.
 * Absent entries are dropped first, so a caller can put a condition straight into the list.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import type { IconName } from '@/base/icons'
import { present, type Maybe } from '@/base/present'
import { useSay, type Words } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { IconButton } from '../controls/Touch'

/** `label` is what a screen reader says, and `count` stands in a badge on the icon's corner. */
export type IconAction = {
  icon: IconName
  /**
   * The translated label is also the React key, so two actions in one row need different labels.
   */
  label: Words
  color?: string
  /**
   * Zero shows no badge. The `!!` matters, because a bare 0 would be drawn outside a text, which
   * React Native doesn't allow.
   */
  count?: number
  disabled?: boolean
  /**
   * It is called without the press event, so a handler with an optional parameter doesn't receive
   * the event by mistake.
   */
  onPress: () => void
}

export function IconRow({ actions, style }: { actions: Maybe<IconAction>[]; style?: StyleProp<ViewStyle> }) {
  const styles = useIconRowStyle()
  const say = useSay()
  return (
    <View style={[styles.row, style]}>
      {present(actions).map(({ label, count, onPress, ...action }) => (
        <View key={say(label)}>
          <IconButton
            {...action}
            label={say(label)}
            hitSlop={0}
            style={[styles.button, action.disabled && styles.disabled]}
            onPress={() => onPress()}
          />
          {!!count && (
            <AppText size={10} fontWeight="semiBold" style={styles.count}>
              {count}
            </AppText>
          )}
        </View>
      ))}
    </View>
  )
}

/**
 * The buttons stand side by side without a gap, and `hitSlop` 0 keeps their press areas from
 * overlapping.
 */
const useIconRowStyle = makeStyle(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  count: {
    position: 'absolute',
    top: 2,
    right: 2,
    minWidth: 16,
    lineHeight: 16,
    borderRadius: 8,
    overflow: 'hidden',
    textAlign: 'center',
    color: colors.white,
    backgroundColor: colors.black,
    pointerEvents: 'none',
  },
}))
