import { keepFile } from './files'
import { batches, branches, classes, named, roles, type Staff, type Student } from './people'
import { done, Refusal, type Routes, type School } from './routes'

export const staffRecord = (member: Staff) => ({
  id: member.id,
  first_name: member.first,
  last_name: member.last,
  email: member.email,
  phone_number: member.phone,
  gender: member.gender,
  profile: member.image,
  birth_date: member.birth_date,
  user_type: member.role_id === 1 ? 0 : 1,
  branch_id: member.branch_ids[0],
  roles: member.branch_ids.map((branch_id) => ({ ...roles[member.role_id - 1]!, branch_id })),
})

const OVERVIEW = `<h2>Welcome to our school</h2>
<p>Since 1987 children from all over the town learn here, from the first class to the eighth.</p>
<ul><li>Three campuses with gardens</li><li>A library of 12,000 books</li><li>Buses on nine routes</li></ul>
<p>More about schooling: <a href="https://en.wikipedia.org/wiki/School">what a school is</a>.</p>`

/** Who the signed-in person is to the school. */
export function profiles(school: School): Routes {
  const profile = (student: Student) => {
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

  const record = (student: Student) => {
    const batch = batches[student.batch_id - 1]!
    const year = school.years[0]!.year
    return {
      profile_url: student.image,
      gender: student.gender,
      first_name: student.first,
      middle_name: student.middle,
      last_name: student.last,
      full_name: student.full_name,
      phone_number: student.phone,
      date_of_birth: student.birth_date,
      age: 5 + student.class_id,
      bloodGroup: ['O+', 'A+', 'B+', 'AB+'][student.id % 4],
      birthPlace: 'Anand',
      birth_taluka: 'Anand',
      birth_district: 'Anand',
      nationality: 'Indian',
      category: { category: 'General' },
      address: `${student.id % 90}, Station Road`,
      currentCity: 'Anand',
      sameAddress: 1,
      father_name: `${student.middle} ${student.last}`,
      father_number: student.phone,
      father_occupation: 'Business',
      father_education: 'B.Com.',
      parentEmail: `${student.middle}.${student.last}@example.com`.toLowerCase(),
      mother_name: `${['Meena', 'Hetal', 'Falguni'][student.last.length % 3]} ${student.last}`,
      mother_occupation: 'Nurse',
      mother_education: 'B.Sc.',
      academic_year: { year },
      admission_year: year,
      admission_date: school.day(-200),
      create_at: school.day(-200),
      batch_detail: { name: batch.name, class: classes[batch.class_id - 1] },
      studentId: student.gr_number,
      unique_id: student.unique_id,
      rollno: student.rollno,
      rightToEducation: 0,
      old_new: 1,
      status: student.status,
      custom_field_data: { extra_house_name: ['Ganga', 'Yamuna', 'Narmada'][student.id % 3], extra_bus_route: null },
    }
  }

  return {
    'POST v1/api/student/profileDetails': ({ body, person }) => {
      const student = school.students.find(({ id }) => id === Number(body.studentId))
      if (!student || person!.id !== student.id) return new Refusal(403, { errors: 'Access denied' })
      return { data: [profile(student)] }
    },
    'POST v1/api/student/view-student-profile-details': ({ body, person }) => {
      const student = school.students.find(({ unique_id }) => unique_id === body.student_id)
      const mine = person!.kind === 'staff' || person!.id === student?.id
      return student && mine ? done('', record(student)) : new Refusal(403, { errors: 'Access denied' })
    },

    'POST v1/api/loggedin-user-profile': (call) => done('', staffRecord(school.caller(call) as Staff)),
    'POST v1/api/loggedin-user-profile-update': (call) => {
      const member = school.caller(call) as Staff
      const { first_name, last_name, birth_date, gender, phone_number, image } = call.body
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
