/*
 * Draws one achievement as a card with its name, date and remark, and with up to three actions.
 * The list passes the row together with the handlers from its `on` object, and the card binds the
 * row to them.
 */
import type { TeacherAchievementRecord } from '@/api/endpoints/staff'
import { showDate } from '@/base/dates'
import { downloadFile } from '@/device/links'
import { useAccess } from '@/session/rights/useAccess'
import { deleteAction, downloadAction, editAction } from '@/ui/cards/actions'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { InfoCard } from '@/ui/cards/InfoCard'
import { Enter } from '@/ui/controls/Enter'
import type { CardProps } from '@/ui/lists/PagedList'

/**
 * `false` stands for a right that the user lacks. It passes through the `&&` below, so no button
 * is made for it.
 */
export type On = Record<'edit' | 'remove', false | ((item: TeacherAchievementRecord) => void)>

export function TeacherAchievemtCard({ row, index, edit, remove }: CardProps<TeacherAchievementRecord, On>) {
  const { DT_FORMAT } = useAccess()
  // One constant serves both the check and the download, so the handler keeps a value known to be
  // present.
  const picture = row.achievement_document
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
