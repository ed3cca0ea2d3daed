import type { ComponentProps, ComponentType } from 'react'
import type { Words } from '@/base/texts/words'
import { fieldKey } from './rules'

/** A row takes these options in addition to its control's own props. */
type RowRules = {
  /** With null the label takes no line. */
  label?: Words | null
  placeholder?: Words
  searchLabel?: Words
  /** The place inside a list of values, such as "0.answer". */
  at?: string
  /** Returning false hides the row. The callback runs again on every change of the form. */
  when?: (values: any) => boolean
  /** The field that has to be filled first, and what to call it when it isn't. */
  after?: [name: string, label: Words]
  /** Is called after the person has changed the value, never for a stored one. */
  onPick?: (value: any) => void
}

/** The props that the form gives to each control. */
type Wired = 'value' | 'selectedDate' | 'onChangeText' | 'onChangeDate' | 'error'

export type RowProps<Control extends ComponentType<any>> = RowRules &
  Omit<ComponentProps<Control>, Wired | keyof RowRules>

export type FormRow<Name extends string = string> = { name: Name; as: ComponentType<any>; props: RowRules }

/**
 * A row of `FormRows`, which checks its name against the form's values.
 * A form with fields that the school names adds `Record<string, unknown>` to its values.
 */
export const field = <Name extends string, Control extends ComponentType<any>>(
  name: Name,
  as: Control,
  props: NoInfer<RowProps<Control>>,
): FormRow<Name> => ({ name, as, props })

/** Where the form holds a row's value. */
export const pathOf = ({ name, props: { at } }: FormRow) => fieldKey(name) + (at ? `.${at}` : '')
