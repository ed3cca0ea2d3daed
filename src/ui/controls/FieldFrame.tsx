import { createContext, use, useId, type ReactNode, type Ref } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from './AppText'

export type FieldProps = {
  /** The label shows above the field. With null, no line is reserved for it. */
  label?: Words | null
  showAsterisk?: boolean
  error?: Words
  style?: StyleProp<ViewStyle>
}

type Props = FieldProps & {
  focused?: boolean
  onLabelPress?: () => void
  /** The callback receives the id that links the field to its error message. */
  children: (errorId: string | undefined) => ReactNode
}

/** Lets a form find its field on the page, whatever control that is. */
export const FrameRef = createContext<Ref<View>>(null)

/** Draws the label above a field and the error message below it. */
export function FieldFrame({ label, showAsterisk, error, style, focused, onLabelPress, children }: Props) {
  const styles = useFieldFrameStyle()
  const say = useSay()
  const id = useId()
  return (
    <View ref={use(FrameRef)} style={[label ? styles.labelled : styles.bare, style]}>
      {label !== null && (
        <AppText
          fontWeight="medium"
          color={focused ? COLORS.primary : COLORS.black}
          style={styles.label}
          onPress={onLabelPress}
        >
          {label && say(label)}
          {showAsterisk && (
            <AppText size={16} color={COLORS.toastError}>
              *
            </AppText>
          )}
        </AppText>
      )}
      {children(error ? id : undefined)}
      {!!error && (
        <AppText
          nativeID={id}
          size={12}
          fontWeight="medium"
          color={COLORS.errorLabel}
          role="alert"
          style={styles.error}
        >
          {say(error)}
        </AppText>
      )}
    </View>
  )
}

const useFieldFrameStyle = makeStyle(({ hp }) => ({
  labelled: { minHeight: hp(84), paddingBottom: hp(12) },
  // A larger asterisk doesn't make the line taller.
  label: { lineHeight: 21 },
  error: { marginTop: 2 },
  bare: { minHeight: hp(50) },
}))
