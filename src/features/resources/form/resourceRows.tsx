import { useWatch, type UseFormReturn } from 'react-hook-form'
import { RESOURCES_SEND_TYPE } from '@/base/tables'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import type { Rows } from '@/ui/forms/form'
import { TimePicker } from '@/ui/forms/TimePicker'
import { BATCH, CLASS, STUDENTS, SUBJECT } from '@/ui/selection/levels'
import type { Level } from '@/ui/selection/useAudience'
import type { Kind } from '../kinds'
import { subjectsOfBatches } from '../levels'
import { useKind } from '../useKind'
import { DraftBox, PasteButton } from './controls'
import type { Values } from './resourceValues'

const TASK_TYPES = RESOURCES_SEND_TYPE.map(({ value, label }) => ({ value, label: label.toLowerCase() }))

/** Picking batches ticks all their students in a new resource. In an edit it keeps the ticked ones who are in them. */
export const levelsFor = (isEdit: boolean) =>
  [
    { ...CLASS, placeholder: 'select_class', clears: ['batch', 'subject'] },
    { ...BATCH, placeholder: 'select_batch', search: 'search_batch_here', many: true },
    { ...STUDENTS, placeholder: 'select_students', all: !isEdit && 'afterPick', keeps: isEdit },
    {
      ...SUBJECT,
      title: 'subject',
      placeholder: 'select_subject',
      search: undefined,
      after: ['batch', { text: 'Batch' }],
      load: subjectsOfBatches,
    },
  ] as const satisfies Level[]

/** Gives the rows between the audience and the files. Which of them show depends on the kind of resource. */
export function useDetailRows(form: UseFormReturn<Values>, type: Kind): Rows<Values> {
  const { name, isTask, hasLink } = useKind(type)
  const named = { type: name }
  const [isDraft, workDate] = useWatch({ control: form.control, name: ['isDraft', 'workDate'] })

  /**
   * Without the tick it goes out at once, and the pupils would look for it in vain under a later day.
   * The day that was planned comes back with the tick.
   */
  function onDraftPick(isOn: boolean) {
    const now = new Date()
    if (isOn) return form.setValue('workDate', form.getValues('plannedDate') ?? workDate)
    form.setValue('plannedDate', workDate)
    if (workDate > now) form.setValue('workDate', now)
  }

  return [
    field('title', AppTextInput, {
      label: ['resources.attachment_title', named],
      placeholder: 'resources.enter_title',
    }),
    field('description', AppTextInput, {
      label: ['resources.attachment_description', named],
      placeholder: 'enter_desc',
      multiline: true,
    }),
    isTask && field('isDraft', DraftBox, { label: 'resources.save_as_draft', onPick: onDraftPick }),
    isTask &&
      field('homeworkType', ChoiceButtons, { label: type, showAsterisk: true, look: 'radio', items: TASK_TYPES }),
    hasLink &&
      field('link', AppTextInput, {
        type: 'url',
        label: 'resources.enter_link',
        placeholder: { text: 'https://example.com' },
        right: <PasteButton onPaste={(text) => form.setValue('link', text)} />,
      }),
    isTask &&
      field('workDate', DatePickerModal, {
        label: 'resources.select_send_date',
        minimumDate: new Date(),
        isDisabled: !isDraft,
      }),
    field('releaseTime', TimePicker, { label: 'resources.release_time', isDisabled: !isDraft || !isTask }),
    isTask && field('submissionDate', DatePickerModal, { label: 'select_submission_date', minimumDate: workDate }),
  ]
}
