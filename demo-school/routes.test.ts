/*
 * Checks the shared helpers that page, narrow and date-filter rows, along with route gathering and
 * form reading. Most cases call a helper directly on one generated table of 25 rows, and one goes
 * through a whole school.
 */
import { readForm } from './forms'
import { make } from './people'
import { during, narrow, page } from './routes'
import { gather, makeSchool } from './school'

const request = { method: 'POST', path: '', query: {}, headers: {}, params: {} }
/**
 * Batch ids cycle through 0 to 4, and the dates repeat after 20 rows, so rows 1 and 21 share a
 * day.
 */
const rows = make(25, (i) => ({
  id: i + 1,
  name: `Row ${i + 1}`,
  batch: { id: i % 5 },
  date: `${10 + (i % 20)}-12-2026`,
}))

// "ROW 2" finds rows 2 and 20 to 25, hence 7. In the descending order, rows of batch 4 tie and
// keep their original order.
test.each([
  ['the last page', { start: 20, length: 10 }, [21, 22, 23, 24, 25], 25],
  ['a search', { search: { value: 'ROW 2', regex: false }, start: 0, length: 3 }, [2, 20, 21], 7],
  ['a search in the column', { columns: [{ data: 'name', search: { value: 'row 25' } }] }, [25], 1],
  ['an order', { order: [{ column: 0, dir: 'desc' }], columns: [{ data: 'batch.id' }], length: 3 }, [5, 10, 15], 25],
])('a paged list answers %s', (_case, body, ids, recordsFiltered) => {
  const reply = page(rows, { ...request, body })
  expect(reply).toMatchObject({ recordsTotal: 25, recordsFiltered })
  expect(reply.data.map(({ id }) => id)).toEqual(ids)
})

test.each([
  ['an id as text', { id: '7' }, [7]],
  ['records', { id: [{ id: 3 }, { id: 4 }] }, [3, 4]],
  ['a record in the row', { batch: 0, id: [1, 2] }, [1]],
  ['nothing', { id: null, batch: [] }, rows.map(({ id }) => id)],
])('rows are narrowed by %s', (_case, wanted, ids) => {
  expect(narrow(rows, wanted).map(({ id }) => id)).toEqual(ids)
})

test('a period includes both its days, however they are written', () => {
  // Rows 2 and 22 fall on the 11th, rows 3 and 23 on the 12th.
  expect(during(rows, 'date', '2026-12-11', '12-12-2026').map(({ id }) => id)).toEqual([2, 3, 22, 23])
})

test('the older API asks for no token', async () => {
  const reply = await makeSchool().answer({ ...request, path: 'api/batchlist', body: {} })
  expect(reply.status).toBe(200)
})

test('a route that two areas declare throws, whatever they call its parameter', () => {
  // Both keys reduce to `GET a/:`.
  expect(() => gather([{ 'GET a/:id': () => 1 }, { 'GET a/:name': () => 2 }])).toThrow('twice')
})

// An empty mark stays as an empty string, but an empty repeat of `image` does not displace the
// earlier value.
test.each([
  ['ids[]=1&ids[]=2', { ids: ['1', '2'] }],
  ['rows[0][id]=1&rows[0][tags][]=a&rows[1][id]=2', { rows: [{ id: '1', tags: ['a'] }, { id: '2' }] }],
  ['marks[1001]=7&marks[1002]=', { marks: { 1001: '7', 1002: '' } }],
  ['image=a&image=', { image: 'a' }],
])('the form %s is read into a record', (fields, record) => {
  expect(readForm([...new URLSearchParams(fields)])).toEqual(record)
})
