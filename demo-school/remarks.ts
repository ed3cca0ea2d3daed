/*
 * Keeps the remarks that staff give to students, together with the predefined titles a remark can
 * point to. Titles and given remarks live in two lists made when the routes are built, and the
 * handlers change both in place. A given remark stores only the id of its title, and the title is
 * looked up again whenever the remark is shown, so a renamed title also changes older remarks. The
 * routes that edit or delete an entry share one wrapper for the rights check and the lookup.
 */
import { batches, make, type Staff, type Student } from './people'
import {
  asked,
  byId,
  DENIED,
  done,
  during,
  MOMENT,
  narrow,
  nextId,
  NOT_FOUND,
  page,
  refused,
  remove,
  type Call,
  type Flag,
  type Routes,
  type School,
} from './routes'

/**
 * The order matters, because a title's type is its index modulo 2: "Untidy work" at 0 gets type 0
 * and "Neat handwriting" at 1 gets type 1. A new entry has to keep the two sorts alternating.
 */
const TITLES = [
  ...['Untidy work', 'Neat handwriting', 'Late for class', 'Helps others', 'Talks during lessons', 'Full attendance'],
  ...['Homework missing', 'Won a prize', 'Forgot the books', 'Reads a lot', 'Out of uniform', 'Leads the team'],
]
/**
 * The type of a remark that has its own text instead of a title. It lies outside the 0 and 1 that
 * the sample titles use.
 */
const CUSTOM = 2
/** Two older remarks go to the children of the sign-in "family", whose sample notifications announce one. */
const FOR_FAMILY: Record<number, number> = { 22: 1, 23: 12 }

export function remarks(school: School): Routes {
  const titles = TITLES.map((remark, i) => ({ id: i + 1, remark, remark_type: i % 2, branch_id: 1 }))
  const given = make(25, (i) => {
    // Every fifth remark has no title. The others use the first ten titles only, so the titles
    // with ids 5, 10, 11 and 12 start out unused and can be deleted.
    const title = i % 5 === 4 ? undefined : titles[i % 10]!
    // Times are in UTC, so the second remark was given on the next day in India.
    const time = `${school.day(-1 - 2 * i)} ${i === 1 ? '19:00:00' : '06:30:00'}`
    // The student is picked by index: an entry in FOR_FAMILY wins, a multiple of 7 gives the first
    // student, and the rest are spread out, so i = 8 gives 56. The last modulo keeps the index
    // inside a shorter student list.
    return {
      id: i + 1,
      remark_id: title?.id,
      remark_type: title?.remark_type ?? CUSTOM,
      text: title ? '' : 'Sang at the assembly',
      hasNoLink: i === 4,
      created_at: time,
      updated_at: time,
      student: school.students[(FOR_FAMILY[i] ?? (i % 7 ? (i * 7) % 99 : 0)) % school.students.length]!,
      user: school.staff[i % 5]!,
    }
  })

  // Turns a stored remark into the form that is sent. The text and the hasNoLink flag are taken
  // out of the row and don't go out themselves. With hasNoLink set, the linked title is null while
  // the comment still carries the words. The batch is found by position, which relies on batch ids
  // counting up from 1 in list order.
  function shown({ student, user, text, hasNoLink, ...row }: (typeof given)[number]) {
    const title = byId(titles, row.remark_id) ?? { id: null, remark: text, remark_type: CUSTOM }
    return {
      ...row,
      comment: title.remark,
      remark: hasNoLink ? null : title,
      student_id: student.id,
      branch_id: student.branch_id,
      student: {
        first_name: student.first,
        full_name: student.full_name,
        class_room_with_section: batches[student.batch_id - 1],
      },
      user: { id: user.id, first_name: user.first, full_name: user.full_name },
    }
  }

  // Builds the fields that sending and editing have in common. The request gives only a day for
  // created_at, so a fixed time is added to match the sample rows.
  function written(call: Call) {
    const { remark, remark_id, remark_type, created_at } = asked(call)
    return {
      remark_id: remark_id ? Number(remark_id) : undefined,
      remark_type: Number(remark_type),
      text: remark ?? '',
      hasNoLink: false,
      created_at: `${created_at} 06:30:00`,
      updated_at: school.day(0, MOMENT),
    }
  }

  // Wraps a change to one row of either list. The right is checked before the row is looked up, so
  // a caller without it gets the same refusal whether or not the id exists, and the change runs
  // only with a row that was found.
  const changing =
    <Row extends { id: number }>(rows: Row[], right: string, flag: Flag, change: (row: Row, call: Call) => unknown) =>
    (call: Call) => {
      if (!school.may(call, right, flag)) return DENIED
      const row = byId(rows, call.params.id)
      return row ? change(row, call) : NOT_FOUND
    }

  return {
    'POST v2/api/remark/student-remark-list': (call) => {
      if (!school.may(call, 'student_student_remark')) return DENIED
      const { remarkType: remark_type, remarkTitle: remark_id, student: student_id, start_date, end_date } = call.body
      // The filters run on the shown form, because the stored remark has no student_id or
      // branch_id of its own.
      const rows = narrow(given.map(shown), { remark_type, remark_id, student_id, branch_id: school.branchOf(call) })
      return page(during(rows, 'created_at', start_date, end_date), call, [
        'student.full_name',
        'comment',
        'user.full_name',
      ])
    },
    'GET v1/api/remark/list-remarks': (call) => {
      // Students are compared as objects, not by id, so this relies on the caller being the same
      // object as the one in the student list.
      const own = given.filter(({ student }) => student === school.caller(call)).map(shown)
      return done(
        '',
        own.sort((one, other) => other.updated_at.localeCompare(one.updated_at)),
      )
    },
    'POST v2/api/remark/send-remark': (call) => {
      if (!school.may(call, 'student_student_remark', 'create')) return DENIED
      // An id that matches no student is dropped. Each student found gets a separate remark, so a
      // later edit or deletion touches one student only.
      const students: Student[] = call.body.student_id.flatMap((id: unknown) => byId(school.students, id) ?? [])
      for (const student of students)
        given.push({ id: nextId(given), ...written(call), student, user: school.caller(call) as Staff })
      school.notify(students, 'Remark')
      return done('The remark is sent')
    },
    'POST v2/api/remark/update-remark-faculty/:id': changing(given, 'student_student_remark', 'update', (row, call) => {
      // Overwrites the title, type, text and times, but keeps the id, the student and the staff
      // member who first gave the remark.
      Object.assign(row, written(call))
      return done('The remark is updated')
    }),
    'POST v2/api/remark/delete/remark/:id': changing(given, 'student_student_remark', 'delete', (row) => {
      remove(given, row)
      return done('The remark is deleted')
    }),

    'POST v2/api/remark/remark-type': (call) =>
      page(narrow(titles, { remark_type: call.body.remark_type, branch_id: school.branchOf(call) }), call, ['remark']),
    'POST v2/api/remark/add-predefined-remark': (call) => {
      if (!school.may(call, 'student_student_remark_title', 'create')) return DENIED
      const { remark, remark_type } = call.body
      titles.push({ id: nextId(titles), remark, remark_type, branch_id: school.branchOf(call) })
      return done('The title is added')
    },
    'POST v2/api/remark/update-predefined-remark/:id': changing(
      titles,
      'student_student_remark_title',
      'update',
      (title, { body }) => {
        Object.assign(title, { remark: body.remark, remark_type: body.remark_type })
        // Each remark holds its own copy of the type, and the staff list is filtered by that copy.
        // Without this loop the filter would still go by the title's old type.
        for (const row of narrow(given, { remark_id: title.id })) row.remark_type = title.remark_type
        return done('The title is updated')
      },
    ),
    'DELETE v2/api/remark/delete-remark/:id': changing(titles, 'student_student_remark_title', 'delete', (title) => {
      // A title in use has to stay, because a remark whose title is gone would be shown as a
      // custom one with whatever text it holds, which is empty for the titled samples.
      if (given.some(({ remark_id }) => remark_id === title.id)) return refused('This title is used by a remark')
      remove(titles, title)
      return done('The title is deleted')
    }),
  }
}
