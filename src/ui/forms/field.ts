import type { ComponentProps, ComponentType } from 'react'
import type { Words } from '@/base/texts/words'
import { fieldKey } from './rules'

/** Each control has props of its own, hence the `any`. `field` checks a row's props against its control. */
type AnyControl = ComponentType<any>

/**
 * A row takes these options in addition to its control's own props.
 * The callbacks are declared as methods, so that a row may narrow their parameter to its own form's types.
 */
type RowRules = {
  /** This is the path inside a value that is a list, such as "0.answer". */
  at?: string
  /** Returning false hides the row. The callback runs again on every change of the form. */
  when?(values: object): boolean
  /** This names the field that must be filled first, and its label for the message that says so. */
  after?: [name: string, label: Words]
  /** This is called after the user has changed the value, but never when a stored value is filled in. */
  onPick?(value: unknown): void
}

/** The form passes these props to each control itself. */
type Wired = 'value' | 'selectedDate' | 'onChangeText' | 'onChangeDate' | 'error'

export type RowProps<Control extends AnyControl> = RowRules & Omit<ComponentProps<Control>, Wired | keyof RowRules>

export type FormRow<Name extends string = string> = { name: Name; as: AnyControl; props: RowRules }

/**
 * Makes a row for `FormRows`, which checks the row's name against the form's values.
 * A form with the school's custom fields adds `Record<string, unknown>` to the type of its values.
 */
export const field = <Name extends string, Control extends AnyControl>(
  name: Name,
  as: Control,
  props: NoInfer<RowProps<Control>>,
): FormRow<Name> => ({ name, as, props })

/** Gives the path under which the form holds a row's value. */
export const pathOf = ({ name, props: { at } }: FormRow) => fieldKey(name) + (at ? `.${at}` : '')
