import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { IconName } from '@/base/icons'
import { actOn, useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { IconButton, Touch } from '../controls/Touch'

export type ChipProps = {
  text: string
  /** A screen reader needs the filter's name when `text` shows the chosen value instead. */
  name?: string
  /** This is true when the filter has a value. */
  set?: boolean
  onPress?: () => void
  /** With this callback, a chip that has a value shows a remove button. */
  onRemove?: () => void
  /** This icon ends a chip that has no remove button. Null shows none. */
  icon?: IconName | null
  bold?: boolean
  disabled?: boolean
  asterisk?: boolean
  style?: StyleProp<ViewStyle>
}

/** A chip takes a third of its row, unless `style` says otherwise. */
export function Chip({ text, name = text, set, onPress, onRemove, icon = 'chevronDownSolidIcon', ...look }: ChipProps) {
  const { bold, disabled, asterisk, style } = look
  const say = useSay()
  const color = set && !disabled ? COLORS.black : COLORS.text
  const hasCross = set && !!onRemove
  return (
    <View style={[styles.chip, style]}>
      <Touch
        aria-label={name === text ? text : `${name}, ${text}`}
        disabled={disabled}
        onPress={() => onPress?.()}
        style={[styles.body, !hasCross && styles.end]}
      >
        <AppText
          size={12}
          fontWeight={set && bold ? 'semiBold' : 'medium'}
          color={color}
          numberOfLines={1}
          style={styles.text}
        >
          {text}
        </AppText>
        {!hasCross && icon && <AppIcon name={icon} size={12} color={color} />}
      </Touch>
      {hasCross && (
        <IconButton
          icon="xmark"
          label={say(actOn('clear', name))}
          size={15}
          color={color}
          disabled={disabled}
          hitSlop={4}
          style={styles.cross}
          onPress={() => onRemove()}
        />
      )}
      {asterisk && (
        <AppText size={16} color={COLORS.toastError} style={styles.asterisk}>
          *
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  chip: { width: '32%', height: 38, flexDirection: 'row', borderRadius: 19, backgroundColor: COLORS.brightGray },
  body: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 12,
    borderRadius: 19,
  },
  end: { paddingRight: 10 },
  text: { flexGrow: 1, flexShrink: 1 },
  cross: { width: 30, alignItems: 'center', justifyContent: 'center', borderRadius: 19 },
  asterisk: { position: 'absolute', top: -8, right: 2, pointerEvents: 'none' },
})
