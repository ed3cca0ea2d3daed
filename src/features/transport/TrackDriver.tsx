/*
 * Shows the path a bus took on a chosen day and in a chosen direction, with the bars around the
 * map. The day and direction are state here; together with the route's id they form the request,
 * and a change to either gives a new one. The reply feeds the map as points and the bottom bar as
 * a distance. In any other mode there is no request, and a short notice takes the place of the day
 * and direction controls.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useEffect, useMemo, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useGetDriverRouteHistoryMutation, type BusRoute } from '@/api/endpoints/transport'
import { useLoad } from '@/api/useLoad'
import { wire } from '@/base/dates'
import type { Id } from '@/base/people'
import { say } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { AppText } from '@/ui/controls/AppText'
import { useDay } from '@/ui/hooks/useDay'
import { BottomInfoBar, TripDay, TopInfoBar, TripSwitch } from './InfoBars'
import { RouteMap } from './RouteMap'
import { toPosition, tripDistance } from './routes'

type Params = Pick<BusRoute, 'stops' | 'vehicle' | 'driver'> & { mode?: number; route_id?: Id; routeName?: string }

/**
 * The list of routes opens this screen with mode 2 for history, so both places have to use the
 * same number.
 */
const HISTORY = 2

export default function TrackDriver({ route }: StaticScreenProps<Params | undefined>) {
  const { mode, stops, vehicle, driver, route_id, routeName } = route.params ?? {}
  const { branch_id } = usePlace()
  const { top, bottom } = useSafeAreaInsets()
  const [date, setDate] = useDay()
  const [isPickup, setPickup] = useState(true)
  // Counts confirmed picks. Its value isn't shown; it only has to differ after each pick, as the
  // request itself stays equal when the same day is chosen twice.
  const [confirms, setConfirms] = useState(0)

  // Undefined means that nothing is requested, which is the case outside history mode or without a
  // route id. The direction goes out as 1 for pick-up and 2 for drop.
  const wanted =
    mode === HISTORY && route_id
      ? { branch_id, route_id, isPickup: isPickup ? (1 as const) : (2 as const), date: wire(date) }
      : undefined
  // Confirming the same day again reloads it.
  const { data, isLoading } = useLoad(useGetDriverRouteHistoryMutation(), wanted, { clearOn: confirms })
  // toPosition gives nothing for a point it can't place, and flatMap with an empty array drops it,
  // so the path holds usable points in the order of the reply.
  const path = useMemo(() => (data?.data ?? []).flatMap((point) => toPosition(point) ?? []), [data])
  // False while loading, so the toast waits for the outcome. It also means that a second empty day
  // turns the flag off and on again and shows the toast once more.
  const isMissing = !!wanted && !isLoading && !path.length
  useEffect(() => {
    if (isMissing) showToaster(say('transport.driver_history_not_found'), 'E')
  }, [isMissing])

  function chooseDate(picked: Date) {
    setDate(picked)
    setConfirms((count) => count + 1)
  }

  return (
    <View style={{ flex: 1, paddingTop: top, paddingBottom: bottom, backgroundColor: COLORS.white }}>
      <TopInfoBar vehicle={vehicle} driver={driver}>
        {mode === HISTORY ? (
          <>
            <TripDay date={date.toDate()} onChange={chooseDate} />
            <TripSwitch isPickup={isPickup} onToggle={() => setPickup(!isPickup)} />
          </>
        ) : (
          <AppText color={COLORS.muted}>Route is not Live Yet!</AppText>
        )}
      </TopInfoBar>
      <RouteMap stops={stops} path={path} />
      <BottomInfoBar routeName={routeName} distance={tripDistance(data?.data ?? [])} />
    </View>
  )
}
