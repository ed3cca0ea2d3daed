/*
 * Shows a student's transport: the mode and fare on top, and below them the route in one or both
 * directions. The record is loaded once for the signed-in user and passed whole to RoutePanel,
 * which picks its half by `isPickup`. Tabs appear only when both directions are given. Loading,
 * failure and an empty record each return early, so the code after them can rely on `details`.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { View } from 'react-native'
import { useGetTransportMutation } from '@/api/endpoints/transport'
import { useLoad } from '@/api/useLoad'
import type { FromNotification } from '@/base/notificationRoutes'
import { COLORS, makeStyle } from '@/base/theme'
import { useAuthState } from '@/session/useAuthState'
import { AppText } from '@/ui/controls/AppText'
import { EmptyView } from '@/ui/controls/EmptyView'
import { TabPages } from '@/ui/controls/TabPages'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import { RoutePanel } from './RoutePanel'

type Props = StaticScreenProps<{ metaData?: FromNotification } | undefined>

/** The school sends an absent record as null, `{}` or `[]`. */
const isGiven = <Data extends object>(record?: Data | null): record is Data => Object.keys(record ?? {}).length > 0

/**
 * The hooks all come before the early returns, as React needs them to run in the same order on
 * every render. The props aren't read.
 */
export default function TransportTracker(_props: Props) {
  const styles = useTransportTrackerStyle()
  const { userId } = useAuthState()
  useHeader('transport_tracker')
  const load = useLoad(useGetTransportMutation(), { student_id: userId })
  const details = load.data?.data

  if (load.isLoading) return null
  if (load.failed) return <TryAgain load={load} isAlone />
  // Optional chaining wouldn't be enough here: `{}` and `[]` are truthy, yet they hold no record
  // and have to end in the empty view.
  if (!isGiven(details)) return <EmptyView actionName="records" />

  // With one direction this flag also picks the panel: a pickup route alone shows the pickup side,
  // and otherwise the drop side is shown. When neither is given, the drop panel is drawn with
  // blank fields.
  const hasPickup = isGiven(details.pickup_route)
  return (
    <View style={styles.screen}>
      <View style={styles.summary}>
        <AppText size={16} fontWeight="medium" color={COLORS.primary} textTransform="capitalize" style={styles.mode}>
          {details.transport_mode}
        </AppText>
        <AppText size={16} fontWeight="medium" color={COLORS.black}>{`₹${details.fare ?? ''}`}</AppText>
      </View>
      {hasPickup && isGiven(details.drop_route) ? (
        <TabPages
          tabs={[
            { title: 'pickup_route', page: <RoutePanel details={details} isPickup /> },
            { title: 'drop_route', page: <RoutePanel details={details} isPickup={false} /> },
          ]}
        />
      ) : (
        <RoutePanel details={details} isPickup={hasPickup} />
      )}
    </View>
  )
}

const useTransportTrackerStyle = makeStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.mainBg },
  summary: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 12, backgroundColor: colors.white },
  mode: { flex: 1 },
}))
