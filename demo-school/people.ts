import dayjs from 'dayjs'

/** The sample school's people and classes, made by rule: the same at every start, as many as asked for. */

export const PASSWORD = 'School123'

const FIRST = {
  m: ['Aarav', 'Vivaan', 'Krish', 'Dhruv', 'Kabir', 'Parth', 'Yash', 'Harsh', 'Manan', 'Rohan', 'Jay', 'Neel'],
  f: ['Diya', 'Anaya', 'Kavya', 'Ira', 'Riya', 'Mahi', 'Pooja', 'Nisha', 'Tanvi', 'Isha', 'Jiya', 'Avni'],
}
const LAST = ['Patel', 'Shah', 'Mehta', 'Desai', 'Joshi', 'Trivedi', 'Rana', 'Solanki', 'Pandya', 'Vyas', 'Parmar']

export const make = <Row>(count: number, row: (i: number) => Row) => Array.from({ length: count }, (_, i) => row(i))

/** Makes a table's rows of their names, with ids from 1. */
export const numbered = (names: string[]) => names.map((name, i) => ({ id: i + 1, name }))

export const named = (first: string, middle: string, last: string) => ({
  first,
  middle,
  last,
  name: `${first} ${last}`,
  full_name: `${first} ${middle} ${last}`,
})

/** Of every 22 people, those 11 apart are of one family; a few have their birthday today. */
function person(i: number, age: number) {
  const gender = (i + (i >> 4)) % 2 ? ('f' as const) : ('m' as const)
  const father = FIRST.m[(((i % 11) + Math.floor(i / 22)) * 2 + 1) % 12]!
  const birthday = dayjs().add((i * 7 + 100) % 120, 'day')
  return {
    gender,
    ...named(FIRST[gender][(i * 7) % 12]!, father, LAST[(i * 3) % 11]!),
    birth_date: birthday.subtract(age, 'year').format('YYYY-MM-DD'),
    image: null as string | null,
  }
}

/** Attendance is taken for each lecture (1) or once a day (2). */
export const branches = [
  { id: 1, name: 'Riverside Campus', attendance_type_id: 2 },
  { id: 2, name: 'Hilltop Campus', attendance_type_id: 1 },
  { id: 3, name: 'Lakeside Campus', attendance_type_id: 2 },
]
export const sections = [
  { id: 1, name: 'Primary' },
  { id: 2, name: 'Secondary' },
]
export const classes = make(8, (i) => ({ id: i + 1, name: `Class ${i + 1}`, section_id: i < 5 ? 1 : 2 }))
export const batches = make(16, (i) => {
  const room = classes[i >> 1]!
  return { id: i + 1, name: `${room.name.replace('Class ', '')}-${i % 2 ? 'B' : 'A'}`, class_id: room.id }
})
export const subjects = numbered([
  'English',
  'Gujarati',
  'Hindi',
  'Mathematics',
  'Science',
  'Social Studies',
  'Computer',
])
/** Class 6 has no subjects. */
export const subjectsOf = (classId: unknown) => (Number(classId) === 6 ? [] : subjects)
export const roles = [
  { id: 1, name: 'Administrator', role: 'ROLE_ADMIN' },
  { id: 2, name: 'Teacher', role: 'ROLE_FACULTY' },
  { id: 3, name: 'Security guard', role: 'ROLE_SECURITY_GUARD' },
  { id: 4, name: 'Accountant', role: 'ROLE_ACCOUNTANT' },
  { id: 5, name: 'Driver', role: 'ROLE_DRIVER' },
  { id: 6, name: 'Librarian', role: 'ROLE_LIBRARIAN' },
]

/** The newest first; a year begins in June. */
export function makeYears() {
  const first = dayjs().subtract(5, 'month').year()
  return make(3, (i) => ({ id: 3 - i, year: `${first - i}-${first - i + 1}` }))
}

/** Who has a sign-in of a telling name; the others use their phone number. */
const STUDENT_NAMES: Record<number, string> = {
  0: 'student',
  1: 'family',
  12: 'family',
  3: 'inactive',
  4: 'nofees',
  20: 'birthday',
}

/** In the first branch 1-A has 15 pupils, 8-B none and every other batch six. The rest go to the other two. */
function seatOf(i: number) {
  if (i >= 99) return { branch_id: 2 + ((i >> 4) % 2), batch: batches[i % 16]! }
  return { branch_id: 1, batch: batches[i >= 96 || i % 16 === 15 ? 0 : i % 16]! }
}

export function makeStudents(count: number) {
  const seated: Record<string, number> = {}
  return make(count, (i) => {
    const { branch_id, batch } = seatOf(i)
    const room = `${branch_id} ${batch.id}`
    const phone = `98250${String(10000 + i)}`
    return {
      ...person(i, 5 + batch.class_id),
      id: 1001 + i,
      unique_id: `S${1001 + i}`,
      username: STUDENT_NAMES[i] ?? phone,
      rollno: (seated[room] = (seated[room] ?? 0) + 1),
      gr_number: `GR${2001 + i}`,
      phone,
      batch_id: batch.id,
      class_id: batch.class_id,
      branch_id,
      status: STUDENT_NAMES[i] === 'inactive' ? 0 : 1,
    }
  })
}

const EVERYWHERE = [1, 2, 3]
const STAFF_SIGN_INS = [
  { name: 'admin', role_id: 1 },
  { name: 'faculty', role_id: 2, branch_ids: EVERYWHERE, child_ids: [1017] },
  { name: 'guard', role_id: 3 },
  { name: 'head', role_id: 1, branch_ids: EVERYWHERE },
  { name: 'accounts', role_id: 4 },
]

/** The sign-ins come first. Teachers, accountants, drivers and librarians follow; every other five work everywhere. */
export const makeStaff = (count: number) =>
  make(count, (i) => {
    const {
      name,
      role_id,
      branch_ids = [1],
      child_ids = [],
    } = STAFF_SIGN_INS[i] ?? {
      name: `staff${i + 1}`,
      role_id: [2, 2, 4, 5, 6][i % 5]!,
      branch_ids: i % 10 < 5 ? EVERYWHERE : [1],
    }
    return {
      ...person(i + 4, 28 + i),
      id: 11 + i,
      email: `${name}@demo.school`,
      phone: `98980${String(10000 + i)}`,
      role_id,
      role: roles[role_id - 1]!.name,
      branch_ids: [...branch_ids],
      child_ids: [...child_ids],
    }
  })

export type Student = ReturnType<typeof makeStudents>[number]
export type Staff = ReturnType<typeof makeStaff>[number]
