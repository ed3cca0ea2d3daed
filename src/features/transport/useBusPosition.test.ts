/*
 * Checks how `liveStep` turns a held state and a reply into the next state, from the first points
 * to a failure.
 */
import { liveStep, NOT_LIVE } from './useBusPosition'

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
  // Passing the state's own index means that no other reply came in between. `toEqual` ignores the
  // undefined `glide` of a first point.
  expect(liveStep(state, reply, state.index)).toEqual(next)
})
