import { yupResolver } from '@hookform/resolvers/yup'
import { memo, type ComponentType } from 'react'
import {
  useController,
  useForm,
  useWatch,
  type DefaultValues,
  type FieldValues,
  type UseFormReturn,
} from 'react-hook-form'
import type { AnyObjectSchema } from 'yup'
import { useOneAtATime } from '@/api/useAction'
import { AppButton } from '../controls/AppButton'
import { COLORS } from '../theme'

/** A form that is checked when it is sent, then at each change. It is filled once: no answer resets what was typed. */
export const useAppForm = <Values extends FieldValues>(rules: AnyObjectSchema, defaultValues: DefaultValues<Values>) =>
  useForm<Values>({ resolver: yupResolver(rules) as never, defaultValues })

type Form = UseFormReturn<any>

/** A field as a row of data: its name, its control, and whatever the control takes. */
export type FormRow = {
  name: string
  as: ComponentType<any>
  /** whether the field is there at all */
  when?: (values: any) => boolean
  /** after the value has changed by hand */
  onPick?: (value: any) => void
  [property: string]: unknown
}

const Field = memo(function Field({ form, row }: { form: Form; row: FormRow }) {
  const { name, as: Control, when: _when, onPick, ...rest } = row
  const { field, fieldState } = useController({ name, control: form.control })
  const change = (value: unknown) => {
    field.onChange(value)
    onPick?.(value)
  }
  // an absent date would show as today
  const value = field.value ?? null
  const bound = { value, selectedDate: value, onChangeText: change, onChangeDate: change, onBlur: field.onBlur }
  return <Control {...bound} inputRef={field.ref} error={fieldState.error?.message} {...rest} />
}, sameRow)

/** Rows are written anew at each drawing: one is drawn again only when something in it differs. */
function sameRow(old: { row: FormRow }, next: { row: FormRow }) {
  const names = Object.keys(next.row)
  return names.length === Object.keys(old.row).length && names.every((name) => old.row[name] === next.row[name])
}

function FieldWhen({ form, row }: { form: Form; row: FormRow }) {
  const values = useWatch({ control: form.control })
  return row.when!(values) ? <Field form={form} row={row} /> : null
}

export const FormRows = ({ form, rows }: { form: Form; rows: FormRow[] }) =>
  rows.map((row) =>
    row.when ? <FieldWhen key={row.name} form={form} row={row} /> : <Field key={row.name} form={form} row={row} />,
  )

type SubmitProps<Values extends FieldValues> = {
  form: UseFormReturn<Values>
  label: string
  send: (values: Values) => unknown
}

/** Checks the form and sends it once, however often it is pressed. */
export function SubmitButton<Values extends FieldValues>({ form, label, send }: SubmitProps<Values>) {
  const [submit, isSending] = useOneAtATime(form.handleSubmit(async (values) => void (await send(values))))
  return <AppButton label={label} labelColor={COLORS.white} isLoading={isSending} onPress={() => void submit()} />
}
