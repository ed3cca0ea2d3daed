/*
 * Checks the transport rules with tables of inputs and results, without a screen. The first tests
 * cover what a route's data turns into: search words, vehicle numbers, distances and map stops.
 * The last one gives `liveStep` a state and a reply, then compares the state that comes back.
 */
import { searchName, toMapStops, tripDistance, vehicleNumber } from './routes'
import { liveStep, NOT_LIVE } from './useBusPosition'

test.each([
  ['East2', undefined, 'east 2'],
  ['NorthGate-3b', "JOSÉ D'SOUZA", 'north gate 3 b jose dsouza'],
  ['રૂટ 1', 'Ravi', 'રૂટ 1 ravi'],
])('the route %s of %s is searched as "%s"', (name, full_name, words) => {
  expect(searchName({ name, driver: { id: 1, full_name } })).toBe(words)
})

test.each([
  ['gj01-ab1234', 'GJ 01 AB 1234'],
  [null, ''],
])('the vehicle %s reads "%s"', (given, shown) => expect(vehicleNumber(given)).toBe(shown))

// `toBe` also checks the type. The text "3.0" stays, since the number 3 is not greater and so
// doesn't replace it, while "none" and null parse to NaN and drop out.
test.each([
  [['2.5', '10', '9.75'], '10'],
  [['none', '3.0', 3, null], '3.0'],
  [[], undefined],
])('of the distances %j the badge shows %s', (distances, shown) => {
  expect(tripDistance(distances.map((total_distance, id) => ({ id, latitude: 1, longitude: 1, total_distance })))).toBe(
    shown,
  )
})

test('only stops with a place on earth reach the map', () => {
  // A missing latitude parses to NaN, which fails the range check, and 230 lies beyond 90.
  const places = [
    { latitude: '23.5', longitude: 72 },
    {},
    { latitude: '', longitude: '72' },
    { latitude: 230, longitude: 72 },
    null,
  ]
  const stops = toMapStops(places.map((stop, stop_id) => ({ stop_id, stop })))
  expect(stops.map(({ at }) => at)).toEqual([{ latitude: 23.5, longitude: 72 }])
})

const point = (id: number, latitude = '23') => ({ id, latitude, longitude: '72', heading: '90' })
const live = (...coords: ReturnType<typeof point>[]) => ({ success: true, data: { is_live: 1, coords } })
const bus = { at: { latitude: 23, longitude: 72 }, heading: 90 }
const HELD = { index: 4, bus }

test.each([
  ['first points', NOT_LIVE, live(point(3, '22'), point(4)), HELD],
  ['later points', HELD, live(point(5)), { index: 5, bus: { ...bus, glide: 7000 } }],
  ['no points at first', NOT_LIVE, live(), NOT_LIVE],
  ['a point that is no place', HELD, live(point(5, 'north')), HELD],
  ['the end of the trip', HELD, { success: true, data: { is_live: false } }, NOT_LIVE],
  ['a failure', HELD, undefined, NOT_LIVE],
])('the live state after %s', (_case, state, reply, next) => {
  expect(liveStep(state, reply, state.index)).toEqual(next)
})
