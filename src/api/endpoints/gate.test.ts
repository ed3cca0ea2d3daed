import { callDemoSchool } from '@/app/testing'
import { makeStore } from '@/session/store'
import gateApi from './gate'

test("the visitor form's options are keyed by the index of their group", async () => {
  const school = await callDemoSchool()
  const data = { category: { 3: 'Parent', 1: 'Vendor' }, floor: null, purpose: { 2: 'Meeting' } }
  school.next({ path: 'visitors-drowpdown-details', body: { data } })
  const { data: choices } = await makeStore().dispatch(
    gateApi.endpoints.visitorDropdownDetails.initiate({}, { subscribe: false }),
  )
  expect(choices).toEqual({
    0: [
      { value: '1', label: 'Vendor' },
      { value: '3', label: 'Parent' },
    ],
    1: [],
    2: [{ value: '2', label: 'Meeting' }],
  })
})
