/*
 * Answers the profile requests of students and staff by reshaping the school's rows into the
 * fields each route returns. Students can read only their own profile, while staff can open any
 * student's through the second route. The update route writes into the caller's own row, so later
 * reads of that row show the change.
 */
import { keepFile } from './files'
import { batches, branches, named, roles, type Staff, type Student } from './people'
import { done, Refusal, type Routes, type School } from './routes'
import { makeStaffBook } from './staffBook'
import { makeRecords } from './studentRecords'

/**
 * The first branch serves as the main one, and the role is repeated for each branch: a teacher in
 * branches 1, 2 and 3 gets three entries that differ only in `branch_id`.
 */
export const staffRecord = (school: School, member: Staff) => ({
  ...school.book(makeStaffBook).recordOf(member),
  branch_id: member.branch_ids[0],
  roles: member.branch_ids.map((branch_id) => ({ ...roles[member.role_id - 1]!, branch_id })),
})

const OVERVIEW = `<h2>Welcome to our school</h2>
<p>Since 1987 children from all over the town learn here, from the first class to the eighth.</p>
<ul><li>Three campuses with gardens</li><li>A library of 12,000 books</li><li>Buses on nine routes</li></ul>
<p>More about schooling: <a href="https://en.wikipedia.org/wiki/School">what a school is</a>.</p>`

export function profiles(school: School): Routes {
  const profile = (student: Student) => {
    // Ids run from 1 without gaps, so id - 1 is the index; the batch below is found the same way.
    const branch = branches[student.branch_id - 1]!
    return {
      studentId: student.id,
      student_id: student.id,
      unique_id: student.unique_id,
      branch_id: branch.id,
      branchName: branch.name,
      attendanceType: String(branch.attendance_type_id),
      academic_year: school.years[0]!.year,
      class_id: [student.class_id],
      batch_id: [student.batch_id],
      batchIds: [batches[student.batch_id - 1]],
      studentRollNo: student.rollno,
      firstName: student.first,
      middleName: student.middle,
      lastName: student.last,
      birthdate: { date: student.birth_date },
      school: '',
      stuFees: student.username === 'nofees' ? 0 : 1,
      stuExamReport: 1,
      stuMonthlyReport: 1,
      faculty_details_show: 1,
    }
  }

  return {
    'POST v1/api/student/profileDetails': ({ body, person }) => {
      const student = school.students.find(({ id }) => id === Number(body.studentId))
      // An unknown id and another person's id get the same refusal, so the reply doesn't reveal
      // which ids exist.
      if (!student || person!.id !== student.id) return new Refusal(403, { errors: 'Access denied' })
      return { data: [profile(student)] }
    },
    'POST v1/api/student/view-student-profile-details': (call) => {
      const { body, person } = call
      const student = school.students.find(({ unique_id }) => unique_id === body.student_id)
      const mine = person!.kind === 'staff' || person!.id === student?.id
      if (!student || !mine) return new Refusal(403, { errors: 'Access denied' })
      const user_has_contact_access = school.may(call, 'student_student_contact_number')
      return done('', { ...school.book(makeRecords).profileOf(student), user_has_contact_access })
    },

    'POST v1/api/loggedin-user-profile': (call) => done('', staffRecord(school, school.caller(call) as Staff)),
    'POST v1/api/loggedin-user-profile-update': (call) => {
      const member = school.caller(call) as Staff
      const { first_name, last_name, birth_date, gender, phone_number, image } = call.body
      // The form has no middle name, so the stored one is kept, and `named` rebuilds the full
      // names to match the new parts. When `keepFile` gives nothing, the old image stays.
      Object.assign(member, named(first_name, member.middle, last_name), {
        birth_date,
        gender,
        phone: phone_number,
        image: keepFile(school, image) ?? member.image,
      })
      return done('The profile is updated')
    },
    'POST v1/api/class-overview': () => done('', { overview: OVERVIEW }),
  }
}
