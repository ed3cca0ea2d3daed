/*
 * Draws form fields that are pressed instead of typed in. The value comes from the owner and a
 * press calls the owner's `onPickerPress`, so a new choice shows only once the owner passes it
 * back as `value`. Both exported fields share one private component and differ in what stands at
 * the right end of the box.
 */
import type { ComponentProps } from 'react'
import { useTranslation } from 'react-i18next'
import { View, type StyleProp, type TextStyle } from 'react-native'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { COLORS, makeStyle } from '../theme'
import { FieldBox } from './FieldBox'
import { FieldFrame, type FieldProps } from './FieldFrame'

type Props = FieldProps & {
  value?: string | null
  placeholder?: string
  onPickerPress?: () => void
  textStyle?: StyleProp<TextStyle>
}
type End = Pick<ComponentProps<typeof FieldBox>, 'right' | 'disabled'>

/** Shows what its owner keeps; on a press the owner opens its chooser. */
function TapField({ value, placeholder, onPickerPress, textStyle, right, disabled, ...frame }: Props & End) {
  // An empty text counts as no value, so "" shows the placeholder in the placeholder's color.
  return (
    <FieldFrame {...frame}>
      {(errorId) => (
        <FieldBox
          label={frame.label}
          text={value || placeholder}
          color={value ? COLORS.black : COLORS.text}
          right={right}
          disabled={disabled}
          errorId={errorId}
          textStyle={textStyle}
          onPress={() => onPickerPress?.()}
        />
      )}
    </FieldFrame>
  )
}

/**
 * The arrow goes away while the field is disabled, so that it doesn't invite a press.
 */
export const SelectPicker = ({ isDisabled, ...field }: Props & { isDisabled?: boolean }) => (
  <TapField {...field} disabled={isDisabled} right={isDisabled ? undefined : 'chevronRightSolidIcon'} />
)

export function FilePicker({ textStyle, ...field }: Props) {
  const style = useFilePickerStyle()
  const { t } = useTranslation()
  const badge = (
    <View style={style.badge}>
      <AppIcon name="uploadSolidIcon" size={16} color={COLORS.white} />
      <AppText fontWeight="medium" color={COLORS.white}>
        {t('upload')}
      </AppText>
    </View>
  )
  // The caller's style comes last and therefore wins over the padding set here.
  return <TapField {...field} right={badge} textStyle={[style.text, textStyle]} />
}

const useFilePickerStyle = makeStyle(({ colors, hp }) => ({
  text: { paddingLeft: hp(24) },
  badge: {
    minWidth: 90,
    height: hp(36),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    marginHorizontal: 6,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: colors.primary,
  },
}))
