/*
 * Answers the dashboard's requests for head counts, birthdays, unpaid fees and attendance. It
 * keeps no data of its own: handlers read the school's people, the mark book's letters or the fee
 * book, and shape rows with the field names of their reply. Lists then go through page, and
 * attendance letters become counts through tally.
 */
import dayjs from 'dayjs'
import { makeFeeBook, toRupees } from './feeBook'
import { makeMarkBook, tally } from './markBook'
import { batches, classes, make, type Staff, type Student } from './people'
import { narrow, nested, page, type Call, type Routes, type School } from './routes'
import { portraitUrl } from './slides'

const totals = ({ present, absent, leave }: ReturnType<typeof tally>) => ({
  total_present: present,
  total_absent: absent,
  total_leave: leave,
})

/** Lists the people whose birthday lies in the requested period, the next one first. */
function birthdays<Person extends Student | Staff>(people: Person[], call: Call) {
  // Only day and month count. The request's dates are DD-MM-YYYY and birth_date is YYYY-MM-DD, so
  // both are cut to MM-DD, which sorts correctly as text.
  const { body } = call
  const dayAndMonth = (day: string) => `${day.slice(3, 5)}-${day.slice(0, 2)}`
  const from = dayAndMonth(body.start_date)
  // A period may span the new year, so the days before its start are sorted as next year's.
  const place = (day: string) => `${day < from ? 'next' : 'first'} ${day}`
  // The order works because 'first' sorts before 'next'. For 20-12 to 10-01 the end becomes 'next
  // 01-10': birthdays on 12-25 ('first 12-25') and 01-05 ('next 01-05') pass, while 01-15 and
  // 12-10, both 'next', come after it and drop out.
  const last = place(dayAndMonth(body.end_date))
  // People without a birth date are dropped. In the last step at is the place in the sorted list,
  // so the second, fifth, eighth and so on get a portrait if they have no image.
  return people
    .map((person) => ({ person, at: place(person.birth_date.slice(5)) }))
    .filter(({ person, at }) => person.birth_date && at <= last)
    .sort((a, b) => a.at.localeCompare(b.at))
    .map(({ person }, at) => ({ ...person, image: person.image ?? (at % 3 === 1 ? portraitUrl(call) : null) }))
}

export function dashboards(school: School): Routes {
  const today = () => school.day(0)
  const { letterOf, pupilsOf, takerOf } = school.book(makeMarkBook)

  return {
    'POST v1/api/dashboard/statistics': () => {
      const counter = (people: (Student | Staff)[]) => totals(tally(people.map(({ id }) => letterOf(id, today()))))
      return {
        data: {
          total_students: school.students.length,
          total_faculties: school.staff.length,
          attendance_counter: { student: counter(school.students), faculty: counter(school.staff) },
        },
      }
    },
    'POST v1/api/student/student-birthday-list': (call) => {
      const rows = birthdays(school.students, call).map(({ full_name, gender, image, class_id, birth_date }) => ({
        full_name,
        gender,
        image,
        class_room: { name: classes[class_id - 1]!.name },
        date_of_birth: birth_date,
      }))
      return page(rows, call, ['full_name'])
    },
    'POST v1/api/faculty/faculty-birthday-list': (call) => {
      const rows = birthdays(school.staff, call).map(({ full_name, gender, image, role, birth_date }) => ({
        full_name,
        gender,
        profile: image,
        role,
        birth_date,
      }))
      return page(rows, call, ['full_name'])
    },
    'POST v1/api/dashboard/get-pending-fees-list': (call) => {
      const rows = narrow(school.students, { branch_id: school.branchOf(call) })
        .map((student) => ({
          student: { id: student.id, name: student.name },
          fees_data: { total_remaining_fees: toRupees(school.book(makeFeeBook).totalsOf(student).remaining) },
        }))
        .filter(({ fees_data }) => fees_data.total_remaining_fees)
      return nested(page(rows, call, ['student.name']))
    },
    'POST v1/api/dashboard/get-batch-wise-attendance': (call) => {
      const { date, session } = call.body
      const rows = batches.map((batch) => {
        const pupils = pupilsOf(school.branchOf(call), batch.id)
        // Without a taker the tally gets an empty list, so no letters are counted for a session
        // that was not taken, while total_students still gives the batch's size.
        const taken = !!takerOf(school.branchOf(call), batch.id, date, session)
        return {
          batch: { id: batch.id, name: batch.name },
          class: { name: classes[batch.class_id - 1]!.name },
          taken: Number(taken),
          total_students: pupils.length,
          ...totals(tally(taken ? pupils.map(({ id }) => letterOf(id, date, session)) : [])),
        }
      })
      return nested(page(rows, call, ['batch.name']))
    },
    'POST v1/api/dashboard/get-todays-absent-student-list': (call) => {
      // The contact fields depend on i, the place among today's absentees, and not on the pupil:
      // the first row has just the father's number, the second both, the fourth just the mother's.
      const rows = school.students
        .filter(({ id }) => letterOf(id, today()) === 'a')
        .map((student, i) => ({
          id: student.id,
          name: student.full_name,
          class_name: classes[student.class_id - 1]!.name,
          batch_name: batches[student.batch_id - 1]!.name,
          father_number: i % 4 === 3 ? null : student.phone,
          mother_number: i % 2 ? `97240${student.phone.slice(5)}` : null,
          phone_number: null,
          parent_whatsapp_no: String(i % 4),
          student_whatsapp_no: null,
        }))
      return nested(page(rows, call))
    },
    'POST v1/api/dashboard/get-todays-present-staff': (call) => {
      const rows = school.staff.filter(({ id }) => letterOf(id, today()) === 'p')
      return nested(
        page(
          rows.map(({ id, full_name, role }) => ({ id, name: full_name, role })),
          call,
        ),
      )
    },

    'POST v1/api/dashboard/academic-year-wise-student-attendance': (call) => {
      const { id } = school.caller(call)
      const june = dayjs(`${school.years[0]!.year.slice(0, 4)}-06-01`)
      // The difference counts whole days, so 1 is added to include today: on 10 June it is 9, and
      // ten days are made. Day 0 is Sunday, which total_days leaves out too.
      const days = make(dayjs().diff(june, 'day') + 1, (i) => june.add(i, 'day')).filter((day) => day.day() > 0)
      // Months are told apart by name alone, so the span must stay within twelve months, or two
      // Junes would merge.
      const months = [...new Set(days.map((day) => day.format('MMMM')))]
      const lettersOf = (wanted: typeof days) => wanted.map((day) => letterOf(id, day.format('YYYY-MM-DD')))
      return {
        data: months.map((name) => ({
          name,
          attendance: tally(lettersOf(days.filter((day) => day.format('MMMM') === name))),
        })),
        total_days: days.length,
        ...totals(tally(lettersOf(days))),
      }
    },
  }
}
