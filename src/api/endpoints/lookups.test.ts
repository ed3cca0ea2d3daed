/*
 * Checks how the lookup endpoints reshape the server's replies. Each case sets up one reply, runs
 * the endpoint by name through a new store and compares the resulting data with the expected rows.
 */
import { callDemoSchool } from '@/app/testing'
import { makeStore } from '@/session/store'
import lookupsApi from './lookups'

const asha = { studentId: 7, firstName: 'Asha', middleName: '', lastName: 'Shah' }
const ravi = { studentId: 9, firstName: 'Ravi', middleName: 'Kiran', lastName: 'Patel' }
/**
 * The reader keeps the fields of the reply and adds `id` and `name`, so the expected rows are
 * spread from the same objects that the replies use.
 */
const students = [
  { ...asha, id: 7, name: 'Asha Shah' },
  { ...ravi, id: 9, name: 'Ravi Kiran Patel' },
]

test.each([
  ['every student of a list', 'fetchStuListByBatch', [asha, ravi], students],
  ['the students of a map, and nothing else', 'fetchStuListByBatch', { status: true, 0: asha, 1: ravi }, students],
  [
    'roles in the order of their ids',
    'roleList',
    { data: { 12: 'Driver', 4: 'Warden' } },
    {
      data: [
        { role_id: '4', role_name: 'Warden', value: '4', label: 'Warden' },
        { role_id: '12', role_name: 'Driver', value: '12', label: 'Driver' },
      ],
    },
  ],
  [
    'classes with their subjects',
    'getClassList',
    { status: true, data: [{ id: 1, name: 'Std 5', subject_list: [{ id: 3, name: 'Maths' }] }] },
    {
      data: [
        {
          id: 1,
          name: 'Std 5',
          value: 1,
          label: 'Std 5',
          subject_list: [{ id: 3, name: 'Maths', value: 3, label: 'Maths' }],
        },
      ],
    },
  ],
] as const)('lookups give %s', async (_case, endpoint, body, expected) => {
  const school = await callDemoSchool()
  // The reply has to be in place before the dispatch below, which starts the request.
  school.next({ path: '', body })
  // The endpoints take different arguments, so their `initiate` functions share no call signature
  // that accepts `{}`. The cast lets one table drive them all.
  const { initiate } = lookupsApi.endpoints[endpoint] as any
  const { data } = await makeStore().dispatch(initiate({}))
  expect(data).toEqual(expected)
})
