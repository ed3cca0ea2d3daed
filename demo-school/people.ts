/** The sample school's people and classes, made by rule: the same at every start, as many as asked for. */

export const PASSWORD = 'School123'

const FIRST = {
  male: ['Aarav', 'Vivaan', 'Krish', 'Dhruv', 'Kabir', 'Parth', 'Yash', 'Harsh', 'Manan', 'Rohan', 'Jay', 'Neel'],
  female: ['Diya', 'Anaya', 'Kavya', 'Ira', 'Riya', 'Mahi', 'Pooja', 'Nisha', 'Tanvi', 'Isha', 'Jiya', 'Avni'],
}
const LAST = ['Patel', 'Shah', 'Mehta', 'Desai', 'Joshi', 'Trivedi', 'Rana', 'Solanki', 'Pandya', 'Vyas', 'Parmar']

export const make = <Row>(count: number, row: (i: number) => Row) => Array.from({ length: count }, (_, i) => row(i))

function person(i: number) {
  const gender = i % 2 ? ('female' as const) : ('male' as const)
  const first = FIRST[gender][(i * 7) % 12]!
  const middle = FIRST.male[(i * 5 + 3) % 12]!
  const last = LAST[(i * 3) % 11]!
  return { gender, first, middle, last, name: `${first} ${last}`, full_name: `${first} ${middle} ${last}` }
}

export const branches = [
  { id: 1, name: 'Riverside Campus', attendance_type_id: 1 },
  { id: 2, name: 'Hilltop Campus', attendance_type_id: 2 },
  { id: 3, name: 'Lakeside Campus', attendance_type_id: 1 },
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
export const subjects = ['English', 'Gujarati', 'Hindi', 'Mathematics', 'Science', 'Social Studies', 'Computer'].map(
  (name, i) => ({ id: i + 1, name }),
)

export const makeStudents = (count: number) =>
  make(count, (i) => {
    const batch = batches[i % batches.length]!
    return {
      ...person(i),
      id: 1001 + i,
      rollno: Math.floor(i / batches.length) + 1,
      gr_number: `GR${2001 + i}`,
      phone: `98250${String(10000 + i)}`,
      batch_id: batch.id,
      class_id: batch.class_id,
      branch_id: 1,
    }
  })

export const makeStaff = (count: number) =>
  make(count, (i) => ({
    ...person(i + 5),
    id: 11 + i,
    email: `staff${i + 1}@demo.school`,
    phone: `98980${String(10000 + i)}`,
    role: ['Teacher', 'Class teacher', 'Accountant', 'Driver', 'Librarian'][i % 5]!,
  }))

export type Student = ReturnType<typeof makeStudents>[number]
export type Staff = ReturnType<typeof makeStaff>[number]
