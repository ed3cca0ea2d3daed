/*
 * Keeps a school's notices in one list in memory, and serves the routes that list, open, write and
 * delete them. The list starts with samples; for these and for submitted forms alike, audienceOf
 * turns the chosen type, classes or staff into the actual people reached. Listing, opening and
 * updating go through visibleTo, which limits them to what the caller may see, while deleting and
 * the type-wise history search the whole list. Opening a notice records its reader, and toRecord
 * works out the view counts from those readers whenever a notice is sent out.
 */
import { dropFile, keepBase64, sampleFile } from './files'
import { batches, classes, make, sections, type Staff, type Student } from './people'
import { isAdmin } from './rights'
import {
  byId,
  DENIED,
  done,
  during,
  escaped,
  MOMENT,
  narrow,
  nested,
  nextId,
  NOT_FOUND,
  page,
  Refusal,
  refused,
  remove,
} from './routes'
import type { Call, Fields, Routes, School } from './routes'

const [SCHOOL, EMPLOYEES, CLASSES] = [1, 2, 3]
/**
 * The order matters: the create route takes the right at noticeType - 1, so type 2 needs the
 * second entry.
 */
const RIGHTS = ['administrator_school_notice', 'administrator_notice_for_employee', 'administrator_notice_for_class']

/**
 * The position of a sample matters too, because makeNotices picks attachments, classes and authors
 * by index. A null kind gives a notice whose notice_type is null but whose payload says CLASSES.
 */
const SAMPLES: [kind: number | null, title: string, description: string][] = [
  [
    SCHOOL,
    '<b>Sports day</b>',
    '<p>Children come in their house colours and bring:</p><ul><li><b>white</b> shoes</li><li>a cap and a bottle of water</li></ul>',
  ],
  [
    SCHOOL,
    "Parents' meeting",
    '<p>Class teachers are in their rooms on the 2<sup>nd</sup> Saturday, <i>from 9 to 12</i>. <font color="#c1121f">Please bring the report card.</font></p>',
  ],
  [
    CLASSES,
    'Visit to the science museum',
    '<p>Send the signed consent form <u>by Friday</u>. <a href="https://en.wikipedia.org/wiki/Science_museum">What we will see</a></p>',
  ],
  [SCHOOL, 'Bus route 4 leaves ten minutes earlier next week', ''],
  [CLASSES, 'New library books', '<p>Each child may take <b>two books</b> home for a week.</p>'],
  [EMPLOYEES, 'Staff meeting', '<p>We meet in the hall after the <b>last period</b>.</p>'],
  [
    CLASSES,
    '<h3 style="text-align: center">Science fair</h3>',
    make(6, (i) => `<h${i + 1}>Heading ${i + 1}</h${i + 1}>`).join('') +
      '<p><strong>Bold</strong>, <em>italic</em>, <u>underlined</u>, <s>struck</s>, H<sub>2</sub>O, m<sup>2</sup> and <span style="color: #0a7d34">green</span>.</p><p style="text-align: right">The science teachers</p>',
  ],
  [SCHOOL, 'Lost and found<script>alert(1)</script>', '<p>Ask at the office.<img src="x" onerror="alert(2)"></p>'],
  [null, 'Uniform check', '<p>Shoes are to be polished on Monday.</p>'],
]
/**
 * These fill the list after the nine samples, in turn. Index 9 gives 'Assembly 26', as 9 % 3 is 0
 * and 35 - 9 is 26.
 */
const WEEKLY = [
  [SCHOOL, 'Assembly'],
  [EMPLOYEES, 'Duty roster'],
  [CLASSES, 'Spelling test'],
] as const

const TEMPLATES = [
  { id: 1, type: 'notice_for_parents', template: 'Dear parent, there is a new notice for your child in the app.' },
  { id: 2, type: 'notice_for_student', template: 'Dear student, there is a new notice for you in the app.' },
]

const tableRow = (tag: string, cells: string[]) =>
  `<tr>${cells.map((cell) => `<${tag}>${cell}</${tag}>`).join('')}</tr>`
const GENERAL = [
  `<h3>Winter timings</h3><table>${[
    tableRow('th', ['Section', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday']),
    tableRow('td', ['Primary', ...make(5, () => '8:30 to 1:30'), 'Closed']),
    tableRow('td', ['Secondary', ...make(5, () => '8:00 to 2:30'), '8:00 to 11:00']),
  ].join('')}</table>`,
  '<h3>Library</h3><p>Please return <b>all books</b> before the holidays.</p>',
  '<p>Children &lt; 6 years are handed over at the <i>main gate</i> only.</p>',
]

/**
 * The payload keeps the form's fields as they were sent, while students and users hold the
 * audience worked out from them when the notice was saved. People are compared as objects, not by
 * id, so these lists and the readers must hold the school's own student and staff objects.
 */
type Notice = {
  id: number
  branch_id: number
  notice_type: number | null
  create_at: string
  author: Staff
  payload: Fields
  notes_attachments: { id: number; filename: string; attachment_url: string }[]
  students: Student[]
  users: Staff[]
  readers: Set<Student | Staff>
}

/**
 * A school notice reaches the whole branch, and an employee notice just the chosen staff. Other
 * types, null included, are treated as class notices.
 */
function audienceOf(school: School, branch_id: number, { noticeType, ...chosen }: Fields) {
  // Ids from a form may be strings, so '3' matches 3. A missing list matches nobody.
  const has = (ids: unknown[] | undefined, id: number) => !!ids?.map(Number).includes(id)
  const students = narrow(school.students, { branch_id })
  const users = narrow(school.staff, { branch_ids: branch_id })
  if (noticeType === SCHOOL) return { students, users }
  if (noticeType === EMPLOYEES) return { students: [], users: users.filter(({ id }) => has(chosen.facultyId, id)) }
  // Without studentId the whole batch is reached. An empty studentId list still counts as a
  // choice, and so reaches nobody.
  const isChosen = ({ id, batch_id }: Student) =>
    has(chosen.batchId, batch_id) && (!chosen.studentId || has(chosen.studentId, id))
  return { students: students.filter(isChosen), users: [] }
}

/** The notices come newest first. */
function makeNotices(school: School): Notice[] {
  const teachers = narrow(school.staff, { role_id: [1, 2] })
  return make(35, (i) => {
    const [weeklyKind, topic] = WEEKLY[i % 3]!
    const [kind, title, description] = SAMPLES[i] ?? [
      weeklyKind,
      `${topic} ${35 - i}`,
      `<p>The details are on the <b>board</b>.</p>`,
    ]
    // Odd positions address all classes and even ones just the first, so class notices differ in
    // the size of their audience.
    const ownClasses = i % 2 ? classes : classes.slice(0, 1)
    const payload = {
      noticeType: kind ?? CLASSES,
      title,
      description,
      ...(kind === EMPLOYEES && { role_id: [1, 2], facultyId: teachers.map(({ id }) => id) }),
      ...((kind ?? CLASSES) === CLASSES && {
        section_id: narrow(sections, { id: ownClasses.map(({ section_id }) => section_id) }),
        classId: ownClasses.map(({ id }) => id),
        batchId: narrow(batches, { class_id: ownClasses }).map(({ id }) => id),
      }),
    }
    // Samples use the same function as saved forms, so their audience fits their payload.
    const { students, users } = audienceOf(school, 1, payload)
    const files = { 0: ['programme.pdf', 'ground.png', 'houses.pdf'], 2: ['consent.pdf'] }[i] ?? []
    // The sample ids rise as the notices get older, so the order comes from the position in the
    // list and not from the id. Readers are the people at positions 1, 4, 7 and so on of the
    // students followed by the staff.
    return {
      ...{ id: i + 1, branch_id: 1, notice_type: kind, payload, students, users },
      create_at: school.day(-i, 'YYYY-MM-DD [09:15:00]'),
      author: school.staff[kind === CLASSES && i > 4 ? 1 : 0]!,
      notes_attachments: files.map((filename, at) => ({
        id: at + 1,
        filename,
        attachment_url: `${sampleFile(school, filename)}?v=1&amp;from=app`,
      })),
      readers: new Set([...students, ...users].filter((_person, at) => at % 3 === 1)),
    }
  })
}

const reaches = ({ students, users }: Notice, person: Student | Staff) => [...students, ...users].includes(person)

/** A person sees the notices sent to them and those they wrote. An administrator sees all of the branch. */
export function visibleTo(school: School, call: Call) {
  const person = school.caller(call)
  // The branch is narrowed first, so even an administrator sees one branch at a time.
  return narrow(school.book(makeNotices), { branch_id: school.branchOf(call) }).filter(
    (notice) => isAdmin(school, call) || notice.author === person || reaches(notice, person),
  )
}

function toRecord({
  id,
  notice_type,
  create_at,
  author,
  payload,
  notes_attachments,
  students,
  users,
  readers,
}: Notice) {
  // Viewers are counted among the present audience, not by the size of readers. An administrator
  // outside the audience who opens the notice, or a reader dropped by an update, doesn't raise the
  // count. The attachments are copied because save changes that array in place.
  return {
    id,
    notice_type,
    create_at,
    notes_attachments: [...notes_attachments],
    title: escaped(payload.title),
    description: escaped(payload.description),
    created_by: { id: author.id, full_name: author.full_name },
    total_students: students.length,
    student_viewers_count: students.filter((one) => readers.has(one)).length,
    total_users: users.length,
    user_viewers_count: users.filter((one) => readers.has(one)).length,
  }
}

/**
 * The history shows the author as a plain name, so the later created_by must replace the object
 * from toRecord.
 */
const toHistoryRow = (notice: Notice) => ({ ...toRecord(notice), created_by: notice.author.full_name })

/**
 * Taking the first five as the latest relies on the newest-first order of the book. The spread
 * comes first so that the text of notice_type replaces the number.
 */
export const dashboardNotices = (school: School, call: Call) =>
  visibleTo(school, call)
    .slice(0, 5)
    .map((notice) => ({
      ...toHistoryRow(notice),
      attachment_type: 'notice',
      notice_type: notice.notice_type === SCHOOL ? 'School Notice' : 'Class Notice',
    }))

export function notices(school: School): Routes {
  // Handlers add to and remove from the array that this returns, so the book must hand back the
  // same array each time.
  const all = () => school.book(makeNotices)
  /** Not every request about one notice names a branch, so it is treated as made in the notice's branch. */
  const inItsBranch = (call: Call) => ({
    ...call,
    body: { ...call.body, branch_id: byId(all(), call.params.id)?.branch_id },
  })
  // A notice that the caller may not see looks the same as one that doesn't exist: both come back
  // undefined.
  const find = (call: Call) => byId(visibleTo(school, inItsBranch(call)), call.params.id)
  const NOBODY = new Refusal(410, refused('No recipients found'))

  /** Writes a form's body into a notice, unless it would reach nobody. */
  function save(notice: Notice, { file = [], deleted_id = [], ...payload }: Fields) {
    // The audience is worked out before anything is written. When it is empty, save returns false
    // and the notice and its files stay as they were.
    const audience = audienceOf(school, notice.branch_id, payload)
    if (!audience.students.length && !audience.users.length) return false
    // An update replaces the audience, payload and type but keeps the readers, author and creation
    // time.
    Object.assign(notice, audience, { payload, notice_type: payload.noticeType })
    const files = notice.notes_attachments
    // The filter makes a separate list, so removing from files inside the loop doesn't skip
    // entries.
    for (const gone of files.filter(({ id }) => deleted_id.map(Number).includes(id))) {
      dropFile(school, gone.attachment_url)
      remove(files, gone)
    }
    for (const { fileName, imagebase64 } of file) {
      const attachment_url = keepBase64(school, fileName, imagebase64)
      // The id is taken after the previous file was pushed, so several files in one form are
      // numbered one after another.
      files.push({ id: nextId(files), filename: fileName, attachment_url })
    }
    return true
  }

  return {
    'POST v1/api/notice/list': (call) => {
      const { workDate, submissionDate, classId, sectionId, createdBy, noticeType } = call.body
      const rows = visibleTo(school, call).map((notice) => {
        // Inside this callback these names hide the filter values of the same names. The filters
        // from the request are used again in narrow below, which needs these fields on the row
        // itself.
        const { classId, section_id, noticeType } = notice.payload
        return { ...toRecord(notice), classId, section_id, noticeType }
      })
      const found = narrow(rows, { classId, section_id: sectionId, created_by: createdBy, noticeType })
      const shown = page(during(found, 'create_at', workDate, submissionDate), call, ['title', 'description'])
      // recordsTotal counts what the caller can see before the request's filters apply.
      return nested({ ...shown, recordsTotal: rows.length })
    },
    'POST v1/api/notice/show/:id': (call) => {
      const notice = find(call)
      if (!notice) return NOT_FOUND
      // The reader is added before the record is built, so the reply already counts this view.
      // Readers form a set, so opening the notice again changes nothing.
      notice.readers.add(school.caller(call))
      return { status: true, data: { ...toRecord(notice), payload: notice.payload } }
    },
    'POST v1/api/notice/get-user-student/:id': (call) => {
      const notice = find(call)
      // A missing or hidden notice gives NOT_FOUND; a student who can see the notice gets DENIED,
      // as the list of viewers is for staff.
      if (!notice || call.person!.kind !== 'staff') return notice ? DENIED : NOT_FOUND
      const { user_type, per_page, read_status, student_page, user_page, student_name, faculty_name } = call.body
      const people: (Student | Staff)[] = user_type === 'students' ? notice.students : notice.users
      const viewers = people.map((one) => ({
        ...{ id: one.id, name: one.full_name, image: one.image, gender: one.gender },
        roll_no: 'rollno' in one ? one.rollno : undefined,
        is_view: Number(notice.readers.has(one)),
      }))
      // The request counts pages from 1, but page takes a start row: page 3 with 10 per page
      // starts at 20.
      const start = per_page * ((student_page ?? user_page) - 1)
      const body = { start, length: per_page, search: student_name ?? faculty_name }
      // Read status is narrowed before paging, so the count covers the matching people and not the
      // whole audience. With user_type 'students' the reply has the keys students and
      // students_count.
      const { data, recordsFiltered } = page(narrow(viewers, { is_view: read_status }), { ...call, body })
      return { status: true, data: { [user_type]: data, [`${user_type}_count`]: recordsFiltered } }
    },
    'POST v1/api/notice/create': (call) => {
      const right = RIGHTS[call.body.noticeType - 1]
      // Two rights are needed, one for this type of notice and one for creating notices at all. A
      // type without an entry in RIGHTS is denied.
      if (!right || !school.may(call, right) || !school.may(call, 'administrator_notice', 'create')) return DENIED
      // save reads branch_id and notes_attachments, so these must be set before it runs; it then
      // fills in the type, payload and audience.
      const notice: Notice = {
        id: nextId(all()),
        branch_id: school.branchOf(call),
        author: school.caller(call) as Staff,
        ...{ notice_type: null, payload: {}, notes_attachments: [], students: [], users: [], readers: new Set() },
        create_at: school.day(0, MOMENT),
      }
      if (!save(notice, call.body)) return NOBODY
      // The notice joins the book after save has succeeded, so a form that reaches nobody leaves
      // no trace. Adding it at the front keeps the newest first.
      all().unshift(notice)
      const note_id = notice.id
      school.notify([...notice.students, ...notice.users], 'Notice', { note_id, metadata: JSON.stringify({ note_id }) })
      return done('Notice created successfully.')
    },
    'POST v1/api/notice/update/:id': (call) => {
      const notice = find(call)
      if (!school.may(call, 'administrator_notice', 'update')) return DENIED
      if (!notice) return NOT_FOUND
      return save(notice, call.body) ? done('Notice updated successfully.') : NOBODY
    },
    'DELETE v1/api/notice/delete/:id': (call) => {
      const notice = byId(all(), call.params.id)
      if (!notice) return NOT_FOUND
      // The right is checked in the notice's own branch, whatever branch the request names.
      if (!school.may(inItsBranch(call), 'administrator_notice', 'delete')) return DENIED
      for (const { attachment_url } of notice.notes_attachments) dropFile(school, attachment_url)
      remove(all(), notice)
      return done('Notice deleted successfully.')
    },
    'POST v1/api/notice/type-wise-history': (call) => {
      const { user_type, type, ids } = call.body
      // The payload's type is compared, not notice_type, so the sample with a null notice_type is
      // found among the class notices. The first of the ids alone decides whose history this is.
      const found = all().filter(
        (notice) =>
          notice.payload.noticeType === type &&
          byId<Student | Staff>(user_type === 'students' ? notice.students : notice.users, ids?.[0]),
      )
      return nested(page(found.map(toHistoryRow), call, ['title', 'description']))
    },
    'POST v1/api/get-sms-templates': () => ({ status: true, data: TEMPLATES }),
    'GET v1/api/student-notice': () => ({
      data: GENERAL.map((notice_text, i) => ({
        notice_text,
        date: { date: school.day(-7 * i, 'YYYY-MM-DD [00:00:00.000000]') },
      })),
    }),
  }
}
