import dayjs from 'dayjs'
import { named } from './people'
import { narrow, type School } from './routes'

export type Letter = 'p' | 'a' | 'l' | ''
type Mark = { status: Letter; notes?: string }
export type Pupil = ReturnType<typeof named> & {
  id: number
  rollno: number | string
  batch_id: number
  branch_id: number
}

/** Until attendance is saved, one person in 25 is absent each day and another is on leave. */
const presence = (id: number, day: string) => ('al'[(id * 7 + dayjs(day).date()) % 25] ?? 'p') as Letter

export const tally = (letters: string[]) => {
  const total = (letter: string) => letters.filter((one) => one === letter).length
  return { present: total('p'), absent: total('a'), leave: total('l') }
}

// These three are known to attendance alone, so the other areas' counts stay as they are.
const AWKWARD: Pupil[] = [
  { id: 901, rollno: '12A', ...named('Ann', '', 'McKay') },
  { id: 902, rollno: 7, ...named('Maria', 'Joseph', "D'Souza") },
  { id: 903, rollno: 8, ...named('amit', 'Kumar', 'Shah') },
].map((pupil) => ({ ...pupil, batch_id: 5, branch_id: 1 }))

/** This book holds the attendance marks of pupils and staff, by person, day and session. */
export function makeMarkBook(school: School) {
  const marks = new Map<string, Mark>()
  const takers = new Map<string, number>()
  const today = school.day(0)

  const pupilsOf = (branch_id: number, batch_id: unknown) =>
    narrow<Pupil>([...school.students, ...AWKWARD], { branch_id, batch_id })
  const save = (id: number, day: string, session: unknown, mark: Mark) => marks.set(`${id} ${day} ${session}`, mark)
  const saved = (id: number, day: string, session: unknown = 1) => marks.get(`${id} ${day} ${session}`)
  const letterOf = (id: number, day: string, session: unknown = 1) =>
    saved(id, day, session)?.status ?? presence(id, day)

  /** Gives the id of the user who took a batch's attendance, or nothing while it hasn't been taken. */
  function takerOf(branch_id: number, batch_id: number, day: string, session: unknown = 1) {
    const isSample = day === today && batch_id === 1 ? false : (batch_id + Number(session)) % 4 > 0
    return takers.get(`${branch_id} ${batch_id} ${day} ${session}`) ?? (isSample ? school.staff[1]!.id : undefined)
  }

  save(903, today, 1, { status: '' })
  for (const { id } of pupilsOf(1, 6).slice(0, 2)) save(id, today, 1, { status: 'l' })

  return {
    pupilsOf,
    save,
    saved,
    letterOf,
    takerOf,
    take: (branch_id: number, batch_id: number, day: string, session: unknown, taker: number) =>
      takers.set(`${branch_id} ${batch_id} ${day} ${session}`, taker),
  }
}
