import { batches, classes, make, subjects } from './people'
import { during, narrow, type Call, type Routes } from './routes'
import type { School } from './school'

const TOPICS = ['Fractions', 'The water cycle', 'Short stories', 'Our town', 'Magnets', 'Festivals']

/** What teachers plan to teach, and their diary of what they taught. */
export function lessons(school: School): Routes {
  const plans = make(25, (i) => {
    const batch = batches[(i * 3) % 16]!
    const room = classes[batch.class_id - 1]!
    const { id, full_name, image, gender } = school.staff[i % 2]!
    return {
      id: i + 1,
      creator: { id, full_name, profile: image, gender },
      section_id: room.section_id,
      class_id: room.id,
      class: room,
      batch_id: batch.id,
      batch,
      subject: subjects[i % 7],
      topic: TOPICS[i % 6],
      date: school.day(3 - i, 'DD-MM-YYYY'),
    }
  })
  const diary = plans.map((lesson, i) => ({
    ...lesson,
    date: school.day(-i),
    description: 'The class took part well; the exercises are for tomorrow.',
    lesson,
  }))

  /** Ten rows of those asked for, and the number of the last page. */
  const numbered = (rows: typeof plans, { query, body }: Call) => {
    const { section, creator, class: room, batch, subject, from_date, to_date } = body
    const found = during(
      narrow(rows, { section_id: section, creator, class: room, batch, subject }),
      'date',
      from_date,
      to_date,
    )
    const from = 10 * (Number(query.page ?? 1) - 1)
    return { status: true, data: { data: found.slice(from, from + 10), last_page: Math.ceil(found.length / 10) } }
  }

  return {
    'POST v1/api/lesson/get-lesson-list-by-creator-id-for-app': (call) => numbered(plans, call),
    'POST v1/api/get-teachers-diary-by-creator-id': (call) => numbered(diary, call),
  }
}
