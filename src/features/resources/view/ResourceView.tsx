/*
 * Shows the details of one resource, choosing the page by who is looking. Staff who open a task
 * get the list of its students, while students, and staff with any other kind, get a single page.
 * That page loads the stored record, lays it over what the opening list already knew, and adds the
 * student's own status and remark where they apply.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { useViewNewResourceMutation } from '@/api/endpoints/resources'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { Badge } from '@/ui/cards/Badge'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { EmptyView } from '@/ui/controls/EmptyView'
import { useHeader } from '@/ui/hooks/useHeader'
import { PullPage } from '@/ui/lists/PullPage'
import { TryAgain } from '@/ui/lists/TryAgain'
import { isKind, isTaskKind } from '../kinds'
import { ResourceListingCard } from '../ResourceListingCard'
import { TaskStudents } from './TaskStudents'
import { asRecord, remarkOf, statusOf, type Mark, type OpeningItem } from './viewRules'

type Params = {
  id?: Id
  type?: string
  /**
   * What the opening list already held about the resource. It is missing when the screen is opened
   * by id and type alone, as from a push.
   */
  item?: OpeningItem
  from?: string
  date?: string
  onRefresh?: () => void
  onRefreshNotification?: () => void
}

export default function ResourceView({ route }: StaticScreenProps<Params | undefined>) {
  const { id, type, item, onRefresh } = route.params ?? {}
  const { isStudent } = useAuthState()
  // A push can bring another resource to the open screen, which must not inherit its ticks or its filter.
  if (!isStudent && isTaskKind(type))
    return <TaskStudents key={id} id={id} type={type} item={item} onRefresh={onRefresh} />
  return <ResourcePage id={id} type={type} item={item} isStudent={isStudent} />
}

function ResourcePage({ id, type, item, isStudent }: Params & { isStudent: boolean }) {
  const styles = useResourveViewStyle()
  const say = useSay()
  const { can } = useAccess()
  const place = usePlace()
  const { studentId } = useAuthState().user ?? {}
  // An unknown type gives no kind. The header then speaks of an attachment, no request is made and
  // the empty view is shown.
  const kind = isKind(type) ? type : undefined
  const name = say(kind ?? 'attachment')
  useHeader(['resources.details_of_resource', { type: name }])
  // A push can bring this page to a screen on which the list of students has hidden the header.
  const navigation = useNavigation()
  // A layout effect runs before the screen is painted, so the page isn't first seen without its
  // header.
  useLayoutEffect(() => navigation.setOptions({ headerShown: true }), [navigation])

  // Spreading `false` adds nothing, so `studentId` is sent for students alone. The `read_status`
  // is the same value with which TaskStudents starts.
  const wanted = id && kind ? { id, ...place, ...(isStudent && { studentId }), read_status: 2 as const } : undefined
  const load = useLoad(useViewNewResourceMutation(), wanted)
  const stored = load.data?.data
  // The stored fields come last and win over those of the opening item. If the load fails, the
  // item alone is still shown, with "Try again" below it.
  const shown = stored ? { ...(item && asRecord(item)), ...stored } : item && asRecord(item)
  // A student's request carries their own id, and the first entry is taken as theirs. It is
  // undefined when the reply has no entries, and the mark helpers are given that as it is.
  const own = stored?.students_notes_status?.[0]

  // This return must stay below the hooks, which React needs to run in the same order on each
  // render.
  if (!wanted) return <EmptyView actionName={{ text: name }} />
  // The status card needs all of these: a stored record, a student, a task kind and the access
  // right. A missing remark is labelled as pending here, whereas the staff's row invites them to
  // select one.
  return (
    <PullPage onPull={load.reload} style={styles.page} contentContainerStyle={styles.content}>
      {load.isLoading ? (
        <ActivityIndicator color={COLORS.primary} aria-label={say('loading')} />
      ) : (
        <>
          {shown && <ResourceListingCard item={shown} type={kind} from="view" />}
          {!stored && <TryAgain load={load} />}
        </>
      )}
      {stored && isStudent && isTaskKind(kind) && can('status_remarks_access') && (
        <Card style={styles.halves}>
          <Half title={say('status')} mark={statusOf(own)} />
          <Half title={say('remark.sub_remark')} mark={remarkOf(own, 'resources.pending')} />
        </Card>
      )}
    </PullPage>
  )
}

const Half = ({ title, mark }: { title: string; mark: Mark }) => (
  <View style={{ flex: 1, gap: 6 }}>
    <AppText fontWeight="medium">{title}</AppText>
    <Badge {...mark} />
  </View>
)

const useResourveViewStyle = makeStyle(({ colors }) => ({
  page: { backgroundColor: colors.mainBg },
  content: { padding: 16, gap: 12 },
  halves: { flexDirection: 'row' },
}))
