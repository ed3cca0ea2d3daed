/*
 * Three cards for remark lists: one for remarks as staff manage them, one for ready-made titles
 * and one for reading only. Each takes its row from the list and passes presses back through
 * callbacks, so requests and reloads stay with the screen. Label and colour come from `lookOf`, or
 * the icon from `RemarkIcon`, which keeps a remark type looking the same across them. The managing
 * cards show edit and delete only to those with the right.
 */
import { StyleSheet, View } from 'react-native'
import type { RemarkRecord, RemarkTitle, StudentRemarkRecord } from '@/api/endpoints/students'
import { showDate } from '@/base/dates'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { deleteAction, editAction } from '@/ui/cards/actions'
import { Badge } from '@/ui/cards/Badge'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import type { CardProps } from '@/ui/lists/PagedList'
import { lookOf, RemarkIcon } from './remarkTypes'
import { givenAt } from './remarkValues'

/**
 * Editing needs the whole record because the form fills itself from it; deleting needs just the
 * `id`.
 */
type OnRemark = { editRemark: (item: RemarkRecord) => void; deleteRemark: (id: Id) => void }

/**
 * Student, class, remark and author are each read as possibly missing. A row without a class still
 * shows its student and the divider, and one without an author shows '-'.
 */
export function RemarkCard({ row, index, editRemark, deleteRemark }: CardProps<RemarkRecord, OnRemark>) {
  const say = useSay()
  const { can, DT_FORMAT } = useAccess()
  // The type sits on the nested remark here, while the other two cards read it from the row
  // itself. Without a nested remark, `lookOf` gets undefined and still has to supply a label and
  // colour.
  const { label, tint } = lookOf(row.remark?.remark_type)
  return (
    <Enter by="zoom" duration={500} index={index} step={50}>
      <InfoCard
        title={
          <CapitalisedTitle>{`${row.student?.full_name ?? ''} | ${row.student?.class_room_with_section?.name ?? ''}`}</CapitalisedTitle>
        }
        rows={[
          ['title', row.remark?.remark],
          [
            'type',
            <AppText key="type" size={13} fontWeight="semiBold" color={tint}>
              {say(label)}
            </AppText>,
          ],
          ['date', showDate(givenAt(row), DT_FORMAT)],
          ['remark_by', row.user?.full_name || '-'],
        ]}
        actions={[
          can('remarks', 'has_edit') && editAction(() => editRemark(row)),
          can('remarks', 'has_delete') && deleteAction(() => deleteRemark(row.id)),
        ]}
      />
    </Enter>
  )
}

/**
 * `editTitle` gets the whole title, since the sheet starts from its text and type and the update
 * needs its `id`.
 */
type OnTitle = { editTitle: (title: RemarkTitle) => unknown; deleteTitle: (id: Id) => void }

/**
 * A title with empty text shows a stock phrase, so the card never has a blank heading. The rights
 * asked for are those of `remarksTitle`, separate from the `remarks` rights on the card above:
 * someone may edit given remarks and still not the titles.
 */
export function PredefineRemarksCard({ row, index, editTitle, deleteTitle }: CardProps<RemarkTitle, OnTitle>) {
  const say = useSay()
  const { can } = useAccess()
  // Both values go to the badge at the foot, while the icon in front works from the type directly.
  const { label, tint } = lookOf(row.remark_type)
  return (
    <Enter by="top" duration={500} index={index} step={100}>
      <InfoCard
        lead={<RemarkIcon type={row.remark_type} />}
        title={row.remark || say('remark.this_is_remark')}
        foot={<Badge label={label} tint={tint} />}
        actions={[
          can('remarksTitle', 'has_edit') && editAction(() => editTitle(row)),
          can('remarksTitle', 'has_delete') && deleteAction(() => deleteTitle(row.id)),
        ]}
      />
    </Enter>
  )
}

/**
 * Has no callbacks and no buttons, so its list needs to pass nothing besides the row. The heading
 * is the remark's `comment`, and the date is `created_at`.
 */
export function StudentRemarksCard({ row, index }: CardProps<StudentRemarkRecord>) {
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  const { user } = useAuthState()
  // When user 12 is signed in, a remark by user 12 reads 'You' and one by user 15 shows that
  // person's full name. An author without a name leaves the place after the colon empty.
  const author = sameId(row.user?.id, user?.id) ? 'You' : (row.user?.full_name ?? '')
  return (
    <Enter by="zoom" duration={500} index={index} step={50}>
      <InfoCard
        lead={<RemarkIcon type={row.remark_type} />}
        title={
          <AppText size={15} fontWeight="medium" color={COLORS.black}>
            {row.comment}
          </AppText>
        }
        foot={
          <View style={styles.foot}>
            <AppText size={12} color={COLORS.muted} style={styles.author}>{`${say('remark_by')} : ${author}`}</AppText>
            <IconLine icon="calendarRegularIcon" text={showDate(row.created_at, DT_FORMAT)} />
          </View>
        }
      />
    </Enter>
  )
}

/**
 * `flex: 1` lets the author take the spare width, which pushes the date to the end of the line and
 * makes a long name wrap instead of crowding it out.
 */
const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  author: { flex: 1 },
})
