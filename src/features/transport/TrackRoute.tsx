/*
 * Follows a bus live on the map, for a student's family or an admin. The route is loaded first;
 * its stops go to the map and its driver's id to useBusPosition. Once there are stops, the
 * position is asked for, and a known position turns the bar green and hides the notice that the
 * route isn't live. The refresh button asks again, and gives way to a countdown while one is
 * running.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useEffect } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useLazyGetRoutesQuery, type BusRoute } from '@/api/endpoints/transport'
import { useLoad } from '@/api/useLoad'
import { capitalised, isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { usePlace } from '@/session/scope'
import { AppText } from '@/ui/controls/AppText'
import { IconButton } from '@/ui/controls/Touch'
import { TryAgain } from '@/ui/lists/TryAgain'
import { Countdown } from './Countdown'
import { RouteMap } from './RouteMap'
import { vehicleNumber } from './routes'
import { useBusPosition } from './useBusPosition'

/**
 * `data` is read just for the admin's chip, and `isPickup` just for the other one; the stops and
 * the driver's id come from the loaded route.
 */
type Params = {
  routeId?: Id
  isPickup?: boolean
  from?: 'student' | 'admin'
  data?: Pick<BusRoute, 'vehicle' | 'driver'>
}

const GROUNDS = { live: { bar: '#24963f', chip: '#38a053' }, still: { bar: '#ee3c33', chip: COLORS.toastError } }

/**
 * The key gives each route its own LiveMap, so a change of route starts again with a new load, bus
 * position and countdown instead of showing the former bus on the new stops.
 */
export default function TrackRoute({ route }: StaticScreenProps<Params | undefined>) {
  // A notification may lead to another route while this screen is open.
  return <LiveMap key={route.params?.routeId} {...route.params} />
}

function LiveMap({ routeId, isPickup = true, from = 'student', data }: Params) {
  const styles = useTrackRouteStyle()
  const say = useSay()
  const { branch_id } = usePlace()
  const { goBack } = useNavigation()
  const { top, bottom } = useSafeAreaInsets()

  const load = useLoad(useLazyGetRoutesQuery(), routeId ? { branch_id, route_id: routeId } : undefined)
  // A reply with a falsy status gives no stops, and then the position isn't asked for
  // automatically either.
  const stops = load.data?.status ? load.data.data?.stops : undefined
  // The driver's id is undefined until the route has loaded, which is why the first ask below
  // waits for the stops from that same reply.
  const { bus, ask, isCountingDown, endCountdown } = useBusPosition(routeId, load.data?.data?.driver?.id)
  // Reduced to a boolean so that a reloaded list of stops doesn't ask again by itself. The effect
  // still runs again when `ask` changes.
  const hasStops = !!stops?.length
  useEffect(() => {
    if (hasStops) void ask()
  }, [hasStops, ask])

  // The stop marked as home supplies the time in the chip. With no such stop, or with an empty
  // time, the chip shows 00:00.
  const home = stops?.find(({ stop }) => isSet(stop?.is_home))
  const trip = isPickup ? [home?.pickup_time || '00:00', 'Pick-Up'] : [home?.drop_time || '00:00', 'Drop']
  const vehicle = [vehicleNumber(data?.vehicle?.vehicle_no), capitalised(data?.vehicle?.vehicle_type)]
  // A home pickup at 07:30 gives "07:30 | Pick-Up". An admin sees the vehicle's number and type
  // instead; an empty part is dropped along with its separator, and when both are empty the chip
  // isn't drawn.
  const chip = (from === 'admin' ? vehicle : trip).filter(Boolean).join(' | ')
  // The bar's colour depends on whether a position is known, not on the route's own active flag.
  const ground = GROUNDS[bus ? 'live' : 'still']

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <View testID="status" style={[styles.bar, { backgroundColor: ground.bar }]}>
        <IconButton
          icon="chevronLeftSolidIcon"
          label={say('go_back')}
          color={COLORS.white}
          style={styles.button}
          onPress={goBack}
        />
        <View style={styles.middle}>
          {!bus && (
            <AppText fontWeight="medium" color={COLORS.white}>
              {say('transport.route_is_not_live')}
            </AppText>
          )}
          {!!chip && (
            <AppText size={12} color={COLORS.white} style={[styles.chip, { backgroundColor: ground.chip }]}>
              {chip}
            </AppText>
          )}
        </View>
        {isCountingDown ? (
          <Countdown onComplete={endCountdown} />
        ) : (
          <IconButton
            icon="refreshIcon"
            label={say('refresh')}
            color={COLORS.white}
            style={[styles.button, { backgroundColor: ground.chip }]}
            onPress={() => ask()}
          />
        )}
      </View>
      <RouteMap stops={stops} bus={bus} fitDelay={500} />
      {load.failed && <TryAgain load={load} />}
    </View>
  )
}

const useTrackRouteStyle = makeStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.white },
  // The height is fixed, so that the map doesn't jump when the route turns live.
  bar: { height: 72, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  middle: { flex: 1, alignItems: 'center', gap: 2 },
  chip: { paddingHorizontal: 14, paddingVertical: 6, borderRadius: 15, overflow: 'hidden' },
  button: { width: 36, height: 36, margin: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
}))
