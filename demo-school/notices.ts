import { make } from './people'
import { during, narrow, nested, page, type Routes, type School } from './routes'

const NOTICES = [
  ['Sports day', 'Bring <b>white shoes</b> and a bottle of water.'],
  ['Parents&#039; meeting', 'Class teachers are in their rooms from <i>9 to 12</i>.'],
  ['Library', 'Please return all books before the holidays.'],
  ['Bus route 4', 'The bus leaves ten minutes earlier.'],
]

/** Notices to the whole school (1), to the staff (2) and to classes (3). */
export function notices(school: School): Routes {
  const rows = make(25, (i) => {
    const [title, text] = NOTICES[i % 4] as [string, string]
    const notice_type = 1 + (i % 3)
    const { id, full_name } = school.staff[i % 2]!
    return {
      id: i + 1,
      notice_type,
      title,
      description: `<p>${text}</p>`.replaceAll('<', '&lt;').replaceAll('>', '&gt;'),
      create_at: school.day(-i, 'YYYY-MM-DD HH:mm:ss'),
      created_by: { id, full_name },
      section_id: 1 + (i % 2),
      class_id: 1 + (i % 8),
      notes_attachments: [],
      total_students: notice_type === 2 ? 0 : 30,
      student_viewers_count: notice_type === 2 ? 0 : 30 - i,
      total_users: notice_type === 3 ? 0 : school.staff.length,
      user_viewers_count: notice_type === 3 ? 0 : Math.floor(school.staff.length / 2),
    }
  })

  return {
    'POST v1/api/notice/list': (call) => {
      const { workDate, submissionDate, classId, sectionId, createdBy, noticeType } = call.body
      const found = narrow(rows, {
        class_id: classId,
        section_id: sectionId,
        created_by: createdBy,
        notice_type: noticeType,
      })
      return nested(page(during(found, 'create_at', workDate, submissionDate), call, ['title', 'description']))
    },
    'POST v1/api/notice/create': ({ body: { title, description, noticeType } }) => {
      const create_at = school.day(0, 'YYYY-MM-DD HH:mm:ss')
      rows.unshift({ ...rows[0]!, id: rows.length + 1, notice_type: noticeType, title, description, create_at })
      return { status: true, message: 'Notice created successfully.' }
    },
    'POST v1/api/notice/type-wise-history': (call) => {
      const found = narrow(rows, { notice_type: call.body.type })
      const history = found.map((row) => ({ ...row, created_by: row.created_by.full_name }))
      return nested(page(history, call, ['title', 'description']))
    },
    'GET v1/api/student-notice': () => ({
      data: NOTICES.map(([title, text], i) => ({
        notice_text: `<h3>${title}</h3><p>${text}</p>`,
        date: { date: school.day(-7 * i) },
      })),
    }),
  }
}
