import { byId, done, narrow, type Call, type Routes, type School } from './routes'

/** The older API keeps one exam of its own, and its requests carry no token. */
export function olderExams(school: School): Routes {
  const students = narrow(school.students, { branch_id: 1, batch_id: 3 }).map((pupil, at) => ({
    id: pupil.id,
    rollNumber: ['12A', '', '3', 'B7', '1', '10'][at],
    studentNo: 20 + at,
    firstName: pupil.first,
    middleName: pupil.middle,
    lastName: pupil.last,
    status: at === 2 ? 'a' : '',
    mark: null,
    feedback: null,
  }))

  // In a test the app's store freezes the very objects of a reply, so it gets copies.
  const list = () => ({ students: students.map((row) => ({ ...row })) })
  const save = (idField: string, fields: string[]) => (call: Call) => {
    for (const row of JSON.parse(call.body.studentDetails))
      Object.assign(byId(students, row[idField]) ?? {}, ...fields.map((name) => ({ [name]: row[name] })))
    return done('Saved')
  }

  return {
    'POST api/createexams': () => done('Exam created'),
    'POST api/studentlistforexamattendances': list,
    'POST api/studentlistforexams': list,
    'POST api/saveattendanceforexams': save('id', ['status']),
    'POST api/saveresulteforexams': save('stuId', ['mark', 'feedback']),
  }
}
