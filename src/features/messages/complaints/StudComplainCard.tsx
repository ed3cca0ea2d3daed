/*
 * Draws one concern in the list: its status, the action icons, title, priority, description and
 * attachment, and then who raised it and whom it is about. The card changes nothing itself.
 * Presses go to the handlers from ComplainList, which get the id, or the whole row for a status
 * change because the question needs the current status. The viewer's role and rights decide
 * whether the badge can be pressed and which source the name of the writer comes from.
 */
import { View } from 'react-native'
import type { ComplainRecord } from '@/api/endpoints/messages'
import { getFullName } from '@/base/format'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { deleteAction, editAction, viewAction } from '@/ui/cards/actions'
import { Capitalised } from '@/ui/cards/Capitalised'
import { Card } from '@/ui/cards/Card'
import { IconRow } from '@/ui/cards/IconRow'
import { Initials } from '@/ui/cards/Initials'
import { LabelBox } from '@/ui/cards/LabelBox'
import { LabelRows } from '@/ui/cards/LabelRows'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import type { CardProps } from '@/ui/lists/PagedList'
import { statusRights } from './complaints'
import { ComplainAttachment, Priority, raisedAt, StatusBadge, Value } from './pieces'

/**
 * A missing handler also removes its icon from the card. StudentComplain passes both, and Complain
 * passes neither.
 */
export type OwnActions = { edit?: (id: Id) => void; remove?: (id: Id) => void }
type On = OwnActions & { moveToThread: (id: Id) => void; updateStatus: (row: ComplainRecord) => void }

export function StudComplainCard({
  row,
  index,
  moveToThread,
  updateStatus,
  edit,
  remove,
}: CardProps<ComplainRecord, On>) {
  const styles = useStudComplainCardStyle()
  const say = useSay()
  const { can, DT_FORMAT } = useAccess()
  const { user, isStudent } = useAuthState()
  // For staff both flags follow the complainStatus right. For a student the status decides: at 2
  // the badge can't be pressed, and at 3 it can and shows the pen. A status outside 1 to 4 can be
  // pressed but has no pen.
  const { canPress, hasPen } = statusRights(row, isStudent, can('complainStatus'))
  const by = row.created_by_student
  // A student's own name is taken from the session and not from the row. Each part has a second
  // field to fall back on, and the same pair serves both the initials and the full name.
  const names = isStudent
    ? [user?.firstName ?? user?.stuFirstName, user?.lastName ?? user?.stuLastName]
    : [by?.first_name, by?.last_name]
  // The fallback gives split a string to work on even when the row has no such user. A name like
  // 'Ann Lee' becomes ['Ann', 'Lee'] for the initials.
  const employee = row.complain_for_user?.full_name ?? ''
  const raised = raisedAt(row, DT_FORMAT)

  // This is called as a plain function. Used as a component it would be a new type on every
  // render, and React would mount both lines afresh each time.
  const person = (initials: typeof names, name: string | undefined, role: string) => (
    <View style={styles.line}>
      <Initials names={initials} />
      <View style={styles.grow}>
        <Value numberOfLines={1}>{name}</Value>
        <AppText size={12} color={COLORS.muted}>
          {role}
        </AppText>
      </View>
    </View>
  )

  // The icon list may hold undefined in place of an action, since edit and remove are tested right
  // inside it.
  return (
    <Enter by="left" index={index}>
      <Card>
        <View style={styles.head}>
          <StatusBadge complain={row} hasPen={hasPen} onPress={canPress ? () => updateStatus(row) : undefined} />
          <IconRow
            actions={[
              viewAction(() => moveToThread(row.id)),
              edit && editAction(() => edit(row.id)),
              remove && deleteAction(() => remove(row.id)),
            ]}
          />
        </View>
        <LabelRows
          rows={[
            ['title', <Capitalised key="title">{row.title}</Capitalised>],
            ['complain.priority', <Priority key="priority" complain={row} />],
          ]}
        />
        <LabelBox label="description">
          <AppText color={COLORS.label} textTransform="capitalize">
            {row.description}
          </AppText>
        </LabelBox>
        <ComplainAttachment complain={row} />
        <View style={styles.line}>
          <View style={styles.turned}>
            <AppIcon name="switchIcon" size={16} color={COLORS.muted} />
          </View>
          <View style={styles.people}>
            {person(
              names,
              isStudent ? getFullName(...names) : by?.full_name,
              `${say('complain.complain_by')} ${raised && `(${raised})`}`,
            )}
            {person(employee.split(' '), employee, say('complain.complain_to'))}
          </View>
        </View>
      </Card>
    </Enter>
  )
}

const useStudComplainCardStyle = makeStyle(() => ({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: -6, marginRight: -8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grow: { flex: 1 },
  people: { flex: 1, gap: 8 },
  turned: { transform: [{ rotate: '90deg' }] },
}))
