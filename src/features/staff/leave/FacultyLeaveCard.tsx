/*
 * Draws one leave request, of a student or of an employee, for someone who may decide on it. The
 * kind picks the person, the extra row and the animation, while leaveButtons works out from the
 * row, the kind and the user's access which actions appear. The card changes nothing itself: a
 * press hands the id of the leave to a callback from the list.
 */
import { View } from 'react-native'
import type { LeaveRecord } from '@/api/endpoints/leave'
import { DATE_FORMAT, showDate } from '@/base/dates'
import type { Id } from '@/base/people'
import { useSay, type TextKey } from '@/base/texts/words'
import { ATTENDANCE_COLORS, COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { deleteAction, editAction } from '@/ui/cards/actions'
import { AttachmentLink } from '@/ui/cards/AttachmentLink'
import { Capitalised, CapitalisedTitle } from '@/ui/cards/Capitalised'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'
import { Initials } from '@/ui/cards/Initials'
import { LabelLine } from '@/ui/cards/LabelLine'
import { Stamp } from '@/ui/cards/Stamp'
import { Enter } from '@/ui/controls/Enter'
import type { CardProps } from '@/ui/lists/PagedList'
import { daysOf, durationOf, EMPLOYEE, LEAVE_KINDS, leaveButtons, STUDENT, type LeaveKind } from './leaveRules'

/**
 * Keyed by the status of the record. Object keys are text, so status 1 and '1' find the same
 * entry. The undefined in the type makes callers handle a status that is not listed.
 */
const STAMPS: Record<string, { label: TextKey; color: string } | undefined> = {
  0: { label: 'leave-module.pending', color: ATTENDANCE_COLORS.l.color },
  1: { label: 'leave-module.approved', color: ATTENDANCE_COLORS.p.color },
  2: { label: 'leave-module.rejected', color: ATTENDANCE_COLORS.a.color },
  3: { label: 'cancelled', color: ATTENDANCE_COLORS.a.color },
}

/**
 * What the list passes to each card besides the row. The callbacks get the id alone, so the
 * receiver has to look up anything else it needs.
 */
type On = { kind: LeaveKind } & Record<'approve' | 'reject' | 'edit' | 'remove', (id: Id) => void>

export function FacultyLeaveCard({ row, index, kind, approve, reject, edit, remove }: CardProps<LeaveRecord, On>) {
  const say = useSay()
  const access = useAccess()
  // The date format comes with the user's access, so it can differ between users.
  const { DT_FORMAT } = access
  // Approve and reject hang on the one flag decide and so appear together, while edit and delete
  // have a flag each.
  const may = leaveButtons(row, kind, access)
  // The field that holds the person depends on the kind, and it contains a list whose first entry
  // is used. A missing field or an empty list gives '', which keeps the title and the initials
  // working on text.
  const name = row[LEAVE_KINDS[kind].person]?.[0]?.full_name ?? ''
  // An unlisted status gives undefined, and the card is then drawn without a stamp.
  const stamp = STAMPS[row.status]
  // May be empty, so it is translated below only when there is something to translate.
  const duration = durationOf(row)
  const value = (text?: string | null) => <Capitalised>{text}</Capitalised>

  // The batch row belongs to students and the role row to employees, each only when filled. A
  // cancel reason is shown for students, with the time of the last update of the record as the
  // cancel date.
  return (
    <Enter by={kind === STUDENT ? 'bottom' : 'zoom'} index={index}>
      <InfoCard
        lead={<Initials names={[name]} />}
        title={<CapitalisedTitle>{name}</CapitalisedTitle>}
        rows={[
          kind === STUDENT && !!row.batch && ['batch', value(row.batch)],
          kind === EMPLOYEE && !!row.role && ['role', value(row.role)],
          ['leave_type', value(row.leave_type)],
          ['duration', value(duration && say(duration))],
          ['date', value(daysOf(row, DT_FORMAT))],
        ]}
        actions={[
          may.decide && { icon: 'check', label: 'approve', color: COLORS.green, onPress: () => approve(row.id) },
          may.decide && { icon: 'xmark', label: 'reject', color: COLORS.toastError, onPress: () => reject(row.id) },
          may.edit && editAction(() => edit(row.id)),
          may.delete && deleteAction(() => remove(row.id)),
        ]}
      >
        <IconLine icon="noteStickySolidIcon" text={row.detail} />
        {kind === STUDENT && !!row.cancel_reason && (
          <View>
            <LabelLine label="cancel_reason">{row.cancel_reason}</LabelLine>
            <LabelLine label="cancel_date">{showDate(row.updated_at, `${DT_FORMAT} ${DATE_FORMAT.HH_MM_A}`)}</LabelLine>
          </View>
        )}
        {!!row.file_attachment && <AttachmentLink url={row.file_attachment} />}
        {stamp && <Stamp {...stamp} />}
      </InfoCard>
    </Enter>
  )
}
