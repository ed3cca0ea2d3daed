/*
 * Serves lesson plans and the teachers' diary that is written against them. Plans live in the
 * school's book, while the diary is derived once from the sample plans and then kept as a list of
 * its own. An entry points to its plan by id, and diaryRows joins the two at each request, so a
 * changed plan shows in the diary at once. Both kinds of row go through numbered for filtering and
 * paging.
 */
import { batches, classes, make, subjects, subjectsOf } from './people'
import { isAdmin } from './rights'
import {
  asked,
  byId,
  dayOf,
  DENIED,
  done,
  during,
  narrow,
  nextId,
  NOT_FOUND,
  Refusal,
  remove,
  type Call,
  type Routes,
  type School,
} from './routes'

const TOPICS = ['Fractions', 'The water cycle', 'Short stories', 'Our town', 'Magnets', 'Festivals']
const RIGHT = 'faculty_lesson_planning'
const DIARY = 'faculty_teachers_diary'
/**
 * The order decides which gap is reported first. section_id isn't required, because fieldsOf can
 * store null for it.
 */
const REQUIRED = ['class_id', 'batch_id', 'subject_id', 'topic', 'description', 'date']

type Plan = {
  id: number
  branch_id: number
  created_by: number
  section_id: number | null
  class_id: number
  batch_id: number
  subject_id: number
  topic: string
  description: string
  /** The date is written as "DD-MM-YYYY". */
  date: string
}

/**
 * The lesson plans come newest first. The administrator and the teacher wrote the samples in turns, but those of
 * yesterday, today and tomorrow are all the teacher's.
 */
const makePlans = (school: School) =>
  make(25, (i): Plan => {
    // Steps of 3 through 16 batches reach each one once before repeating, since 3 and 16 share no
    // factor: 0, 3, 6, 9, 12, 15, 2 and so on.
    const taught = batches[(i * 3) % 16]!
    // A class without subjects couldn't have a lesson, so the first batch stands in for it.
    const batch = subjectsOf(taught.class_id).length ? taught : batches[0]!
    const topic = TOPICS[i % 6]!
    return {
      id: i + 1,
      branch_id: 1,
      created_by: school.staff[i >= 2 && i <= 4 ? 1 : i % 2]!.id,
      section_id: byId(classes, batch.class_id)!.section_id,
      class_id: batch.class_id,
      batch_id: batch.id,
      subject_id: subjects[i % 7]!.id,
      topic,
      description: `${topic}: an introduction, then work in groups.`,
      date: school.day(3 - i, 'DD-MM-YYYY'),
    }
  })

/**
 * Names the only fields a caller can set. id, branch_id and created_by are left out, so an update
 * can't move a plan to another author or branch.
 */
const fieldsOf = ({ body }: Call) => ({
  section_id: Number(body.section_id) || null,
  class_id: Number(body.class_id),
  batch_id: Number(body.batch_id),
  subject_id: Number(body.subject_id),
  topic: body.topic,
  description: body.description,
  date: body.date,
})

function refuseGaps({ body }: Call) {
  // Any falsy value counts as a gap, so a numeric 0 is refused as well as a field that wasn't
  // sent.
  const missing = REQUIRED.find((name) => !body[name])
  return missing ? new Refusal(422, { message: `The ${missing} field is required.` }) : undefined
}

export function lessons(school: School): Routes {
  const plans = school.book(makePlans)

  // Adds the records that the plan's ids point to. section_id comes from the class and replaces
  // the plan's own, which may be null. An author who is no longer on the staff leaves creator
  // undefined.
  function listRow(plan: Plan) {
    const author = byId(school.staff, plan.created_by)
    const room = byId(classes, plan.class_id)
    return {
      ...plan,
      creator: author && { id: author.id, full_name: author.full_name, profile: author.image, gender: author.gender },
      section_id: room?.section_id,
      class: room,
      batch: byId(batches, plan.batch_id),
      subject: byId(subjects, plan.subject_id),
    }
  }
  // Skips the three plans dated after today: position 3 has day(3 - 3), so the first entry is
  // today's. Diary ids start at 1 again, so entry 1 belongs to plan 4.
  const diary = plans.slice(3).map((plan, i) => ({
    id: i + 1,
    lesson_planning_id: plan.id,
    date: dayOf(plan.date),
    topic: `${plan.topic}, first half`,
    description: 'The class took part well; the exercises are for tomorrow.',
  }))

  /** An entry also carries its plan's fields, which the filters use. It disappears when its plan is deleted. */
  const diaryRows = () =>
    diary.flatMap((entry) => {
      const plan = byId(plans, entry.lesson_planning_id)
      // The entry is spread after the plan, so id, date, topic and description are its own; the
      // plan's versions remain under lesson.
      return plan ? [{ ...listRow(plan), ...entry, lesson: listRow(plan) }] : []
    })

  // Gives undefined for an unknown plan, which both callers turn into NOT_FOUND.
  function entryOf(call: Call) {
    const { lesson_planning_id, date, topic, description } = asked(call)
    const plan = byId(plans, lesson_planning_id)
    return plan && { lesson_planning_id: plan.id, date, topic, description }
  }

  /** Gives one page of ten rows, and the number of the last page. Only an administrator sees other people's rows. */
  const numbered = (rows: ReturnType<typeof listRow>[], call: Call, subject = call.body.subject) => {
    const { section, class: room, batch, from_date, to_date } = call.body
    const creator = isAdmin(school, call) ? call.body.creator : call.person!.id
    const wanted = { branch_id: school.branchOf(call), section_id: section, creator, class: room, batch, subject }
    const found = during(narrow(rows, wanted), 'date', from_date, to_date)
    // For page 3 of 22 rows, from is 20, the slice holds the last two and last_page is 3. Without
    // rows last_page is still 1, and a page past the end is empty.
    const from = 10 * (Number(call.query.page ?? 1) - 1)
    const last_page = Math.max(1, Math.ceil(found.length / 10))
    return { status: true, data: { data: found.slice(from, from + 10), last_page } }
  }

  return {
    'POST v1/api/lesson/get-lesson-list-by-creator-id-for-app': (call) =>
      school.may(call, RIGHT) ? numbered(plans.map(listRow), call) : DENIED,
    'POST v1/api/lesson-planning': (call) => {
      // The right is checked before the fields, so a caller without it gets DENIED whatever was
      // sent.
      const refusal = school.may(call, RIGHT, 'create') ? refuseGaps(call) : DENIED
      if (refusal) return refusal
      const own = { branch_id: school.branchOf(call), created_by: call.person!.id }
      plans.unshift({ id: nextId(plans), ...own, ...fieldsOf(call) })
      return done('Lesson created')
    },
    'POST v1/api/lesson-planning/:id': (call) => {
      if (!school.may(call, RIGHT, 'edit')) return DENIED
      const plan = byId(plans, call.params.id)
      return plan ? { status: true, data: { ...plan } } : NOT_FOUND
    },
    'PUT v1/api/lesson-planning/update/:id': (call) => {
      const refusal = school.may(call, RIGHT, 'update') ? refuseGaps(call) : DENIED
      if (refusal) return refusal
      const plan = byId(plans, call.params.id)
      if (!plan) return NOT_FOUND
      Object.assign(plan, fieldsOf(call))
      return done('Lesson updated')
    },
    'POST v1/api/lesson-planning/delete/:id': (call) => {
      if (!school.may(call, RIGHT, 'delete')) return DENIED
      const plan = byId(plans, call.params.id)
      if (!plan) return NOT_FOUND
      // Diary entries for this plan stay in diary, but diaryRows leaves them out from now on.
      remove(plans, plan)
      return done('Lesson deleted')
    },

    'POST v1/api/lesson/get-lesson-record-by-criteria': (call) => {
      const { date, class_id, batch_id, subject_id } = call.body
      // Several plans can match; the first in the book wins, so a newly added one goes before
      // older ones. No match is a normal answer with null data, not NOT_FOUND.
      const [plan] = narrow(plans, { branch_id: school.branchOf(call), date, class_id, batch_id, subject_id })
      return { status: true, data: plan ? { ...plan } : null }
    },
    'POST v1/api/get-teachers-diary-by-creator-id': (call) =>
      school.may(call, DIARY) ? numbered(diaryRows(), call, call.body.subejct ?? '') : DENIED,
    'POST v1/api/teacher-diary': (call) => {
      if (!school.may(call, DIARY, 'create')) return DENIED
      const fields = entryOf(call)
      if (!fields) return NOT_FOUND
      diary.unshift({ id: nextId(diary), ...fields })
      return done('Diary created')
    },
    'PUT v1/api/teacher-diary/update/:id': (call) => {
      if (!school.may(call, DIARY, 'update')) return DENIED
      const [entry, fields] = [byId(diary, call.params.id), entryOf(call)]
      if (!entry || !fields) return NOT_FOUND
      // entryOf gives no id, so the entry keeps its own even when it moves to another plan.
      Object.assign(entry, fields)
      return done('Diary updated')
    },
    'POST v1/api/teacher-diary/delete/:id': (call) => {
      if (!school.may(call, DIARY, 'delete')) return DENIED
      const entry = byId(diary, call.params.id)
      if (!entry) return NOT_FOUND
      remove(diary, entry)
      return done('Diary deleted')
    },
  }
}
