import { batches, make } from './people'
import { during, narrow, page, type Call, type Routes, type School } from './routes'

const QUESTIONS = ['Where shall the excursion go?', 'Which sport do you like best?', 'When shall the fair begin?']
const CONCERNS = ['The bus comes late', 'A book was not returned', 'Marks look wrong', 'The water cooler is broken']

/** Polls, complaints and text messages. */
export function messages(school: School): Routes {
  const polls = make(25, (i) => ({
    id: i + 1,
    title: QUESTIONS[i % 3],
    description: 'Please choose one answer.',
    type: i % 3,
    status: Number(i % 5 !== 4),
    show_result: i % 2,
    date: school.day(3 - i),
    start_date: school.day(3 - i),
    end_date: school.day(10 - i),
    poll_for: 2,
    total_votes: i < 4 ? 0 : 12 + i,
    user_answers: [],
    student_answers: [],
  }))

  const complaints = make(25, (i) => {
    const student = school.students[i % 3]!
    const member = school.staff[1 + (i % 4)]!
    return {
      id: i + 1,
      title: CONCERNS[i % 4],
      description: `${CONCERNS[i % 4]}. Could you please look into it?`,
      priority: 1 + (i % 3),
      status: 1 + (i % 4),
      created_at: school.day(-i, 'YYYY-MM-DD HH:mm:ss'),
      attachments: [],
      student_id: student.id,
      class_id: student.class_id,
      batch_id: student.batch_id,
      created_by_student: {
        first_name: student.first,
        last_name: student.last,
        full_name: student.full_name,
        class_room_with_section: batches[student.batch_id - 1],
      },
      complain_for: member.id,
      complain_for_user: { first_name: member.first, full_name: member.full_name },
    }
  })
  const complaintList = (call: Call) => {
    const { priority, status, ids, classIds, batchIds, studentIds, start_date, end_date } = call.body
    const rows = narrow(complaints, {
      priority,
      status,
      complain_for: ids,
      class_id: classIds,
      batch_id: batchIds,
      student_id: call.person!.kind === 'student' ? call.person!.id : studentIds,
    })
    return page(during(rows, 'created_at', start_date, end_date), call, [
      'title',
      'created_by_student.full_name',
      'complain_for_user.full_name',
    ])
  }

  return {
    'GET v1/api/poll/list': (call) => page(polls, call),
    'POST v1/api/complain/index': complaintList,
    'POST v1/api/complain/sent-complain-list': complaintList,

    // the older interface
    'POST api/smstemplatelists': () => [
      { templateName: 'Holiday', template: 'Dear parents, the school is closed tomorrow.' },
      { templateName: 'Fees', template: 'Dear parents, please pay the fees by the 10th.' },
    ],
  }
}
