/*
 * Lists the students who got one attachment, with a badge for whether each has submitted, and
 * opens a student's files on a press. The whole list is loaded once for the id in the route and
 * then searched by full name. The row already carries its attachments, so they are passed on
 * through navigation and not fetched again.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useStudentAttachmentListMutation, type StudentSubmission } from '@/api/endpoints/resources'
import { sameId } from '@/base/format'
import type { FromNotification } from '@/base/notificationRoutes'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { SUBMISSION_STATUS } from '@/base/tables'
import { COLORS } from '@/base/theme'
import { usePlace } from '@/session/scope'
import { Badge } from '@/ui/cards/Badge'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'

type Props = StaticScreenProps<({ id?: Id } & FromNotification) | undefined>

export default function ViewAttachmentDetails({ route }: Props) {
  // The params may be missing altogether. Without an id no request is made and the status is
  // forced to "ready", which lets the empty view appear instead of an endless wait.
  const { id } = route.params ?? {}
  const { branch_id } = usePlace()
  const list = useWholeList({
    call: useStudentAttachmentListMutation(),
    body: id ? { id, branch_id } : undefined,
    read: (reply) => reply.data,
    find: { by: (row) => row.full_name, trim: false, dropOnLoad: true },
  })
  // The empty view says that nobody got the resource, so a search without a match doesn't show it.
  const status = !id ? 'ready' : list.status === 'ready' && list.all.length ? 'idle' : list.status

  // `status` replaces the list's own. With 30 students loaded and a search that matches none, it
  // is "idle", so the empty view stays away. With no students loaded it stays "ready".
  return (
    <ListScreen
      title="attach_data"
      placeholder="search_student_here"
      list={{ ...list, status }}
      card={StudentResourceCard}
      empty="attach_data"
    />
  )
}

function StudentResourceCard({ row, index }: CardProps<StudentSubmission>) {
  const { navigate } = useNavigation()
  // A status of 1 means submitted. The result also serves as an index into the badge table: false
  // becomes 0 and true becomes 1.
  const isDone = sameId(row.submission_status, 1)
  return (
    <Enter by="left" duration={400} index={index}>
      <InfoCard
        title={
          <AppText fontWeight="medium" textTransform="capitalize" style={{ marginBottom: 4 }}>
            {row.full_name}
          </AppText>
        }
        subtitle={
          <Badge label={isDone ? 'completed' : 'remaining'} tint={SUBMISSION_STATUS[Number(isDone)]?.labelColor} />
        }
        badge={<AppIcon name="chevronRightSolidIcon" size={16} color={COLORS.primary} />}
        onPress={() => navigate(ROUTES.studentAttachment, { attachments: row.attachments ?? [] })}
      />
    </Enter>
  )
}
