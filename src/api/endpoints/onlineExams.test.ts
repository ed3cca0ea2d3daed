/*
 * Checks how `examPapers` and `getQuestionList` reshape the server's replies. Each case queues a
 * reply on the demo school, dispatches the endpoint on a new store and compares the data that
 * comes out.
 */
import { callDemoSchool } from '@/app/testing'
import { makeStore } from '@/session/store'
import onlineExamsApi from './onlineExams'

const { examPapers, getQuestionList } = onlineExamsApi.endpoints

const maths = { id: 1, name: 'Maths' }
const art = { id: 2, name: 'Art' }
const a = { id: 7, name: '7 A' }
const b = { id: 8, name: '7 B' }

// In the first case 7 B is in both the unit and the final group, yet it is expected once.
test.each([
  [
    'a batch once in each subject',
    { Maths: { unit: [{ subject: maths, batch: [a, b] }], final: [{ subject: maths, batch: [b] }] } },
    { Maths: ['7 A', '7 B'] },
  ],
  [
    'the same batch in two subjects',
    { Maths: { unit: [{ subject: maths, batch: [a] }] }, Art: { unit: [{ subject: art, batch: [a] }] } },
    { Maths: ['7 A'], Art: ['7 A'] },
  ],
  ['nothing from a paper of another subject', { Maths: { unit: [{ subject: art, batch: [a] }] } }, { Maths: [] }],
  ['nothing from a paper without batches', { Maths: { unit: [{ subject: maths }] } }, { Maths: [] }],
])('the papers by subject show %s', async (_case, data, sections) => {
  const school = await callDemoSchool()
  // The reply must be queued before the dispatch, which is what asks for it.
  school.next({ path: 'download-paper-list', body: { data } })
  const { data: found } = await makeStore().dispatch(examPapers.initiate({}))
  expect(
    Object.fromEntries(found!.map(({ subjectName, batches }) => [subjectName, batches.map((row) => row.name)])),
  ).toEqual(sections)
})

// In the map, `status: true` has no `questionId`, so it is dropped and both cases give the same
// list.
test.each([
  ['a list', [{ questionId: 4, question: 'Why?', marks: 2 }]],
  ['a map', { status: true, 9: { questionId: 4, question: 'Why?', marks: 2 } }],
])('questions come as %s', async (_case, body) => {
  const school = await callDemoSchool()
  // The 3 in the path is the `branchId` of the argument.
  school.next({ path: 'mcq/api/3/getQuestions', body })
  const ask = getQuestionList.initiate({ branchId: 3, subjectId: 1, chapter: [5] })
  expect((await makeStore().dispatch(ask)).data).toEqual([
    { id: 4, name: 'Why?', questionId: 4, question: 'Why?', marks: 2 },
  ])
})
