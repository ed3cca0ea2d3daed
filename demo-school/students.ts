import { batches, branches, classes, make, sections, type Staff, type Student } from './people'
import { during, narrow, nested, page, type Routes, type School } from './routes'

const TITLES = ['Untidy work', 'Neat handwriting', 'Late for class', 'Helps others', 'Talks during lessons']
const MORE_TITLES = ['Full attendance', 'Homework missing', 'Won a prize', 'Forgot the books', 'Reads a lot']

/** Students and the remarks they get. */
export function students(school: School): Routes {
  const card = (student: Student) => ({
    id: student.id,
    rollno: student.rollno,
    full_name: student.full_name,
    studentId: student.gr_number,
    unique_id: student.unique_id,
    phone_number: student.phone,
    father_number: student.phone,
    username: student.username,
    gender: student.gender,
    profile_url: student.image,
    status: student.status,
  })

  const titles = [...TITLES, ...MORE_TITLES].map((remark, i) => ({ id: i + 1, remark, remark_type: i % 2 }))
  const remarks = make(25, (i) => {
    const student = school.students[(i * 7) % school.students.length]!
    const { first, full_name } = school.staff[i % 5]!
    const title = i % 5 === 4 ? { id: null, remark: 'Custom', remark_type: 2 } : titles[i % 10]!
    const day = school.day(-2 * i, 'YYYY-MM-DD HH:mm:ss')
    return {
      id: i + 1,
      remark_id: title.id,
      remark_type: title.remark_type,
      comment: title.id ? title.remark : 'Sang at the assembly',
      created_at: day,
      updated_at: day,
      remark: title,
      student_id: student.id,
      student: {
        first_name: student.first,
        full_name: student.full_name,
        class_room_with_section: batches[student.batch_id - 1],
      },
      user: { first_name: first, full_name },
    }
  })

  return {
    'POST v1/api/student-list': (call) => {
      const rows = narrow(school.students, { batch_id: call.body.custom_search?.batch })
      return nested(page(rows.map(card), call, ['full_name', 'rollno', 'studentId', 'unique_id', 'phone_number']))
    },
    'POST v1/api/student-global-search': (call) => {
      const { current_branch_id, academic_year_id } = call.body
      const inBranches = narrow(school.students, { branch_id: current_branch_id })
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
      const isAdmin = (school.caller(call) as Staff).role_id === 1
      const rights = { administrator_notice_history: 1, student_student: 1, finance_fees: Number(isAdmin) }
      return {
        status: true,
        data: {
          data: { original: { ...found, recordsTotal: found.recordsFiltered } },
          permission: Object.fromEntries(branches.map(({ id }) => [id, rights])),
        },
      }
    },

    'POST v2/api/remark/student-remark-list': (call) => {
      const { remarkType, remarkTitle, student, start_date, end_date } = call.body
      const rows = narrow(remarks, { remark_type: remarkType, remark_id: remarkTitle, student_id: student })
      return page(during(rows, 'created_at', start_date, end_date), call, ['student.full_name', 'comment'])
    },
    'POST v2/api/remark/remark-type': (call) =>
      page(narrow(titles, { remark_type: call.body.remark_type }), call, ['remark']),

    'POST v1/api/old-school/school-list': () => ({
      data: ['Sunrise School', 'Green Valley School', 'City High School'].map((name, i) => ({ id: i + 1, name })),
    }),
    'GET v1/api/old-school/category-type-and-admission-year': () => {
      const house = {
        field_name: 'house_name',
        field_title: 'House',
        field_type: 'dropdown',
        values: ['Ganga', 'Yamuna', 'Narmada'],
        required: true,
      }
      const route = { ...house, field_name: 'bus_route', field_title: 'Bus route', field_type: 'text', values: [] }
      return {
        data: {
          admission_year: school.years.map(({ year }) => ({ year: year.slice(0, 4) })),
          previous_school_category: ['Private', 'Public'].map((name, i) => ({ id: i + 1, name })),
          type_of_school: ['Day school', 'Boarding school'].map((name, i) => ({ id: i + 1, name })),
          custom_fields: [house, { ...route, required: false }],
          custom_fields_inquiry: [{ ...route, field_name: 'heard_from', field_title: 'Heard of us from' }],
        },
      }
    },
  }
}
