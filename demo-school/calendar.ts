import dayjs from 'dayjs'
import { make } from './people'
import { paper } from './paper'
import { during, page, type Call, type Routes, type School } from './routes'

const EVENTS = ['Sports day', 'Science fair', 'Music evening', 'Excursion to the zoo', 'Tree planting']
const HOLIDAYS = ['Uttarayan', 'Republic Day', 'Holi', 'Ram Navami', 'Independence Day', 'Janmashtami', 'Diwali']
const TYPES = [
  { id: 4, name: 'Sports', color: '#34a758' },
  { id: 5, name: 'Culture', color: '#01329c' },
  { id: 6, name: 'Excursion', color: '#c1690b' },
]
const COLUMNS = { start_date: 'From', end_date: 'To', event_name: 'Event' }

/** Events and holidays. */
export function calendar(school: School): Routes {
  const entry = (name: string, inDays: number, days: number) => ({
    name,
    event_name: name,
    start_date: school.day(inDays),
    end_date: school.day(inDays + days - 1),
    assignTo: 3,
    description: '',
    batches: [],
    users: [],
  })
  const events = make(25, (i) => ({
    ...entry(EVENTS[i % 5]!, 4 * i - 30, 1 + (i % 2)),
    id: i + 1,
    start_time: '09:00:00',
    end_time: '12:30:00',
    color: TYPES[i % 3]!.color,
    event_type: TYPES[i % 3],
    description: 'All classes take part.',
    reference: '',
  }))
  const holidays = HOLIDAYS.map((name, i) => ({ ...entry(name, 25 * i - 40, 1), id: i + 101, color: '#f7393b' }))

  const eventList = (call: Call) =>
    page(during(events, 'start_date', call.body.start_date, call.body.end_date), call, ['event_name', 'description'])
  const eventTypes = () => ({ data: TYPES })

  return {
    'POST v1/api/calendar-event/list/:branch': eventList,
    'POST v2/api/calendar-event/list/:branch': eventList,
    'POST v1/api/event-type/list/:branch': eventTypes,
    'GET v2/api/calendar-event/event-type-list/:branch': eventTypes,
    'POST v1/api/holiday/index': (call) => page(holidays, call),
    'POST v1/api/holiday-list': () => ({ data: { data: holidays }, recordsTotal: holidays.length }),
    'POST v1/api/dashboard/get-upcoming-events': ({ body }) => ({
      data: during(events, 'start_date', body.start_time || school.day(0), body.end_time).map((row) => ({
        ...row,
        start_date: dayjs(row.start_date).format('DD-MM-YYYY'),
        end_date: dayjs(row.end_date).format('DD-MM-YYYY'),
        start_time: '09:00 AM',
        end_time: '12:30 PM',
      })),
    }),
    'POST v2/api/calendar-event/report': ({ body }) => {
      const month = `${body.year}-${String(body.month).padStart(2, '0')}`
      const rows = [...events, ...holidays].filter(({ start_date }) => start_date.startsWith(month))
      return paper(`Calendar ${month}`, rows, COLUMNS)
    },
  }
}
