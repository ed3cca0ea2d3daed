/*
 * Draws one found student as a card, with the actions the user has a right to. The rights are
 * looked up under the student's own branch, so two cards of one list may offer different actions.
 */
import type { StudentSearchRow } from '@/api/endpoints/students'
import { isSet, sameId } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS } from '@/base/theme'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { InfoCard } from '@/ui/cards/InfoCard'
import { Enter } from '@/ui/controls/Enter'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import type { CardProps } from '@/ui/lists/PagedList'
import type { Visit } from './useVisit'

type On = {
  /** The search reply includes the user's rights in each branch. */
  permission?: Record<string, Record<string, unknown>>
  onPressAction: (kind: Visit, row: StudentSearchRow) => unknown
}

/**
 * The order here is the order in which the actions are handed to the card. Each kind must be one
 * that useVisit knows, and each right must be spelled as in the reply's permissions, or its action
 * is not found there.
 */
const ACTIONS = [
  { kind: 'notice', right: 'administrator_notice_history', icon: 'circleExclamationSolidIcon', label: 'notice' },
  { kind: 'student', right: 'student_student', icon: 'userSolidIcon', label: 'view' },
  { kind: 'fees', right: 'finance_fees', icon: 'indianRupeeSignSolidIcon', label: 'fees' },
] as const

export function StudentsSearchCard({ row, index, permission, onPressAction }: CardProps<StudentSearchRow, On>) {
  const say = useSay()
  // Whatever does not match 1 is shown as inactive, in both the red background and the status row.
  const isActive = sameId(row.status, 1)
  // A row of branch 2 reads permission[2]. Before that entry exists the lookup gives undefined
  // instead of throwing.
  const allowed = ACTIONS.filter(({ right }) => isSet(permission?.[row.branch_id]?.[right]))
  return (
    <Enter by="top" duration={500} index={index} step={100}>
      <InfoCard
        style={{ backgroundColor: addAlphaToHex(isActive ? COLORS.lightPrimary : COLORS.lightRed, 0.1) }}
        lead={<UserAvatar uri={row.profile_url?.replaceAll('&amp;', '&')} gender={row.gender} width={45} height={45} />}
        title={<CapitalisedTitle numberOfLines={1}>{row.full_name}</CapitalisedTitle>}
        subtitle={`[GR NO. : ${row.studentId || 'N/A'}]`}
        rows={[
          ['institute', row.branch?.branchName],
          ['section', row.section_name],
          ['batch', row.batch_detail?.name],
          [{ text: 'UUID.' }, row.unique_id],
          ['status', say(isActive ? 'active' : 'in_active')],
        ]}
        actions={allowed.map(({ kind, icon, label }) => ({ icon, label, onPress: () => onPressAction(kind, row) }))}
      />
    </Enter>
  )
}
