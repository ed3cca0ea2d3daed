/*
 * Pins down how raw route data is turned into search text, vehicle numbers, distances and map
 * positions.
 */
import { searchName, toMapStops, tripDistance, vehicleNumber } from './routes'

// Digits are split from letters, accents and apostrophes go, and other scripts stay as they are. A
// driver without a name adds no word, not even a space.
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

// The largest distance wins by value, not as text, where '9.75' would beat '10'. Unreadable
// entries are skipped, and of two equal ones the first is returned in its own form: '3.0', not 3.
test.each([
  [['2.5', '10', '9.75'], '10'],
  [['none', '3.0', 3, null], '3.0'],
  [[], undefined],
])('of the distances %j the badge shows %s', (distances, shown) => {
  expect(tripDistance(distances.map((total_distance, id) => ({ id, latitude: 1, longitude: 1, total_distance })))).toBe(
    shown,
  )
})

// An empty latitude must not pass as 0, and 230 is beyond the limit of 90 degrees. Text that reads
// as a number is converted.
test('only stops with a place on earth reach the map', () => {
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
