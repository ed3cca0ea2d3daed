/*
 * Checks what two resource endpoints really send, by dispatching them against the demo school and
 * reading the recorded request.
 */
import { callDemoSchool } from '@/app/testing'
import { makeStore } from '@/session/store'
import resourcesApi from './resources'

test.each([
  ['all students', 2, {}],
  ['those who read it', 1, { read_status: '1' }],
  ['those who did not', 0, { read_status: '0' }],
  ['whoever there is', undefined, {}],
] as const)('a resource is asked with %s', async (_case, read_status, query) => {
  const school = await callDemoSchool()
  school.next({ path: 'notes/show', body: {} })
  await makeStore().dispatch(resourcesApi.endpoints.viewNewResource.initiate({ id: 5, read_status }))
  expect(school.requests[0]).toMatchObject({ method: 'POST', path: 'v1/api/notes/show/5' })
  // The id is expected in the path and in the query, where values are text. A status of 0 must
  // still be sent, while 2 and undefined leave the field out.
  expect(school.requests[0]!.query).toEqual({ id: '5', ...query })
})

test('a page of lesson plans is named in the query and in the body', async () => {
  const school = await callDemoSchool()
  school.next({ path: 'get-lesson-list', body: {} })
  await makeStore().dispatch(resourcesApi.endpoints.listLessonPlanning.initiate({ draw: 3, branch_id: 1 }))
  // `draw` stays in the body and is also copied to `page`.
  expect(school.requests[0]).toMatchObject({ query: { page: '3' }, body: { draw: 3, branch_id: 1 } })
})
