import { yupResolver } from '@hookform/resolvers/yup'
import { memo, use, useCallback, useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect } from 'react'
import { useRef, useState, useSyncExternalStore, type ComponentProps } from 'react'
import { get, useController, useForm } from 'react-hook-form'
import type { DefaultValues, FieldError, FieldErrors, FieldValues, Resolver, UseFormReturn } from 'react-hook-form'
import type { TextInput, View } from 'react-native'
import type { AnyObjectSchema } from 'yup'
import { isEnded, wire, type DateValue } from '@/base/dates'
import { present, type Maybe } from '@/base/present'
import { i18n } from '@/base/texts/i18n'
import { COLORS } from '@/base/theme'
import { AppButton } from '../controls/AppButton'
import { AppTextInput } from '../controls/AppTextInput'
import { FrameRef } from '../controls/FieldFrame'
import { useOneAtATime } from '../hooks/useAction'
import { useDay } from '../hooks/useDay'
import { pathOf, type FormRow } from './field'
import { Reveal } from './FormPage'
import { fieldKey, isEmpty, messagesOf, renamed, RULE } from './rules'
import { sharedOf, type Form } from './shared'

const watchValues = (form: Form, callback: () => void) => form.subscribe({ formState: { values: true }, callback })

/**
 * The form is validated when it is submitted, and after that at each change.
 * Whenever the content of `stored` changes it is copied into the form, except into fields that the user has changed.
 */
export function useAppForm<Values extends FieldValues>(
  rules: AnyObjectSchema,
  defaults: Partial<Values>,
  stored?: NoInfer<Partial<Values>> | null,
) {
  const resolver: Resolver<Values> = async (...given) => {
    const { values, errors } = await yupResolver(rules)(...given)
    return { values: renamed(values, decodeURIComponent), errors: errors as Record<string, never> }
  }
  const defaultValues = renamed({ ...defaults, ...stored }, fieldKey) as DefaultValues<Values>
  const form = useForm<Values>({ resolver, defaultValues, shouldFocusError: false })

  const content = JSON.stringify(stored)
  const takeStored = useEffectEvent(() => fill(form as Form, stored ?? {}))
  useLayoutEffect(() => takeStored(), [content])

  // A form may stay open overnight. A day that it opened with, that is over and that nobody has changed, moves on.
  const [today] = useDay()
  const opened = useRef(defaults)
  const followClock = useEffectEvent(() => {
    const isOutdated = ([name, value]: [string, DateValue]) => {
      const former = opened.current[name]
      return isEnded(former) && wire(value) !== wire(former) && !(name in (stored ?? {}))
    }
    const days = Object.fromEntries(Object.entries(defaults).filter(isOutdated))
    // The first and the last day of a leave move together, or it would grow.
    if (Object.keys(days).some((name) => sharedOf(form as Form).typed.has(name))) return
    fill(form as Form, days)
    opened.current = { ...opened.current, ...days }
  })
  useEffect(() => followClock(), [today])

  // An error message must also go away when its cause was fixed in another field, or outside the form.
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

function fill(form: Form, stored: FieldValues) {
  for (const [name, value] of Object.entries(renamed(stored, fieldKey)))
    if (!sharedOf(form).typed.has(name)) form.setValue(name, value)
}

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
  /** Enter moves the focus to this field. */
  nextPath?: string
  /** Enter submits the form if it has exactly this many fields. */
  lastOf?: number
}

/** Connects one control to the form. Any other props are passed on to the control. */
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
    const before = { ...form.getValues() }
    field.onChange(value)
    onPick?.(value)
    // Values that `onPick` sets in other fields count as typed too.
    // Otherwise a stored record could bring back a batch that doesn't belong to the newly chosen class.
    for (const [name, now] of Object.entries(form.getValues()))
      if (now !== before[name] || path.startsWith(`${name}.`)) sharedOf(form).typed.add(name)
  }
  const enter = () => {
    const { fields, submit, unfold } = sharedOf(form)
    if (nextPath) form.setFocus(nextPath)
    else if (fields.size === lastOf && !unfold) submit?.()
  }
  // A date field would show undefined as today, so it gets null.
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

/**
 * Typing renders only the field typed in.
 * Enter moves to the next field, and submits a form that has only single-line fields.
 */
export function FormRows<Values extends FieldValues>(props: { form: UseFormReturn<Values>; rows: Rows<Values> }) {
  const form = props.form as Form
  const rows = present<FormRow>(props.rows)
  const watch = useCallback((tell: () => void) => watchValues(form, tell), [form])
  const states = useSyncExternalStore(watch, () => {
    const values = form.getValues()
    return rows.map((row) => stateOf(row, values)).join()
  }).split(',')
  const shown = rows.filter((_row, i) => states[i] !== 'hidden')

  return shown.map((row, i) => {
    const { after, when: _when, at: _at, ...given } = row.props
    const next = shown[i + 1]
    const waits = after && states[rows.indexOf(row)] === 'waiting'
    return (
      <Field
        key={pathOf(row)}
        {...given}
        {...(waits && { isDisabled: true, preField: after[1] })}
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

type SubmitRules = {
  disabled?: boolean
  /** This receives the translated message of the topmost field that failed validation. */
  onInvalid?: (message: string) => void
}

/** Validates the form and sends it once, however often it is pressed. Enter triggers the form's first `useSubmit`. */
export function useSubmit<Values extends FieldValues>(
  typedForm: UseFormReturn<Values>,
  send: (values: Values) => unknown,
  { disabled, onInvalid }: SubmitRules = {},
) {
  const form = typedForm as Form
  const [failed, setFailed] = useState<{ path?: string }>({})
  // The focus moves in an effect, because the field's section may have to open first.
  useEffect(() => void (failed.path && form.setFocus(failed.path)), [form, failed])

  function refuse(errors: FieldErrors) {
    const { fields, unfold } = sharedOf(form)
    const errorAt = (path: string) => get(errors, path) as FieldError | undefined
    const hasFailed = (path: string) => !!errorAt(path)?.message
    const path = unfold?.(hasFailed) ?? [...fields].find(hasFailed)
    setFailed({ path })
    onInvalid?.(i18n.t(firstMessage(path ? errorAt(path)! : errors)))
  }

  const [submit, isSending] = useOneAtATime(() => sendOnce(typedForm, send, refuse))
  useEffect(() => (disabled ? undefined : offerToEnter(form, submit)), [form, submit, disabled])
  return [() => void submit(), isSending] as const
}

/** The errors of a list field are nested by row, with gaps for the valid rows. */
const firstMessage = (errors: FieldValues): string =>
  typeof errors.message === 'string' ? errors.message : firstMessage(Object.values(errors).find(Boolean))

async function sendOnce<Values extends FieldValues>(
  form: UseFormReturn<Values>,
  send: (values: Values) => unknown,
  refuse: (errors: FieldErrors) => void,
) {
  const all = sharedOf(form as Form)
  if (all.isSending) return
  all.isSending = true
  await form
    .handleSubmit(async (values) => void (await send(values)), refuse)()
    .finally(() => (all.isSending = false))
}

function offerToEnter(form: Form, submit: () => void) {
  const all = sharedOf(form)
  if (all.submit) return
  all.submit = submit
  return () => void (all.submit = undefined)
}

type SubmitProps<Values extends FieldValues> = Omit<ComponentProps<typeof AppButton>, 'onPress'> &
  SubmitRules & {
    form: UseFormReturn<Values>
    send: (values: Values) => unknown
  }

export function SubmitButton<Values extends FieldValues>(props: SubmitProps<Values>) {
  const { form, send, onInvalid, ...button } = props
  const [submit, isSending] = useSubmit(form, send, { disabled: button.disabled, onInvalid })
  return <AppButton labelColor={COLORS.white} {...button} isLoading={isSending || button.isLoading} onPress={submit} />
}
