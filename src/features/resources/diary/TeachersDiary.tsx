/*
 * Lists the teachers' diary entries and leads to the form that creates or edits one.
 * `useLessonPages` supplies the list and its filter button. The list's `reload` runs after a
 * deletion and also travels to the form as a route parameter, so a change made there shows up
 * here.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useDeleteTeacherDiaryMutation, useListTeachersDiaryMutation, type DiaryEntry } from '@/api/endpoints/resources'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { deleteAction, editAction } from '@/ui/cards/actions'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { LessonRecordCard } from '../lessons/LessonCard'
import { useLessonPages } from '../lessons/useLessonPages'

export default function TeachersDiary(_props: StaticScreenProps<{ metaData?: object } | undefined>) {
  const { branch_id } = usePlace()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const { list, filterButton } = useLessonPages<DiaryEntry>(useListTeachersDiaryMutation(), 'subejct')
  const onRefresh = list.reload
  // The deletion asks for confirmation with this text, and the list reloads only once it is done.
  const [remove] = useAction(useDeleteTeacherDiaryMutation(), {
    confirm: 'diary.sure_to_delete_diary',
    onDone: onRefresh,
  })

  // The form gets the whole entry, because it fills its first values from `diary` and not from the
  // id.
  const swipe = (diary: DiaryEntry) => [
    can('teachersDiary', 'has_delete') && deleteAction(() => remove({ id: diary.id, branch_id })),
    can('teachersDiary', 'has_edit') &&
      editAction(() => navigate(ROUTES.teachersDiaryForm, { mode: 'edit', id: diary.id, diary, onRefresh })),
  ]

  return (
    <ListScreen
      title="teacher_menu.teacher_diary"
      buttons={[filterButton]}
      add={
        can('teachersDiary', 'has_create') && (() => navigate(ROUTES.teachersDiaryForm, { mode: 'create', onRefresh }))
      }
      list={list}
      card={DiaryCard}
      swipe={swipe}
      empty="teacher_menu.teacher_diary"
      reloadsRights
    />
  )
}

/**
 * An entry without a lesson falls back to an empty object, so the card can still show its own
 * topic and date.
 */
const DiaryCard = ({ row, index }: CardProps<DiaryEntry>) => (
  <LessonRecordCard
    lesson={row.lesson ?? {}}
    topics={[
      ['lesson.sub_lesson', row.lesson?.topic],
      ['diary.sub_diary', row.topic],
    ]}
    date={row.date}
    index={index}
  />
)
