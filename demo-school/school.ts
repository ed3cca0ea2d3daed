import dayjs from 'dayjs'
import { makeStaff, makeStudents, type Staff, type Student } from './people'
import { Refusal, type Call, type Person, type Routes } from './routes'
import { signIn } from './signIn'

/** What the areas share; each keeps its own rows beside its routes. */
export type School = {
  students: Student[]
  staff: Staff[]
  tokens: Map<string, Person>
  /** a day before or after today */
  day(offset: number, pattern?: string): string
}

type Planned = { path: string; times?: number; status?: number; body?: unknown; delay?: number }
type Reply = { status: number; body: unknown }

const AREAS = [signIn]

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
    tokens: new Map(),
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
