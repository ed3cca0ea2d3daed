/*
 * Answers the lists a user chooses from: sections, classes, batches, subjects, students, staff,
 * roles, branches and years. A few shared functions build the common lists, and the route table
 * binds them to many paths, some of which want the same rows in another shape. Narrow choices
 * build on wide ones, as when batches are found through the classes of a section.
 */
import { contactsOf } from './messages'
import { batches, branches, classes, numbered, roles, sections, subjects, subjectsOf } from './people'
import { asked, narrow, type Call, type Routes, type School } from './routes'

/**
 * The keys are the codes themselves, and the whole table goes out as it stands through the
 * visitors-drowpdown-details route, so changing a key changes the API.
 */
export const VISITORS = {
  category: { 1: 'Parent', 2: 'Supplier', 3: 'Guest' },
  approval: { 0: 'Requested', 1: 'Approved', 2: 'Declined' },
  purpose: { 1: 'Meeting', 2: 'Delivery', 3: 'Admission', 4: 'Repair' },
}

export function lookups(school: School): Routes {
  // Built once and shared by three routes, of which two wrap it in data and one returns the bare
  // list.
  const examTypes = numbered(['Unit test', 'Mid term', 'Final'])
  // Holds the subjects under other key names: notes/subject answers with these, while
  // getsubjectfrombatches gives the rows as they are.
  const lessons = subjects.map(({ id, name }) => ({ subject_id: id, subject_name: name }))

  const sectionList = () => ({ data: sections })
  const classList = (call: Call) => {
    const { section_id, section } = asked(call)
    // Callers may use either name; section counts only when section_id is null or undefined.
    const rows = narrow(classes, { section_id: section_id ?? section })
    return { data: rows.map((row) => ({ ...row, subject_list: subjectsOf(row.id) })) }
  }
  const batchList = (call: Call) => {
    // classes is renamed to chosen because the next line still needs the imported list of that
    // name.
    const { class_id, classes: chosen, section_id } = asked(call)
    // class_id comes first, then the choice sent as classes. Only without both are the batches
    // found through the section's classes.
    return { data: narrow(batches, { class_id: class_id ?? chosen ?? narrow(classes, { section_id }) }) }
  }
  // The batch is a separate argument because the routes take it from different places: batches,
  // batch_id or a part of the path. The branch comes from the call, so get-student-list first puts
  // the branch of its path into the body.
  const studentList = (call: Call, batch_id?: unknown) => ({
    status: true,
    data: narrow(school.students, { batch_id, branch_id: school.branchOf(call) }).map(
      ({ id, name, full_name, gr_number }) => ({
        id,
        name,
        full_name,
        gr_number,
      }),
    ),
  })
  // Filters after the mapping, because section_id is worked out there from the id's remainder:
  // staff member 4 gets the first section and 5 the second.
  const staffList = (wanted: { role_id?: unknown; section_id?: unknown } = {}) => ({
    data: narrow(
      school.staff.map(({ id, first, last, name, full_name, role_id }) => ({
        id,
        first_name: first,
        last_name: last,
        name,
        full_name,
        role_id,
        section_id: sections[id % 2]!.id,
      })),
      wanted,
    ),
  })
  // Goes from the batch to its class and on to that class's subjects. When no batch is found the
  // result is false, and the routes that use it answer with an empty list.
  const hasSubjects = (id: unknown) => narrow(batches, { id }).some(({ class_id }) => subjectsOf(class_id).length)
  // Needs the exact role code, such as 'ROLE_DRIVER'; an unknown one gives undefined. The
  // parameter hides the imported asked inside this function.
  const roleId = (asked: string) => roles.find(({ role }) => role === asked)?.id

  // Several paths share one function, so a change to its answer reaches them all. In the years
  // listed by branch, the first of school.years gets current 1 and the others 0, so the order of
  // that list matters.
  return {
    'POST v1/api/section/list': sectionList,
    'POST v1/api/notice/section-list-by-user': sectionList,
    'POST v1/api/filter/get-section-list': sectionList,
    'GET v1/api/lesson/section-list/:branch': sectionList,

    'GET v1/api/class-list/:branch': classList,
    'POST v2/api/class-list/:branch': classList,
    'POST v1/api/student/get-classes': classList,
    'POST v1/api/filter/get-classes': classList,
    'POST v1/api/filter/get-all-classes': classList,
    'GET v1/api/timetable/get-classes-by-branch/:branch': classList,

    'GET v1/api/batch-list': batchList,
    'GET v1/api/batch/get-batch-list/:branch': batchList,
    'POST v1/api/get-batches-by-classes': batchList,
    'POST v1/api/filter/get-all-batches': batchList,

    'POST v1/api/subject-list': () => ({ data: subjects }),
    'POST v1/api/notes/subject': ({ body }) => ({ data: hasSubjects(body.batchId) ? lessons : [] }),
    'POST v1/api/multiple/exams/subject/list': () => ({
      data: [{ subjects: lessons.map((row) => ({ ...row, id: row.subject_id })), grade: numbered(['Grades A to E']) }],
    }),
    'POST v1/api/exam-report/exam-type/list': () => ({ data: examTypes }),
    'POST v1/api/exams/exam-type/list': () => ({ data: examTypes }),
    'GET v1/api/exam-question-paper/examTypelist': () => examTypes,

    'GET v1/api/get-student-list/:branch': (call) => studentList({ ...call, body: { branch_id: call.params.branch } }),
    'POST v1/api/get-students-by-batch': (call) => studentList(call, call.body.batches),
    'POST v1/api/wallet/student-list': (call) => studentList(call, call.body.batch_id),
    'POST v1/api/student-leaving-certificate/student-list-by-batch-id/:batch': (call) =>
      studentList(call, call.params.batch),

    'GET v1/api/get-employees-list-for-app': (call) => staffList({ role_id: asked(call).role_id }),
    'POST v1/api/get-employees-list-for-web': ({ body }) => staffList({ role_id: roleId(body.role) }),
    'POST v1/api/get-employees-list-for-leave': () => staffList(),
    'POST v1/api/faculty-timetable/faculty-list': () => staffList(),
    'POST v1/api/complain/user-list': () => staffList(),
    'GET v1/api/get-faculty-list/:branch': ({ query }) => staffList({ section_id: query.section_id }),
    'POST v1/api/get-driver-by-type/driver': () => staffList({ role_id: roleId('ROLE_DRIVER') }),

    'GET v1/api/staff/role-list': () => ({ data: Object.fromEntries(roles.map(({ id, name }) => [id, name])) }),
    'POST v1/api/role/role-list-dropdown': () => ({ data: roles }),

    'GET v1/api/get-branch-list/:user': () => ({ data: branches.map(({ id, name }) => ({ id, branchName: name })) }),
    'POST v1/api/filter/get-all-academic-year': () => ({ data: school.years }),
    'GET v1/api/dashboard/academic-year-list': () => ({
      data: school.years.map(({ year }) => ({ value: parseInt(year), year })),
    }),
    'POST v1/api/get-academic-year-selected-branch-wise': ({ body }) => ({
      data: narrow(branches, { id: body.branches }).map((branch) => ({
        branchName: branch.name,
        academic_year: school.years.map((year, i) => ({ ...year, branch_id: branch.id, current: i ? 0 : 1 })),
      })),
    }),

    'GET v1/api/gate-management/visitors-drowpdown-details': () => ({ data: VISITORS }),

    // The routes below belong to the older API.
    'POST api/batchlist': () => ({ batchListEntity: batches }),
    'POST api/studentdetail': (call) =>
      narrow(school.students, { batch_id: call.body.batchId, branch_id: school.branchOf(call) }).map(
        ({ id, first, middle, last, rollno }) => ({
          ...contactsOf(school, id),
          studentId: id,
          firstName: first,
          middleName: middle,
          lastName: last,
          rollNumber: rollno,
        }),
      ),
    'POST api/getsubjectfrombatches': ({ body }) => ({ subjectList: hasSubjects(body.batchId) ? subjects : [] }),
    'POST api/getbatchbysubjects': () => batches,
  }
}
