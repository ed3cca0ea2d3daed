/*
 * Creates a lesson plan, or edits the one whose `id` comes with the route. For an edit the plan is
 * loaded and converted to form values, and the audience hook fills the section, class, batch and
 * subject in the same form. Saving converts the values to a request body together with the user's
 * scope, then returns to the previous screen and calls the route's `onRefresh`.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import dayjs from 'dayjs'
import {
  useAddLessonPlanningMutation,
  useListLessonPlanningBeforeEditMutation,
  useUpdateLessonMutation,
} from '@/api/endpoints/resources'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { useAccess } from '@/session/rights/useAccess'
import { useScope } from '@/session/scope'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { BATCH, CLASS, SECTION, SUBJECT } from '@/ui/selection/levels'
import { useAudience } from '@/ui/selection/useAudience'
import { lessonPlanningFormSchema } from '../rules'
import { EMPTY, toBody, toValues, type Values } from './lessonValues'

type Props = StaticScreenProps<{ mode?: 'create' | 'edit'; id?: Id; batchId?: Id; onRefresh?: () => void } | undefined>

/**
 * Batch and subject drop the search text that their shared level may bring along.
 */
const LEVELS = [SECTION, CLASS, { ...BATCH, search: undefined }, { ...SUBJECT, search: undefined }]

export default function LessonPlanningForm({ route }: Props) {
  // The route may have no parameters at all, which means a new plan with nobody to notify.
  const { id, onRefresh: onDone } = route.params ?? {}
  const scope = useScope()
  const { can } = useAccess()
  useHeader('lesson.lesson_planning_form')
  // This is both the default day of a new plan and the first day the picker offers. Opened on 4
  // March, a new plan starts at 5 March, while an edit can pick from 4 March on.
  const earliest = dayjs()
    .add(id ? 0 : 24, 'hours')
    .toDate()

  const wanted = id ? { id, branch_id: scope.branch_id } : undefined
  const plan = useLoad(useListLessonPlanningBeforeEditMutation(), wanted)
  const stored = plan.data?.data ? toValues(plan.data.data) : undefined
  // The stored values take the place of the defaults once they have loaded, so a past day in a
  // stored plan is shown and kept.
  const form = useAppForm<Values>(lessonPlanningFormSchema, { ...EMPTY, date: earliest }, stored)
  const audience = useAudience(LEVELS, { form })
  const [add] = useAction(useAddLessonPlanningMutation(), { onDone, back: true })
  const [update] = useAction(useUpdateLessonMutation(), { ok: 'lesson.lesson_update_success', onDone, back: true })
  // Both requests carry the same body, and an update adds the `id` that tells which plan to
  // change.
  const send = (values: Values) => (id ? update({ ...toBody(values, scope), id }) : add(toBody(values, scope)))

  // While the plan is missing, or if its load failed, there is no form and no save button, so
  // empty values can't overwrite it.
  if (id && !stored) return <NoRecordYet load={plan} />
  return (
    <FormPage
      footer={(!id || can('lessonPlanning', 'has_update')) && <SubmitButton form={form} label="save" send={send} />}
    >
      <FormRows
        form={form}
        rows={[
          ...audience.rows,
          field('topic', AppTextInput, { label: 'lesson.lesson_topic', placeholder: 'lesson.enter_lesson_topic' }),
          field('description', AppTextInput, {
            label: 'lesson.lesson_desc',
            placeholder: 'lesson.enter_lesson_desc',
            multiline: true,
          }),
          field('date', DatePickerModal, { label: 'lesson.select_lesson_date', minimumDate: earliest }),
        ]}
      />
    </FormPage>
  )
}
