/*
 * Runs the exam screens against a simulated school server and checks both what the user sees and
 * what is sent. A test opens a route with its params, presses buttons by their labels, waits for a
 * message, and then reads the recorded requests. Waiting for the message first matters, since a
 * request may not have been made yet right after a press. The last group covers the older screens,
 * which send the student rows as JSON text inside the body.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { press, renderScreen } from '@/app/renderScreen'
import type { ScreenKey } from '@/app/navigation/screens'

/**
 * `how` is spread last, so a test can replace the admin user or plan server replies. A planned
 * number such as 500 is a failing status, and a planned object is a reply.
 */
async function open(route: ScreenKey, params: object, how: Parameters<typeof renderScreen>[1] = {}) {
  const scene = await renderScreen(route, { as: 'admin@demo.school', params, ...how })
  // The requests are filtered anew at every call, so `sent` can be polled inside waitFor. The path
  // is matched by a part of it.
  const sent = (path: string) => scene.school.requests.filter((call) => call.path.includes(path))
  return { ...scene, sent }
}
const sees = (text: string) => screen.findAllByText(text)

/**
 * The subject is fixed at 4, Mathematics, so the exam and batch passed in must belong to a sitting
 * of that subject.
 */
const single = (exam_id: number, batch_id: number) => ({
  singleExamData: { exam_id, batch_id, batch_name: 'Batch', subject_id: 4, subject_name: 'Mathematics' },
})

test('no marks are sent while the setting is unknown, and then a blank is an absence', async () => {
  const params = { examId: 52, isSingleExam: true, ...single(215, 1) }
  const plan = { 'get-branch-notification': 500 }
  const { sent, school } = await open('takeMultiExamMarks', params, { as: 'head@demo.school', branch: 2, school: plan })
  await press('Save')
  // The second request shows that Save asks for the setting again after the first answer failed.
  await waitFor(() => expect(sent('get-branch-notification')).toHaveLength(2))
  // Save is enabled again once the attempt is over. Checking for an empty list before that could
  // pass merely because the request was still to come.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled())
  expect(sent('fill-marks/store')).toEqual([])

  // The real method is kept before the spy replaces it. Calling school.answer inside the mock
  // would call the mock itself without end.
  const answer = school.answer
  jest
    .spyOn(school, 'answer')
    .mockImplementation(async (call) =>
      call.path.includes('get-branch-notification')
        ? { status: 200, body: { data: { exam_attendance: 1 } } }
        : answer(call),
    )
  await press('Save')
  await sees('Exam marks saved successfully')
  // No mark was typed, so the first student's blank goes out as an absence now that the setting is
  // known.
  expect(sent('fill-marks/store')[0]!.body.marks[0].subject_marks).toMatchObject([{ is_absent: true }])
})

test('a student without a roll number takes no mark', async () => {
  const { sent } = await open('takeMultiExamMarks', { examId: 49, isSingleExam: true, ...single(203, 4) })
  const box = await screen.findByLabelText('Zara Imran Khan, Mathematics')
  fireEvent.changeText(box, '7')
  await sees('Student roll number is required to enter')
  // The typed 7 is taken back, so the box can't show a mark that the screen refused.
  expect(box).toHaveDisplayValue('')
  // Matching an array with one item also proves that the list was asked for once. Status 1 is the
  // choice that useSitting starts with, and the single subject is sent as a list.
  expect(sent('fill-marks/list')).toMatchObject([{ body: { status: 1, subject_id: [4], batch_id: 4, exam_id: 49 } }])
})

test("one subject exam's attendance is loaded once", async () => {
  const { sent } = await open('takeNewExamAttendance', { examId: 49, isSingleAttendance: true, ...single(199, 3) })
  await sees('Unit 1/2')
  await press('Leave', 'radio')
  await press('Save')
  await sees('Attendance saved successfully')
  // The screen opens with its batch and subject already chosen, so a second list request would
  // mean that the opening choice was loaded twice.
  expect(sent('attendance/list')).toHaveLength(1)
  expect(sent('attendance/store')[0]!.body.attendance[0]).toMatchObject({ student_id: 1003, type: 'l' })
})

test('an edit sends the stored exam back, and no time that was not stored', async () => {
  const { sent } = await open('createMultiExam', { isEdit: true, examId: 49 })
  await press('Update')
  await sees('Exam Updated Successfully')
  // Nothing is changed before Update, so these values must come from the stored exam. The fourth
  // subject has no stored times and has to send empty strings rather than a default time.
  expect(sent('exams/update/49')[0]!.body).toMatchObject({
    ...{ examId: 49, section_id: 1, class_id: 2, batch_id: [3, 4], exam_name: 'Unit 1/2' },
    subjects: [
      { subject_id: 4, start_time: '09:00 am', start_date: dayjs().subtract(30, 'day').format('DD-MM-YYYY') },
      { exam_marking_type: 3, total_mark: 50, grade_id: 1 },
      { exam_marking_type: 2, grade_id: 1 },
      { start_time: '', end_time: '' },
    ],
  })
})

test('a subject exam without a day is not saved', async () => {
  // The reply has no date for the subject, so saving straight after Edit must stop at the date
  // check.
  const exam_subjects = [{ exam_id: 1, subject_name: 'Art', is_publish: 1, start_time: null }]
  const { sent } = await open(
    'examDetails',
    { examId: 1 },
    { school: { 'batch-wise-subject-exam': { data: { exam_subjects } } } },
  )
  await press('Edit')
  await press('Save')
  await sees('Date is required')
  // The message alone wouldn't prove that the save stopped, so the date-time request is checked to
  // be absent too.
  expect(sent('date-time')).toEqual([])
})

describe('the older screens', () => {
  // Save on these screens first asks who gets a message, and the request follows the answer. A
  // save that is stopped by a check doesn't get as far as this question.
  async function saveWithoutSms() {
    await press('Save')
    await press('None', 'radio')
  }

  test("attendance can't be saved before its list has come", async () => {
    await open('takeExamAttendance', { examId: 1 }, { school: { studentlistforexamattendances: 500 } })
    await sees('Try Again')
    // With the list failed there are no students to send, so Save must stay disabled beside Try
    // Again.
    expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled()
  })

  test('attendance goes in roll order', async () => {
    const { sent } = await open('takeExamAttendance', { examId: 1, hasAttendance: true })
    await press('Leave', 'radio')
    await saveWithoutSms()
    await sees('Attendance updated successfully')
    expect(sent('studentlistforexamattendances')[0]!.body).toEqual({ examId: 1, hasAttendance: false, branchId: 1 })
    const { body, headers } = sent('saveattendanceforexams')[0]!
    expect([body.category, headers.authorization]).toEqual(['n', undefined])
    const rows: { rollNumber: number; status: string }[] = JSON.parse(body.studentDetails)
    // The order is numeric: as text, 10 would come before 3. The student without a roll number
    // comes last. Leave was pressed for the first row, which gives '1l'.
    expect(rows.map((row) => `${row.rollNumber}${row.status}`)).toEqual(['1l', '3a', '10p', '12p', '21p', 'nullp'])
  })

  test("an absent student's mark never stops the save, and a present one's does", async () => {
    // Jay is on leave with an empty mark, and Kim is absent with 60, which is above the total of
    // 50. Ira is present with no mark, so she alone stops the first save.
    const students = [
      { id: 1, firstName: 'Ira', rollNumber: '12A' },
      { id: 2, firstName: 'Jay', status: 'l', mark: '' },
      { id: 3, firstName: 'Kim', status: 'a', mark: 60 },
    ]
    const { sent } = await open(
      'takeExamMarks',
      { examId: 1, totalMarks: 50 },
      { school: { studentlistforexams: { students } } },
    )
    await press('Save')
    await sees('Please fill in student marks detail.')
    // A mark equal to the total is accepted.
    fireEvent.changeText(screen.getByLabelText('Marks, 12A - Ira'), '50')
    await saveWithoutSms()
    await sees('Exam marks saved successfully')
    // Both 'l' and 'a' become isAbsent. Jay's empty mark is sent as '0', while Kim's 60 stays as
    // it was. The roll number '12A' is reduced to 12, and a missing one becomes an empty string.
    expect(JSON.parse(sent('saveresulteforexams')[0]!.body.studentDetails)).toEqual([
      { stuId: 1, rollNumber: 12, isAbsent: false, mark: '50', feedback: '' },
      { stuId: 2, rollNumber: '', isAbsent: true, mark: '0', feedback: '' },
      { stuId: 3, rollNumber: '', isAbsent: true, mark: '60', feedback: '' },
    ])
  })

  test('a new subject empties the batches', async () => {
    const { navigation } = await open('createExam', {})
    // Waiting for the label that joins field and option makes sure that the choice has arrived in
    // the form before the next step.
    const pick = async (label: string, option: string) => {
      await press(new RegExp(label))
      await press(option, 'radio')
      await screen.findByLabelText(`${label}, ${option}`)
    }
    await pick('Select Class', 'Class 1')
    await pick('Select Subject', 'Hindi')
    await press(/Select Batch/)
    // The batch list isn't tapped. The test calls the callback that the form handed to the picker
    // route, so it checks the form's side of the exchange.
    const picker = navigation.getCurrentRoute()!.params as { onSelect(rows: object[]): void }
    act(() => {
      picker.onSelect([{ id: 1 }, { id: 2 }])
      navigation.goBack()
    })
    await sees('(2) batch is selected')
    // The batches were picked for Hindi, so changing to Science has to drop them, and the save
    // then asks for a batch again.
    await pick('Select Subject', 'Science')
    await press('Save')
    await sees('Batch is required')
    // Neither the start nor the end time was picked, and each shows its own message.
    expect(await sees('Enter valid time slot')).toHaveLength(2)
  })
})
