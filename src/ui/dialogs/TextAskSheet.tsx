/*
 * Asks for one or more texts in a bottom sheet. The list of fields supplies both the form's
 * starting values and its rows. Submitting passes the texts through `finish`, which closes the
 * dialog before `onSubmit` runs, while cancel calls `finish` without a callback, so nothing is
 * delivered.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import type { AnyObjectSchema } from 'yup'
import type { DialogName } from '@/base/dialogStack'
import type { Words } from '@/base/texts/words'
import { AppTextInput } from '../controls/AppTextInput'
import { field } from '../forms/field'
import { FormRows, useAppForm, useSubmit } from '../forms/form'
import { NO_RULES } from '../forms/rules'
import { finish } from './answer'
import { SheetButtons } from './SheetButtons'
import { SheetFrame } from './SheetFrame'

type Props<Name extends string> = {
  dialog: DialogName
  title?: Words
  /**
   * Names must differ, because the starting values are keyed by them. A null or missing `initial`
   * starts as an empty text.
   */
  fields: { name: Name; initial?: string | null; placeholder?: Words; multiline?: boolean; type?: 'number' }[]
  rules?: AnyObjectSchema
  submitLabel?: Words
  /**
   * Without this, a press outside the sheet does nothing and the cancel button still closes it.
   */
  onOutside?: () => void
  /** This receives the texts as typed, after the sheet has closed. */
  onSubmit?: (texts: Record<Name, string>) => void
  /** The children show under the fields. */
  children?: ReactNode
}

export function TextAskSheet<Name extends string>({ dialog, title, fields, rules = NO_RULES, ...rest }: Props<Name>) {
  const { submitLabel = 'save', onOutside, onSubmit, children } = rest
  const form = useAppForm(rules, Object.fromEntries(fields.map(({ name, initial }) => [name, initial ?? ''])))
  const [submit] = useSubmit(form, (texts) => finish(dialog, onSubmit, texts as Record<Name, string>))
  const rows = fields.map(({ name, placeholder, multiline, type }) =>
    field(name, AppTextInput, { label: null, placeholder, multiline, type }),
  )

  // The buttons go into the footer, outside the scroll view, so they don't scroll away with a long
  // list of fields.
  return (
    <SheetFrame
      title={title}
      closeButton={false}
      onOutside={onOutside}
      footer={<SheetButtons onCancel={() => finish(dialog)} label={submitLabel} onPress={submit} />}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <FormRows form={form} rows={rows} />
        {children}
      </ScrollView>
    </SheetFrame>
  )
}

const styles = StyleSheet.create({ body: { gap: 12, padding: 16, paddingBottom: 0 } })
