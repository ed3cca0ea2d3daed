/*
 * Creates a poll or edits a stored one with the same form. In edit mode the record is loaded first
 * and turned into form values by toValues; on saving, pollBody turns the values back into a
 * request. The poll type steers the rest: it selects the validation schema, limits the number of
 * options and hides the options editor for a free-text poll. The batch field needs its own
 * handler, because the picker may not know some of the stored batches.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { useWatch } from 'react-hook-form'
import { useCreatePollMutation, useEditPollMutation, useLazyGetPollEditDataQuery } from '@/api/endpoints/messages'
import type { Option } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import { wire } from '@/base/dates'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { POLL_IS_ACTIVE, POLL_RESULT_SHOW, POLL_TYPE, POLL_USERS } from '@/base/tables'
import { say } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { useScope } from '@/session/scope'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { DatePicker } from '@/ui/pickers/DatePicker'
import { Picker } from '@/ui/pickers/Picker'
import { BATCH } from '@/ui/selection/levels'
import { useAudience } from '@/ui/selection/useAudience'
import { createPollSchema } from '../rules'
import { OptionsEditor } from './OptionsEditor'
import { FIXED, FREE, mostOptions, NEW_POLL, pollBody, toValues, type PollValues } from './polls'

type Props = StaticScreenProps<{ mode?: 'create' | 'edit'; pollId?: Id } | undefined>

/**
 * The spread must come first, so that the entries after it win over BATCH, including those that
 * are cleared with undefined.
 */
const BATCHES = { ...BATCH, many: true, after: undefined, search: undefined, placeholder: 'batch_name' } as const

export default function PollForm({ route }: Props) {
  // Edit mode without a pollId falls back to an empty form that creates a poll, since the id alone
  // decides between the two from here on.
  const id = route.params?.mode === 'edit' ? route.params.pollId : undefined
  const scope = useScope()
  const { can } = useAccess()
  useHeader('poll.poll_form')

  const load = useLoad(useLazyGetPollEditDataQuery(), id ? { id } : undefined)
  const stored = load.data?.data?.[0] && toValues(load.data.data)
  const [pickedType, setPickedType] = useState<number>()
  // The user's pick wins over the stored type, which wins over the default. FIXED is 0, so the
  // fallback has to be ?? here: with || a change from a stored 2 to 0 would jump back to 2.
  const pollType = pickedType ?? stored?.type ?? FIXED
  // The schema depends on the type, so a new one is built when the type changes and is otherwise
  // kept between renders.
  const rules = useMemo(() => createPollSchema(pollType), [pollType])
  const form = useAppForm<PollValues>(rules, NEW_POLL, stored)
  const start = useWatch({ control: form.control, name: 'startdate' })
  // The handler reads batches, which is not set until useAudience returns, so it may run on a pick
  // but not during this call.
  const batches = useAudience([{ ...BATCHES, onPick: keepUnoffered }], { form })
  const [create] = useAction(useCreatePollMutation(), { ok: 'poll.poll_create_success', back: true })
  const [update] = useAction(useEditPollMutation(), { ok: 'poll.poll_update_success', back: true })

  // The picker returns only the batches that it offers, but the poll may include some that this user doesn't teach.
  function keepUnoffered(picked: Option[]): void {
    // A batch that was offered but not picked counts as known, so unticking it does remove it.
    // With 1, 2 and 3 stored, 1 and 2 offered and 2 picked, batch 1 is dropped and the field
    // becomes 2 and 3.
    const known: Option[] = [...batches.options.batch, ...picked]
    const unoffered = stored?.batch.filter(({ value }) => !known.some((row) => sameId(row.value, value))) ?? []
    // Before the first attempt to save, a pick should not bring up error messages.
    form.setValue('batch', [...picked, ...unoffered], { shouldValidate: form.formState.isSubmitted })
  }

  // Options beyond the limit of the new type are cut from the end: ten fixed options become nine
  // when the type changes to BOTH. A change to FREE leaves them in the form, so they return if the
  // user changes back, and pollBody leaves them out of the request.
  function changeType(type: number) {
    setPickedType(type)
    form.setValue('options', form.getValues('options').slice(0, mostOptions(type)))
  }

  const send = (values: PollValues) =>
    id ? update({ ...pollBody(values, scope), id }) : create(pollBody(values, scope))
  // The focus moves only for the message about an empty option. OptionsEditor attaches its ref to
  // the first blank row, so that is where the cursor lands.
  const showEmptyOption = (message: string) =>
    message === say('validations.pls_enter_option') && form.setFocus('options')

  // This return has to stay below the hooks, which must run in the same order on each render. It
  // also keeps the blank defaults of a new poll from showing in place of the stored one.
  if (id && !stored) return <NoRecordYet load={load} />
  return (
    <FormPage
      footer={
        (!id || can('managePoll', 'has_update')) && (
          <SubmitButton form={form} label="save" send={send} onInvalid={showEmptyOption} />
        )
      }
    >
      <FormRows
        form={form}
        rows={[
          field('title', AppTextInput, { label: 'poll.poll_title', placeholder: 'poll.enter_poll_title' }),
          field('topic', AppTextInput, { label: 'poll.poll_description', placeholder: 'enter_desc', multiline: true }),
          !id &&
            field('status', Picker, { label: 'poll.select_poll_status', placeholder: 'status', items: POLL_IS_ACTIVE }),
          field('type', Picker, {
            label: 'poll.select_poll_option_type',
            placeholder: 'poll.poll_option',
            items: POLL_TYPE,
            onPick: changeType,
          }),
          pollType !== FREE && field('options', OptionsEditor, { pollType, isChecked: form.formState.isSubmitted }),
          field('startdate', DatePicker, { label: 'start_date', minDate: wire(new Date()) }),
          start && field('enddate', DatePicker, { label: 'end_date', minDate: start }),
          field('resultShow', Picker, {
            label: 'poll.you_want_show_poll_result',
            placeholder: 'poll.yes_no',
            items: POLL_RESULT_SHOW,
          }),
          field('pollFor', Picker, {
            label: 'poll.poll_for',
            placeholder: 'poll.poll_is_created_for',
            items: POLL_USERS,
          }),
          ...batches.rows,
        ]}
      />
    </FormPage>
  )
}
