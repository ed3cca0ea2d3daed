/*
 * Answers the requests about students, their documents and the list of previous schools. A handler
 * that changes something checks the right and the input first and touches the shared lists
 * afterwards, so a refused request leaves them as they were. Student data passes through
 * `recordOf` on its way out and `save` on its way in, while photos take a separate path through
 * `keepPhoto`. The documents and previous schools live in arrays inside the closure, so they last
 * as long as the routes object built here.
 */
import { dropFile, keepFile, sampleFile } from './files'
import { INQUIRY_FIELDS, makeInquiries } from './inquiryBook'
import { batches, branches, classes, named, numbered, sections, type Staff, type Student } from './people'
import {
  byId,
  DENIED,
  done,
  MOMENT,
  narrow,
  nested,
  nextId,
  NOT_FOUND,
  page,
  remove,
  type Call,
  type Routes,
  type School,
} from './routes'
import { enrol, makeRecords, SCHOOL_CATEGORIES, SCHOOL_TYPES } from './studentRecords'

const RIGHT = 'student_student'
/**
 * The two refusals differ in shape: this one lists the field under `errors`, while `NAME_IN_USE`
 * puts it inside `message`.
 */
const GR_IN_USE = {
  status: false,
  message: 'The given data was invalid.',
  errors: { studentId: ['The GR number is in use'] },
}
const NAME_IN_USE = { status: false, message: { name: ['The name has already been taken.'] } }

export function students(school: School): Routes {
  const { recordOf, save } = school.book(makeRecords)
  // Cuts the full record down to the list columns. The username is read from the row because
  // `recordOf` doesn't copy it.
  const card = (student: Student) => {
    const { id, rollno, full_name, studentId, unique_id, phone_number, father_number, gender, profile_url, status } =
      recordOf(student)
    return {
      id,
      rollno,
      full_name,
      studentId,
      unique_id,
      phone_number,
      father_number,
      gender,
      profile_url,
      status,
      username: student.username,
    }
  }
  // An empty GR number never counts as taken, so several students may lack one. Passing `own`
  // leaves that student out of the comparison, without which an update that keeps its number would
  // be refused.
  const isTaken = (call: Call, own?: Student) =>
    !!call.body.studentId && school.students.some((other) => other !== own && other.gr_number === call.body.studentId)
  // If `keepFile` gives null or undefined, the photo the student already has stays.
  const keepPhoto = (student: Student, { body }: Call) =>
    (student.image = keepFile(school, body.image) ?? student.image)

  const schools = numbered(['Sunrise School', 'Green Valley School', 'City High School'])
  // The student form and the inquiry form share this list.
  const mayKeepSchools = (call: Call) => [RIGHT, 'inquiry_inquiry'].some((right) => school.may(call, right, 'create'))
  // The cast widens the type of `attachment_url`, so that later uploads can store whatever
  // `keepFile` returns for them.
  const documents = [
    ['Birth certificate', 'birth.pdf'],
    ['Passport photo', 'photo.png'],
  ].map(([document_name, file_name], i) => ({
    id: i + 1,
    unique_id: 'S1001',
    document_name,
    file_name,
    created_at: school.day(-40 + i, MOMENT),
    attachment_url: `${sampleFile(school, file_name!)}?version=1&amp;signed=1` as string | undefined,
  }))

  return {
    'POST v1/api/student-list': (call) => {
      // Rows become cards before paging because the search columns, such as studentId and
      // phone_number, carry the names used on cards and not those on the rows.
      const rows = narrow(school.students, {
        batch_id: call.body.custom_search?.batch,
        branch_id: school.branchOf(call),
      })
      return nested(page(rows.map(card), call, ['full_name', 'rollno', 'studentId', 'unique_id', 'phone_number']))
    },
    'POST v1/api/student-global-search': (call) => {
      const { current_branch_id, academic_year_id } = call.body
      const inBranches = narrow(school.students, { branch_id: current_branch_id })
      // Pairs the chosen years with the chosen students, so a student appears once for each year:
      // 2 years and 30 students make 60 rows, with the student ids repeating.
      const rows = narrow(school.years, { id: academic_year_id }).flatMap((year) =>
        inBranches.map((student) => {
          const batch = batches[student.batch_id - 1]!
          return {
            ...card(student),
            branch_id: student.branch_id,
            branch: { branchName: branches[student.branch_id - 1]!.name },
            academic_year_id: year.id,
            academic_year: year.year,
            section_name: sections[classes[batch.class_id - 1]!.section_id - 1]!.name,
            batch_detail: batch,
          }
        }),
      )
      const found = page(rows, call, ['full_name', 'studentId', 'unique_id'])
      // A pupil's row reaches this line too despite the cast. Role 1 alone gets the fees right and
      // the entry for branch 3.
      const isAdmin = (school.caller(call) as Staff).role_id === 1
      const rights = { administrator_notice_history: 1, student_student: 1, finance_fees: Number(isAdmin) }
      return {
        status: true,
        data: {
          data: { original: { ...found, recordsTotal: found.recordsFiltered } },
          permission: Object.fromEntries(
            branches.filter(({ id }) => isAdmin || id !== 3).map(({ id }) => [id, rights]),
          ),
        },
      }
    },

    'POST v1/api/student/edit/:id': (call) => {
      if (!school.may(call, RIGHT, 'edit')) return DENIED
      const student = byId(school.students, call.params.id)
      if (!student) return NOT_FOUND
      // The batch id is moved out of `student_data` and sent under `batch`, with the type
      // `recordOf` gave it.
      const { batch_id, ...student_data } = recordOf(student)
      return done('', { student_data, batch: { batch_id } })
    },
    'POST v1/api/student/create': (call) => {
      if (!school.may(call, RIGHT, 'create')) return DENIED
      if (isTaken(call)) return GR_IN_USE
      // The blank names only fill the row until `save` writes the form's. The branch has to be set
      // here, since `save` doesn't touch it.
      const student = enrol(school, { ...named('', '', ''), branch_id: school.branchOf(call) })
      save(student, call.body)
      keepPhoto(student, call)
      // Without a matching inquiry the id is assigned to a throwaway object, so admission works
      // with or without one.
      Object.assign(byId(school.book(makeInquiries), call.body.inquiry_id) ?? {}, { student_id: student.id })
      return done('The student is admitted')
    },
    'POST v1/api/student/update/:id': (call) => {
      if (!school.may(call, RIGHT, 'update')) return DENIED
      const student = byId(school.students, call.params.id)
      if (!student) return NOT_FOUND
      if (isTaken(call, student)) return GR_IN_USE
      save(student, call.body)
      keepPhoto(student, call)
      return done('The student is updated')
    },
    'POST v1/api/student/upload-profile-picture': (call) => {
      // The student is looked up before the right is checked, because the check needs the
      // student's branch. `keepPhoto` then gets the original call, as the replaced body no longer
      // holds the image.
      const student = byId(school.students, call.body.student_id)
      if (!student) return NOT_FOUND
      // This request names no branch, so the right is asked in the student's.
      if (!school.may({ ...call, body: { branch_id: student.branch_id } }, RIGHT, 'update')) return DENIED
      keepPhoto(student, call)
      return done('The profile picture is updated')
    },

    'GET v1/api/student/view-student-documents/:id': (call) => {
      const person = school.caller(call)
      // Someone whose row has a unique_id may read only under that id: S1001 sees the documents of
      // S1001 and is denied those of S1002.
      if ('unique_id' in person && person.unique_id !== call.params.id) return DENIED
      return done('', narrow(documents, { unique_id: call.params.id }))
    },
    'POST v1/api/student/upload-student-document': (call) => {
      if (!school.may(call, RIGHT, 'update')) return DENIED
      const { unique_id, name, attachment } = call.body
      // Keeping the URL on the row is what lets the delete route find the file to drop.
      documents.push({
        id: nextId(documents),
        unique_id,
        document_name: name,
        file_name: attachment.name,
        created_at: school.day(0, MOMENT),
        attachment_url: keepFile(school, attachment),
      })
      return done('The document is uploaded')
    },
    'DELETE v1/api/student/delete-student-document/:id': (call) => {
      if (!school.may(call, RIGHT, 'delete')) return DENIED
      const kept = byId(documents, call.params.id)
      if (!kept) return NOT_FOUND
      remove(documents, kept)
      dropFile(school, kept.attachment_url)
      return done('The document is deleted')
    },

    'POST v1/api/old-school/school-list': () => ({ data: schools }),
    'POST v1/api/old-school/create': (call) => {
      if (!mayKeepSchools(call)) return DENIED
      // The comparison is exact, so 'sunrise school' can be added beside 'Sunrise School'.
      if (schools.some(({ name }) => name === call.body.name)) return NAME_IN_USE
      schools.push({ id: nextId(schools), name: call.body.name })
      return done('The school is added')
    },
    'PUT v1/api/old-school/update/:id': (call) => {
      if (!mayKeepSchools(call)) return DENIED
      const row = byId(schools, call.params.id)
      if (!row) return NOT_FOUND
      // The row itself is skipped, so saving a school under its present name succeeds.
      if (schools.some((other) => other !== row && other.name === call.body.name)) return NAME_IN_USE
      row.name = call.body.name
      return done('The school is renamed')
    },
    'POST v1/api/old-school/delete/:id': (call) => {
      if (!mayKeepSchools(call)) return DENIED
      const row = byId(schools, call.params.id)
      if (!row) return NOT_FOUND
      remove(schools, row)
      return done('The school is deleted')
    },
    'GET v1/api/old-school/category-type-and-admission-year': (call) => {
      const house = {
        field_name: 'house_name',
        field_title: 'House',
        field_type: 'dropdown',
        values: ['Ganga', 'Yamuna', 'Narmada'],
        required: true,
      }
      // Starts as a copy of `house`, so it still says `required: true` until the answer below
      // overrides that. In the sample records these fields appear with the prefix `extra_`.
      const route = { ...house, field_name: 'bus_route', field_title: 'Bus route', field_type: 'text', values: [] }
      return {
        data: {
          admission_year: school.years.map(({ year }) => ({ year: year.slice(0, 4) })),
          previous_school_category: SCHOOL_CATEGORIES,
          type_of_school: SCHOOL_TYPES,
          custom_fields: [house, { ...route, required: false }],
          custom_fields_inquiry: school.branchOf(call) === 2 ? [] : INQUIRY_FIELDS,
        },
      }
    },
  }
}
