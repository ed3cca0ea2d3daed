/*
 * Puts the demo school together and answers requests to it in memory. `makeSchool` creates the
 * shared rows, hands the `school` object to each area, and merges the returned routes into one
 * table through `gather`. A request to `answer` is recorded, checked against planned replies,
 * matched to a route, and refused or answered. Areas share state through the `school` object and
 * its books, so two schools stay separate.
 */
import dayjs from 'dayjs'
import { achievements } from './achievements'
import { attendance } from './attendance'
import { calendar } from './calendar'
import { chat } from './chat'
import { complaints } from './complaints'
import { dashboards } from './dashboards'
import { examMarks } from './examMarks'
import { exams } from './exams'
import { excelSample } from './excel'
import { expenses } from './expenses'
import { feeReceipts, feeReport } from './feeReceipts'
import { fees } from './fees'
import { files } from './files'
import { asSent, readForm } from './forms'
import { gallery } from './gallery'
import { gate } from './gate'
import { inquiry } from './inquiry'
import { leave } from './leave'
import { lectures } from './lectures'
import { lessons } from './lessons'
import { lookups } from './lookups'
import { messages } from './messages'
import { notices } from './notices'
import { notifications, notify } from './notifications'
import { olderExams } from './olderExams'
import { olderFees } from './olderFees'
import { onlineExams } from './onlineExams'
import { makeStaff, makeStudents, makeYears, type Staff, type Student } from './people'
import { polls } from './polls'
import { profiles } from './profiles'
import { questionPapers } from './questionPapers'
import { remarks } from './remarks'
import { resources } from './resources'
import { reports } from './reports'
import { results } from './results'
import { may, rights } from './rights'
import { asked, Refusal, type Call, type Routes, type School } from './routes'
import { session } from './session'
import { settings } from './settings'
import { signIn } from './signIn'
import { slides } from './slides'
import { staffList } from './staffList'
import { staffRecords } from './staffRecords'
import { students } from './students'
import { timetables } from './timetables'
import { transport } from './transport'
import { wallets } from './wallets'

/**
 * `path` may be any part of a request's path. A plan with only a `delay` holds the request back
 * and then lets the real route answer.
 */
export type Planned = { path: string; times?: number; status?: number; body?: unknown; delay?: number }
type Reply = { status: number; body: unknown }

/**
 * Where two different patterns with equally many parameters fit one path, the area listed earlier
 * answers, since the sort in `gather` keeps their order.
 */
const AREAS = [
  signIn,
  session,
  rights,
  profiles,
  files,
  settings,
  notifications,
  resources,
  dashboards,
  slides,
  calendar,
  gallery,
  gate,
  transport,
  exams,
  examMarks,
  olderExams,
  excelSample,
  fees,
  feeReceipts,
  feeReport,
  olderFees,
  expenses,
  inquiry,
  leave,
  lessons,
  lookups,
  messages,
  chat,
  complaints,
  polls,
  notices,
  onlineExams,
  questionPapers,
  results,
  reports,
  staffList,
  staffRecords,
  achievements,
  students,
  remarks,
  attendance,
  lectures,
  timetables,
  wallets,
]

/** These paths need no token. */
const OPEN = [
  'v1/api/userlogin',
  'v1/api/student/signin',
  'v1/api/student/generate-otp',
  'v1/api/student/confirm-otp',
  'v1/api/student/generate-new-password',
  'v1/api/get-student-otp-sms-setting',
]

/** Merges the areas' routes. It throws on a second route for the same path, which would never be reached. */
export function gather(areas: Routes[]) {
  const declared = new Set<string>()
  const routes = areas.flatMap(Object.entries<Routes[keyof Routes]>).map(([key, answer]) => {
    // Parameter names are dropped for the comparison, so `GET a/:id` and `GET a/:name` both count
    // as `GET a/:`.
    const shape = key.replace(/:\w+/g, ':')
    if (declared.has(shape)) throw new Error(`The demo school declares ${key} twice`)
    declared.add(shape)
    const [method, path] = key.split(' ') as [string, string]
    // Each parameter becomes a named group that takes exactly one path segment: `a/:id` matches
    // `a/7` but not `a/7/b`.
    const pattern = new RegExp(`^${path.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`)
    // This is the number of parameters plus one: 1 for "wallet/student-list", 2 for "wallet/:id".
    return { method, pattern, answer, open: shape.split(':').length }
  })
  // "wallet/student-list" goes before "wallet/:id", whichever area comes first.
  return routes.sort((one, other) => one.open - other.open)
}

/** The server puts the host at which it was asked in place of this one. */
export const ORIGIN = 'http://school.invalid'

/** The school is independent of the HTTP server, so a test gets the same replies without opening a port. */
export function makeSchool({ students = 240, staff = 25 } = {}) {
  // The key is the maker function itself, so areas share a book only if they pass the same
  // function, not a fresh arrow function each time.
  const books = new Map<unknown, unknown>()
  const school: School = {
    students: makeStudents(students),
    staff: makeStaff(staff),
    years: makeYears(),
    tokens: new Map(),
    origin: ORIGIN,
    // Call this only when the request has a person. The kind picks the list to search.
    caller: ({ person }) => {
      const people: (Student | Staff)[] = person!.kind === 'staff' ? school.staff : school.students
      return people.find(({ id }) => id === person!.id)!
    },
    day: (offset, pattern = 'YYYY-MM-DD') => dayjs().add(offset, 'day').format(pattern),
    // A branch in the request wins, under either spelling. Without a usable number there, it is
    // the person's own branch, and branch 1 when nobody is signed in.
    branchOf: (call) => {
      const { branch_id, branchId } = asked(call)
      const person = call.person && school.caller(call)
      const own = person && ('branch_ids' in person ? person.branch_ids[0] : person.branch_id)
      return Number(branch_id ?? branchId) || own || 1
    },
    book: <Book>(make: (school: School) => Book) => {
      // A book is stored only after its maker returns, so two makers that ask for each other's
      // books would recurse without end.
      if (!books.has(make)) books.set(make, make(school))
      return books.get(make) as Book
    },
    may: (call, key, flag = 'access') => may(school, call, key, flag),
    notify: (people, ...what) => notify(school, [people].flat(), ...what),
  }
  // The areas run only now because they may use `school` at once, as `rights` does when it fetches
  // its book.
  const routes = gather(AREAS.map((area) => area(school)))
  const requests: Omit<Call, 'params'>[] = []
  let planned: Planned[] = []

  // Only paths that begin with a version, such as `v1/`, need a token. `api/batchlist` does not.
  function refuse(call: Call) {
    const main = /^v\d\//.test(call.path)
    return main && !OPEN.includes(call.path) && !call.person ? new Refusal(401, { errors: 'Unauthorized' }) : undefined
  }

  return {
    requests,
    book: school.book,
    /** Makes the next requests to a path fail, get another reply, or be answered late. */
    next: (plan: Planned) => void planned.push({ times: 1, ...plan }),

    // The steps have a fixed order: a planned reply comes before the token check and the route, so
    // a planned failure leaves the school's rows untouched.
    async answer(request: Omit<Call, 'params' | 'person'>): Promise<Reply> {
      const token = request.headers.authorization?.replace(/^\w+ /, '')
      // Requests are recorded before anything can refuse them, so failed ones appear in the list
      // too.
      requests.push(request.parts ? { ...request, body: asSent(request.parts) } : request)
      const plan = planned.find(({ path }) => request.path.includes(path))
      // The count drops before the delay begins, so a second request that arrives meanwhile does
      // not use the same turn. With `times: 2`, the second match removes the plan.
      if (plan && !--plan.times!) planned = planned.filter((other) => other !== plan)
      // A late answer that a test no longer waits for must not keep its process alive.
      if (plan?.delay) await new Promise((resolve) => setTimeout(resolve, plan.delay).unref())
      if (plan?.status || plan?.body !== undefined) return { status: plan.status ?? 200, body: plan.body ?? {} }

      for (const { method, pattern, answer } of routes) {
        // A HEAD request is answered by the GET route of its path.
        const found = method === request.method.replace('HEAD', 'GET') && pattern.exec(request.path)
        if (!found) continue
        // Values are decoded after the match, so an encoded slash stays inside its parameter
        // instead of splitting the path.
        const params = Object.fromEntries(
          Object.entries(found.groups ?? {}).map(([name, value]) => [name, decodeURIComponent(value)]),
        )
        const sent = request.parts ? readForm(request.parts) : request.body
        // An unknown token leaves `person` undefined, which `refuse` treats like a missing one.
        const call = { ...request, body: sent, params, person: token ? school.tokens.get(token) : undefined }
        // The route does not run when the call is refused. Its result is not awaited, so a route
        // must answer synchronously.
        const body = refuse(call) ?? answer(call)
        // A `Refusal` already has the shape of a reply and brings its own status. Anything else is
        // sent with 200.
        return body instanceof Refusal ? body : { status: 200, body }
      }
      // The message names the method and path, so a call to an undeclared route is easy to trace.
      return { status: 404, body: { errors: `The demo school has no ${request.method} ${request.path}` } }
    },
  }
}

export type DemoSchool = ReturnType<typeof makeSchool>
