/*
 * Drags are checked in pixels: `dragFrame` moves a frame on a picture of 400 by 200, and
 * `toPixels` turns the result into left, top, width and height.
 */
import { dragFrame, toPixels, WHOLE, type Edge } from './cropFrame'

const SHOWN = { width: 400, height: 200 }
const MIDDLE = { left: 0.25, top: 0.25, right: 0.75, bottom: 0.75 }

// The middle frame starts as [100, 50, 200, 100]. In the crossing case the left edge stops at 300
// - 48 = 252 and the bottom at 50 + 48 = 98, which leaves 48 by 48.
test.each<[string, Edge[], number, number, number[]]>([
  ['a corner follows the finger', ['left', 'top'], 40, -20, [140, 30, 160, 120]],
  ['a side moves along one line only', ['right'], 50, 50, [100, 50, 250, 100]],
  ['a corner stops at the rim', ['right', 'bottom'], 900, 900, [100, 50, 300, 150]],
  ['a corner never crosses the opposite one', ['left', 'bottom'], 900, -900, [252, 50, 48, 48]],
  ['the whole frame keeps its size at the rim', ['left', 'top', 'right', 'bottom'], -900, 900, [0, 100, 200, 100]],
])('%s', (_case, held, x, y, expected) => {
  expect(Object.values(toPixels(dragFrame(MIDDLE, held, { x, y }, SHOWN), SHOWN))).toEqual(expected)
})

test('a picture thinner than a finger, or of one pixel, still gives something to keep', () => {
  // At a height of 10 the minimum of 48 points is cut to the frame's own height, so the top edge
  // cannot move.
  const frame = dragFrame(WHOLE, ['left', 'top'], { x: 900, y: 900 }, { width: 400, height: 10 })
  expect(frame.top).toBe(0)
  expect(toPixels(frame, { width: 1, height: 1 })).toEqual({ originX: 0, originY: 0, width: 1, height: 1 })
})
