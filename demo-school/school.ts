import dayjs from 'dayjs'
import { attendance } from './attendance'
import { calendar } from './calendar'
import { dashboards } from './dashboards'
import { exams } from './exams'
import { fees } from './fees'
import { inquiry } from './inquiry'
import { leave } from './leave'
import { lessons } from './lessons'
import { lookups } from './lookups'
import { messages } from './messages'
import { notices } from './notices'
import { notifications } from './notifications'
import { onlineExams } from './onlineExams'
import { makeStaff, makeStudents, makeYears, type Staff, type Student } from './people'
import { photos, type Served } from './photos'
import { profiles } from './profiles'
import { resources } from './resources'
import { results } from './results'
import { rights } from './rights'
import { Refusal, type Call, type Person, type Routes } from './routes'
import { session } from './session'
import { signIn } from './signIn'
import { slides } from './slides'
import { staff } from './staff'
import { students } from './students'
import { timetables } from './timetables'

/** What the areas share; each keeps its own rows beside its routes. */
export type School = {
  students: Student[]
  staff: Staff[]
  years: ReturnType<typeof makeYears>
  tokens: Map<string, Person>
  photos: Map<string, Served>
  /** whose token came with a main call */
  caller(call: Call): Student | Staff
  /** a day before or after today */
  day(offset: number, pattern?: string): string
}

export type Planned = { path: string; times?: number; status?: number; body?: unknown; delay?: number }
type Reply = { status: number; body: unknown }

const AREAS = [
  signIn,
  session,
  rights,
  profiles,
  photos,
  notifications,
  resources,
  dashboards,
  slides,
  calendar,
  exams,
  fees,
  inquiry,
  leave,
  lessons,
  lookups,
  messages,
  notices,
  onlineExams,
  results,
  staff,
  students,
  attendance,
  timetables,
]

/** Calls that need no token. */
const OPEN = [
  'v1/api/userlogin',
  'v1/api/student/signin',
  'v1/api/student/generate-otp',
  'v1/api/student/confirm-otp',
  'v1/api/student/generate-new-password',
  'v1/api/get-student-otp-sms-setting',
]

/** A whole school without a server: the same answers in a test and behind a port. */
export function makeSchool({ students = 240, staff = 25 } = {}) {
  const school: School = {
    students: makeStudents(students),
    staff: makeStaff(staff),
    years: makeYears(),
    tokens: new Map(),
    photos: new Map(),
    caller: ({ person }) => {
      const people: (Student | Staff)[] = person!.kind === 'staff' ? school.staff : school.students
      return people.find(({ id }) => id === person!.id)!
    },
    day: (offset, pattern = 'YYYY-MM-DD') => dayjs().add(offset, 'day').format(pattern),
  }
  const routes = Object.entries<Routes[keyof Routes]>(Object.assign({}, ...AREAS.map((area) => area(school)))).map(
    ([key, answer]) => {
      const [method, path] = key.split(' ') as [string, string]
      const pattern = new RegExp(`^${path.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`)
      return { method, pattern, answer }
    },
  )
  const requests: Omit<Call, 'params'>[] = []
  let planned: Planned[] = []

  function refuse(call: Call) {
    const main = /^v\d\//.test(call.path)
    return main && !OPEN.includes(call.path) && !call.person ? new Refusal(401, { errors: 'Unauthorized' }) : undefined
  }

  return {
    requests,
    /** Makes the next calls of a path fail, answer otherwise or late. */
    next: (plan: Planned) => void planned.push({ times: 1, ...plan }),

    async answer(request: Omit<Call, 'params' | 'person'>): Promise<Reply> {
      const token = request.headers.authorization?.replace(/^\w+ /, '')
      requests.push(request)
      const plan = planned.find(({ path }) => request.path.includes(path))
      if (plan && !--plan.times!) planned = planned.filter((other) => other !== plan)
      if (plan?.delay) await new Promise((resolve) => setTimeout(resolve, plan.delay))
      if (plan?.status || plan?.body !== undefined) return { status: plan.status ?? 200, body: plan.body ?? {} }

      for (const { method, pattern, answer } of routes) {
        const found = method === request.method && pattern.exec(request.path)
        if (!found) continue
        const params = Object.fromEntries(
          Object.entries(found.groups ?? {}).map(([name, value]) => [name, decodeURIComponent(value)]),
        )
        const call = { ...request, params, person: token ? school.tokens.get(token) : undefined }
        const body = refuse(call) ?? answer(call)
        return body instanceof Refusal ? body : { status: 200, body }
      }
      return { status: 404, body: { errors: `The demo school has no ${request.method} ${request.path}` } }
    },
  }
}

export type DemoSchool = ReturnType<typeof makeSchool>
