/** The sample school's people, made by rule: the same at every start, as many as asked for. */

const FIRST = {
  male: ['Aarav', 'Vivaan', 'Krish', 'Dhruv', 'Kabir', 'Parth', 'Yash', 'Harsh', 'Manan', 'Rohan', 'Jay', 'Neel'],
  female: ['Diya', 'Anaya', 'Kavya', 'Ira', 'Riya', 'Mahi', 'Pooja', 'Nisha', 'Tanvi', 'Isha', 'Jiya', 'Avni'],
}
const LAST = ['Patel', 'Shah', 'Mehta', 'Desai', 'Joshi', 'Trivedi', 'Rana', 'Solanki', 'Pandya', 'Vyas', 'Parmar']

export const PASSWORD = 'School123'

export type Gender = 'male' | 'female'
export const nameOf = (i: number) => {
  const gender: Gender = i % 2 ? 'female' : 'male'
  const first = FIRST[gender][(i * 7) % 12]!
  const middle = FIRST.male[(i * 5 + 3) % 12]!
  const last = LAST[(i * 3) % 11]!
  return { gender, first, middle, last, full: `${first} ${middle} ${last}` }
}

export const BRANCHES = [
  { id: 1, name: 'Riverside Campus' },
  { id: 2, name: 'Hilltop Campus' },
  { id: 3, name: 'Lakeside Campus' },
]

export const YEARS = (today: Date) => {
  // a school year starts in June
  const start = today.getFullYear() - (today.getMonth() < 5 ? 1 : 0)
  return [0, 1, 2].map((back) => ({ id: 30 - back, year: `${start - back}-${start - back + 1}` }))
}
