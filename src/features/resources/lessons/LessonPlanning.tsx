/*
 * Lists the lesson plans page by page, with filters, and opens the form to add or edit one.
 * `useLessonPages` owns the loading and the filter values, and this screen adds the actions that
 * the user's rights allow.
 */
import { useNavigation } from '@react-navigation/native'
import { useDeleteLessonMutation, useListLessonPlanningMutation, type LessonPlan } from '@/api/endpoints/resources'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { deleteAction, editAction } from '@/ui/cards/actions'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { LessonCard } from './LessonCard'
import { useLessonPages } from './useLessonPages'

export default function LessonPlanning() {
  const place = usePlace()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const { list, filterButton } = useLessonPages<LessonPlan>(useListLessonPlanningMutation(), 'subject')
  // The same reload runs after a delete and is handed to the form, so a saved plan shows up in the
  // list on return.
  const onRefresh = list.reload
  const [remove] = useAction(useDeleteLessonMutation(), { confirm: 'lesson.sure_to_delete_lesson', onDone: onRefresh })

  const add = () => navigate(ROUTES.lessonPlanningForm, { mode: 'create', onRefresh })
  // A missing right leaves `false` in place of its action. The row's `batch_id` is renamed to
  // `batchId` for the route.
  const swipe = ({ id, batch_id: batchId }: LessonPlan) => [
    can('lessonPlanning', 'has_delete') && deleteAction(() => remove({ id, branch_id: place.branch_id })),
    can('lessonPlanning', 'has_edit') &&
      editAction(() => navigate(ROUTES.lessonPlanningForm, { mode: 'edit', id, batchId, onRefresh })),
  ]

  return (
    <ListScreen
      title="teacher_menu.lesson_planning"
      buttons={[filterButton]}
      add={can('lessonPlanning', 'has_create') && add}
      list={list}
      card={LessonCard}
      swipe={swipe}
      empty="lesson.sub_lesson"
      reloadsRights
    />
  )
}
