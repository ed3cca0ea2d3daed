import type { ReactNode } from 'react'
import { Platform, View, type StyleProp, type TextStyle } from 'react-native'
import type { IconName } from '@/base/icons'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, fieldText, makeStyle } from '@/base/theme'
import { AppIcon } from './AppIcon'
import { AppText } from './AppText'
import { Touch } from './Touch'

type Props = {
  /** A screen reader reads the label before the text. */
  label?: Words | null
  text?: string
  color?: string
  left?: IconName
  right?: IconName | ReactNode
  isFocused?: boolean
  /** The field looks disabled but can still be pressed, so that it can explain why. */
  looksOff?: boolean
  disabled?: boolean
  errorId?: string
  textStyle?: StyleProp<TextStyle>
  onPress: () => void
}

const LABEL = { top: 21, bottom: 6 }

/** This is the box of a field that opens a picker instead of the keyboard. */
export function FieldBox({ label, text = '', color = COLORS.black, left, right, errorId, textStyle, ...state }: Props) {
  const styles = useFieldBoxStyle()
  const say = useSay()
  const { isFocused, looksOff, disabled, onPress } = state
  const backgroundColor = isFocused ? COLORS.inputFocusedBg : looksOff ? COLORS.disableInput : COLORS.inputBg
  return (
    <Touch
      aria-label={[label && say(label), text].filter(Boolean).join(', ')}
      {...{ 'aria-describedby': errorId }}
      opacity={0.5}
      // The label above belongs to the target.
      hitSlop={label ? LABEL : undefined}
      disabled={disabled}
      onPress={onPress}
      style={[styles.box, { backgroundColor }]}
    >
      {left && (
        <View style={styles.icon}>
          <AppIcon name={left} color={COLORS.lightPrimary} />
        </View>
      )}
      <AppText
        fontWeight="medium"
        numberOfLines={1}
        color={color}
        style={[styles.text, !left && styles.start, textStyle]}
      >
        {text}
      </AppText>
      {typeof right === 'string' ? (
        <View style={styles.icon}>
          <AppIcon name={right as IconName} />
        </View>
      ) : (
        right
      )}
    </Touch>
  )
}

const useFieldBoxStyle = makeStyle(({ hp, fs }) => ({
  box: { height: hp(50), flexDirection: 'row', alignItems: 'center', borderRadius: 8, overflow: 'hidden' },
  icon: { width: hp(50), height: hp(50), alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1, fontSize: fieldText(Platform.OS === 'android' ? fs(16) : 14) },
  start: { paddingLeft: hp(16) },
}))
