/*
 * Checks how `albumGroups` orders and splits the albums of several months.
 */
import { albumGroups } from './albums'

test('the slider albums of all months come first, then the newest month, and an unreadable one last', () => {
  const albums = (...names: string[]) => names.map((eventName, id) => ({ id, eventName }))
  const groups = albumGroups({
    Sometime: albums('Old'),
    'December-2024': albums('Mobile Slider', 'Carols'),
    'January-2025': albums('Kites'),
    'March-2025': albums('Mobile Slider'),
    'Feb-2025': albums('Fair'),
  })
  // March held only a slider album, so its emptied group is dropped, while December keeps one of
  // its two.
  expect(groups.map(({ title, albums }) => [title, albums.length])).toEqual([
    [undefined, 2],
    ['Feb-2025', 1],
    ['January-2025', 1],
    ['December-2024', 1],
    ['Sometime', 1],
  ])
})
