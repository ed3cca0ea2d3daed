import type { ComponentProps } from 'react'
import type { CustomFieldDefinition } from '@/api/endpoints/students'
import { isSet } from '@/base/format'
import { AppTextInput } from '../controls/AppTextInput'
import { Picker } from '../pickers/Picker'
import { field } from './field'

/** The options are plain texts, so a stored answer shows even when the school no longer offers it. */
const AnswerPicker = (props: ComponentProps<typeof Picker<string>>) => (
  <Picker {...props} stored={[props.value, props.value]} />
)

/** Makes a row for each custom field of the school. The form holds its value under the field's `field_name`. */
export const customFieldRows = (fields: CustomFieldDefinition[] = []) =>
  fields.map(({ field_name, field_title, field_type, values, required }) => {
    const shared = {
      label: { text: field_title },
      placeholder: { text: `Enter ${field_title}` },
      showAsterisk: isSet(required),
    }
    return field_type === 'dropdown'
      ? field(field_name, AnswerPicker, { ...shared, items: (values ?? []).map((value) => ({ value, label: value })) })
      : field(field_name, AppTextInput, shared)
  })
