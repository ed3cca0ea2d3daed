/*
 * Draws a labelled text field whose `type` selects its keyboard, icon, clean-up of typed text and
 * extra button. `FieldFrame` draws what surrounds the box and hands back the id of the error,
 * which links the input to its message. Typed text is stripped of unwanted blanks and goes to the
 * caller's `onChangeText`, and it comes back through `value`. The component itself remembers only
 * whether the field has focus and whether a password is hidden.
 */
import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react'
import { Keyboard, Platform, TextInput, View, type StyleProp, type TextInputProps, type TextStyle } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, fieldText, FONTS, makeStyle, NO_OUTLINE } from '@/base/theme'
import { FieldFrame, type FieldProps } from './FieldFrame'
import { FontAwesomeIcon, type Glyph } from './FontAwesomeIcon'
import { IconButton, pressedState } from './Touch'

type InputType =
  'text' | 'number' | 'amount' | 'phone' | 'email' | 'password' | 'search' | 'searchBox' | 'url' | 'username'

/**
 * An icon appears only when `showIcon` is set as well. A type that isn't listed here has none,
 * even with `showIcon`.
 */
const LEFT_ICONS: Partial<Record<InputType, { icon: Glyph; size: number }>> = {
  url: { icon: 'fa fa-link', size: 22 },
  username: { icon: 'fa fa-user', size: 22 },
  password: { icon: 'fa fa-lock', size: 22 },
  search: { icon: 'fa fa-search', size: 22 },
  searchBox: { icon: 'fa fa-search', size: 22 },
  phone: { icon: 'fa fa-phone', size: 24 },
}
/**
 * Types that aren't listed get the default keyboard.
 */
const KEYBOARDS: Partial<Record<InputType, TextInputProps['keyboardType']>> = {
  phone: 'phone-pad',
  email: 'email-address',
  number: 'numeric',
  amount: 'decimal-pad',
}

// A phone's keyboard must neither correct nor capitalise text of these types.
const LITERAL: InputType[] = ['email', 'password', 'url', 'username']

/**
 * The `g` flag lets one replacement clear both ends. Blanks between words stay, so " a b " becomes
 * "a b".
 */
const ENDS = /^\s+|\s+$/g

// Pasting and a phone's keyboard leave blanks and line breaks that these types can't hold.
const BLANKS: Partial<Record<InputType, RegExp>> = {
  email: ENDS,
  url: ENDS,
  number: /\s/g,
  amount: /\s/g,
  phone: /\s/g,
}

/**
 * `style` is left out of the input's own props because here it goes to the frame. `textStyle`
 * reaches the text.
 */
type Props = FieldProps &
  Omit<TextInputProps, 'style' | 'value' | 'placeholder'> & {
    placeholder?: Words
    /**
     * A number is shown as its digits, and null as an empty field.
     */
    value?: string | number | null
    type?: InputType
    /** Shows the input type's own icon on the left. */
    showIcon?: boolean
    /** This is shown inside the box, after the text. */
    right?: ReactNode
    inputRef?: Ref<TextInput>
    textStyle?: StyleProp<TextStyle>
  }

export function AppTextInput({
  type = 'text',
  label,
  placeholder,
  showAsterisk,
  error,
  style,
  showIcon,
  right,
  inputRef,
  textStyle,
  editable = true,
  multiline,
  value,
  ...input
}: Props) {
  const styles = useAppTextInputStyle()
  const say = useSay()
  const [isFocused, setFocused] = useState(false)
  // The type is read only on mounting, so a field that turns into a password later doesn't start
  // out hidden.
  const [isHidden, setHidden] = useState(type === 'password')
  const field = useRef<TextInput>(null)
  // The caller's ref receives the input itself. The component needs its own ref too, because a
  // press on the label or the eye button moves the focus to the input.
  useImperativeHandle(inputRef, () => field.current!)
  const hint = placeholder && say(placeholder)
  // Undefined must stay undefined, since it leaves the input to manage its own text. Null becomes
  // an empty string, so the field stays controlled and really empties. The `??` keeps a zero,
  // which is shown as "0".
  const text = value === undefined ? undefined : String(value ?? '')
  // These two types keep their usual background when they aren't editable.
  const row = type === 'password' || type === 'search'
  const left = showIcon ? LEFT_ICONS[type] : undefined
  const iconColor = isFocused ? COLORS.lightPrimary : COLORS.lightGray
  const idle = type === 'search' ? COLORS.white : COLORS.inputBg
  // The order matters: the disabled colour wins over the focus colour, and the idle colour comes
  // last.
  const background = !row && !editable ? COLORS.disableInput : isFocused ? COLORS.inputFocusedBg : idle

  return (
    <FieldFrame
      {...{ label, showAsterisk, error, style }}
      focused={isFocused}
      onLabelPress={() => field.current?.focus()}
    >
      {(errorId) => (
        <View
          style={[
            styles.row,
            multiline && styles.tall,
            type === 'search' && styles.search,
            isFocused && styles.focused,
            { backgroundColor: background },
          ]}
        >
          {left && (
            <View style={styles.icon}>
              <FontAwesomeIcon {...left} color={iconColor} />
            </View>
          )}
          <TextInput
            allowFontScaling={false}
            keyboardType={KEYBOARDS[type]}
            // The phone would rewrite the names that are searched for.
            autoCorrect={type !== 'search' && type !== 'searchBox'}
            {...(LITERAL.includes(type) && { autoCapitalize: 'none', autoCorrect: false })}
            placeholderTextColor={COLORS.text}
            placeholder={hint}
            aria-label={label ? say(label) : hint}
            {...{ 'aria-describedby': errorId, 'aria-invalid': !!errorId }}
            {...input}
            value={text}
            ref={field}
            editable={editable}
            onChangeText={(typed) => input.onChangeText?.(typed.replace(BLANKS[type] ?? '', ''))}
            multiline={multiline}
            secureTextEntry={isHidden}
            style={[styles.input, !left && styles.noIcon, multiline && styles.multiline, textStyle]}
            onFocus={(event) => {
              // This handler stands after the spread of `input` and so replaces the caller's,
              // which must therefore be called by hand. The same goes for `onBlur`.
              setFocused(true)
              input.onFocus?.(event)
            }}
            onBlur={(event) => {
              setFocused(false)
              input.onBlur?.(event)
            }}
          />
          {right}
          {type === 'password' && (
            <IconButton
              icon={isHidden ? 'showEye' : 'hideEye'}
              label={say('password')}
              {...pressedState(!isHidden)}
              size={20}
              color={iconColor}
              style={styles.button}
              onPress={() => {
                // The focus returns to the input, so that typing can go on after the press.
                setHidden(!isHidden)
                field.current?.focus()
              }}
            />
          )}
          {type === 'search' && !!text && (
            <IconButton
              icon="xmark"
              label=""
              aria-hidden
              tabIndex={-1}
              size={20}
              color={isFocused ? COLORS.primary : COLORS.black}
              style={styles.button}
              onPress={() => {
                // Without a handler nobody could clear the value, so the press does nothing and
                // the keyboard stays open.
                if (!input.onChangeText) return
                Keyboard.dismiss()
                // This only asks for an empty text. The field empties once the caller passes the
                // new `value`.
                input.onChangeText('')
              }}
            />
          )}
        </View>
      )}
    </FieldFrame>
  )
}

/**
 * In the box's style list `tall` and `search` follow `row`, so they replace its height and corner
 * radius. `minWidth: 0` lets the input shrink in a browser, where it would otherwise keep its
 * natural width and push the buttons out.
 */
const useAppTextInputStyle = makeStyle(({ hp, fs, colors }) => ({
  row: { height: hp(50), flexDirection: 'row', alignItems: 'center', borderRadius: 8, overflow: 'hidden' },
  tall: { height: hp(120), alignItems: 'stretch' },
  search: { borderRadius: 25, borderWidth: 1, borderColor: colors.black },
  // A keyboard user in a browser needs an outline, because a tint alone makes the focus hard to find.
  focused:
    Platform.OS === 'web'
      ? { outlineWidth: 1, outlineStyle: 'solid', outlineOffset: -1, outlineColor: colors.primary }
      : {},
  icon: { width: hp(50), height: hp(50), alignItems: 'center', justifyContent: 'center' },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingVertical: 0,
    paddingRight: 8,
    fontFamily: FONTS.medium,
    fontSize: fieldText(Platform.OS === 'android' ? fs(16) : 14),
    color: colors.black,
    ...NO_OUTLINE,
  },
  noIcon: { paddingLeft: hp(16) },
  multiline: { textAlignVertical: 'top', paddingTop: hp(14) },
  button: { height: '100%', paddingHorizontal: 14, justifyContent: 'center', outlineOffset: -4 },
}))
