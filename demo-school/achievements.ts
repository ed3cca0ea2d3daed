/*
 * Answers the list, create, update and delete requests for teacher achievements out of one array
 * that lives as long as the routes do. A change made by one request therefore shows in the next
 * list. Each write checks the caller's right first, and an update or delete then looks for its row
 * before it touches anything.
 */
import { keepFile, sampleFile } from './files'
import { make } from './people'
import { byId, done, during, DENIED, narrow, nested, nextId, NOT_FOUND, page, remove } from './routes'
import type { Call, Routes, School } from './routes'

const PRIZES = ['Teacher of the year', 'Best science project', 'Ten years at the school', 'Marathon finisher']
const RIGHT = 'administrator_teacher_achivement'
/** A save without the right is refused in the body of a reply with HTTP 200. */
const REFUSED = { status: false, code: 403 }

export function achievements(school: School): Routes {
  const teachers = school.staff.filter(({ role_id }) => role_id === 2)
  // Teachers and prizes repeat in turn, and the dates step back 20 days a row. The last row (i =
  // 44) has an empty date, and i = 1, 6, 11 and so on carry a picture.
  const rows = make(45, (i) => ({
    id: i + 1,
    teacher_id: teachers[i % teachers.length]?.id,
    achievement_name: PRIZES[i % 4],
    date: i === 44 ? '' : school.day(-20 * i),
    remark: 'Congratulations!',
    achievement_document: i % 5 === 1 ? sampleFile(school, 'prize.png', i % 3) : null,
  }))

  // If keepFile yields nothing, the stored picture stays. An update passes the row's present one
  // for this, as Object.assign would otherwise overwrite it with null.
  const fieldsOf = ({ body }: Call, storedPicture: string | null = null) => ({
    teacher_id: Number(body.teacher_id),
    achievement_name: body.achievement_name,
    date: body.achievement_date,
    remark: body.remark,
    achievement_document: keepFile(school, body.achievement_image) ?? storedPicture,
  })

  return {
    'POST v1/api/teacher-achievement/list': (call) => {
      const { teacher_id, date } = call.body
      // One date serves as both ends of the range. The name is joined on before paging, because
      // page is given that field too.
      const found = during(narrow(rows, { teacher_id }), 'date', date, date).map((row) => ({
        ...row,
        teacher_full_name: byId(school.staff, row.teacher_id)?.full_name ?? '',
      }))
      return nested(page(found, call, ['teacher_full_name', 'achievement_name', 'remark']))
    },
    'POST v1/api/teacher-achievement/create': (call) => {
      if (!school.may(call, RIGHT, 'create')) return REFUSED
      rows.unshift({ id: nextId(rows), ...fieldsOf(call) })
      return done('Achievement stored')
    },
    'PUT v1/api/teacher-achievement/update/:id': (call) => {
      if (!school.may(call, RIGHT, 'update')) return REFUSED
      const row = byId(rows, call.params.id)
      if (!row) return NOT_FOUND
      Object.assign(row, fieldsOf(call, row.achievement_document))
      return done('Achievement updated')
    },
    'DELETE v1/api/teacher-achievement/delete/:id': (call) => {
      if (!school.may(call, RIGHT, 'delete')) return DENIED
      const row = byId(rows, call.params.id)
      if (!row) return NOT_FOUND
      remove(rows, row)
      return done('Achievement deleted')
    },
  }
}
