/*
 * Draws one bus route in the list of routes: its name, number of stops, driver, and a badge when
 * the route is active. The card holds no state and doesn't navigate. Its buttons hand the whole
 * row to the callbacks that the list passes in, so what a press does is decided by the screen that
 * owns the list.
 */
import { View } from 'react-native'
import type { BusRoute } from '@/api/endpoints/transport'
import { capitalised, isSet } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { Badge } from '@/ui/cards/Badge'
import { InfoCard } from '@/ui/cards/InfoCard'
import { TintedButtons } from '@/ui/cards/TintedButtons'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import type { CardProps } from '@/ui/lists/PagedList'

/**
 * These keys have to match the names in the `on` object that the list screen gets, since the card
 * receives them as props.
 */
type On = Record<'openLive' | 'openHistory' | 'openPicker', (route: BusRoute) => void>

/**
 * Stops that are null or absent count as 0, so the subtitle always has a number.
 */
export function RouteCard({ row, index, openLive, openHistory, openPicker }: CardProps<BusRoute, On>) {
  const styles = useRouteCardStyle()
  const say = useSay()
  // Without the admin role the last two entries of the button list are false, which leaves the
  // live button as the one action. This hides buttons and nothing more; the callbacks don't check
  // the role again.
  const { hasAdminRole } = useAccess()
  return (
    <Enter by="right" index={index}>
      <InfoCard
        lead={<AppIcon name="route" size={24} color={COLORS.primary} />}
        title={capitalised(row.name)}
        subtitle={
          <View style={styles.stops}>
            <AppIcon name="locationDot" size={12} color={COLORS.muted} />
            <AppText size={13} color={COLORS.muted}>{`${row.stops?.length ?? 0} ${say('transport.stops')}`}</AppText>
          </View>
        }
        badge={isSet(row.is_active_route) && <Badge label="transport.live" tint={COLORS.green} />}
      >
        <AppText color={COLORS.label}>{`${say('transport.driver')} : ${capitalised(row.driver?.full_name)}`}</AppText>
        <TintedButtons
          buttons={[
            { label: 'transport.live', tint: COLORS.toastSuccess, onPress: () => openLive(row) },
            hasAdminRole && { label: 'transport.history', tint: COLORS.toastError, onPress: () => openHistory(row) },
            hasAdminRole && { label: 'transport.change', tint: COLORS.markerYellow, onPress: () => openPicker(row) },
          ]}
        />
      </InfoCard>
    </Enter>
  )
}

const useRouteCardStyle = makeStyle(() => ({ stops: { flexDirection: 'row', alignItems: 'center', gap: 6 } }))
