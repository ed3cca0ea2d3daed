/*
 * Makes ten sample achievements when the school's routes are set up, and lists them filtered by
 * teacher and day, searched and paged.
 */
import { make } from './people'
import { during, narrow, nested, page, type Routes, type School } from './routes'

const PRIZES = ['Teacher of the year', 'Best science project', 'Ten years at the school', 'Marathon finisher']

/** What teachers achieved. */
export function staff(school: School): Routes {
  const achievements = make(10, (i) => {
    // The index runs from 1 to 8 and starts again, so the school needs at least nine staff at this
    // point, and the first two of these teachers get a second prize.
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
    'POST v1/api/teacher-achievement/list': (call) => {
      const { teacher_id, date } = call.body
      // The same date is both start and end, which asks for a single day.
      const rows = during(narrow(achievements, { teacher_id }), 'date', date, date)
      return nested(page(rows, call, ['teacher_full_name', 'achievement_name', 'remark']))
    },
  }
}
