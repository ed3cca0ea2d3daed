import { callDemoSchool } from '@/app/testing'
import { makeStore } from '@/session/store'
import feesApi from './fees'

test.each([
  ['less the discount', { feesData: { totalFees: 900, discount: 150 } }, { fees: 900, totalFees: 750 }],
  ['sent as texts, without a discount', { feesData: { totalFees: '900' } }, { fees: '900', totalFees: 900 }],
  ['that nobody keeps', undefined, undefined],
])("the summary of a student's own fees %s", async (_case, feesdetails, summary) => {
  const school = await callDemoSchool()
  school.next({ path: 'studentfees', body: { feesdetails } })
  const ask = feesApi.endpoints.getFeesDetails.initiate({ studentId: 1, bearerToken: null })
  const { data } = await makeStore().dispatch(ask)
  if (summary) expect(data).toMatchObject(summary)
  else expect(data).toBeUndefined()
})
