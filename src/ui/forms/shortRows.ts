import type { Words } from '@/base/texts/words'
import { AppTextInput } from '../controls/AppTextInput'
import type { PickerOption } from '../pickers/options'
import { Picker } from '../pickers/Picker'
import { field, type RowProps } from './field'

// A long form has dozens of these two rows, which read best with their texts in a line.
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
