/*
 * Builds the form body that the sign-in pages share: a row for each entry in `fields`, then an
 * optional link, the button and the children. `useSubmit` supplies a single `send` for the button
 * and the keyboard, and its pending flag goes to the button as `isLoading`. The parts slide in
 * from the left with timings chosen by field type.
 */
import type { ReactNode } from 'react'
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form'
import type { TextKey } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppButton } from '@/ui/controls/AppButton'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { Enter } from '@/ui/controls/Enter'
import { field } from '@/ui/forms/field'
import { FormRows, useSubmit } from '@/ui/forms/form'
import type { AuthField } from './fields'

/**
 * The sum of delay and duration grows down the page, so the parts come to rest one after another:
 * username at 900, password at 1200, link at 1300 and button at 1500 milliseconds.
 */
const SLIDES = {
  url: { duration: 500, delay: 100 },
  username: { duration: 700, delay: 200 },
  password: { duration: 900, delay: 300 },
  link: { duration: 1000, delay: 300 },
  button: { duration: 1100, delay: 400 },
}

type Props<Values extends FieldValues> = {
  form: UseFormReturn<Values>
  fields: AuthField[]
  /** This is shown between the fields and the button. */
  link?: ReactNode
  /** This is the translation key of the button's label. */
  submit: TextKey
  onSubmit: (values: Values) => unknown
  /** The children are shown under the button. */
  children?: ReactNode
}

/** The form is sent once, by its button or by the return key in its last field. */
export function AuthForm<Values extends FieldValues>({
  form,
  fields,
  link,
  submit,
  onSubmit,
  children,
}: Props<Values>) {
  const styles = useAuthFormStyle()
  const [send, isSending] = useSubmit(form, onSubmit)

  // A field's own props come after `label: null`, so a label it brings wins, while the keys below
  // the spread can't be overridden. With a `next` field the return key moves the focus and
  // `submit` keeps the keyboard open; in the last field it closes the keyboard and sends.
  const rowOf = ({ name, ...props }: AuthField, next?: AuthField) =>
    field(name as keyof Values & string, AppTextInput, {
      label: null,
      ...props,
      showIcon: true,
      autoCapitalize: 'none',
      autoCorrect: false,
      returnKeyType: next ? 'next' : 'go',
      submitBehavior: next ? 'submit' : 'blurAndSubmit',
      onSubmitEditing: next ? () => form.setFocus(next.name as Path<Values>) : send,
    })

  return (
    <>
      {fields.map((one, at) => (
        <Enter key={one.name} by="left" {...SLIDES[one.type]} style={styles.field}>
          <FormRows form={form} rows={[rowOf(one, fields[at + 1])]} />
        </Enter>
      ))}
      {!!link && (
        <Enter by="left" {...SLIDES.link} style={styles.link}>
          {link}
        </Enter>
      )}
      <Enter by="left" {...SLIDES.button} style={!link && styles.button}>
        <AppButton label={submit} labelColor={COLORS.white} isLoading={isSending} onPress={send} />
        {children}
      </Enter>
    </>
  )
}

/**
 * The `button` margin is used only when no `link` stands above the button.
 */
const useAuthFormStyle = makeStyle(() => ({
  field: { marginTop: 14 },
  link: { alignItems: 'flex-end' },
  button: { marginTop: 16 },
}))
