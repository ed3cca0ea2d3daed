/*
 * Adds a teacher's achievement or edits the one passed in the route. The presence of `item`
 * decides the header, the starting values, the button and the request. Values come from the form,
 * except the picture, which is held in separate state; `send` checks them, joins the two and calls
 * the matching mutation. After a success the list behind is refreshed through `updatePage` and the
 * screen goes back.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import {
  useCreateTeacherAchievementMutation,
  useUpdateTeacherAchievementMutation,
  type TeacherAchievementRecord,
} from '@/api/endpoints/staff'
import { readDate, wire } from '@/base/dates'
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
import { NO_RULES } from '@/ui/forms/rules'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { SelectDocument } from '@/ui/pickers/SelectDocument'
import { useAudience } from '@/ui/selection/useAudience'
import { TEACHER } from './teachers'

type Props = StaticScreenProps<{ item?: TeacherAchievementRecord; updatePage?: () => void } | undefined>
/**
 * `picture` never holds a value: it is there so that the file row has a field name, while the
 * chosen files live in `files`.
 */
type Values = { teacher: Id; achievement: string; date: Date | null; picture?: never; remark: string }

export default function TeacherAchievementForm({ route }: Props) {
  const { item, updatePage } = route.params ?? {}
  const say = useSay()
  const place = usePlace()
  const { can, isAdminLike } = useAccess()
  useHeader(item ? 'achievement.edit_achievement' : 'achievement.add_achievement')

  // This starts empty when editing too, so an existing picture isn't shown as a chosen file.
  const [files, setFiles] = useState<PickedFile[]>([])
  // Missing parts of an item become an empty text or `null`. For the teacher and the date these
  // are the values that `send` turns down.
  const form = useAppForm<Values>(NO_RULES, {
    teacher: item?.teacher_id ?? '',
    achievement: item?.achievement_name ?? '',
    date: readDate(item?.date)?.toDate() ?? null,
    remark: item?.remark ?? '',
  })
  const teacher = useAudience([{ ...TEACHER, showAsterisk: true }], { form })

  // Both mutations share this ending. `updatePage` is optional because the route may come without
  // parameters.
  const after = { onDone: () => updatePage?.(), back: true }
  const [create] = useAction(useCreateTeacherAchievementMutation(), {
    ok: 'achievement.achievement_stored_success',
    ...after,
  })
  const [update] = useAction(useUpdateTeacherAchievementMutation(), {
    ok: 'achievement.achievement_update_success',
    ...after,
  })

  // What is missing is told by a toast, not under its field.
  function send(values: Values) {
    // The checks stop at the first gap, so with both missing only the teacher is asked for. The
    // form itself has no rules, which makes these two the only checks before the request.
    if (!values.teacher) return showToaster(say('pls_select_teacher'), 'E')
    if (!values.date) return showToaster(say('validations.pls_select_date'), 'E')
    // Only the first file is sent. With none chosen, the image and the file name are both sent as
    // empty texts, also on an update.
    const formData = {
      teacher_id: values.teacher,
      achievement_name: values.achievement,
      remark: values.remark,
      achievement_image: files[0] ?? ('' as const),
      file: files[0]?.fileName ?? '',
      achievement_date: wire(values.date),
      academic_year_id: place.academic_year_id,
      branch_id: place.branch_id,
    }
    // An update wraps the same data together with the entry's id, whereas a new entry is sent as
    // the data alone.
    return item ? update({ id: item.id, formData }) : create(formData)
  }

  // A new entry shows the save button without a check here. For an existing one the button needs
  // an admin-like user with `has_update`; without it the values can be seen but not sent.
  return (
    <FormPage
      footer={
        (!item || (isAdminLike && can('teacherAchievement', 'has_update'))) && (
          <SubmitButton form={form} label={item ? 'update' : 'save'} send={send} />
        )
      }
    >
      <FormRows
        form={form}
        rows={[
          ...teacher.rows,
          field('achievement', AppTextInput, {
            label: 'teacher_menu.achievement',
            placeholder: 'achievement.enter_achievement_name',
          }),
          field('date', DatePickerModal, { label: 'date', showAsterisk: true }),
          field('picture', SelectDocument, {
            label: 'upload_image',
            placeholder: 'choose_file',
            mode: 'custom',
            documentOptions: { accept: ['images'] },
            files,
            onSelect: setFiles,
          }),
          field('remark', AppTextInput, {
            label: 'achievement.remark',
            placeholder: 'remark.enter_remark',
            multiline: true,
          }),
        ]}
      />
    </FormPage>
  )
}
