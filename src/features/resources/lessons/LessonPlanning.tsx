import { useNavigation } from '@react-navigation/native'
import { useDeleteLessonMutation, useListLessonPlanningMutation, type LessonPlan } from '@/api/endpoints/resources'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useFilterScreen } from '@/ui/filters/useFilterScreen'
import { ListScreen } from '@/ui/lists/ListScreen'
import { deleteAction, editAction } from '@/ui/lists/SwipeRow'
import { useNumberedList } from '@/ui/lists/useNumberedList'
import { useAction } from '@/ui/useAction'
import { LessonCard } from './LessonCard'
import { lessonFilters, lessonQuery } from './lessonFilters'

export default function LessonPlanning() {
  const place = usePlace()
  const { can, hasAdminRole } = useAccess()
  const { navigate } = useNavigation()
  const filters = useFilterScreen(lessonFilters(hasAdminRole))

  const list = useNumberedList({
    call: useListLessonPlanningMutation(),
    body: { ...place, ...lessonQuery(filters.values) },
    page: ({ page }) => ({ draw: page }),
    read: 'pages',
    clearOn: filters.answers,
  })
  const onRefresh = list.reload
  const [remove] = useAction(useDeleteLessonMutation(), { confirm: 'lesson.sure_to_delete_lesson', then: onRefresh })

  const add = () => navigate(ROUTES.lessonPlanningForm, { mode: 'create', onRefresh })
  const swipe = ({ id, batch_id: batchId }: LessonPlan) => [
    can('lessonPlanning', 'has_delete') && deleteAction(() => remove({ id, branch_id: place.branch_id })),
    can('lessonPlanning', 'has_edit') &&
      editAction(() => navigate(ROUTES.lessonPlanningForm, { mode: 'edit', id, batchId, onRefresh })),
  ]

  return (
    <ListScreen
      title="teacher_menu.lesson_planning"
      buttons={[filters.button]}
      add={can('lessonPlanning', 'has_create') && add}
      list={list}
      card={LessonCard}
      swipe={swipe}
      empty="lesson.sub_lesson"
      reloadsRights
    />
  )
}
