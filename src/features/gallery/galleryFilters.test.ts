/*
 * Checks that `galleryQuery` empties the lists of the audience that isn't chosen, even when both
 * sections and employees are still picked.
 */
import { galleryQuery } from './galleryFilters'

test("the other audience's filters aren't sent", () => {
  const one = (value: number) => ({ value, label: '' })
  const chosen = { section: [one(1)], faculty: [one(11)] }
  expect(galleryQuery({ ...chosen, eventFor: one(3) })).toMatchObject({ eventFor: 3, sections: [], users_id: [11] })
  expect(galleryQuery({ ...chosen, eventFor: one(2) })).toMatchObject({ eventFor: 2, sections: [1], users_id: [] })
})
