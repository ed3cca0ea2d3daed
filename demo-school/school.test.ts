/*
 * Drives a whole demo school through `answer`, as the app would, to check sign-in, one-time
 * passwords and rights. Each test makes its own school, so changed passwords, deleted rows and
 * saved grants do not leak into another test.
 */
import { PASSWORD } from './people'
import { makeRights } from './rights'
import type { Call } from './routes'
import { makeSchool, type DemoSchool } from './school'

/**
 * Without a token the header is just "Bearer ", which the school reads as no token at all.
 */
const caller =
  (school: DemoSchool, token = '') =>
  async (path: string, body: object = {}) => {
    const headers = { authorization: `Bearer ${token}` }
    const reply = await school.answer({ method: 'POST', path: `v1/api/${path}`, query: {}, headers, body })
    return reply as { status: number; body: any }
  }

// The last case skips the confirmation of a code, which must come before a new password.
test.each([
  ['a call without a token', 'me', {}, 401],
  ['a wrong password', 'student/signin', { username: 'student', password: 'x' }, 401],
  ['an inactive student', 'student/signin', { username: 'inactive', password: PASSWORD }, 406],
  ['a code for an unknown student', 'student/generate-otp', { username: 'nobody' }, 401],
  [
    'a password without a code',
    'student/generate-new-password',
    { username: '9825010000', password: 'x', password_confirmation: 'x' },
    403,
  ],
])('the school refuses %s', async (_case, path, body, status) => {
  expect(await caller(makeSchool())(path, body)).toMatchObject({ status })
})

test('a student gets no other student’s profile', async () => {
  const school = makeSchool()
  const { body } = await caller(school)('student/signin', { username: 'family', password: PASSWORD })
  // One sign-in returns several students of a family, each record with its own id. The first one's
  // token must not open the sibling's profile.
  const [{ studentId, jwt_token }, sibling] = body.student
  const call = caller(school, jwt_token)
  expect(await call('student/profileDetails', { studentId })).toMatchObject({ status: 200 })
  expect(await call('student/profileDetails', { studentId: sibling.studentId })).toMatchObject({ status: 403 })
})

test('a one-time password allows one change of the password', async () => {
  const school = makeSchool()
  const call = caller(school)
  const { body } = await call('student/generate-otp', { username: 'student' })
  // The later steps name the student by the mobile number from this reply, while signing in uses
  // the username.
  const username = body.mobile_number
  // This path lies outside `v1/api/`, so the helper cannot reach it, and it needs no token.
  const sms = await school.answer({ method: 'GET', path: 'demo/otp', query: {}, headers: {}, body: undefined })
  const { otp } = sms.body as { otp: string }
  const renew = { username, password: 'Changed123', password_confirmation: 'Changed123' }

  // A wrong code does not use up the right one, which the next line still confirms.
  expect(await call('student/confirm-otp', { username, otp: '12' })).toMatchObject({ status: 410 })
  expect(await call('student/confirm-otp', { username, otp })).toMatchObject({ status: 200 })
  // A code is spent once it has been confirmed.
  expect(await call('student/confirm-otp', { username, otp })).toMatchObject({ status: 410 })
  expect(await call('student/generate-new-password', renew)).toMatchObject({ status: 200 })
  // The first change used up the permission that the confirmed code gave.
  expect(await call('student/generate-new-password', renew)).toMatchObject({ status: 403 })
  expect(await call('student/signin', { username: 'student', password: PASSWORD })).toMatchObject({ status: 401 })
  expect(await call('student/signin', { username: 'student', password: 'Changed123' })).toMatchObject({ status: 200 })
})

test('a right that is given to a user holds in its branch only, and the write shows in the list', async () => {
  const school = makeSchool()
  const { body } = await caller(school)('userlogin', { email: 'faculty@demo.school', password: PASSWORD })
  const call = caller(school, body.authorisation.token)
  const plans = async () => (await call('lesson/get-lesson-list-by-creator-id-for-app')).body.data.data
  const [{ id }] = await plans()
  // The sample rights of the faculty role include lesson planning without the `delete` flag.
  expect(await call(`lesson-planning/delete/${id}`)).toMatchObject({ status: 403 })

  // The book reads only the branch and year from a call, so the rest can be left out. With no year
  // given, the grant lands in the first year, as do the requests below.
  const inFirstBranch = { query: {}, body: { branch_id: 1 } } as Call
  // Passing the same `makeRights` function yields the very book that the school's own checks read.
  school.book(makeRights).save({ user: body.user.id }, inFirstBranch, { faculty_lesson_planning: ['delete'] })
  expect(await call(`lesson-planning/delete/${id}`, { branch_id: 2 })).toMatchObject({ status: 403 })
  expect(await call(`lesson-planning/delete/${id}`, { branch_id: 1 })).toMatchObject({ status: 200 })
  // Another plan now comes first, so the deletion reached the rows that the list reads.
  expect((await plans())[0].id).not.toBe(id)
})
