/*
 * Signs students and staff in and lets them change their passwords. A sign-in finds the person,
 * compares the password, checks that the account is active and stores a new token for that person
 * in school.tokens. Changed passwords sit in a book of the school, so other areas can move them. A
 * forgotten password takes three calls in order, generate-otp, confirm-otp and
 * generate-new-password, which pass their state on through the codes map.
 */
import { branches, PASSWORD, type Student } from './people'
import { staffRecord } from './profiles'
import { done, Refusal, refused, type Person, type Routes, type School } from './routes'
import { makePasswords, makeStaffBook } from './staffBook'

const SMS_LIMIT = 10
const TRIES = 5
const TEN_MINUTES = 600_000

const WRONG = new Refusal(401, { errors: 'Invalid credentials' })
const NOT_ACTIVE = new Refusal(406, { message: 'The account is not active' })
const DIFFERENT = new Refusal(422, { message: 'The passwords differ' })

export function signIn(school: School): Routes {
  const passwords = school.book(makePasswords)
  /** The one-time passwords are keyed by phone number. */
  const codes = new Map<string, { otp?: string; sent: number; tries: number; confirmed?: number }>()
  // No SMS is sent, so "demo/otp" hands out the latest number and code from here. It is an empty
  // object until the first code is made.
  let lastSms = {}

  // A login without an entry in the book still has the common PASSWORD.
  const isPassword = (login: string, password: unknown) => password === (passwords.get(login) ?? PASSWORD)
  // A user name matches in any case, but a phone number must match exactly. Students can share a
  // number, so the result can hold more than one.
  const studentsOf = (name: string) =>
    school.students.filter(({ username, phone }) => username.toLowerCase() === name.toLowerCase() || phone === name)

  function sign(person: Person) {
    // With four tokens stored, student 12 gets "student-12-5".
    const token = `${person.kind}-${person.id}-${school.tokens.size + 1}`
    school.tokens.set(token, person)
    return token
  }
  const account = (student: Student) => ({
    studentId: student.id,
    jwt_token: sign({ kind: 'student', id: student.id }),
    academic_year_id: school.years[0]!.id,
    unique_id: student.unique_id,
    stuFirstName: student.first,
    stuLastName: student.last,
    stuImage: student.image,
    stuGender: student.gender,
  })

  return {
    'POST v1/api/student/signin': ({ body: { username, password } }) => {
      const students = studentsOf(username)
      if (!students[0] || !isPassword(students[0].username, password)) return WRONG
      // A phone number shared by two students gives two accounts, each with its own token.
      return students[0].status ? { status: 'success', student: students.map(account) } : NOT_ACTIVE
    },
    'POST v1/api/userlogin': ({ body: { email, password } }) => {
      // Only the typed address is put in lower case, so the stored ones must be in lower case
      // already, as staffRecords keeps them.
      const member = school.staff.find((row) => row.email === email.toLowerCase() || row.phone === email)
      if (!member || !isPassword(member.email, password)) return WRONG
      // This comes after the password check, so a wrong password gives 401 even for an inactive
      // account.
      if (!school.book(makeStaffBook).isActive(member)) return NOT_ACTIVE
      return {
        user: staffRecord(school, member),
        authorisation: { token: sign({ kind: 'staff', id: member.id }) },
        branch_list: member.branch_ids.map((id) => {
          // The lookup by position needs the branches to stay in the order of their ids, starting
          // at 1.
          const { name, attendance_type_id } = branches[id - 1]!
          return { id, branchName: name, attendance_type_id, current_year: school.years[0] }
        }),
        modules: [],
        student: school.students.filter(({ id }) => member.child_ids.includes(id)).map(account),
      }
    },

    'POST v1/api/get-student-otp-sms-setting': () => ({ status: true, data: { key: 'student_otp_sms', value: 1 } }),
    'POST v1/api/student/generate-otp': ({ body: { username } }) => {
      const [student] = studentsOf(username)
      if (!student) return WRONG
      if (!student.status) return NOT_ACTIVE
      const mobile_number = student.phone
      // The count is carried over into each new entry, so the eleventh request for a number gets
      // the 423.
      const sent = (codes.get(mobile_number)?.sent ?? 0) + 1
      if (sent > SMS_LIMIT) return new Refusal(423, { message: 'The SMS limit is reached' })
      // The range is 100000 to 999999, so a code has six digits and no leading zero.
      const otp = String(Math.floor(100_000 + Math.random() * 900_000))
      // A new code replaces the whole entry: the tries start again at 0, and an earlier
      // confirmation is gone.
      codes.set(mobile_number, { otp, sent, tries: 0 })
      lastSms = { mobile_number, otp }
      return { status: true, mobile_number }
    },
    'GET demo/otp': () => lastSms,
    'POST v1/api/student/confirm-otp': ({ body: { username, otp } }) => {
      // The key is a phone number, so the app has to send the mobile_number from generate-otp
      // here, not a user name.
      const code = codes.get(username)
      // The try is counted before the codes are compared, so the sixth try fails even with the
      // right code.
      if (!code?.otp || ++code.tries > TRIES || code.otp !== otp) return new Refusal(410, { message: 'Wrong code' })
      // Clearing the code stops a second confirmation with it, and the time starts the ten minutes
      // for setting a password.
      Object.assign(code, { otp: undefined, confirmed: Date.now() })
      return done('OTP verified')
    },
    // A confirmed one-time password allows one change of the password.
    'POST v1/api/student/generate-new-password': ({ body: { username, password, password_confirmation } }) => {
      const code = codes.get(username)
      if (!code?.confirmed || Date.now() - code.confirmed > TEN_MINUTES) {
        return new Refusal(403, { errors: 'Confirm a new OTP first' })
      }
      // This comes before the confirmation is used up, so a mistyped repeat can be corrected
      // without a new code.
      if (password !== password_confirmation) return DIFFERENT
      code.confirmed = undefined
      // All students with this number get the new password, each under their own user name.
      for (const student of studentsOf(username)) passwords.set(student.username, password)
      return done('The password is set')
    },
    'POST v1/api/change-user-password': (call) => {
      const { current_password, new_password, new_password_confirmation } = call.body
      const person = school.caller(call)
      // The login must be the same key that the sign-in routes pass to isPassword: the user name
      // for students, the e-mail address for staff.
      const login = 'username' in person ? person.username : person.email
      if (!isPassword(login, current_password)) return refused('Current password is incorrect')
      if (new_password !== new_password_confirmation) return DIFFERENT
      passwords.set(login, new_password)
      return done('The password is changed')
    },

    'POST v1/api/register-token': () => done('The device is registered'),
    'POST v1/api/destroy-token': () => done('The device is withdrawn'),
  }
}
