/*
 * Checks the online exam feature from its rules up to its screens. The first tests call the paper
 * check and the payload builder directly; the others render a screen against a fake school, whose
 * replies can be set to fail and whose recorded requests show what was sent.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'
import { areValidPapers } from './papers/paperRules'
import { EMPTY, toPayload, withChapters, withQuestions, type Values } from './staff/examValues'

// The limit is on the sum, whichever name the size has: 4,000,000 + 3,864,319 = 7,864,319 passes,
// and one byte more, exactly 7.5 MiB, doesn't. A gif is refused whatever its size, and so is a
// file without a size.
test.each([
  [[{ size: 4_000_000, ext: 'pdf' }, { fileSize: 3_864_319 }], true],
  [[{ size: 4_000_000, ext: 'pdf' }, { fileSize: 3_864_320 }], false],
  [[{ size: 1, ext: 'gif' }], false],
  [[{ ext: 'png' }], false],
])('the papers %j may be sent: %s', (files, isValid) => expect(areValidPapers(files)).toBe(isValid))

// The end time is a Date in another year on purpose: its 10:45 is used and its day is replaced by
// that of `date`. From 09:15 that makes 90 minutes.
test('an exam is sent with the minutes between its times of day, and without a former result day', () => {
  const values: Values = {
    ...EMPTY,
    ...withChapters([{ id: 41 }]),
    ...withQuestions([
      { id: 7, marks: '5' },
      { id: 8, marks: 5 },
    ]),
    batches: [{ id: 1 }],
    subject: 4,
    date: '2030-03-05',
    starttime: '2030-03-05 09:15:00',
    endtime: new Date(2029, 0, 1, 10, 45),
    selectedQuestions: 'manual',
    resultdate: '2030-03-09',
    negativemark: '0.5',
  }
  // Marks given as '5' and 5 add up to 10. The choice 'manual' goes out as `questionType`, while
  // `selectedQuestions` carries the ids. The result day is blank beside a `resultType` of 0.
  // `toEqual` also fails on extra defined fields, so this shows that the negative mark isn't sent.
  expect(toPayload(values, { branch_id: 1, academic_year_id: 3 })).toEqual({
    batchs: [1],
    subject: 4,
    examName: '',
    description: '',
    chapters: [41],
    startTime: '2030-03-05 09:15',
    endTime: '2030-03-05 10:45',
    examDuration: 90,
    questionType: 'manual',
    resultType: 0,
    resultDate: '',
    branch_id: 1,
    academicYear: 3,
    passingMarks: 0,
    totalMarks: 10,
    totalQuestion: 2,
    selectedQuestions: [7, 8],
  })
})

// The stored chapter has the id '41' as text and no count. It must still match the listed chapter
// 41 and come back as that row, with its 4 questions.
test('an untouched Apply hands back stored chapters with the counts of the listed ones', async () => {
  const onChapterSelect = jest.fn()
  const params = { subjectId: 4, selectedItems: [{ id: '41' }], onChapterSelect }
  await renderScreen('selectChapter', { as: 'admin@demo.school', params })
  expect(await screen.findByRole('checkbox', { name: 'Measures' })).toBeChecked()
  await fireEvent.press(screen.getByRole('button', { name: 'Apply' }))
  expect(onChapterSelect).toHaveBeenCalledWith([expect.objectContaining({ id: 41, questions_count: 4 })])
})

// Question 2 of 3 is opened first, so "Next" leads to the last question, where the button reads
// "Finish". The second press follows at once and must not count.
test('a double tap on the last "Next" does not end the exam', async () => {
  const { school } = await renderScreen('studentOnlineExamQuestionList', { as: 'student', params: { id: 21 } })
  await fireEvent.press(await screen.findByLabelText('2, not visited'))
  fireEvent.press(await screen.findByText('Next'))
  fireEvent.press(screen.getByText('Finish'))
  // Waiting until the button is enabled puts the check after the pause, so a request that the
  // second tap had caused would show up.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Finish' })).toBeEnabled())
  expect(school.requests.filter(({ path }) => path.includes('student/exam/'))).toEqual([])

  // A separate press must still end the exam, which proves that the button was held back just for
  // a while.
  await fireEvent.press(screen.getByText('Finish'))
  expect(await screen.findByText('Exam is Over...')).toBeOnTheScreen()
})

// The fake school refuses one answer with a 422. The second answer must still be sent, so two
// requests are expected and not one.
test('an answer refused with an empty 422 does not hold up the next one', async () => {
  const { school } = await renderScreen('studentOnlineExamQuestionList', { as: 'student', params: { id: 21 } })
  school.next({ path: 'student/exam/', status: 422 })
  await fireEvent.press((await screen.findAllByRole('radio'))[0]!)
  await fireEvent.press(screen.getByLabelText('2, not visited'))
  await screen.findByText('Question 2/3')
  await fireEvent.press(screen.getAllByRole('radio')[0]!)
  await fireEvent.press(screen.getByText('Next'))
  await screen.findByText('Question 3/3')
  expect(school.requests.filter(({ path }) => path.includes('student/exam/'))).toHaveLength(2)
})

// The `school` column sets the status of replies by path, here a 500 for the exam's details. The
// cases cover three ways to have no verdict: no data, no result yet, and a result that is not due.
test.each([
  ['a failed load', 21, { 'exam-detail': 500 }, 'Try Again'],
  ['an exam without a result', 21, {}, 'You have scored - Marks'],
  ['a result that is due tomorrow', 24, {}, 'Thank you for the Exam'],
])('%s shows no verdict', async (_case, id, school, text) => {
  await renderScreen('studentOnlineExamResult', { as: 'student', params: { id }, school })
  // The expected text is awaited first, since the verdict would also be absent while the screen is
  // still loading. The pattern is anchored, so a longer text that contains "Pass" doesn't count.
  expect(await screen.findByText(text)).toBeOnTheScreen()
  expect(screen.queryByText(/^(Pass|Fail)$/)).toBeNull()
})
