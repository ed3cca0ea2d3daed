import { batches, make, subjects } from './people'
import { during, narrow, nested, page, type Routes, type School } from './routes'

const PRIZES = ['Teacher of the year', 'Best science project', 'Ten years at the school', 'Marathon finisher']

/** Staff users and what teachers achieved. */
export function staff(school: School): Routes {
  const achievements = make(10, (i) => {
    const { id, full_name } = school.staff[1 + (i % 8)]!
    return {
      id: i + 1,
      teacher_id: id,
      teacher_full_name: full_name,
      achievement_name: PRIZES[i % 4],
      date: school.day(-20 * i),
      remark: 'Congratulations!',
      achievement_document: null,
    }
  })

  return {
    'POST v1/api/user/user-list': (call) => {
      const { role, batch, subject } = call.body
      const rows = school.staff.map(({ id, full_name, email, phone, role_id, role: roles }) => ({
        id,
        full_name,
        email,
        phone_number: phone,
        role_id,
        roles,
        batch_id: batches[id % 16]!.id,
        subject_id: subjects[id % 7]!.id,
        user_subject: role_id === 2 ? [{ batch: batches[id % 16], subject: subjects[id % 7] }] : [],
      }))
      return page(narrow(rows, { role_id: role, batch_id: batch, subject_id: subject }), call, ['full_name', 'email'])
    },
    'POST v1/api/teacher-achievement/list': (call) => {
      const { teacher_id, date } = call.body
      const rows = during(narrow(achievements, { teacher_id }), 'date', date, date)
      return nested(page(rows, call, ['teacher_full_name', 'achievement_name', 'remark']))
    },
  }
}
