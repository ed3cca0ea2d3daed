import type { BusRoute, LivePosition, RouteStop } from '@/api/endpoints/transport'
import type { Figure } from '@/api/replies'
import { isSet, sameId } from '@/base/format'
import type { Point } from '@/device/map/geometry'

const figure = (value: Figure | null | undefined) => parseFloat(String(value))

/** Gives a point for the map, or undefined. A place that was never filled in may also be stored as 0, 0. */
export function toPosition(place?: { latitude?: Figure | null; longitude?: Figure | null } | null): Point | undefined {
  const [latitude, longitude] = [figure(place?.latitude), figure(place?.longitude)]
  const isOnEarth = Math.abs(latitude) < 90 && Math.abs(longitude) <= 180
  return isOnEarth && (latitude || longitude) ? { latitude, longitude } : undefined
}

export type MapStop = { at: Point; title?: string; stopNo?: Figure; isHome: boolean; isSchool: boolean }

export const toMapStops = (stops?: RouteStop[] | null): MapStop[] =>
  (stops ?? []).flatMap(({ stop, order_no }) => {
    const at = toPosition(stop)
    const isSchool = stop?.is_default === true || sameId(stop?.is_default, 1)
    return at ? { at, title: stop?.name, stopNo: order_no, isHome: isSet(stop?.is_home), isSchool } : []
  })

/** A trip's distance is the largest one among its points, as it was sent. */
export const tripDistance = (points: LivePosition[]) =>
  points
    .map(({ total_distance }) => total_distance)
    .filter((distance) => Number.isFinite(figure(distance)))
    .reduce<Figure | null | undefined>(
      (most, next) => (most == null || figure(next) > figure(most) ? next : most),
      undefined,
    )

/** "gj01-ab1234" gives "GJ 01 AB 1234". */
export const vehicleNumber = (text?: string | null) =>
  String(text ?? '')
    .toUpperCase()
    .match(/[A-Z]+|\d+/g)
    ?.join(' ') ?? ''

/** Gives the names of a route and its driver as plain words in lower case. */
export const searchName = ({ name, driver }: Pick<BusRoute, 'name' | 'driver'>) =>
  `${name ?? ''} ${driver?.full_name ?? ''}`
    .normalize('NFD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .replace(/([a-z])(?=[A-Z])|([a-zA-Z])(?=\d)|(\d)(?=[a-zA-Z])/g, '$& ')
    .replace(/[\s!-/:-@[-`{-~]+/g, ' ')
    .trim()
    .toLowerCase()
