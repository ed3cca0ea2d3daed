import { yupResolver } from '@hookform/resolvers/yup'
import { memo, use, useCallback, useEffect, useImperativeHandle, useRef, useSyncExternalStore } from 'react'
import type { ComponentProps } from 'react'
import { useController, useForm } from 'react-hook-form'
import type { DefaultValues, FieldValues, Resolver, UseFormReturn } from 'react-hook-form'
import type { TextInput, View } from 'react-native'
import type { AnyObjectSchema } from 'yup'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { present, type Maybe } from '../present'
import { useOneAtATime } from '../useAction'
import { AppButton } from '../controls/AppButton'
import { AppTextInput } from '../controls/AppTextInput'
import { FrameRef } from '../controls/FieldFrame'
import type { FormRow } from './field'
import { Reveal } from './FormPage'
import { fieldKey, isEmpty, messagesOf, renamed, RULE } from './rules'

type Form = UseFormReturn<any>

const watchValues = (form: Form, callback: () => void) => form.subscribe({ formState: { values: true }, callback })

/** A form that is checked when it is sent, then at each change. It is filled once: no answer resets what was typed. */
export function useAppForm<Values extends FieldValues>(rules: AnyObjectSchema, defaultValues: DefaultValues<Values>) {
  const resolver: Resolver<any> = async (...given) => {
    const { values, errors } = await yupResolver(rules)(...given)
    return { values: renamed(values, decodeURIComponent), errors: errors as Record<string, never> }
  }
  const form = useForm<Values>({ resolver, defaultValues: renamed(defaultValues, fieldKey) })

  // a message also goes when its cause was in another field, or beside the form
  useEffect(() => {
    const { getFieldState, getValues, trigger } = form as Form
    const recheck = () => {
      const failed = Object.keys(rules.fields).filter((name) => getFieldState(name).error?.type === RULE)
      if (!failed.length) return
      const messages = messagesOf(rules, getValues())
      for (const name of failed) if (getFieldState(name).error?.message !== messages[name]) void trigger(name)
    }
    recheck()
    return watchValues(form as Form, recheck)
  }, [form, rules])

  return form
}

/** What a form's rows and buttons know of each other. */
type Shared = { fields: Set<string>; submit?: () => void; isSending?: boolean }
const shared = new WeakMap<Form['control'], Shared>()
const sharedOf = ({ control }: Form) => shared.get(control) ?? shared.set(control, { fields: new Set() }).get(control)!

const pathOf = ({ name, props: { at } }: FormRow) => fieldKey(name) + (at ? `.${at}` : '')

function isLine({ as, props }: FormRow) {
  const { multiline, editable } = props as ComponentProps<typeof AppTextInput>
  return as === AppTextInput && !multiline && editable !== false
}

type FieldProps = {
  form: Form
  path: string
  as: FormRow['as']
  onPick?: (value: unknown) => void
  isLine: boolean
  /** The field that Enter leads to. */
  nextPath?: string
  /** Enter sends the form when that has no more fields than this. */
  lastOf?: number
}

/** Joins one control to the form. Props that it doesn't know go to the control. */
const Field = memo(function Field({ form, path, as: Control, onPick, isLine, nextPath, lastOf, ...given }: FieldProps) {
  const { field, fieldState } = useController({ name: path, control: form.control })
  const input = useRef<TextInput>(null)
  const frame = useRef<View>(null)
  const reveal = use(Reveal)

  const focus = () => (input.current ? input.current.focus() : frame.current && reveal(frame.current))
  useImperativeHandle(field.ref, () => ({ focus }))
  useEffect(() => {
    const { fields } = sharedOf(form)
    fields.add(path)
    return () => void fields.delete(path)
  }, [form, path])

  const change = (value: unknown) => {
    field.onChange(value)
    onPick?.(value)
  }
  const enter = () => {
    const { fields, submit } = sharedOf(form)
    if (nextPath) form.setFocus(nextPath)
    else if (fields.size === lastOf) submit?.()
  }
  // an absent date would show as today
  const value = field.value ?? null

  return (
    <FrameRef value={frame}>
      <Control
        {...{ value, selectedDate: value, onChangeText: change, onChangeDate: change, onBlur: field.onBlur }}
        {...(isLine && { onSubmitEditing: enter, ...(nextPath && NEXT_KEY) })}
        inputRef={input}
        error={fieldState.error?.message}
        {...given}
      />
    </FrameRef>
  )
})

const NEXT_KEY = { returnKeyType: 'next', submitBehavior: 'submit' }

function stateOf({ props: { when, after } }: FormRow, values: FieldValues) {
  if (when && !when(values)) return 'hidden'
  const first = after && values[fieldKey(after[0])]
  return after && (isEmpty(first) || first.length === 0) ? 'waiting' : 'open'
}

export type Rows<Values> = Maybe<FormRow<NoInfer<keyof Values & string>>>[]

/** A form's fields. Typing draws only the field typed in; Enter goes on, and sends a form of nothing but lines. */
export function FormRows<Values extends FieldValues>(props: { form: UseFormReturn<Values>; rows: Rows<Values> }) {
  const form = props.form as Form
  const rows = present<FormRow>(props.rows)
  const say = useSay()
  const watch = useCallback((tell: () => void) => watchValues(form, tell), [form])
  const states = useSyncExternalStore(watch, () => {
    const values = form.getValues()
    return rows.map((row) => stateOf(row, values)).join()
  }).split(',')
  const shown = rows.filter((_row, i) => states[i] !== 'hidden')

  return shown.map((row, i) => {
    const { label, placeholder, searchLabel, after, when: _when, at: _at, ...given } = row.props
    const next = shown[i + 1]
    const waits = after && states[rows.indexOf(row)] === 'waiting'
    return (
      <Field
        key={pathOf(row)}
        {...given}
        {...{ label: label && say(label), placeholder: placeholder && say(placeholder) }}
        {...(searchLabel && { searchLabel: say(searchLabel) })}
        {...(waits && { isDisabled: true, preField: say(after[1]) })}
        form={form}
        path={pathOf(row)}
        as={row.as}
        isLine={isLine(row)}
        nextPath={next && isLine(next) ? pathOf(next) : undefined}
        lastOf={!next && shown.every(isLine) ? shown.length : undefined}
      />
    )
  })
}

/** Checks the form and sends it, once however often it is asked to. Enter stands for a form's first such action. */
export function useSubmit<Values extends FieldValues>(
  form: UseFormReturn<Values>,
  send: (values: Values) => unknown,
  disabled?: boolean,
) {
  const [submit, isSending] = useOneAtATime(() => sendOnce(form as Form, send))
  useEffect(() => (disabled ? undefined : offerToEnter(form as Form, submit)), [form, submit, disabled])
  return [() => void submit(), isSending] as const
}

async function sendOnce(form: Form, send: (values: any) => unknown) {
  const all = sharedOf(form)
  if (all.isSending) return
  all.isSending = true
  await form
    .handleSubmit(async (values) => void (await send(values)))()
    .finally(() => (all.isSending = false))
}

function offerToEnter(form: Form, submit: () => void) {
  const all = sharedOf(form)
  if (all.submit) return
  all.submit = submit
  return () => void (all.submit = undefined)
}

type SubmitProps<Values extends FieldValues> = Omit<ComponentProps<typeof AppButton>, 'onPress' | 'label'> & {
  label: Words
  form: UseFormReturn<Values>
  send: (values: Values) => unknown
}

export function SubmitButton<Values extends FieldValues>({ form, send, label, ...button }: SubmitProps<Values>) {
  const say = useSay()
  const [submit, isSending] = useSubmit(form, send, button.disabled)
  return (
    <AppButton
      labelColor={COLORS.white}
      {...button}
      label={say(label)}
      isLoading={isSending || button.isLoading}
      onPress={submit}
    />
  )
}
