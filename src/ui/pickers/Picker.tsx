import { useLayoutEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { StyleProp, TextStyle } from 'react-native'
import { sameId } from '@/base/format'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { FieldBox } from '../controls/FieldBox'
import { FieldFrame, type FieldProps } from '../controls/FieldFrame'
import { pickMany, pickOne } from '../dialogs/questions'
import { type PickerOption } from './options'
import { useLateItems, type AnyLoad } from './useLateItems'

/** A choice is an option's value, or with "multi" the chosen options. */
type Choice = PickerOption['value'] | PickerOption[]

type Props<Value> = FieldProps & {
  placeholder?: Words
  mode?: 'single' | 'multi'
  value?: Value | null
  onChangeText?: (value: NoInfer<Value>) => void
  items?: PickerOption[]
  /** This is the load that `items` come from. A press waits for it, and requests them again after a failure. */
  from?: AnyLoad
  /** This is the record's own choice with its name, which shows when `items` lack it. */
  stored?: readonly [value?: PickerOption['value'] | null, name?: string | null]
  /** This is awaited on a press and provides the sheet's items. If it gives undefined, no sheet opens. */
  loadItems?: () => Promise<PickerOption[] | undefined>
  isDisabled?: boolean
  /** This names the field that must be filled first. */
  preField?: Words
  disableMessage?: Words
  setSelected?: boolean
  isSearchable?: boolean
  searchLabel?: Words
  showExtraOptions?: boolean
  openOptionsPicker?: (value: PickerOption['value']) => void
  /** These texts are shown in place of the choice. */
  extraData?: string[]
  fontSize?: number
  textStyle?: StyleProp<TextStyle>
}

export function Picker<Value extends Choice = string>(props: Props<Value>) {
  const { label, placeholder, mode = 'single', value, onChangeText, items = [], ...rest } = props
  const { isDisabled, preField, disableMessage, extraData, error, showAsterisk, style, textStyle, ...sheet } = rest
  const { openOptionsPicker, fontSize, from, stored, loadItems, ...search } = sheet
  const { t } = useTranslation()
  const say = useSay()
  const [isFocused, setFocused] = useState(false)
  const lateItems = useLateItems(items, from)
  const many = Array.isArray(value) ? value : undefined
  const chosen = items.find((item) => sameId(item.value, value))
  const latest = useRef({ value, onChangeText })
  useLayoutEffect(() => {
    latest.current = { value, onChangeText }
  })
  const name = chosen ? chosen.label : sameId(stored?.[0], value) && stored?.[1]
  const text = extraData?.join(', ') ?? (many?.length ? `${many.length} Selected` : name && t(name))

  async function open() {
    if (isDisabled) {
      const why: Words | undefined = preField
        ? ['pls_select_prefield_first', { preField: say(preField) }]
        : disableMessage
      if (why) showToaster(say(why), 'E')
      return
    }
    const offered = await (loadItems ?? lateItems)()
    if (!offered) return
    // The choice may have been filled in while the options were on their way.
    const { value } = latest.current
    const ticked = Array.isArray(value) ? value : undefined
    setFocused(true)
    const asked = { title: label ?? undefined, items: offered, ...search }
    const answer =
      mode === 'multi'
        ? await pickMany({ ...asked, selected: ticked })
        : await pickOne({ ...asked, selected: ticked ? null : (value as string), showOptionsPicker: openOptionsPicker })
    setFocused(false)
    if (answer) latest.current.onChangeText?.((Array.isArray(answer) ? answer : answer.value) as Value)
  }

  return (
    <FieldFrame label={label} showAsterisk={showAsterisk} error={error} style={style} focused={isFocused}>
      {(errorId) => (
        <FieldBox
          label={label || placeholder}
          text={text || (placeholder && say(placeholder))}
          color={text || (value && typeof value === 'string') ? COLORS.black : COLORS.text}
          right="chevronRightSolidIcon"
          isFocused={isFocused}
          looksOff={isDisabled}
          errorId={errorId}
          textStyle={[!!fontSize && { fontSize }, textStyle]}
          onPress={open}
        />
      )}
    </FieldFrame>
  )
}
