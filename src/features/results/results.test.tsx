/*
 * Runs the result, report and marksheet screens against a simulated school whose replies a test
 * can replace by key. `renderScreen` opens a screen as a given user, `press` taps by label, and
 * the checks read the screen or the requests that the school recorded. The PDF module is mocked,
 * so calls to `downloadPdf` tell whether a file was made.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { press, renderScreen } from '@/app/renderScreen'
import { downloadPdf } from '@/device/pdf'

jest.mock('@/device/pdf', () => ({ downloadPdf: jest.fn(async () => 'app') }))
// The mock is shared by the whole file. Without this, the `not.toHaveBeenCalled` checks would also
// see the downloads of earlier tests.
beforeEach(() => jest.mocked(downloadPdf).mockClear())

const as = 'admin@demo.school'

// The mark 0 belongs to the id under test and the mark 44 to student 7. The student finds the one
// own row, while the admin with id 11 finds neither.
test.each([
  ['student', 1001, 1],
  [as, 11, 0],
])('%s has %i as id and sees %i own rows', async (who, studentId, count) => {
  const examResult = [
    { studentId: String(studentId), obtainMarks: 0 },
    { studentId: 7, obtainMarks: 44 },
  ]
  const { school } = await renderScreen('resultList', {
    as: who,
    params: { examId: '5' },
    school: { studentexamreport: { examResult } },
  })
  // The waits come in this order because a list that is still empty would already satisfy a count
  // of 0 and the missing 44.
  await waitFor(() => expect(school.requests.some(({ body }) => body?.examId === '5')).toBe(true))
  await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull())
  await waitFor(() => expect(screen.queryAllByText('0')).toHaveLength(count))
  expect(screen.queryByText('44')).toBeNull()
})

test('the text "0" is no absence, and a missing date shows nothing', async () => {
  // The string '0' is truthy in JavaScript, so a plain truth test would call this student absent.
  const examResult = [{ examId: 1, examName: 'Oral', studentAbsent: '0' }]
  await renderScreen('examReport', { as: 'student', school: { examresults: { examResult } } })
  expect(await screen.findByText('Present')).toBeOnTheScreen()
  expect(screen.queryByText(/ [AP]M$/)).toBeNull()
})

test('a refused gender report makes no file, and is not reported as downloaded', async () => {
  await renderScreen('studentGenderReport', { as, school: { 'gender-summary': { message: 'NO STUDENTS' } } })
  await press('Show Filters')
  await press('Download PDF')
  expect(await screen.findByText('No students')).toBeOnTheScreen()
  expect(downloadPdf).not.toHaveBeenCalled()
})

test('an older marksheet is asked with the stored token, and goes to the file as it came', async () => {
  await renderScreen('marksheet', { as })
  await press('Download English test 1, 1-A')
  await waitFor(() =>
    expect(downloadPdf).toHaveBeenCalledWith(expect.stringMatching(/^<!DOCTYPE/), 'English test 1_1-A_101.pdf'),
  )
})

// The first address has its doubled `s` and its `&amp;` repaired, is fetched without credentials
// and ends in a 404. The second is no web address and must not be fetched at all, even though the
// mock would answer it with 200.
test.each([
  [
    'httpss://files.example/a?x=1&amp;y=2',
    404,
    [['https://files.example/a?x=1&y=2', expect.objectContaining({ credentials: 'omit' })]],
  ],
  ['file:///etc/hosts', 200, []],
])('the marksheet at %s makes no file', async (result_file_url, status, fetched) => {
  const fetch = jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue({ ok: status === 200, text: async () => 'Not Found' } as Response)
  const data = [{ id: 1, mark_sheet_name: 'Term', result_file_url }]
  await renderScreen('downloadMarksheet', { as: 'student', school: { 'get-marksheet-list': { data } } })
  await press('Download Term')
  expect(await screen.findByText(/^Something went wrong/i)).toBeOnTheScreen()
  // Comparing the whole list of calls also shows that nothing else was fetched.
  expect(fetch.mock.calls).toEqual(fetched)
  expect(downloadPdf).not.toHaveBeenCalled()
  // The spy replaces the global `fetch`, so the real one is put back for the tests that follow.
  fetch.mockRestore()
})

test('only the card whose count failed offers to try again', async () => {
  // Only the attendance count answers with 500, hence exactly one 'Try Again' at the end.
  await renderScreen('studentReport', { as: 'head@demo.school', school: { 'student-attendance-count': 500 } })
  await screen.findByText('(3) Branch Selected')
  await press('View All: Inactive Students')
  expect(screen.getByText('Riverside Campus')).toBeOnTheScreen()
  // The inactive tile has `listsZeros` off, so a branch that counts none is left out of its table.
  expect(screen.queryByText('Lakeside Campus')).toBeNull()
  expect(await screen.findAllByText('Try Again')).toHaveLength(1)
})

test('a search among the ranks goes in lower case, and as typed with the next change of tab', async () => {
  const { school } = await renderScreen('studentRankList', { as: 'student' })
  // A request without a search, or with an empty one, yields `[]`, which `flatMap` drops, so only
  // real searches are compared.
  const searched = () => school.requests.flatMap(({ body }) => body?.search?.value || [])
  await press('Search')
  fireEvent.changeText(screen.getByPlaceholderText('Search here...'), 'Aarav')
  await waitFor(() => expect(searched()).toEqual(['aarav']))
  await press('Batch Wise', 'tab')
  await waitFor(() => expect(searched()).toEqual(['aarav', 'Aarav']))
})
