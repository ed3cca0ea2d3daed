/*
 * Sends the same odd reply to every registered endpoint and collects the names of those that fail
 * on it. This guards the code that reshapes replies, which must cope with a missing list or an
 * unexpected type.
 */
import { readdirSync } from 'node:fs'
import { callDemoSchool } from '@/app/testing'
import { makeStore } from '@/session/store'
import { isRefusal } from './call'
import { rootApi } from './rootApi'

const areas = readdirSync(`${__dirname}/endpoints`).filter((file) => !file.includes('.test.'))

test.each([
  ['a text', 'Hello'],
  ['a list', []],
  ['no data', { data: null }],
  ['data of another shape', { data: { rows: 1 } }],
  ['a refusal, which it passes on,', { status: false, message: 'Today is a holiday' }],
])('every endpoint copes with %s as its reply', async (_case, body) => {
  // Importing an area injects its endpoints into `rootApi`, so the loop below would miss any area
  // that isn't loaded first.
  await Promise.all(areas.map((area) => import(`./endpoints/${area}`)))
  const school = await callDemoSchool()
  school.next({ path: '', times: Infinity, body })
  const { dispatch } = makeStore()
  const failed = []
  for (const [name, { initiate }] of Object.entries<any>(rootApi.endpoints)) {
    const { data, error } = await dispatch(initiate({ formData: {} }))
    // A refusal must still look like one to the caller, and no other reply may turn into one.
    if (error || isRefusal(data) !== isRefusal(body)) failed.push(name)
  }
  // A student whose profile is refused goes on with the stored one.
  expect(failed).toEqual(isRefusal(body) ? ['getUser'] : [])
})
