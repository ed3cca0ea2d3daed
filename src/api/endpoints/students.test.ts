/*
 * Checks that `manageStudentsList` drops the `password` of a student row and leaves the other
 * fields alone.
 */
import { callDemoSchool } from '@/app/testing'
import { makeStore } from '@/session/store'
import studentsApi from './students'

test('the student list comes without passwords', async () => {
  const school = await callDemoSchool()
  // Serves as both the base of the server's row and the expected result.
  const row = { id: 7, full_name: 'Asha Shah', username: 'asha' }
  school.next({ path: 'student-list', body: { data: { original: { data: [{ ...row, password: 'x' }] } } } })
  const { data } = await makeStore().dispatch(studentsApi.endpoints.manageStudentsList.initiate({ custom_search: {} }))
  expect(data).toEqual({ data: { original: { data: [row] } } })
})
