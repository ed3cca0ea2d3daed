import { batches, make } from './people'
import { page, type Routes, type School } from './routes'

const TYPES = ['Sick leave', 'Casual leave']
const REASONS = ['Fever', 'Family wedding', 'Visit to the dentist', 'Out of town']

/** Leave that students and staff ask for. */
export function leave(school: School): Routes {
  const types = () => ({ data: TYPES.map((name, i) => ({ id: i + 1, name })) })
  const request = (i: number) => ({
    id: i + 1,
    leave_type: TYPES[i % 2],
    duration: 1 + (i % 3),
    start_date: school.day(5 - i),
    end_date: school.day(5 - i + (i % 3 ? 0 : 2)),
    detail: REASONS[i % 4],
    status: i < 6 ? 0 : 1 + (i % 3),
    reject_reason: i >= 6 && i % 3 === 1 ? 'Exams are held on these days' : null,
    cancel_reason: i >= 6 && i % 3 === 2 ? 'Feeling better' : null,
    updated_at: school.day(-i, 'YYYY-MM-DD HH:mm:ss'),
    file_attachment: null,
  })
  const ofStudents = make(25, (i) => {
    const { id, full_name, batch_id } = school.students[(i * 3) % school.students.length]!
    return { ...request(i), batch: batches[batch_id - 1]!.name, student_leave: [{ id, full_name }], user_leave: [] }
  })
  const ofStaff = make(30, (i) => {
    const { id, full_name, role } = school.staff[i % 10]!
    return { ...request(i), id: i + 101, role, student_leave: [], user_leave: [{ id, full_name }] }
  })

  return {
    'POST v1/api/admin-leave/list': (call) =>
      Number(call.body.type) === 2
        ? page(ofStudents, call, ['student_leave.0.full_name'])
        : page(ofStaff, call, ['user_leave.0.full_name']),
    'POST v1/api/faculty-leave/list': (call) =>
      page(
        ofStaff.filter(({ user_leave }) => user_leave[0]!.id === call.person!.id),
        call,
        ['leave_type'],
      ),
    'POST v1/api/student/get-leave-type-list': types,
    'POST v1/api/admin/get-leave-type-list': types,
  }
}
