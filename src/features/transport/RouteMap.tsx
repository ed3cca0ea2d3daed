/*
 * Puts a route's stops on a map and steers its camera. Stops become pins, and two effects move the
 * camera once the map reports that it is ready: one fits the pins, the other follows the bus. The
 * buttons call the same map handle directly. A live screen passes `bus` and a history screen
 * passes `path`, and the centre button uses that difference to choose its target.
 */
import { useEffect, useMemo, useRef, useState } from 'react'
import { View } from 'react-native'
import type { RouteStop } from '@/api/endpoints/transport'
import type { IconName } from '@/base/icons'
import { IMAGES } from '@/base/images'
import { useSay, type TextKey } from '@/base/texts/words'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import type { MapHandle, Point } from '@/device/map/geometry'
import { MapView } from '@/device/map/MapView'
import { IconButton } from '@/ui/controls/Touch'
import { toMapStops } from './routes'
import { StopMarker } from './StopMarker'
import type { Live } from './useBusPosition'

type Props = {
  stops?: RouteStop[] | null
  /** The camera waits this many milliseconds before it fits the stops. */
  fitDelay?: number
  /** The camera follows the bus. */
  bus?: Live['bus']
  /** The map of a past trip always has a path, even an empty one. */
  path?: Point[]
}

/** Shows a route's stops with its bus or its path, and the buttons to zoom and to centre. */
export function RouteMap({ stops, fitDelay = 0, bus, path }: Props) {
  const styles = useRouteMapStyle()
  const say = useSay()
  const map = useRef<MapHandle>(null)
  // Stops or a bus may arrive before the map can move its camera. Both effects depend on this
  // flag, so they run again when it turns true and nothing that came early is lost.
  const [isReady, setReady] = useState(false)
  // Kept by the identity of `stops`, because a new pins array makes the camera fit again. A caller
  // that builds a new array on every render would keep pulling the map away from where the user
  // moved it. Stops without a usable place are already left out by toMapStops.
  const pins = useMemo(
    () => toMapStops(stops).map((stop, at) => ({ key: String(at), at: stop.at, view: <StopMarker {...stop} /> })),
    [stops],
  )

  useEffect(() => {
    if (!isReady || !pins.length) return
    const timer = setTimeout(() => map.current?.fit(pins.map(({ at }) => at)), fitDelay)
    // A newer list cancels the fit that is still waiting. With a delay of 500, stops at 0 ms and
    // again at 200 ms give a single fit, at 700 ms.
    return () => clearTimeout(timer)
  }, [isReady, pins, fitDelay])

  useEffect(() => {
    if (isReady && bus) map.current?.follow(bus.at, bus.glide)
  }, [isReady, bus])

  // Centres on the bus, or else on the last point of the path. With neither, a live map falls back
  // to showing all the stops, while a map with an empty path stays where it is.
  function goToDriverCurrentPosition() {
    const last = bus?.at ?? path?.at(-1)
    if (last) map.current?.goTo(last)
    else if (!path && pins.length) map.current?.fit(pins.map(({ at }) => at))
  }

  // Gives the props that the three map buttons have in common; onPress is added at each use. The
  // hit area isn't enlarged, as the zoom buttons touch and would otherwise overlap.
  const button = (icon: IconName, label: TextKey) => ({
    icon,
    label: say(label),
    color: COLORS.black,
    hitSlop: 0,
    style: styles.button,
  })
  return (
    <View style={styles.fill}>
      <MapView
        ref={map}
        pins={pins}
        path={path}
        vehicle={bus && { ...bus, image: IMAGES.busImage, label: say('bus') }}
        onReady={() => setReady(true)}
      />
      <View style={styles.buttons}>
        <View style={styles.group}>
          <IconButton {...button('addSolidIcon', 'zoom_in')} onPress={() => map.current?.zoomBy(1)} />
          <IconButton {...button('minus', 'zoom_out')} onPress={() => map.current?.zoomBy(-1)} />
        </View>
        <View style={styles.group}>
          <IconButton {...button('locationArrow', 'centre_map')} onPress={goToDriverCurrentPosition} />
        </View>
      </View>
    </View>
  )
}

const useRouteMapStyle = makeStyle(({ colors }) => ({
  fill: { flex: 1 },
  buttons: { position: 'absolute', top: 12, right: 12, gap: 12 },
  group: { borderRadius: 8, backgroundColor: colors.white, ...SHADOW.shadow2 },
  button: { width: 42, height: 42, alignItems: 'center', justifyContent: 'center' },
}))
