/*
 * Pins the exact path strings of pies and the steps of axes, including values without a size.
 */
import { axisSteps, slicePaths } from './shapes'

test.each([
  ['nothing for zeros and what is no size', [0, NaN, null, -4], ['', '', '', '']],
  ['one slice as the whole circle', [0, '7'], ['', 'M0,0 L0,-1 A1,1 0 0 1 0,1 A1,1 0 0 1 0,-1 Z']],
  [
    'slices clockwise from the top',
    [2, 2],
    ['M0,0 L0,-1 A1,1 0 0 1 1,0 A1,1 0 0 1 0,1 Z', 'M0,0 L0,1 A1,1 0 0 1 -1,0 A1,1 0 0 1 0,-1 Z'],
  ],
])('a pie draws %s', (_case, values, paths) => expect(slicePaths(values)).toEqual(paths))

// For 30, a quarter is 7.5 and rounds up to 8, so the axis ends at 32, above the maximum.
test.each([
  [30, [32, 24, 16, 8, 0]],
  [1, [4, 3, 2, 1, 0]],
  [0, []],
])('an axis that reaches %d counts %j', (max, steps) => expect(axisSteps(max)).toEqual(steps))
