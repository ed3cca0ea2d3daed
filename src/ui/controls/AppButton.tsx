/*
 * Draws a full-width button that shows a spinner beside its label while loading. Loading and
 * disabled both end in the same flag, which blocks presses and greys the background.
 */
import { ActivityIndicator, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, SHADOW, type FontWeight } from '@/base/theme'
import { AppText } from './AppText'
import { Touch } from './Touch'

type Props = {
  label: Words
  onPress?: () => void
  disabled?: boolean
  isLoading?: boolean
  backgroundColor?: string
  labelColor?: string
  labelStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  fontweight?: FontWeight
  fontSize?: number
}

/**
 * `text` collects the remaining props, which all style the label.
 */
export function AppButton({ label, onPress, disabled, isLoading, backgroundColor, labelColor, style, ...text }: Props) {
  const say = useSay()
  // A loading button is off too, so a second press can't start the same work again.
  const off = !!(isLoading || disabled)
  return (
    <Touch
      onPress={onPress}
      disabled={off}
      aria-busy={isLoading}
      opacity={0.7}
      style={[
        LOOK,
        { backgroundColor: off ? COLORS.lightPrimary : (backgroundColor ?? COLORS.primary) },
        style,
        SHADOW.shadow1,
        ROW,
      ]}
    >
      <AppText
        fontWeight={text.fontweight ?? 'semiBold'}
        size={text.fontSize ?? 15}
        color={labelColor ?? COLORS.black}
        style={[LABEL, text.labelStyle]}
      >
        {say(label)}
      </AppText>
      {isLoading && <ActivityIndicator size="small" color={COLORS.white} />}
    </Touch>
  )
}

/**
 * The caller's style is applied after this look and the background, so it can replace either, even
 * while the button is off.
 */
const LOOK: ViewStyle = {
  height: 50,
  width: '100%',
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 8,
  marginVertical: 10,
}
const LABEL: TextStyle = { flexShrink: 1, textAlign: 'center' }
/**
 * This is applied after the caller's style, so the spinner stays beside the label.
 */
const ROW: ViewStyle = { flexDirection: 'row', gap: 12 }
