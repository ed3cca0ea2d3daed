import { useNavigation } from '@react-navigation/native'
import {
  useDeleteTeacherAchievementMutation,
  useGetTeacherAchievementListMutation,
  type TeacherAchievementRecord,
} from '@/api/endpoints/staff'
import { columnsOf } from '@/api/paged'
import { showDate } from '@/base/dates'
import { sanitizeUrl } from '@/base/format'
import type { AccessFlag } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { downloadFile } from '@/device/links'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { deleteAction, downloadAction, editAction } from '@/ui/cards/actions'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { InfoCard } from '@/ui/cards/InfoCard'
import { Enter } from '@/ui/controls/Enter'
import { FilterRow } from '@/ui/filters/FilterPanel'
import { useFilters } from '@/ui/filters/useFilters'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { usePagedList } from '@/ui/lists/usePagedList'
import { TEACHER } from './teachers'

const COLUMNS = columnsOf(['teacher_full_name', 'achievement_name', 'date', 'remark', 'id'])

type On = Record<'edit' | 'remove', false | ((item: TeacherAchievementRecord) => void)>

export default function TeacherAchievement() {
  const place = usePlace()
  const { can, isAdminLike } = useAccess()
  const { navigate } = useNavigation()
  const may = (flag: AccessFlag) => isAdminLike && can('teacherAchievement', flag)
  const filters = useFilters([
    { ...TEACHER, atOpening: 'load' },
    { id: 'date', name: 'select_date', date: 'day' },
  ])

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
    then: updatePage,
  })

  const open = (item?: TeacherAchievementRecord): void => navigate(ROUTES.teacherAchievementForm, { item, updatePage })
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

function TeacherAchievemtCard({ row, index, edit, remove }: CardProps<TeacherAchievementRecord, On>) {
  const { DT_FORMAT } = useAccess()
  const picture = sanitizeUrl(row.achievement_document)
  return (
    <Enter index={index}>
      <InfoCard
        title={<CapitalisedTitle>{row.teacher_full_name}</CapitalisedTitle>}
        rows={[
          ['teacher_menu.achievement', row.achievement_name],
          ['date', showDate(row.date, DT_FORMAT) || '-'],
          ['achievement.remark', row.remark],
        ]}
        actions={[
          edit && editAction(() => edit(row)),
          remove && deleteAction(() => remove(row)),
          !!picture && downloadAction(() => downloadFile(picture)),
        ]}
      />
    </Enter>
  )
}
