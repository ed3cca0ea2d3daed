/*
 * Keeps the events and holidays of the demo school and merges them with the exams into one
 * calendar. Events and holidays share one shape and one pair of save and delete makers, told apart
 * by their kind. Reads go through a branch filter and, for pupils, an audience filter, and hand
 * out copies; writes work on the stored entries themselves. Exams are read from the exam book on
 * each request and can't be changed here.
 */
import dayjs from 'dayjs'
import { makeExamBook, nameIn } from './examBook'
import { paper } from './paper'
import { batches as rooms, classes, make, subjects, type Staff, type Student } from './people'
import { byId, dayOf, DENIED, done, during, nextId, NOT_FOUND, page, refused, remove } from './routes'
import type { Call, Routes, School } from './routes'

const EVENTS = ['Sports day', 'Science fair', 'Music evening', 'Excursion to the zoo', 'Tree planting']
const HOLIDAYS = ['Uttarayan', 'Republic Day', 'Holi', 'Ram Navami', 'Independence Day', 'Janmashtami', 'Diwali']
const TYPES = [
  { id: 4, name: 'Sports', color: '#34a758' },
  { id: 5, name: 'Culture', color: '#01329c' },
  { id: 6, name: 'Excursion', color: '#c1690b' },
  { id: 7, name: 'Meeting', color: null },
]
const COLUMNS = { start_date: 'From', end_date: 'To', name: 'Event' }
/**
 * The codes of assignTo. BOTH also switches off the lists of batches and users, as isFor doesn't
 * look at them then.
 */
const [STUDENTS, EMPLOYEES, BOTH] = [1, 2, 3]

/**
 * Shared by events and holidays. The lists batches and users narrow the audience to pupils and to
 * staff, in that order. A start_date may carry a time, as the book fair's does, so cut it to its
 * first characters before comparing days or months.
 */
type Entry = {
  id: number
  /** The sample entries have no branch, and so belong to every branch. */
  branch_id?: number
  name: string
  start_date: string
  end_date: string
  start_time?: string
  end_time?: string
  color: string | null
  assignTo: number
  batches: number[]
  users: number[]
  description: string
  reference: string
  event_type_id?: number
}

export function makeEntries(school: School) {
  // The first day counts too: with days = 1 start and end are equal, and 3 days from today end the
  // day after tomorrow.
  const entry = (id: number, name: string, inDays: number, days = 1): Entry => ({
    id,
    name,
    start_date: school.day(inDays),
    end_date: school.day(inDays + days - 1),
    color: '#f7393b',
    assignTo: BOTH,
    batches: [],
    users: [],
    description: '',
    reference: '',
  })
  // The type follows from the id and turns through the first three types only. A meeting has to
  // set its type and color by hand, as event 28 does.
  const event = (id: number, name: string, inDays: number, days = 1): Entry => ({
    ...entry(id, name, inDays, days),
    start_time: '09:00:00',
    end_time: '12:30:00',
    color: TYPES[(id - 1) % 3]!.color,
    event_type_id: TYPES[(id - 1) % 3]!.id,
    description: 'All classes take part.',
  })
  // The days left in this month, 2 on the 28th of a month with 30 days. The camp starts one day
  // before the month's end and lasts 4 days, so it always reaches into the next month.
  const toMonthsEnd = dayjs().daysInMonth() - dayjs().date()

  // The first 25 events start every fourth day, from 30 days ago to 66 days ahead, and every
  // second one lasts two days.
  const events = [
    ...make(25, (i) => event(i + 1, EVENTS[i % 5]!, 4 * i - 30, 1 + (i % 2))),
    {
      ...event(26, 'Book fair', 0, 3),
      start_date: school.day(0, 'YYYY-MM-DD [09:00:00]'),
      reference: 'https://example.com/book-fair',
    },
    event(27, 'Scout camp', toMonthsEnd - 1, 4),
    { ...event(28, 'Staff meeting', 0), assignTo: EMPLOYEES, users: [11, 12], event_type_id: 7, color: '#722d91' },
    { ...event(29, 'Drawing contest', 1), assignTo: STUDENTS, batches: [1, 2] },
    ...['Chess', 'Debate', 'Yoga', 'Quiz', 'Choir', 'Relay race'].map((name, i) => event(30 + i, name, -3)),
  ]
  // The ids start at 101, apart from the sample events' 1 to 35.
  const holidays = HOLIDAYS.map((name, i) => ({
    ...entry(i + 101, name, 25 * i - 40),
    description: 'The school stays closed.',
  }))
  return { events, holidays }
}

/**
 * For each kind, the right its writes ask for, the title of its notice and the field of the notice
 * that carries the audience code.
 */
const KINDS = {
  events: { right: 'administrator_event', title: 'Calendar Events', audience: 'assignTo' },
  holidays: { right: 'administrator_holiday', title: 'Calendar Holiday', audience: 'holiday_for' },
}
type Kind = keyof typeof KINDS

/**
 * A pupil is reached only through the batch and a staff member only through their own id. The
 * drawing contest for batches 1 and 2 is therefore for no staff member.
 */
function isFor(person: Student | Staff, { assignTo, batches, users }: Pick<Entry, 'assignTo' | 'batches' | 'users'>) {
  if (assignTo === BOTH) return true
  return 'batch_id' in person
    ? assignTo === STUDENTS && batches.includes(person.batch_id)
    : assignTo === EMPLOYEES && users.includes(person.id)
}

export function calendar(school: School): Routes {
  const book = school.book(makeEntries)

  // Returns the stored entries, not copies, which the update and the delete depend on.
  const inBranch = (kind: Kind, call: Call) =>
    book[kind].filter(({ branch_id }) => !branch_id || branch_id === school.branchOf(call))

  // Only pupils are held to the audience; staff get every entry of the branch. The rows are
  // copies, so fields added for a reply never reach the book.
  function rowsOf(kind: Kind, call: Call) {
    const person = school.caller(call)
    return inBranch(kind, call)
      .filter((entry) => !('batch_id' in person) || isFor(person, entry))
      .map((entry) => ({ ...entry, event_name: entry.name, event_type: byId(TYPES, entry.event_type_id) }))
  }

  /** Batches that sit one subject of an exam on one day share an item. */
  function examsOf(call: Call) {
    const person = school.caller(call)
    const timeOf = (day: string, time: string) => (time ? dayjs(`${day} ${time}`).format('HH:mm:ss') : null)
    return school
      .book(makeExamBook)
      .of(call)
      .flatMap(({ exam_name, class_id, sittings }) =>
        sittings.flatMap((sitting) => {
          const { id, day, subject_id, total_mark, passing_mark, exam_topic } = sitting
          // If batches 1 and 2 sit the same subject on the same day, both sittings find the same
          // group. Only the first of them returns an item, with batches [1, 2], and the other
          // returns nothing, or the exam would show twice.
          const together = sittings.filter((other) => other.day === day && other.subject_id === subject_id)
          const batches = together.map(({ batch_id }) => batch_id)
          if (together[0] !== sitting || ('batch_id' in person && !batches.includes(person.batch_id))) return []
          return {
            ...{ id, type: 1, filter: 'exam', color: '#2196f3', assignTo: STUDENTS, batches },
            ...{ exam_name, total_mark, passing_mark, exam_topic, subject_name: nameIn(subjects, subject_id) },
            start_date: day,
            end_date: day,
            start_time: timeOf(day, sitting.start),
            end_time: timeOf(day, sitting.end),
            batch: batches.map((id) => ({ name: nameIn(rooms, id), class: { name: nameIn(classes, class_id) } })),
          }
        }),
      )
  }

  function itemsOf(call: Call) {
    const { batch_id = [], calendar_data_type = [], event_for = [BOTH] } = call.body
    // Compares as text, because a request may send ids as numbers or as strings.
    const holds = (wanted: unknown[], value: unknown) => wanted.map(String).includes(String(value))
    // The field filter is what calendar_data_type is matched against: 'exam', 'holiday' or the id
    // of an event type.
    const items = [
      ...examsOf(call),
      ...rowsOf('holidays', call).map((row) => ({ ...row, type: 2, filter: 'holiday' })),
      ...rowsOf('events', call).map((row) => ({ ...row, type: row.event_type?.name, filter: row.event_type_id })),
    ]
    // An empty list of types or batches lets everything through. String([3]) is '3', so 3 and [3]
    // both switch the audience filter off. An entry for everybody passes the batch filter even
    // though its own list of batches is empty.
    return items
      .filter(({ filter }) => !calendar_data_type.length || holds(calendar_data_type, filter))
      .filter(({ assignTo }) => String(event_for) === String(BOTH) || holds(event_for, assignTo))
      .filter(
        ({ assignTo, batches }) => !batch_id.length || assignTo === BOTH || batches.some((id) => holds(batch_id, id)),
      )
  }

  const save = (kind: Kind, flag: 'create' | 'update') => (call: Call) => {
    const { right, title, audience } = KINDS[kind]
    if (!school.may(call, right, flag)) return DENIED
    // The entry comes as the first item of a list named after its kind. Its id is taken out here,
    // so it isn't among the fields written to the stored entry.
    const { id, batches = [], users = [], ...sent } = call.body[kind][0]
    // '2025-03-04T09:00' splits into day and time. Without a 'T' the time is undefined.
    const [start_date, start_time] = sent.start_date.split('T')
    const [end_date, end_time] = sent.end_date.split('T')
    const fields = { ...sent, batches, users, start_date, start_time, end_date, end_time }

    if (flag === 'update') {
      // Looking only within the caller's branch makes an entry of another branch count as not
      // found.
      const stored = byId(inBranch(kind, call), id)
      return stored ? done('Updated', Object.assign(stored, fields)) : NOT_FOUND
    }
    const branch_id = school.branchOf(call)
    // The id and the branch come after the spread, so values sent under these names can't replace
    // them.
    const entry: Entry = { ...fields, id: nextId(book[kind]), branch_id }
    book[kind].unshift(entry)
    // Only a new entry is announced, since an update has returned by now. It goes to the pupils
    // and staff of the branch whom the entry is for.
    const people = [
      ...school.students.filter((pupil) => pupil.branch_id === branch_id),
      ...school.staff.filter(({ branch_ids }) => branch_ids.includes(branch_id)),
    ].filter((person) => isFor(person, entry))
    const metadata = JSON.stringify({ event_data: { id: entry.id } })
    school.notify(people, title, { start_date, [audience]: entry.assignTo, metadata }, entry.name)
    return done('Created', entry)
  }

  // The right is passed in rather than read from KINDS, because the two routes that delete an
  // event ask for different ones.
  const drop = (kind: Kind, right: string) => (call: Call) => {
    if (!school.may(call, right, 'delete')) return DENIED
    const entry = byId(inBranch(kind, call), call.params.id)
    if (!entry) return refused('This entry no longer exists')
    remove(book[kind], entry)
    return done('Deleted')
  }

  const eventList = (call: Call) =>
    page(during(rowsOf('events', call), 'start_date', call.body.start_date, call.body.end_date), call)
  const eventTypes = () => ({ data: TYPES })

  return {
    'POST v2/api/view-calender': (call) => ({ data: itemsOf(call) }),
    'POST v2/api/calendar-event/report': (call) => {
      // The zero in '2025-03' makes months compare correctly as text. An entry from 30 March to 2
      // April is on the sheets of both months.
      const month = `${call.body.year}-${String(call.body.month).padStart(2, '0')}`
      const rows = itemsOf(call).filter(
        (row) => row.start_date.slice(0, 7) <= month && month <= row.end_date.slice(0, 7),
      )
      // Exams have an exam_name but no name, which the "Event" column reads.
      return paper(
        `Calendar ${month}`,
        rows.map((row) => ('name' in row ? row : { ...row, name: row.exam_name })),
        COLUMNS,
      )
    },
    'POST v1/api/event-type/list/:branch': eventTypes,
    'GET v2/api/calendar-event/event-type-list/:branch': eventTypes,

    'POST v1/api/calendar-event/list/:branch': eventList,
    'POST v2/api/calendar-event/list/:branch': (call) =>
      school.may(call, KINDS.events.right) ? eventList(call) : DENIED,
    'GET v1/api/calendar-event/edit/:id': (call) => ({
      data: rowsOf('events', call).filter(({ id }) => id === Number(call.params.id)),
    }),
    'POST v2/api/calendar-event/create': save('events', 'create'),
    'POST v2/api/calendar-event/update': save('events', 'update'),
    'POST v2/api/calendar-event/delete/:id': drop('events', KINDS.events.right),
    'POST v1/api/calendar-event/delete/:id': drop('events', 'administrator_calender'),

    'POST v1/api/holiday/index': (call) =>
      school.may(call, KINDS.holidays.right) ? page(rowsOf('holidays', call), call) : DENIED,
    'POST v1/api/holiday-list': (call) => {
      const data = rowsOf('holidays', call)
      return { data: { data }, recordsTotal: data.length }
    },
    'POST v1/api/holiday/create': save('holidays', 'create'),
    'POST v1/api/holiday/update': save('holidays', 'update'),
    'POST v1/api/holiday/delete/:id': drop('holidays', KINDS.holidays.right),

    'POST v1/api/dashboard/get-upcoming-events': (call) => ({
      data: during(rowsOf('events', call), 'start_date', call.body.start_time || school.day(0), call.body.end_time)
        .sort((one, other) => one.start_date.localeCompare(other.start_date))
        .map((row) => ({
          ...row,
          start_date: dayjs(row.start_date).format('DD-MM-YYYY'),
          end_date: dayjs(row.end_date).format('DD-MM-YYYY'),
          start_time: dayjs(`${dayOf(row.start_date)}T${row.start_time}`).format('hh:mm A'),
          end_time: dayjs(`${dayOf(row.end_date)}T${row.end_time}`).format('hh:mm A'),
        })),
    }),
  }
}
