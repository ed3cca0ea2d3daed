/*
 * Serves the attendance of pupils and staff from one mark book that the school holds. Saving
 * writes the marks of single people first and, for pupils, then records who took the roll of the
 * batch. The lists use that record, or for staff the saved marks, to tell a roll that was taken
 * from one that is still open. The reports build a person's month day by day and count its
 * letters.
 */
import dayjs from 'dayjs'
import { makeMarkBook, tally, type Letter, type Pupil } from './markBook'
import { batches, make, subjects, type Staff } from './people'
import { isAdmin } from './rights'
import { byId, dayOf, DENIED, done, narrow, type Call, type Routes, type School } from './routes'
import { addSettings } from './settings'

const COLORS = { p: '#34A758', a: '#F7393B', l: '#F7B53C' }
/**
 * The id of the staff member whose row in today's staff list says "Sick leave", whatever mark is
 * stored.
 */
const COLLEAGUE_ON_LEAVE = 16

/** Lists the days of a month, given as "MM-YYYY", up to today. */
function daysOf(month: string) {
  // For "02-2025" this starts from 1 February and makes 28 days. Today stays in the list, since
  // its midnight isn't after the present moment.
  const first = dayjs(dayOf(`01-${month}`))
  return make(first.daysInMonth(), (i) => first.add(i, 'day'))
    .filter((day) => !day.isAfter(dayjs()))
    .map((day) => day.format('YYYY-MM-DD'))
}

export function attendance(school: School): Routes {
  const book = school.book(makeMarkBook)
  addSettings(school, { attendance_session: [1, 1, 0] })

  /** A past weekday always has a mark. Today has one only once it is taken, and a Sunday only once it is saved. */
  function monthOf(person: Pupil | Staff, month: string, session: unknown = 1) {
    // Only pupils have a batch_id. For staff this is false, so today counts for them only once
    // their own mark is saved.
    const isTakenToday = 'batch_id' in person && book.takerOf(person.branch_id, person.batch_id, school.day(0), session)
    // day() is 0 on a Sunday, which the filter drops as falsy. Monday to Saturday give 1 to 6 and
    // stay, so Saturday counts as a school day.
    return daysOf(month)
      .filter(
        (date) => book.saved(person.id, date, session) || (date === school.day(0) ? isTakenToday : dayjs(date).day()),
      )
      .flatMap((date) => {
        const letter = book.letterOf(person.id, date, session)
        return letter ? [{ date, letter }] : []
      })
  }
  const countsOf = (...asked: Parameters<typeof monthOf>) => tally(monthOf(...asked).map(({ letter }) => letter))

  const staffOf = (call: Call, role_id: unknown) => narrow(school.staff, { role_id, branch_ids: school.branchOf(call) })
  // Gives the roll numbers as "3,8", the same form in which the quick save reads its absent
  // pupils, or an empty string if nobody has that letter.
  const rollsOf = (pupils: Pupil[], day: string, letter: Letter) =>
    pupils.flatMap(({ id, rollno }) => (book.letterOf(id, day) === letter ? [rollno] : [])).join(',')

  // Call this after the marks are saved, because the absent pupils are read back from the book.
  function take(call: Call, batch_id: number, day: string, session: unknown, taker: number) {
    const branch = school.branchOf(call)
    const absent = book.pupilsOf(branch, batch_id).filter(({ id }) => book.letterOf(id, day, session) === 'a')
    // Notices go out only when the roll is taken for the first time. This must be asked before
    // book.take records a taker, or nobody would ever be told.
    if (!book.takerOf(branch, batch_id, day, session))
      school.notify(
        absent.flatMap(({ id }) => byId(school.students, id) ?? []),
        'Attendance',
        { date: day },
      )
    book.take(branch, batch_id, day, session, taker)
  }

  return {
    'POST v1/api/attendance/student-list-single-attendance': (call) => {
      const { batch, date, session } = call.body
      // Until the roll is taken, each status below stays empty, so that a letter from the book
      // isn't shown as if somebody had entered it.
      const is_taken = !!book.takerOf(school.branchOf(call), Number(batch), date, session)
      const data = book.pupilsOf(school.branchOf(call), batch).map(({ id, rollno, first, middle, last }) => ({
        id,
        student_rollno: rollno,
        first_name: first,
        middle_name: middle || null,
        last_name: last,
        attendance_status: is_taken ? book.letterOf(id, date, session) : '',
        notes: book.saved(id, date, session)?.notes ?? null,
      }))
      return { status: true, is_taken, data }
    },
    'POST v1/api/attendance/take-single-attendance': (call) => {
      const { batch_id, date, session, student } = call.body
      // Decides between the right to create and the right to update, so it has to be read before
      // take() records this roll.
      const isTaken = book.takerOf(school.branchOf(call), Number(batch_id), date, session)
      if (!school.may(call, 'student_attendance', isTaken ? 'update' : 'create')) return DENIED
      for (const [id, { status, notes }] of Object.entries<{ status: Letter; notes: string }>(student))
        book.save(Number(id), date, session, { status, notes })
      take(call, Number(batch_id), date, session, call.person!.id)
      return done('Attendance saved')
    },

    'POST v1/api/quick-attendance/get-list': (call) => {
      const day = dayOf(call.body.date)
      const user = Object.fromEntries(staffOf(call, 2).map(({ id, full_name }) => [id, { id, full_name }]))
      const data = narrow(batches, { id: call.body.batches, class_id: call.body.classes }).map(({ id, name }) => {
        const faculty = book.takerOf(school.branchOf(call), id, day) ?? null
        // A batch without a taker gets no pupils here, and so two empty lists instead of marks
        // that nobody has entered.
        const pupils = faculty ? book.pupilsOf(school.branchOf(call), id) : []
        const [absent_students, leave_students] = [rollsOf(pupils, day, 'a'), rollsOf(pupils, day, 'l')]
        const taker = byId(school.staff, faculty)
        // The taker may be missing from the teachers gathered above, for instance with another
        // role. Adding them makes sure that the id in faculty has a name in user.
        const others = taker && { [taker.id]: { id: taker.id, full_name: taker.full_name } }
        return { id, name, absent_students, leave_students, faculty, user: { ...user, ...others } }
      })
      return { status: true, data }
    },
    'POST v1/api/quick-attendance/update-attendance': (call) => {
      if (!school.may(call, 'student_attendance', 'create')) return DENIED
      for (const { batch_id, faculty_id, date, absent_students } of call.body.data) {
        // "2, 5" becomes ['2', '5']. A missing list becomes [''], which matches no pupil who has a
        // roll number.
        const absent = String(absent_students ?? '')
          .split(',')
          .map((roll) => roll.trim())
        const isTaken = book.takerOf(school.branchOf(call), Number(batch_id), date)
        for (const { id, rollno } of book.pupilsOf(school.branchOf(call), batch_id)) {
          // The request names only the absent. A pupil on leave would turn present when a taken
          // roll is saved again, so an 'l' is kept unless the pupil is now listed as absent.
          const otherwise = isTaken && book.letterOf(id, date) === 'l' ? 'l' : 'p'
          // The saved mark is spread first, which keeps its notes while the status is replaced.
          book.save(id, date, 1, { ...book.saved(id, date), status: absent.includes(String(rollno)) ? 'a' : otherwise })
        }
        take(call, Number(batch_id), date, 1, Number(faculty_id))
      }
      return done('Attendance saved successfully')
    },

    'POST v1/api/staff/attandance/list': (call) => {
      const day = dayOf(call.body.start_date)
      const people = staffOf(call, call.body.role_id)
      // A past day always counts as taken. Today counts once at least one of these people has a
      // saved mark; until then every status is null. Comparing the days as text works because the
      // year comes first.
      const isTaken = day < school.day(0) || people.some(({ id }) => book.saved(id, day))
      const data = people.map(({ id, full_name, role }) => ({
        id,
        name: full_name,
        role,
        status: isTaken ? book.letterOf(id, day) : null,
        leave_type: id === COLLEAGUE_ON_LEAVE && day === school.day(0) ? 'Sick leave' : null,
        notes: book.saved(id, day)?.notes ?? null,
      }))
      return { data, attendance: isTaken }
    },
    'POST v1/api/staff/attandance/save': (call) => {
      const day = dayOf(call.body.start_date)
      const rows: { user_id: number; status: Letter; notes?: string }[] = call.body.user
      // The same rule as in the list above, applied to the people sent, picks the right that is
      // needed.
      const isTaken = day < school.day(0) || rows.some(({ user_id }) => book.saved(user_id, day))
      if (!school.may(call, 'faculty_staff_attendance', isTaken ? 'update' : 'create')) return DENIED
      for (const { user_id, status, notes } of rows) book.save(user_id, day, 1, { status, notes })
      return done('Attendance saved')
    },

    'POST v1/api/staff/attandance/report': (call) => {
      // Here start_date is a month as "MM-YYYY", since countsOf hands it on to daysOf.
      const { role_id, user_id, start_date } = call.body
      const people = role_id || isAdmin(school, call) ? staffOf(call, role_id) : narrow(school.staff, { id: user_id })
      const data = people.map((person) => {
        const { present: P, absent: A, leave: L } = countsOf(person, start_date)
        const T = P + A + L
        // With 18 days present and 2 absent, T is 20 and the share is '90'. Without any marked day
        // it is null, which avoids dividing by zero.
        return { user_id: person.id, full_name: person.full_name, P, A, L, T, '%': T ? String((100 * P) / T) : null }
      })
      return { data }
    },
    'POST v1/api/attendance/student-attendance-report': (call) => {
      const { batchId, month, filter_value } = call.body
      // Pairs of id and report, which Object.fromEntries turns into an object keyed by pupil id.
      // The filter value is passed on as the session.
      const rows = book.pupilsOf(school.branchOf(call), batchId).map((pupil) => [
        pupil.id,
        {
          studentName: pupil.first,
          middleName: pupil.middle,
          surname: pupil.last,
          studentRoll: pupil.rollno,
          1: { subjectName: 'General', attendancelist: countsOf(pupil, month, filter_value) },
          2: { subjectName: 'Swimming', attendancelist: tally([]) },
        },
      ])
      return { attendanceReport: Object.fromEntries(rows) }
    },

    'POST v1/api/student-attendance-details': ({ body }) => ({
      attendance: monthOf(byId(school.students, body.studentId)!, body.month).map(({ date, letter }) => ({
        Date: { date },
        Attendance: letter,
        markedDates: { [date]: { dots: { color: COLORS[letter] } } },
      })),
    }),
    'POST studentapi/studentattendancedetails': ({ body }) => {
      const days = monthOf(byId(school.students, body.studentId)!, body.month)
      // The marked days are dealt out to three subjects in turn, so each day belongs to just one.
      // Days 0, 3 and 6 of the list go to the first subject at 11:30, days 1, 4 and 7 to the
      // second at 12:30.
      const schedule = subjects.slice(0, 3).map(({ id, name }, turn) => {
        const lectures = days
          .filter((_day, at) => at % 3 === turn)
          .map(({ date, letter }) => [
            date.slice(8),
            { schduleTime: [{ Date: { date: `${date} ${11 + turn}:30:00.000000` }, Attendance: letter }] },
          ])
        return { subjectId: id, subjectName: name, Time: Object.fromEntries(lectures) }
      })
      return { studentAttendanceDetails: { [body.studentId]: { schedule } } }
    },
  }
}
