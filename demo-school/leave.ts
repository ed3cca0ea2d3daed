/*
 * Keeps one list of leave requests for students and staff, and answers the routes that list, save,
 * decide, cancel and delete them. A change looks up its row, checks the caller's right or
 * ownership, and only then alters the shared rows in place. Student and staff requests meet in
 * save, which also refuses overlapping days. Decisions go through decide, which tells the person
 * of a new status, while a new request is announced to those who may approve it.
 */
import { keepFile, sampleFile } from './files'
import { batches, make, numbered, type Staff, type Student } from './people'
import { byId, dayOf, DENIED, done, MOMENT, narrow, nextId, NOT_FOUND, page, refused, remove } from './routes'
import type { Call, Flag, Routes, School } from './routes'

const STUDENT_TYPES = ['Sick leave', 'Casual leave', 'Family function']
const STAFF_TYPES = ['Sick leave', 'Casual leave', 'Earned leave']
const REASONS = ['Fever', 'Family wedding', 'Visit to the dentist', 'Out of town']
/**
 * The order carries meaning: status <= APPROVED picks out pending and approved leave, the two that
 * still occupy their days.
 */
const [PENDING, APPROVED, REJECTED, CANCELLED] = [0, 1, 2, 3]

type Leave = {
  id: number
  /** One sample has no person, as happens when that person has been deleted. */
  person?: Student | Staff
  /**
   * Kept beside the person because a row without one still has to fall under the student or the
   * staff right.
   */
  isOfStudent: boolean
  branch_id: number
  leave_type: string
  /**
   * Stored apart from the dates and not checked against them: sample 0 has duration 1 but runs
   * from day 5 to day 7.
   */
  duration: number
  /**
   * The overlap test compares dates as text, so their format must sort in date order.
   */
  start_date: string
  end_date: string
  detail: string
  status: number
  reject_reason: string | null
  cancel_reason: string | null
  updated_at: string
  file_attachment: string | null
}

/** This book holds the leave of students and staff, newest first. */
export function makeLeave(school: School): Leave[] {
  // The position i decides the details. The first six are pending; then i = 6 gives 1 + 0,
  // approved, i = 7 rejected and i = 8 cancelled, and the two reason fields test the same
  // remainders. Staff can share STUDENT_TYPES here because its first two entries also stand in
  // STAFF_TYPES.
  const request = (id: number, i: number, person: Student | Staff | undefined, isOfStudent: boolean): Leave => ({
    ...{ id, person, isOfStudent, branch_id: 1 },
    leave_type: STUDENT_TYPES[i % 2]!,
    duration: 1 + (i % 3),
    start_date: school.day(5 - i),
    end_date: school.day(5 - i + (i % 3 ? 0 : 2)),
    detail: REASONS[i % 4]!,
    status: i < 6 ? PENDING : 1 + (i % 3),
    reject_reason: i >= 6 && i % 3 === 1 ? 'Exams are held on these days' : null,
    cancel_reason: i >= 6 && i % 3 === 2 ? 'Feeling better' : null,
    updated_at: school.day(-i, MOMENT),
    file_attachment: null,
  })
  const { students, staff } = school
  const yesterday = school.day(-1)
  // Ids 26 to 29 give the first student one request in each status: pending, approved, rejected
  // and cancelled. The staff's ids start at 101, clear of the students'.
  return [
    ...make(25, (i) => request(i + 1, i, students[(i * 3) % students.length], true)),
    { ...request(26, 1, students[0], true), start_date: yesterday, end_date: yesterday },
    { ...request(27, 27, students[0], true), file_attachment: sampleFile(school, 'certificate.pdf') },
    ...make(2, (i) => request(28 + i, 31 + i, students[0], true)),
    request(30, 36, undefined, true),
    ...make(30, (i) => request(i + 101, i, staff[i % 10], false)),
  ]
}

/**
 * The person's record stays out of the answer: id and full_name go into one of two lists and the
 * other stays empty. Without a person both are empty.
 */
function recordOf({ person, isOfStudent, ...leave }: Leave) {
  const whose = person ? [{ id: person.id, full_name: person.full_name }] : []
  return isOfStudent
    ? { ...leave, batch: byId(batches, (person as Student)?.batch_id)?.name, student_leave: whose, user_leave: [] }
    : { ...leave, role: (person as Staff)?.role, student_leave: [], user_leave: whose }
}

const rightOf = (isOfStudent: boolean) => (isOfStudent ? 'leave_student_leave' : 'leave_faculty_leave')

export function leave(school: School): Routes {
  const rows = school.book(makeLeave)
  const now = () => school.day(0, MOMENT)
  // Compares the objects themselves, since an id alone doesn't tell a student from a staff member.
  const isOwn = (call: Call, { person }: Pick<Leave, 'person'>) => school.caller(call) === person
  const may = (call: Call, { isOfStudent }: Pick<Leave, 'isOfStudent'>, flag: Flag) =>
    school.may(call, rightOf(isOfStudent), flag)
  // The right covers a row in any status; without it, owners can change only their own pending
  // rows.
  const mayChange = (call: Call, row: Leave, flag: Flag) =>
    may(call, row, flag) || (isOwn(call, row) && row.status === PENDING)
  const ofBranch = (call: Call) => narrow(rows, { branch_id: school.branchOf(call) })
  const types = ({ body }: Call) => ({
    data: numbered(Number(body.type) === 2 ? STAFF_TYPES : STUDENT_TYPES),
  })

  // Asks the rights check once for each other staff member, as if that person had made the call,
  // with an empty query and only the branch in the body. The flag is the one the deciding route
  // needs, so those who are told can also decide.
  function approversOf({ isOfStudent, branch_id, person }: Leave, call: Call) {
    const asked = (id: number): Call => ({ ...call, query: {}, body: { branch_id }, person: { kind: 'staff', id } })
    return school.staff.filter((one) => one !== person && may(asked(one.id), { isOfStudent }, 'update'))
  }

  function decide(row: Leave, status: number, reason?: string) {
    // Has to run before the assignment below, which overwrites the old status compared here.
    if (row.person && status !== row.status && status !== PENDING) school.notify(row.person, 'leave')
    Object.assign(row, { status, reject_reason: status === REJECTED ? reason : null, updated_at: now() })
  }

  function save(call: Call, isOfStudent: boolean) {
    const { body, params } = call
    const former = byId(rows, params.id)
    const person = byId<Student | Staff>(isOfStudent ? school.students : school.staff, body.sender_id)
    // An update with an unknown id stops here too: former is undefined, which differs from both
    // true and false. A student route can't reach staff leave either.
    if (!person || (params.id && former?.isOfStudent !== isOfStudent)) return NOT_FOUND
    const isGranted = may(call, { isOfStudent }, former ? 'edit' : 'create')
    // Without the right, the sender must be the caller, and on an update the existing row must
    // also be the caller's and still pending.
    if (!isGranted && !(isOwn(call, { person }) && (!former || mayChange(call, former, 'edit')))) return DENIED

    const [start_date, end_date] = [dayOf(body.start_date), dayOf(body.end_date)]
    // Only a caller with the right can set a status, and only on an update. A numeric 0 is falsy
    // and keeps the old status, whereas '0' sets it to pending.
    const status = isGranted && former && body.status ? Number(body.status) : (former?.status ?? PENDING)
    // Both ends count: leave from the 10th to the 12th clashes with a request starting on the
    // 12th, but not with one starting on the 13th.
    const overlaps = (one: Leave) => one.status <= APPROVED && one.start_date <= end_date && one.end_date >= start_date
    // The row being updated is left out, as it would clash with itself.
    if (status <= APPROVED && rows.some((one) => one !== former && one.person === person && overlaps(one)))
      return refused('Leave has been asked for these days already')

    const fields = {
      ...{ person, start_date, end_date, leave_type: body.leave_type, detail: body.detail, updated_at: now() },
      duration: Number(body.duration),
      file_attachment: keepFile(school, body.attachment) ?? former?.file_attachment ?? null,
    }
    if (former) {
      // fields holds no status, so decide still finds the old one on the row after this
      // assignment.
      decide(Object.assign(former, fields), status, body.reject_reason)
      return done('Leave updated')
    }
    const row = {
      ...{ ...fields, id: nextId(rows), isOfStudent, branch_id: school.branchOf(call), status },
      reject_reason: null,
      cancel_reason: null,
    }
    rows.unshift(row)
    school.notify(approversOf(row, call), 'leave', {}, `${person.full_name} has asked for leave`)
    return done('Leave saved')
  }

  /** Runs `answer` on the leave with this id, if the caller is allowed to. */
  function onLeave(id: unknown, isAllowed: (row: Leave) => boolean, answer: (row: Leave) => unknown) {
    const row = byId(rows, id)
    return !row ? NOT_FOUND : isAllowed(row) ? answer(row) : DENIED
  }

  return {
    'POST v1/api/student/get-leave-type-list': types,
    'POST v1/api/admin/get-leave-type-list': types,

    'POST v1/api/student-leave/list': (call) => done('', rows.filter((row) => isOwn(call, row)).map(recordOf)),
    'POST v1/api/faculty-leave/list': (call) => {
      const own = ofBranch(call).filter((row) => isOwn(call, row))
      return page(own.map(recordOf), call, ['leave_type'])
    },
    'POST v1/api/admin-leave/list': (call) => {
      // Here type 2 means students, whereas types above reads 2 as staff.
      const isOfStudent = Number(call.body.type) === 2
      if (!may(call, { isOfStudent }, 'access')) return DENIED
      const found = ofBranch(call).filter((row) => row.isOfStudent === isOfStudent)
      return page(found.map(recordOf), call, ['student_leave.0.full_name', 'user_leave.0.full_name'])
    },
    'POST v1/api/edit-leave/:id': (call) =>
      onLeave(
        call.params.id,
        (row) => isOwn(call, row) || may(call, row, 'access'),
        (row) => done('', recordOf(row)),
      ),

    'POST v1/api/student-leave/store': (call) => save(call, true),
    'POST v1/api/student-leave/update/:id': (call) => save(call, true),
    'POST v1/api/admin/student-leave/store': (call) => save(call, true),
    'POST v1/api/admin/student-leave/update/:id': (call) => save(call, true),
    'POST v1/api/faculty-leave/store': (call) => save(call, false),
    'POST v1/api/faculty-leave/update/:id': (call) => save(call, false),

    'POST v1/api/student-leave/cancel': (call) =>
      onLeave(
        call.body.id,
        (row) => isOwn(call, row) && row.status === PENDING,
        (row) => {
          Object.assign(row, { status: CANCELLED, cancel_reason: call.body.cancel_reason, updated_at: now() })
          return done('Leave cancelled successfully')
        },
      ),
    'POST v1/api/admin-leave/approve-or-reject-leave': (call) =>
      onLeave(
        call.body.id,
        (row) => may(call, row, 'update'),
        (row) => {
          // A second answer can't overturn the first through this route; a later change of status
          // goes through an update, which needs the edit right.
          if (row.status !== PENDING) return refused('This request is no longer pending')
          decide(row, Number(call.body.status), call.body.reject_reason)
          return done('Leave decided')
        },
      ),
    'POST v1/api/admin/student-leave/delete/:id': (call) =>
      onLeave(
        call.params.id,
        (row) => mayChange(call, row, 'delete'),
        (row) => {
          remove(rows, row)
          return done('Leave deleted')
        },
      ),
  }
}
