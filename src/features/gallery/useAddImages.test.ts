/*
 * Checks the limits at their edges: an album may reach exactly 100 pictures, and one pick may hold
 * 20.
 */
import { refusalOf } from './useAddImages'

test.each([
  [20, 80, undefined],
  [20, 81, ['validations.max_uploadable_img', { count: 19 }]],
  [21, 80, ['validations.max_uploadable_img', { count: 20 }]],
  [21, 10, 'validations.at_a_time_20_images'],
])('%i pictures for an album of %i meet the refusal %j', (picked, held, refusal) => {
  expect(refusalOf(picked, held)).toEqual(refusal)
})
