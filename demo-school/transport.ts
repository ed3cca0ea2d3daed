/*
 * Serves bus routes, a simulated live position, past trips and the daily meals. `makeRoutes`
 * expands the short `ROUTES` table into full rows with stops, vehicle and driver id, and the
 * handlers share those rows, so a change of driver shows in later answers. `wayOf` turns a route's
 * stops into a dense line of points, which feeds both the live position and the history. `shown`
 * swaps the driver id for the driver's details just before a route is sent.
 */
import dayjs from 'dayjs'
import { make, roles, type Student } from './people'
import { byId, DENIED, NOT_FOUND, type Call, type Routes, type School } from './routes'
import { settings } from '../settings'

const RIGHT = 'transport_route'
/**
 * The setting has to be two numbers, latitude first, with a comma between them.
 */
const [LATITUDE, LONGITUDE] = settings.MAP_CENTER.split(',').map(Number) as [number, number]

/** A place is a stop's name, and how many thousandths of a degree it lies north and east of the school. */
type Place = [name: string, north?: number, east?: number]

const SCHOOL: Place = ['School', 0, 0]
/**
 * `home` is an index into `places`, not a stop id; in both routes that have one it points at the
 * garden colony. A place without offsets gets no position.
 */
const ROUTES: { name: string; home?: number; places: Place[] }[] = [
  {
    name: 'RIVERSIDE morning',
    home: 2,
    places: [
      ['lake view', 12, -5],
      ['temple square', 9, 2],
      ['garden colony', 5.5, -3],
      ['new township'],
      ['city library', 3, 4],
      SCHOOL,
    ],
  },
  {
    name: 'Market road',
    home: 2,
    places: [SCHOOL, ['old market', 3, -6], ['garden colony', 5.5, -3], ['stadium', 10, 4]],
  },
  { name: 'East2', places: [SCHOOL, ['clock tower', -3, 4], ['railway crossing', -7, 8]] },
  { name: 'Hill road', places: [['water tank', -9, -6], ['post office', -4, -5], SCHOOL] },
]
/** The first route is always live, the third answers no positions, and the others are at rest. */
const [LIVE, LOST] = [1, 3]
const SECONDS_A_POINT = 5
const POINTS_A_LEG = 12

/**
 * The dishes run from Monday to Saturday, so both lists need six entries.
 */
const MEALS = {
  breakfast: [
    'poha and milk',
    'idli with chutney',
    'thepla and curd',
    'upma and a banana',
    'dhokla',
    'vegetable sandwich',
  ],
  lunch: [
    'dal, rice and roti',
    'rajma and rice',
    'khichdi and kadhi',
    'chole and puri',
    'pulao with raita',
    'pav bhaji',
  ],
}

function makeRoutes(school: School) {
  const driverRole = roles.find(({ role }) => role === 'ROLE_DRIVER')!.id
  const drivers = school.staff.filter(({ role_id }) => role_id === driverRole)
  return ROUTES.map(({ name, home, places }, i) => ({
    id: i + 1,
    name,
    is_active_route: Number(i + 1 === LIVE),
    driver_id: i < 3 ? drivers[i]?.id : undefined,
    vehicle: { vehicle_no: `gj01-ab${1234 + 1111 * i}`, vehicle_type: i % 2 ? 'van' : 'BUS', reg_no: `rg${2021 + i}` },
    attendant:
      i === 1
        ? null
        : { name: 'Meena Rathod', contact_no_1: '9876500011', whatsapp_no: null, current_address: '4 Station Road' },
    stops: places.map(([name, north, east], at) => ({
      stop_id: 10 * (i + 1) + at,
      order_no: at + 1,
      name,
      pickup_time: `07:${10 + 5 * at} AM`,
      drop_time: `02:${10 + 5 * at} PM`,
      stop: {
        name,
        latitude: north === undefined ? null : (LATITUDE + north / 1000).toFixed(6),
        longitude: east === undefined ? null : (LONGITUDE + east / 1000).toFixed(6),
        is_home: Number(at === home),
        is_default: Number(name === SCHOOL[0]),
      },
    })),
  }))
}
type Route = ReturnType<typeof makeRoutes>[number]

/** Gives the points from stop to stop. With `bend` the path swerves between the stops. */
function wayOf({ stops }: Route, bend = 0) {
  // Stops without a position are skipped, so the path runs straight from the stop before to the
  // stop after. Fewer than two located stops give an empty path.
  const places = stops
    .filter(({ stop }) => stop.latitude)
    .map(({ stop }) => [Number(stop.latitude), Number(stop.longitude)] as const)
  return places.slice(1).flatMap(([latitude, longitude], leg) => {
    // `places[leg]` is the stop before this one, because the loop starts from the second place.
    const [north, east] = [latitude - places[leg]![0], longitude - places[leg]![1]]
    return make(POINTS_A_LEG + 1, (step) => {
      // The share of the leg still to go: 1 at the previous stop, 0.5 halfway and 0 at this stop.
      // The sine of the bend is practically 0 at both ends, so a swerving path still meets the
      // stops.
      const left = 1 - step / POINTS_A_LEG
      return {
        latitude: (latitude - north * left + bend * Math.sin(Math.PI * left)).toFixed(6),
        longitude: (longitude - east * left).toFixed(6),
        heading: Math.round((Math.atan2(east, north) * 180) / Math.PI + 360) % 360,
        speed: '22.5',
      }
    }).slice(leg ? 1 : 0)
  })
}

export function transport(school: School): Routes {
  const routes = school.book(makeRoutes)

  function shown({ driver_id, ...route }: Route) {
    const person = byId(school.staff, driver_id)
    const driver = person && {
      id: person.id,
      full_name: person.full_name,
      phone_number: person.phone,
      whatsup_number: person.phone,
      current_address: '12 Mill Street',
    }
    return { ...route, driver: driver ?? null }
  }

  // Routes without a `home` have no such stop, so they answer null.
  function standOf({ stops }: Route) {
    const home = stops.find(({ stop }) => stop.is_home)
    return home ? { id: home.stop_id, name: home.name } : null
  }

  // Finds the route by the id in the body, including for the path that ends in `:id`. The lookup
  // comes first, so an unknown route is answered before a right is checked.
  const ofRoute = (answer: (route: Route, call: Call) => unknown) => (call: Call) => {
    const route = byId(routes, call.body.route_id)
    return route ? answer(route, call) : NOT_FOUND
  }

  return {
    'POST v1/api/student-transport': (call) => {
      if (call.person!.kind !== 'student') return DENIED
      // The second child of "family" has no pickup route.
      const [pickup, drop] =
        (school.caller(call) as Student).id === 1013 ? [undefined, routes[2]!] : [routes[0]!, routes[1]!]
      const data = {
        transport_mode: pickup ? 'two way' : 'one way',
        fare: pickup ? '500' : '300',
        pickup_route: pickup ? shown(pickup) : {},
        pickup_stand: pickup ? standOf(pickup) : null,
        drop_route: shown(drop),
        drop_stand: standOf(drop),
      }
      return { status: true, data }
    },
    'POST v1/api/list-of-routes': (call) =>
      school.may(call, RIGHT) ? { status: true, data: routes.map(shown) } : DENIED,
    'POST v1/api/route/show/:id': ofRoute((route) => ({ status: true, data: shown(route) })),
    'POST v1/api/update-routes-driver': ofRoute((route, call) => {
      if (!school.may(call, RIGHT, 'update')) return DENIED
      const driver = byId(school.staff, call.body.driver_id)
      if (!driver) return { success: false, message: 'There is no such driver' }
      route.driver_id = driver.id
      return { success: true, message: 'Driver Updated Successfully' }
    }),
    'POST v1/api/location-list': ofRoute((route, { body }) => {
      if (route.id !== LIVE)
        return route.id === LOST ? { success: false } : { success: true, data: { is_live: false, coords: [] } }
      const way = wayOf(route)
      // Counts five-second ticks since the epoch, so point ids keep rising without stored state.
      // Clients send the last id they got as `index`: if that is `now - 1`, one point comes back,
      // and if it is `now`, none. The remainder starts the path again after its last point, every
      // 245 seconds for 49 points.
      const now = Math.floor(Date.now() / 1000 / SECONDS_A_POINT)
      const coords = [now - 2, now - 1, now]
        .filter((id) => id > (body.index ?? 0))
        .map((id) => ({ id, ...way[id % way.length] }))
      return { success: true, data: { is_live: true, coords } }
    }),
    'POST v1/api/routes-history': ofRoute((route, call) => {
      if (!school.may(call, RIGHT)) return DENIED
      const { date, isPickup } = call.body
      // There are no trips on Sundays, so the list is empty rather than an error.
      if (dayjs(date).day() === 0) return { status: true, data: [] }
      // The trip back is the path reversed with a slight swerve, so the two don't lie on top of
      // each other. Only the number 1 counts as a pickup; the text '1' gives the trip back.
      const way = isPickup === 1 ? wayOf(route) : wayOf(route, 0.0012).reverse()
      const step = isPickup === 1 ? 0.06 : 0.07
      // The distance grows evenly by point: at 0.06 a point, the 49th shows 2.88.
      return {
        status: true,
        data: way.map((point, at) => ({ id: at + 1, ...point, total_distance: (at * step).toFixed(2) })),
      }
    }),

    'POST v1/api/date-wise-meal-datatable': ({ body }) => {
      // Monday is 1, so it reads index 0. Sunday is 0 and would read index -1, which is why its
      // result is replaced by an empty list.
      const weekday = dayjs(body.date).day()
      const meals = Object.entries(MEALS).map(([meal_type, dishes]) => ({
        meal: { meal_type, meal_description: dishes[weekday - 1] },
      }))
      return { data: weekday ? meals : [] }
    },
  }
}
