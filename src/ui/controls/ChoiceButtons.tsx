import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { sameId } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import type { PickerOption } from '../pickers/options'
import { AppIcon } from './AppIcon'
import { AppText } from './AppText'
import { FieldFrame, type FieldProps } from './FieldFrame'
import { Touch } from './Touch'

type Props<Option extends PickerOption> = FieldProps & {
  items: readonly Option[]
  value?: PickerOption['value'] | null
  /**
   * This receives the value of a newly chosen option. It isn't called for a press on the option that is chosen already.
   */
  onChangeText?: (value: Option['value']) => void
  /** This is called for a press on the option that is chosen already. */
  onRepeat?: () => void
  look?: 'buttons' | 'radio'
  /** The labels are shown without translation. */
  isLiteral?: boolean
  isDisabled?: boolean
}

/** This field shows all its options at once, so it suits a choice of one out of a few. */
export function ChoiceButtons<Option extends PickerOption>(props: Props<Option>) {
  const { items, value, onChangeText, look = 'buttons', isDisabled, label = null, showAsterisk, error, style } = props
  const styles = useChoiceButtonsStyle()
  const { t } = useTranslation()
  const say = useSay()
  const isRadio = look === 'radio'

  function draw(item: Option) {
    const isChosen = sameId(item.value, value)
    const isOff = isDisabled || item.isDisable
    return (
      <Touch
        key={item.value}
        role="radio"
        aria-checked={isChosen}
        disabled={isOff}
        style={
          isRadio
            ? [styles.radio, isOff && styles.faded]
            : [styles.button, isChosen && styles.chosen, isOff && styles.disabled]
        }
        onPress={() => (isChosen ? props.onRepeat?.() : onChangeText?.(item.value))}
      >
        {isRadio && (
          <AppIcon name={isChosen ? 'circleDotRegularIcon' : 'circleRegularIcon'} size={20} color={COLORS.primary} />
        )}
        <AppText fontWeight="medium" color={isChosen && !isRadio ? COLORS.primary : COLORS.black} style={styles.text}>
          {props.isLiteral ? item.label : t(item.label)}
        </AppText>
      </Touch>
    )
  }

  return (
    <FieldFrame label={label} showAsterisk={showAsterisk} error={error} style={style}>
      {(errorId) => (
        <View
          role="radiogroup"
          aria-label={label ? say(label) : undefined}
          {...{ 'aria-describedby': errorId }}
          style={isRadio ? styles.radios : styles.buttons}
        >
          {items.map(draw)}
        </View>
      )}
    </FieldFrame>
  )
}

const useChoiceButtonsStyle = makeStyle(({ colors, wp, hp }) => ({
  // Otherwise the label's "y" touches the border of the chosen button.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 3 },
  button: {
    flexGrow: 1,
    minWidth: wp(102),
    maxWidth: '100%',
    minHeight: Math.max(44, hp(45)),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: colors.inputBg,
  },
  chosen: { borderColor: colors.primary },
  disabled: { backgroundColor: colors.disableInput, opacity: 0.6 },
  radios: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
  radio: { maxWidth: '100%', minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  faded: { opacity: 0.4 },
  text: { flexShrink: 1 },
}))
