/*
 * Creates or edits an online exam. In edit mode the stored exam is loaded first, then ExamForm
 * turns it into form values; a new exam starts from the empty values. The validation rules depend
 * on a few of those values, so useExamForm watches the form and rebuilds the rules when one of
 * them changes. On submit the values become a payload, which goes to the add or the edit call,
 * depending on whether there is an id.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useEffect, useMemo, useState } from 'react'
import { isNotRefused } from '@/api/call'
import {
  useAddExamMutation,
  useEditExamMutation,
  useLazyListExamQuery,
  type McqExam,
} from '@/api/endpoints/onlineExams'
import { useLoad } from '@/api/useLoad'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { addOnlineExamFormSchema } from '../rules'
import { EMPTY, minutesOf, toPayload, toValues, type Values } from './examValues'
import { useExamRows } from './useExamRows'

type Props = StaticScreenProps<{ mode?: 'create' | 'edit'; id?: Id; onRefresh?: () => void } | undefined>

export default function OnlineExamForm({ route }: Props) {
  const { mode, id: given, onRefresh } = route.params ?? {}
  // An id counts only in edit mode, so the rest of the code can take its presence as the sign of
  // editing.
  const id = mode === 'edit' ? given : undefined
  const { branch_id } = usePlace()
  useHeader(id ? 'online_exams.update_online_exam' : 'online_exams.create_online_exam')
  const record = useLoad(useLazyListExamQuery(), id ? { id, branch_id } : undefined)
  const exam = record.data?.data

  // ExamForm must not mount before the exam is there: the rule inputs are taken from the values of
  // its first render, and later ones wouldn't replace them.
  if (id && !exam) return <NoRecordYet load={record} />
  return <ExamForm id={id} exam={exam} onDone={onRefresh} />
}

type RuleInputs = Parameters<typeof addOnlineExamFormSchema>

/**
 * The order must match the parameters of addOnlineExamFormSchema. Missing times count as 0
 * minutes, which passes the order rule and leaves the message to the required rules.
 */
const ruleInputsOf = (values: Values): RuleInputs => [
  values.selectedQuestions,
  values.resultType,
  minutesOf(values) ?? 0,
  values.hasNegativeMarks,
  values.largestRandom,
]

/** The form's rules depend on some of its own values. Typing changes none of those, so it doesn't render the screen. */
function useExamForm(first: Values) {
  const [inputs, setInputs] = useState(() => ruleInputsOf(first))
  const rules = useMemo(() => addOnlineExamFormSchema(...inputs), [inputs])
  const form = useAppForm<Values>(rules, first)
  useEffect(() => {
    function callback() {
      const now = ruleInputsOf(form.getValues())
      // Both lists are compared as joined text, such as "manual,0,90,0,25". Returning the old
      // array when nothing changed keeps its identity, so React skips the update and the memoized
      // rules stay.
      setInputs((before) => (String(before) === String(now) ? before : now))
    }
    // What `subscribe` returns is the effect's cleanup, which ends the subscription on unmount.
    return form.subscribe({ formState: { values: true }, callback })
  }, [form])
  return form
}

function ExamForm({ id, exam, onDone }: { id?: Id; exam?: McqExam; onDone?: () => void }) {
  const place = usePlace()
  const { can } = useAccess()
  const form = useExamForm(exam ? toValues(exam) : EMPTY)
  const rows = useExamRows(form, num(exam?.negative_mark) > 0)
  const saving = { accept: isNotRefused, onDone, back: true }
  const [add] = useAction(useAddExamMutation(), { ...saving, ok: 'exam.exam_create_success' })
  const [edit] = useAction(useEditExamMutation(), { ...saving, ok: 'online_exams.exam_edit_success' })

  function onSubmit(values: Values) {
    // The dates are compared as texts, which gives calendar order only if both are written year
    // first with padded months and days. A result on the day of the exam passes. Other result
    // types skip the test, as a leftover date isn't sent for them.
    if (values.resultType === 1 && values.resultdate < values.date)
      return showToaster(say('online_exams.result_date_greater_than_exam_date'), 'E')
    const payload = toPayload(values, place)
    return id ? edit({ ...payload, id }) : add(payload)
  }

  return (
    <FormPage
      footer={(!id || can('onlineExam', 'has_update')) && <SubmitButton form={form} label="save" send={onSubmit} />}
    >
      <FormRows form={form} rows={rows} />
    </FormPage>
  )
}
