/*
 * Creates or edits a diary entry that belongs to a lesson plan. The day, class, batch and subject
 * are the criteria by which the plan is looked up, and the plan fills two read-only fields and
 * lends its id to the saved entry. Picking a day clears the subject, so the subject must be chosen
 * again before a plan is looked up for the new day. A successful save runs the `onRefresh` of the
 * list and goes back.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { useWatch } from 'react-hook-form'
import {
  useAddTeachersDiaryMutation,
  useGetLessonRecordByCriteriaMutation,
  useUpdateTeachersDiaryMutation,
  type DiaryEntry,
} from '@/api/endpoints/resources'
import { useLoad } from '@/api/useLoad'
import { DATE_FORMAT, isNotStarted, wire } from '@/base/dates'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { BATCH, CLASS, SECTION, SUBJECT } from '@/ui/selection/levels'
import { useAudience } from '@/ui/selection/useAudience'
import { teachersDiaryFormSchema } from '../rules'
import { toValues, type Values } from './diaryValues'

type Params = { mode?: 'create' | 'edit'; id?: Id; diary?: DiaryEntry; onRefresh?: () => void }

export default function TeachersDiaryForm({ route }: StaticScreenProps<Params | undefined>) {
  // The presence of `diary` decides between updating and adding, and also which rights the save
  // button needs.
  const { diary, onRefresh: onDone } = route.params ?? {}
  const say = useSay()
  const place = usePlace()
  const { can } = useAccess()
  useHeader('diary.diary_form')

  // The day stays overnight, because the chosen lesson plan belongs to it.
  const [first] = useState(() => toValues(diary))
  const form = useAppForm<Values>(teachersDiaryFormSchema, first)
  // Every choice of a subject looks the plan up again, even when it is the same subject.
  const [picks, setPicks] = useState(0)
  const onPick = () => setPicks((count) => count + 1)
  // The spread copies `SUBJECT`, so the changed `search` and `onPick` apply to this form only.
  const audience = useAudience([SECTION, CLASS, BATCH, { ...SUBJECT, search: undefined, onPick }], { form })

  // `topic` and `details` aren't watched, because no plan depends on them.
  const [date, class_id, batch_id, subject_id] = useWatch({
    control: form.control,
    name: ['date', 'class', 'batch', 'subject'],
  })
  // The lookup names its date format, whereas the body of a save uses the default of `wire`.
  const criteria = {
    date: wire(date, DATE_FORMAT.DD_MM_YYYY),
    batch_id,
    class_id,
    subject_id,
    branch_id: place.branch_id,
  }
  const lookup = useLoad(useGetLessonRecordByCriteriaMutation(), subject_id ? criteria : undefined, { clearOn: picks })
  const plan = lookup.data?.data
  // A layout effect runs before the screen is painted, so the former plan's text doesn't flash
  // beside a new subject. When a subject has no plan, both fields are emptied.
  useLayoutEffect(() => {
    // Without a subject the former plan stays in sight, and the subject's own rule refuses a save.
    if (!subject_id) return
    form.setValue('lessonTopic', plan?.topic ?? '')
    form.setValue('description', plan?.description ?? '')
  }, [form, plan, subject_id])

  const [add] = useAction(useAddTeachersDiaryMutation(), { onDone, back: true })
  const [update] = useAction(useUpdateTeachersDiaryMutation(), { onDone, back: true })

  // The names cross over here: `details` is what the teacher wrote and is sent as `description`,
  // while the form's own `description` holds the plan's text and isn't sent.
  function send({ topic, details }: Values) {
    // Without a plan there is no id to attach the entry to, so nothing is sent.
    if (!plan) return
    // The plan's own date is tested, not the one chosen in the form.
    if (isNotStarted(plan.date))
      return showToaster(say(['diary.you_cannot_add_diary_before_lesson_date', { date: plan.date }]), 'E')
    // `place` is spread last, so its fields win over any of the same name.
    const body = { date: wire(date), topic, description: details, lesson_planning_id: plan.id, ...place }
    return diary ? update({ ...body, id: diary.id }) : add(body)
  }

  // A new entry can be saved without a further check here, whereas the button for an existing one
  // needs `has_update`.
  return (
    <FormPage
      footer={(!diary || can('teachersDiary', 'has_update')) && <SubmitButton form={form} label="save" send={send} />}
    >
      <FormRows
        form={form}
        rows={[
          field('date', DatePickerModal, { label: 'start_date', onPick: () => form.setValue('subject', '') }),
          ...audience.rows,
          field('lessonTopic', AppTextInput, {
            label: 'diary.topic_to_cover',
            placeholder: 'lesson.enter_lesson_topic',
            editable: false,
          }),
          field('topic', AppTextInput, { label: 'diary.topic_cover', placeholder: 'diary.enter_diary_topic' }),
          field('description', AppTextInput, {
            label: 'description',
            placeholder: 'lesson.enter_lesson_desc',
            editable: false,
            multiline: true,
          }),
          field('details', AppTextInput, { label: 'details', placeholder: 'diary.enter_diary_desc', multiline: true }),
        ]}
      />
    </FormPage>
  )
}
