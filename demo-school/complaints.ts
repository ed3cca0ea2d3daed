/*
 * Serves the concerns that students raise, from two arrays: the concerns and the comments on them.
 * Stored rows hold only ids, and shown joins in names, class and branch when a row is listed,
 * opened or announced. Routes with an id in the path go through about, which finds the row and
 * checks the caller before the handler runs. A new concern, a status change and a comment each
 * call tellOtherSide, which notifies the party that did not act.
 */
import { keepFile, sampleFile } from './files'
import { batches, classes, make } from './people'
import {
  byId,
  DENIED,
  done,
  during,
  MOMENT,
  narrow,
  nextId,
  NOT_FOUND,
  page,
  remove,
  type Call,
  type Person,
  type Routes,
  type School,
} from './routes'

const CONCERNS = ['The bus comes late', 'A book was not returned', 'Marks look wrong', 'The water cooler is broken']
const TALK = [
  'It happened again today.',
  'We are asking the driver.',
  'Thank you.',
  'The route starts ten minutes earlier now.',
  'Is that from Monday?',
  'Yes, from Monday.',
]

/**
 * Rows run from newest to oldest: id 1 is dated two days back, id 25 twenty-six. Three students
 * take turns, so the first owns ids 1, 4, 7 and so on. Only id 10 has status 5, and only id 7 is
 * addressed to nobody.
 */
export const makeComplaints = (school: School) =>
  make(25, (i) => {
    const student = school.students[i % 3]!
    return {
      id: i + 1,
      title: CONCERNS[i % 4]!,
      description: `${CONCERNS[i % 4]}. Could you please look into it?`,
      priority: 1 + (i % 3),
      status: i === 9 ? 5 : 1 + (i % 4),
      created_at: school.day(-i - 2, 'YYYY-MM-DD 09:15:00'),
      attachments: i
        ? []
        : [
            {
              file_name: 'Bus stop.png',
              attachment_url: `${sampleFile(school, 'Bus stop.png')}?size=full&amp;v=1&amp;w=2`,
            },
          ],
      student_id: student.id,
      complain_for: i === 6 ? null : school.staff[1 + (i % 4)]!.id,
    }
  })

export function complaints(school: School): Routes {
  const rows = school.book(makeComplaints)
  type Complaint = (typeof rows)[number]
  // The shift puts two comments on each day: -2, -2, -1, -1, 0, 0. The first four are timed 10:30
  // to 13:30 and today's two 00:00 and 00:01, so the array runs from oldest to newest.
  const comments = TALK.map((comment, i) => ({
    id: i + 1,
    complain_id: 1,
    comment,
    created_at: school.day((i >> 1) - 2, i < 4 ? `YYYY-MM-DD 1${i}:30:00` : `YYYY-MM-DD 00:0${i - 4}:00`),
    by: (i % 2
      ? { kind: 'staff', id: school.staff[0]!.id }
      : { kind: 'student', id: school.students[0]!.id }) as Person,
  }))

  const nameOf = (person?: { first: string; last: string; full_name: string }) =>
    person ? { first_name: person.first, last_name: person.last, full_name: person.full_name } : null

  function shown(row: Complaint) {
    const student = byId(school.students, row.student_id)
    return {
      ...row,
      branch_id: student?.branch_id,
      section_id: byId(classes, student?.class_id)?.section_id,
      class_id: student?.class_id,
      batch_id: student?.batch_id,
      created_by_student: { ...nameOf(student), class_room_with_section: byId(batches, student?.batch_id) },
      complain_for_user: nameOf(byId(school.staff, row.complain_for)),
    }
  }

  const isStudent = (call: Call) => call.person!.kind === 'student'

  function list(call: Call) {
    const { priority, status, ids, section_id, classIds, batchIds, studentIds, start_date, end_date } = call.body
    // Filtering needs the shown rows, because branch, section, class and batch are not stored. A
    // student's own id replaces the requested studentIds, so asking for others has no effect.
    const found = narrow(rows.map(shown), {
      branch_id: school.branchOf(call),
      priority,
      status,
      section_id,
      complain_for: ids,
      class_id: classIds,
      batch_id: batchIds,
      student_id: isStudent(call) ? call.person!.id : studentIds,
    })
    return page(during(found, 'created_at', start_date, end_date), call, [
      'title',
      'created_by_student.full_name',
      'complain_for_user.full_name',
    ])
  }

  /** Builds a route about one concern. A student reaches only their own, and staff need the right. */
  const about = (right: string, answer: (row: Complaint, call: Call) => unknown) => (call: Call) => {
    // Handlers assign to this row or remove it, so it must be the stored object and not a copy
    // from shown.
    const row = byId(rows, call.params.id)
    if (!row) return NOT_FOUND
    return (isStudent(call) ? row.student_id === call.person!.id : school.may(call, right)) ? answer(row, call) : DENIED
  }

  function tellOtherSide(row: Complaint, call: Call) {
    const { branch_id, student_id, complain_for } = shown(row)
    // The addressed staff member is told whatever their branch, and staff with role 1 only for the
    // student's branch. One filter covers both, so nobody is picked twice.
    const people = isStudent(call)
      ? school.staff.filter(
          ({ id, role_id, branch_ids }) => id === complain_for || (role_id === 1 && branch_ids.includes(branch_id!)),
        )
      : narrow(school.students, { id: student_id })
    school.notify(people, 'Complain', { metadata: JSON.stringify({ complain_id: row.id }) })
  }

  // Lists just the fields a caller may set, so an update leaves id, status, created_at and
  // student_id alone. Without files no attachments key is added: a new concern keeps its empty
  // list and an edited one its former files.
  const typed = ({ body }: Call) => ({
    title: body.title,
    description: body.description,
    priority: Number(body.priority),
    complain_for: Number(body.complain_for),
    ...(body.file?.length > 0 && { attachments: body.file.map(keep) }),
  })

  function keep({ fileName, imagebase64 }: { fileName: string; imagebase64: string }) {
    // The data URL prefix is added below, so imagebase64 must come without one. A name ending in
    // .png gives image/png, any other image/jpeg.
    const type = fileName.endsWith('.png') ? 'png' : 'jpeg'
    return { file_name: fileName, attachment_url: keepFile(school, `data:image/${type};base64,${imagebase64}`) }
  }

  return {
    'POST v1/api/complain/index': (call) =>
      isStudent(call) || !school.may(call, 'concern_concern') ? DENIED : list(call),
    'POST v1/api/complain/sent-complain-list': list,
    'POST v1/api/complain/store': (call) => {
      if (!isStudent(call)) return DENIED
      const row = {
        id: nextId(rows),
        status: 1,
        created_at: school.day(0, MOMENT),
        attachments: [],
        student_id: call.person!.id,
        ...typed(call),
      }
      // Goes to the front to keep the newest concern first.
      rows.unshift(row)
      tellOtherSide(row, call)
      return done('Concern added')
    },
    'POST v1/api/complain/show/:id': about('concern_concern', (row) => done('Concern found', shown(row))),
    'POST v1/api/complain/update/:id': about('concern_concern', (row, call) => {
      Object.assign(row, typed(call))
      return done('Concern updated')
    }),
    'POST v1/api/complain/delete/:id': about('concern_concern', (row) => {
      remove(rows, row)
      return done('Concern deleted')
    }),
    'POST v1/api/complain/update-status/:id': about('concern_concern_status', (row, call) => {
      row.status = Number(call.body.status)
      tellOtherSide(row, call)
      return done('Status updated')
    }),
    'POST v1/api/complain/comment-list/:id': about('concern_concern_replies', (row) => ({
      status: true,
      data: narrow(comments, { complain_id: row.id }).map(({ by, ...comment }) => ({
        ...comment,
        commenter_id: by.id,
        comment_from_student: by.kind === 'student' ? nameOf(byId(school.students, by.id)) : null,
        comment_from_user: by.kind === 'staff' ? nameOf(byId(school.staff, by.id)) : null,
      })),
    })),
    'POST v1/api/complain/send-comment/:id': about('concern_concern_replies', (row, call) => {
      comments.push({
        id: nextId(comments),
        complain_id: row.id,
        comment: call.body.comment,
        created_at: school.day(0, MOMENT),
        by: call.person!,
      })
      tellOtherSide(row, call)
      return done('Comment sent')
    }),
  }
}
