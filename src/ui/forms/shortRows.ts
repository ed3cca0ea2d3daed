import type { Words } from '@/base/texts/words'
import { AppTextInput } from '../controls/AppTextInput'
import type { PickerOption } from '../pickers/options'
import { Picker } from '../pickers/Picker'
import { field, type RowProps } from './field'

// A long form has dozens of text and picker rows, and these two helpers let each fit on one line.
export const textRow = <Name extends string>(
  name: Name,
  label: Words,
  placeholder?: Words,
  more?: RowProps<typeof AppTextInput>,
) => field(name, AppTextInput, { label, placeholder, ...more })

export const pickerRow = <Name extends string>(
  name: Name,
  label: Words,
  placeholder: Words,
  items: PickerOption[],
  more?: RowProps<typeof Picker>,
) => field(name, Picker, { label, placeholder, items, ...more })
