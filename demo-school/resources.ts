/*
 * Serves homework, notes, video links and the other kinds of resource to staff and students, for
 * the current API and an older one. Staff create, edit and delete resources; students read them
 * and hand in work. Reading goes through one function that decides what the caller may see and
 * returns records with counts in place of receipts. Changes go to the stored rows instead, where
 * each receipt holds a student's progress. The older routes translate their field names and then
 * use the same functions.
 */
import dayjs from 'dayjs'
import { dropFile, keepBase64 } from './files'
import { dashboardNotices } from './notices'
import { batches, classes, subjects } from './people'
import { makeResources, newReceipt, RESOURCE_KINDS, TIMED, type Receipt, type Resource } from './resourceBook'
import { byId, dayOf, DENIED, done, during, narrow, nextId, NOT_FOUND, Refusal, remove } from './routes'
import type { Call, Flag, Routes, School } from './routes'

const STATUS_RIGHT = 'administrator_assignment_status_and_remarks'

type Sent = { fileName: string; imagebase64: string }

/**
 * Reads the release moment from the text form of work_date. The hour is taken modulo 12 before the
 * half day is added, so 12:15 AM becomes 0:15, 12:15 PM stays 12:15 and 01:15 PM becomes 13:15.
 * Seconds are not read.
 */
function releaseOf({ work_date }: Resource) {
  const [, time = '', half] = work_date.split(' ')
  const [hour, minute] = time.split(':').map(Number)
  return dayjs(dayOf(work_date))
    .hour((hour! % 12) + (half === 'PM' ? 12 : 0))
    .minute(minute!)
}

const batchesOf = (row: Resource) => batches.filter(({ id }) => row.batch_ids.includes(id))

export function resources(school: School): Routes {
  const rows = school.book(makeResources)
  // One counter serves attachment ids and the names of handed-in files. It starts well above the
  // sample attachment ids, which are ten times the resource index plus the file's position and
  // stay below 1,700.
  let lastFileId = 10_000

  const isStudent = (call: Call) => call.person?.kind === 'student'
  // The kind comes from the request when a resource is added, so it has to be a listed one before
  // it is made part of a right's name. An unknown kind is denied.
  const may = (call: Call, kind: string, flag: Flag) =>
    RESOURCE_KINDS.includes(kind) && school.may(call, `administrator_${kind}`, flag)

  /** The newest day comes first. A student gets only what was sent to them, and no draft before its release. */
  function readable(call: Call, studentId = isStudent(call) ? call.person!.id : undefined) {
    // With a student id, a receipt decides access, and a draft counts only once its release moment
    // has passed. Without one, the caller sees the whole branch, drafts included. The filter makes
    // a new array, so sorting it leaves the stored order alone.
    const own = rows.filter((row) =>
      studentId
        ? byId(row.receipts, studentId) && (!row.is_draft || releaseOf(row).isBefore(dayjs()))
        : row.branch_id === school.branchOf(call),
    )
    return own.sort((one, other) => dayOf(other.work_date).localeCompare(dayOf(one.work_date))).map(recordOf)
  }

  function recordOf(row: Resource) {
    // The receipts stay out of the record, so lists carry only the totals and not what each
    // student did. Code that needs the receipts has to go back to the stored row.
    const { receipts, ...fields } = row
    const count = (fits: (receipt: Receipt) => unknown) => receipts.filter(fits).length
    const creator = byId(school.staff, row.creator_id)
    // The class and section lists have one entry per batch, so two batches of the same class
    // repeat its id.
    return {
      ...fields,
      subject: byId(subjects, row.subject_id),
      batch: batchesOf(row).map((batch) => ({ ...batch, class: { id: batch.class_id } })),
      class_ids: batchesOf(row).map(({ class_id }) => class_id),
      section_ids: batchesOf(row).map(({ class_id }) => byId(classes, class_id)!.section_id),
      created_by: creator ? { full_name: creator.full_name } : null,
      completed: count((one) => one.is_submitted),
      pending: count((one) => !one.is_submitted),
      student_status_count: count((one) => one.is_view),
      remark_complete: count((one) => one.homework_remark === 1),
      remark_partially_complete: count((one) => one.homework_remark === 2),
      remark_incomplte: count((one) => one.homework_remark === 3),
    }
  }

  // The roll number goes out twice, plain and as an object. Both are null for a receipt marked
  // hasNoRoll.
  function statusOf({ id, is_view, is_submitted, homework_remark, hasNoRoll }: Receipt) {
    const student = byId(school.students, id)
    const rollno = hasNoRoll ? null : student?.rollno
    const pivot = { student_id: id, is_submitted, homework_remark }
    return {
      id,
      full_name: student?.full_name,
      rollno,
      student_roll_number: rollno ? { rollno } : null,
      is_view,
      pivot,
    }
  }

  // Stores uploaded files and returns their attachment entries. A request without files gives an
  // empty list, so callers can spread the result as it is.
  const keep = (files: Sent[] = []) =>
    files.map(({ fileName, imagebase64 }) => ({
      id: ++lastFileId,
      filename: fileName,
      attachment_url: keepBase64(school, fileName, imagebase64),
    }))

  // Maps the request's names to the stored ones, for adding and editing alike. The work date
  // arrives without seconds, so "09:05 PM" becomes "09:05:00 PM", the form the samples have. An
  // empty submission date stays empty. The kind is not among these fields, so an edit can't change
  // it.
  const fieldsOf = (body: Call['body']) => ({
    title: body.title,
    description: body.description,
    subject_id: Number(body.subjectId),
    batch_ids: body.batchId.map(Number),
    link: body.videoLink ?? '',
    is_draft: Number(body.isDraft),
    work_date: body.workDate.replace(/ ([AP]M)$/, ':00 $1'),
    submission_date: body.submissionDate && dayOf(body.submissionDate),
    homework_type: body.homework_type,
  })

  // No ids means no students; the empty list is answered here and never reaches the filter.
  const chosenBy = (ids: unknown[] = []) => (ids.length ? narrow(school.students, { id: ids }) : [])

  function add(call: Call, body: Call['body']) {
    const chosen = chosenBy(body.student_ids)
    // This check comes before any file is stored or row added, so a refused request leaves nothing
    // behind.
    if (!chosen.length || !body.title) return new Refusal(422, { message: 'A title and a student are required.' })
    const kind: string = body.attachmentType
    const id = nextId(rows)
    // New rows go to the front. The sort in readable keeps the order of equal days, so a new
    // resource comes before the older ones of its day.
    rows.unshift({
      id,
      branch_id: school.branchOf(call),
      attachment_type: kind,
      ...fieldsOf(body),
      notes_attachments: keep(body.file),
      creator_id: call.person?.id,
      receipts: chosen.map(newReceipt),
    })
    // The kind with a capital letter is the heading of the notification: "homework" becomes
    // "Homework".
    const title = kind[0]!.toUpperCase() + kind.slice(1)
    // A draft is stored with its receipts but announces nothing.
    if (!body.isDraft)
      school.notify(chosen, title, { note_id: id, metadata: JSON.stringify({ note_id: id }) }, body.title)
    return done('Sent')
  }

  // Gives undefined for staff, for an unknown resource and for a student it wasn't sent to, so a
  // result also proves that the caller is a recipient.
  const ownReceipt = (call: Call) =>
    isStudent(call) ? byId(byId(rows, call.params.id)?.receipts ?? [], call.person!.id) : undefined

  return {
    'POST v1/api/notes/list': (call) => {
      const { body } = call
      const { workDate, submissionDate, search = '', page = 1 } = body
      const wanted = narrow(readable(call), {
        attachment_type: body.attachmentType,
        is_draft: isStudent(call) ? undefined : body.isDraft,
        subject_id: body.subjectId,
        section_ids: body.sectionId,
        class_ids: body.classId,
        batch_ids: body.batchId,
        creator_id: body.createdBy,
      })
      // Both dates of the request limit the work date here; the resource's own submission date
      // plays no part.
      const found = during(wanted, 'work_date', workDate, submissionDate).filter(({ title }) =>
        title.toLowerCase().includes(search.toLowerCase()),
      )
      const days: Record<string, typeof found> = {}
      // The page is cut before the rows are grouped: page 2 takes the rows at 10 to 19. A day with
      // many resources can therefore continue on the next page, while the total counts all
      // matches.
      for (const row of found.slice(10 * (page - 1), 10 * page)) (days[dayOf(row.work_date)] ??= []).push(row)
      return { data: { total: found.length, data: days, has_access: Number(school.may(call, STATUS_RIGHT)) } }
    },
    'POST v1/api/notes/show/:id': (call) => {
      // This lookup only tests access, under the same rules as the list. The stored row is fetched
      // next because the record has no receipts.
      if (!byId(readable(call), call.params.id)) return NOT_FOUND
      const row = byId(rows, call.params.id)!
      const own = ownReceipt(call)
      // Opening a resource marks it as viewed. This happens before the record is built, so the
      // view count in the answer already includes this student.
      if (own) own.is_view = true
      const { read_status } = call.query
      // Without read_status all receipts are shown; 1 keeps the viewed ones and another number the
      // unviewed ones. A student gets only their own receipt, whatever the filter says.
      const shown = row.receipts.filter(
        ({ is_view }) => read_status === undefined || is_view === (Number(read_status) === 1),
      )
      return { status: true, data: { ...recordOf(row), students_notes_status: (own ? [own] : shown).map(statusOf) } }
    },
    'POST v1/api/notes/addnotes': (call) =>
      may(call, call.body.attachmentType, 'create') ? add(call, call.body) : DENIED,
    'POST v1/api/notes/updatenotes/:id': (call) => {
      const { body } = call
      const row = byId(rows, call.params.id)
      if (!row) return NOT_FOUND
      if (!may(call, row.attachment_type, 'update')) return DENIED
      const gone = row.notes_attachments.filter(({ id }) => body.deleted_id?.includes(id))
      for (const file of gone) dropFile(school, file.attachment_url)
      // Files that were not deleted keep their entries and ids, and new ones are added after them.
      row.notes_attachments = [...row.notes_attachments.filter((file) => !gone.includes(file)), ...keep(body.file)]
      // A student who stays selected keeps the old receipt with its progress, a new one starts
      // with a blank receipt, and one who is no longer selected loses theirs.
      row.receipts = chosenBy(body.student_ids).map((student) => byId(row.receipts, student.id) ?? newReceipt(student))
      Object.assign(row, fieldsOf(body))
      return done('Updated')
    },
    'DELETE v1/api/notes/deletenotes/:id': (call) => {
      const row = byId(rows, call.params.id)
      if (!row) return NOT_FOUND
      // The rights check gets a copy of the call whose body holds just the resource's branch, so
      // it goes by where the resource belongs.
      if (!may({ ...call, body: { branch_id: row.branch_id } }, row.attachment_type, 'delete')) return DENIED
      remove(rows, row)
      return done('Deleted')
    },
    'POST v1/api/approve-assignment': (call) => {
      if (!school.may(call, STATUS_RIGHT, 'update')) return DENIED
      const row = byId(rows, call.body.note_id)
      if (!row) return NOT_FOUND
      // For a student without a receipt the values go into a throwaway object, so this route never
      // adds a recipient.
      for (const { student_id, status, homework_remark } of call.body.student_assignment)
        Object.assign(byId(row.receipts, student_id) ?? {}, { is_submitted: status, homework_remark })
      return done('Status updated')
    },

    'POST v1/api/dashboard/get-student-notes': (call) => {
      const { attachment_type, subject_id, work_date, submission_date } = call.body
      // Notices are not kept among the resources, so this type is answered from elsewhere before
      // any filtering.
      if (attachment_type === 'notice') return { data: dashboardNotices(school, call) }
      const found = during(
        narrow(readable(call), { attachment_type, subject_id }),
        'work_date',
        work_date,
        submission_date,
      )
      return {
        data: found.map((row) => ({
          id: row.id,
          attachment_type,
          subject_name: row.subject?.name,
          title: row.title,
          description: row.description,
          work_date: row.work_date,
          submission_date: row.submission_date && dayjs(row.submission_date).format(TIMED),
          created_by: row.created_by?.full_name ?? null,
        })),
      }
    },
    'POST v1/api/dashboard/get-student-class-subjects': () => ({
      data: subjects.map(({ id, name }) => ({ subject_id: id, subject_name: name })),
    }),

    'GET v1/api/user/list-assignment': (call) => {
      // The query names one class and one batch, but the filter runs on the record's lists, since
      // a resource can belong to several.
      const { attachment_type, subject_id, class_id, batch_id } = call.query
      return {
        data: narrow(readable(call), { attachment_type, subject_id, class_ids: class_id, batch_ids: batch_id }).map(
          (row) => ({
            id: row.id,
            title: row.title,
            description: row.description,
            attachment_type: row.attachment_type,
            batch: row.batch.map(({ name }) => name).join(', '),
            sender: row.created_by?.full_name,
            subject: row.subject?.name,
            work_date: dayOf(row.work_date),
            submission_date: row.submission_date,
          }),
        ),
      }
    },
    'POST v1/api/user/attachment/student-list/:id': (call) => {
      // The answer shows the work of every recipient, so students are turned away.
      if (isStudent(call)) return DENIED
      const receipts = byId(rows, call.params.id)?.receipts ?? []
      return {
        data: receipts.map(({ id, is_submitted, files }) => ({
          id,
          full_name: byId(school.students, id)?.full_name,
          submission_status: is_submitted,
          attachments: files,
        })),
      }
    },
    'POST v1/api/student/attachment/:id/uploaded/list': (call) => ({ data: ownReceipt(call)?.files ?? [] }),
    'POST v1/api/student/attachment/:id': (call) => {
      const own = ownReceipt(call)
      // Having a receipt is the permission: only a student the resource was sent to can hand in
      // work.
      if (!own) return DENIED
      for (const address of call.body.attachment as string[]) {
        // Takes the file ending and the content from a data URL: "data:image/png;base64,AAAA"
        // gives "png" and "AAAA".
        const [, ending, base64 = ''] = /^data:\w+\/([\w.+-]+);base64,(.*)/.exec(address) ?? []
        const name = `work-${++lastFileId}.${ending}`
        // Files are added to those handed in earlier and don't replace them.
        own.files = [...own.files, { attachment: `work/${name}`, attachment_url: keepBase64(school, name, base64) }]
      }
      own.is_submitted = 1
      const row = byId(rows, call.params.id)!
      const metadata = JSON.stringify({ view_assignment_data: [{ note_id: row.id }] })
      // With no known creator the list of receivers is empty.
      school.notify(byId(school.staff, row.creator_id) ?? [], 'View Assignments', { metadata })
      return done('Submitted')
    },

    // The routes below belong to the older API.
    'POST api/addnotes': (call) => {
      const { body } = call
      // The older API sends its lists as JSON text inside the body, so the students and the files
      // are parsed here.
      const student_ids = JSON.parse(body.studentList).map(({ id }: { id: number }) => id)
      // The spread comes first so that the translated fields win over fields of the same name. The
      // batch is that of the first student. The request gives only a day, so the current time is
      // added in the form that fieldsOf expects.
      return add(call, {
        ...body,
        title: body.noteSubject,
        description: body.noteDetail,
        subjectId: subjects.find(({ name }) => name === body.subject)?.id,
        batchId: [byId(school.students, student_ids[0])?.batch_id],
        student_ids,
        videoLink: body.link,
        file: JSON.parse(body.file ?? '[]'),
        isDraft: 0,
        workDate: `${body.workDate} ${school.day(0, 'hh:mm A')}`,
        homework_type: 1,
      })
    },
    'POST studentapi/studentviewnotes': (call) => {
      const { attachmentType, date, bearerToken } = call.body
      // Here the token is in the body, so the student is found through it and passed to readable
      // explicitly.
      const person = school.tokens.get(bearerToken)
      if (person?.kind !== 'student') return DENIED
      // The same date is used for both ends, which limits the result to one day.
      const found = during(
        narrow(readable(call, person.id), { attachment_type: attachmentType }),
        'work_date',
        date,
        date,
      )
      const notes = found.map((row) => ({
        noteId: row.id,
        notesSubject: row.subject?.name,
        title: row.title,
        note: row.description,
        userName: row.created_by?.full_name,
        link: row.link,
        file: row.notes_attachments.map((file) => ({ fileName: file.filename, fileURL: file.attachment_url })),
        workDate: date,
        submissionDate: row.submission_date && dayjs(row.submission_date).format('DD-MM-YYYY'),
        allowLetSubmission: row.id % 2 === 0,
      }))
      // The answer has three shapes: video links become an object with the keys 0, 1, 2 and so on,
      // other kinds a list under the requested date, and no matches an empty object.
      return { notes: attachmentType === 'videolink' ? { ...notes } : notes.length ? { [date]: notes } : {} }
    },
  }
}
