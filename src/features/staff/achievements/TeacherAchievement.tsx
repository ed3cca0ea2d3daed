/*
 * Lists teachers' achievements page by page, filtered by teacher and day, and opens the form or
 * deletes an entry for those who have the right. The filter values flow into the request body, and
 * the list's `reload` is what brings changes back: it runs after a delete here and is handed to
 * the form to run after a save.
 */
import { useNavigation } from '@react-navigation/native'
import {
  useDeleteTeacherAchievementMutation,
  useGetTeacherAchievementListMutation,
  type TeacherAchievementRecord,
} from '@/api/endpoints/staff'
import { columnsOf } from '@/api/paged'
import type { AccessFlag } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { FilterRow } from '@/ui/filters/FilterPanel'
import { useFilters } from '@/ui/filters/useFilters'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'
import { TeacherAchievemtCard, type On } from './TeacherAchievemtCard'
import { TEACHER } from './teachers'

/**
 * The body sorts by column 0, a position in this list, so `teacher_full_name` has to stay first
 * for the order by teacher.
 */
const COLUMNS = columnsOf(['teacher_full_name', 'achievement_name', 'date', 'remark', 'id'])

export default function TeacherAchievement() {
  const place = usePlace()
  const { can, isAdminLike } = useAccess()
  const { navigate } = useNavigation()
  // Both conditions are needed: a granted flag doesn't count for someone who isn't admin-like.
  const may = (flag: AccessFlag) => isAdminLike && can('teacherAchievement', flag)
  const filters = useFilters([
    { ...TEACHER, atOpening: 'load' },
    { id: 'date', name: 'select_date', date: 'day' },
  ])

  // A filter that isn't set is sent as `null`, so its key is still in the body.
  const list = usePagedList({
    call: useGetTeacherAchievementListMutation(),
    body: {
      ...place,
      teacher_id: filters.values.teacher?.value ?? null,
      date: filters.values.date ?? null,
      order: [{ column: 0, dir: 'asc' }],
      columns: COLUMNS,
    },
    read: 'nested',
    size: 20,
    search: { wait: 500 },
  })
  const updatePage = list.reload
  const [deleteAchievement] = useAction(useDeleteTeacherAchievementMutation(), {
    confirm: 'achievement.sure_to_delete_achievement',
    ok: 'achievement.achievement_delete_success',
    onDone: updatePage,
  })

  // Called without an item this opens an empty form, with one it opens that entry for editing.
  const open = (item?: TeacherAchievementRecord): void => navigate(ROUTES.teacherAchievementForm, { item, updatePage })
  // A missing right gives `false` instead of a handler, and the card then leaves out that action.
  const on: On = { edit: may('has_edit') && open, remove: may('has_delete') && (({ id }) => deleteAchievement({ id })) }

  return (
    <ListScreen
      title="achievement.teachers_achievement"
      add={may('has_create') && (() => open())}
      filters={<FilterRow filters={filters} />}
      list={list}
      card={TeacherAchievemtCard}
      on={on}
      empty="achievement.achievement_data"
      reloadsRights
    />
  )
}
