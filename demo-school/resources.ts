import dayjs from 'dayjs'
import { batches, make, subjects } from './people'
import { dayOf, during, narrow, type Routes, type School } from './routes'

const KINDS = ['homework', 'assignment', 'classwork', 'syllabus', 'notes', 'videolink']
const TASKS = [
  'Read pages 12 to 18',
  'Solve the exercises',
  'Draw a map of the river',
  'Learn the poem',
  'Write a letter',
]
const LONG_TASK =
  'Sow five beans in a glass of wet cotton, keep it near a window, and write down every morning what has changed. Draw the tallest seedling and label its parts.'
const NOTICES = [
  [
    'School',
    '&lt;b&gt;Sports day&lt;/b&gt;',
    '<p>Children come in their house colours and bring:</p><ul><li><b>white</b> shoes</li><li>a cap and a bottle of water</li></ul>',
  ],
  [
    'School',
    'Parents&#039; meeting',
    '<p>Class teachers are in their rooms on the 2<sup>nd</sup> Saturday, <i>from 9 to 12</i>. <font color="#c1121f">Please bring the report card.</font></p>',
  ],
  [
    'Class',
    'Visit to the science museum',
    '<p>Send the signed consent form <u>by Friday</u>. <a href="https://en.wikipedia.org/wiki/Science_museum">What we will see</a></p>',
  ],
  ['School', 'Bus route 4 leaves ten minutes earlier next week', ''],
  ['Class', 'New library books', '<p>Each child may take <b>two books</b> home for a week.</p>'],
]
const TIMED = 'DD-MM-YYYY [08:30:00 AM]'

/** What staff give their classes: three of each kind a day. */
export function resources(school: School): Routes {
  const rows = make(150, (i) => {
    const kind = KINDS[i % 6]!
    const day = -Math.floor(i / 18)
    const subject = subjects[(i * 3 + (i >> 3)) % 7]!
    const completed = (i * 7) % 120
    return {
      id: i + 1,
      attachment_type: kind,
      title: kind === 'homework' && subject.name === 'Science' ? LONG_TASK : TASKS[i % 5]!,
      description: `${TASKS[i % 5]} and bring your ${subject.name} notebook.`,
      subject,
      subject_id: subject.id,
      batch: batches.map((batch) => ({ ...batch, class: { id: batch.class_id } })),
      link: kind === 'videolink' ? 'https://en.wikipedia.org/wiki/School' : '',
      is_draft: 0,
      work_date: school.day(day, TIMED),
      submission_date: i % 6 < 3 ? school.day(day + 2) : '',
      homework_type: 1 + (i % 2),
      notes_attachments: make((i + Math.floor(i / 6)) % 3, (file) => ({
        id: 10 * i + file,
        filename: `page-${file + 1}.pdf`,
        attachment_url: 'https://en.wikipedia.org/wiki/Homework',
      })),
      created_by: { full_name: school.staff[i % school.staff.length]!.full_name },
      completed,
      pending: school.students.length - completed,
      student_status_count: completed,
      remark_complete: completed >> 1,
      remark_partially_complete: completed >> 2,
      remark_incomplte: 0,
    }
  })

  const notices = NOTICES.map(([to, title, description], i) => ({
    id: i + 1,
    attachment_type: 'notice',
    notice_type: `${to} Notice`,
    title,
    description,
    create_at: school.day(-i, 'YYYY-MM-DD [09:15:00]'),
    created_by: school.staff[0]!.full_name,
  }))

  return {
    'POST v1/api/notes/list': ({ body }) => {
      const { attachmentType, isDraft, subjectId, workDate, submissionDate, search = '', page = 1 } = body
      const wanted = narrow(rows, { attachment_type: attachmentType, is_draft: isDraft, subject_id: subjectId })
      const found = during(wanted, 'work_date', workDate, submissionDate).filter(({ title }) =>
        title.toLowerCase().includes(search.toLowerCase()),
      )
      const days: Record<string, typeof found> = {}
      for (const row of found.slice(10 * (page - 1), 10 * page)) {
        const day = row.work_date.slice(0, 10).split('-').reverse().join('-')
        days[day] = [...(days[day] ?? []), row]
      }
      return { data: { total: found.length, data: days, has_access: 1 } }
    },

    'POST v1/api/dashboard/get-student-notes': ({ body }) => {
      const { attachment_type, subject_id, work_date, submission_date } = body
      if (attachment_type === 'notice') return { data: notices }
      const found = during(narrow(rows, { attachment_type, subject_id }), 'work_date', work_date, submission_date)
      return {
        data: found.map((row) => ({
          id: row.id,
          attachment_type,
          subject_name: row.subject.name,
          title: row.title,
          description: row.description,
          work_date: row.work_date,
          submission_date: row.submission_date && dayjs(row.submission_date).format(TIMED),
          created_by: row.created_by.full_name,
        })),
      }
    },
    'POST v1/api/dashboard/get-student-class-subjects': () => ({
      data: subjects.map(({ id, name }) => ({ subject_id: id, subject_name: name })),
    }),

    'GET v1/api/user/list-assignment': ({ query }) => {
      const { attachment_type, subject_id, batch_id } = query
      return {
        data: narrow(rows, { attachment_type, subject_id, batch: batch_id }).map((row) => ({
          id: row.id,
          title: row.title,
          description: row.description,
          attachment_type: row.attachment_type,
          batch: row.batch[0]!.name,
          sender: row.created_by.full_name,
          subject: row.subject.name,
          work_date: dayOf(row.work_date),
          submission_date: row.submission_date,
        })),
      }
    },
    'POST v1/api/user/attachment/student-list/:id': ({ params }) => ({
      data: school.students.slice(0, 30).map(({ id, full_name, image }) => ({
        id,
        full_name,
        profile_url: image,
        submission_status: (id + Number(params.id)) % 2,
        attachments: [],
      })),
    }),

    // the older interface
    'POST studentapi/studentviewnotes': ({ body }) => {
      const { attachmentType, date } = body
      const found = during(narrow(rows, { attachment_type: attachmentType }), 'work_date', date, date)
      const notes = found.map((row) => ({
        noteId: row.id,
        notesSubject: row.subject.name,
        title: row.title,
        note: row.description,
        userName: row.created_by.full_name,
        link: row.link,
        file: row.notes_attachments.map((file) => ({ fileName: file.filename, fileURL: file.attachment_url })),
        workDate: date,
        submissionDate: row.submission_date && dayjs(row.submission_date).format('DD-MM-YYYY'),
        allowLetSubmission: row.id % 2 === 0,
      }))
      return { notes: attachmentType === 'videolink' ? { ...notes } : notes.length ? { [date]: notes } : {} }
    },
  }
}
