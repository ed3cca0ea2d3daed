/*
 * Checks the draft functions without any screen. The fixtures build drafts through the same
 * `with...` calls, in the same order, as the composer: target, then batch, then selection. The
 * table then compares the recipients derived from each draft as short texts.
 */
import type { BatchStudent } from '@/api/endpoints/lookups'
import {
  buildRecipients,
  NEW_DRAFT,
  problemOf,
  tickedFaculty,
  withBatch,
  withFaculty,
  withoutEntry,
  withStudents,
  withTarget,
  type Draft,
} from './draft'

/**
 * The numbers tell whose they are: the last digit is 1 for SMS and 2 for WhatsApp, so "s11" is
 * Asha by SMS. Bina has no WhatsApp number and yields a single chip.
 */
const ASHA = { id: 1, firstName: 'Asha', lastName: 'Rao', phoneNumber: '11', whatsupNumber: '12' }
const BINA = { id: 2, firstName: 'Bina', lastName: '', phoneNumber: '21' }
/**
 * Guardian `a` matches the SMS relation 1 and `b` the WhatsApp relation 2. The other two must
 * yield nothing: `text` has the relation as a string, and `silent` has no number.
 */
const DEV: BatchStudent = {
  ...{ id: 7, studentId: 7, name: '', firstName: 'Dev', lastName: 'Shah', phoneNumber: '71', whatsappNumber: '72' },
  notificationSettings: 3,
  parentSmsNumber: 1,
  parentWhatsappNo: 2,
  guardianDetails: {
    a: { guardianId: 8, mobileNumber: '81', reletion: 1 },
    b: { guardianId: 9, mobileNumber: '91', reletion: 2 },
    text: { guardianId: 10, mobileNumber: '99', reletion: '1' },
    silent: { guardianId: 11, reletion: 1 },
  },
}

const numbers = { ...NEW_DRAFT, numbers: ['1', '2', '1'] }
const faculty = withFaculty(withTarget(NEW_DRAFT, 'F', '3'), [ASHA, BINA], '3')
const batch = withBatch(withTarget(NEW_DRAFT, 'S', '3'), { id: 1, name: '1-A' })
const students = withStudents(batch, [DEV])
/**
 * Stands for opening the faculty selection and applying it unchanged, which must not bring removed
 * chips back.
 */
const applied = (draft: Draft) => withFaculty(draft, tickedFaculty(draft), '3')

test.each<[string, Draft, string]>([
  ['a repeated number', numbers, 'w1 w2 w1'],
  ['a removed number', withTarget(withTarget(withoutEntry(numbers, 0), 'F', '3'), 'C', '3'), 'w2 w1'],
  ['faculty on both channels', faculty, 's11 w12 s21'],
  ['faculty of a branch without messages', withFaculty(withTarget(NEW_DRAFT, 'F', ''), [ASHA], '0'), ''],
  ['one of two chips removed', applied(withoutEntry(faculty, 0)), 'w12 s21'],
  ['the last chip of a colleague removed', applied(withoutEntry(faculty, 2)), 's11 w12'],
  ['a colleague added again', withFaculty(withoutEntry(withoutEntry(faculty, 0), 0), [ASHA], '3'), 's11 w12'],
  ['students', students, 's71 w72'],
  ['parents before students', { ...students, audience: 'B' }, 's81 w91 s71 w72'],
  ['parents by SMS', { ...students, audience: 'P', channel: 'sms' }, 's81'],
  ['an empty selection after a full one', withStudents(students, []), ''],
  ['a selection without messages after one with', withStudents(students, [{ ...DEV, notificationSettings: '0' }]), ''],
])('the recipients of %s', (_case, draft, chips) => {
  // The joined text also fixes the order of the recipients, not just their set.
  expect(
    buildRecipients(draft)
      .map(({ sendVia, mobileNumber }) => sendVia[0] + mobileNumber)
      .join(' '),
  ).toBe(chips)
})

// Bina's entry comes third, after Asha's two. Her empty last name must leave no trailing space.
test('an entry leaves a missing part of the name out', () => {
  expect(JSON.stringify(buildRecipients(faculty)[2])).toBe(
    '{"id":2,"name":"Bina","userName":"Bina","status":"F","mobileNumber":"21","sendVia":"sms"}',
  )
})

// Each draft is one step further than the one before. A single space already counts as a message,
// so the last one has no problem.
test('a send stops at the first problem', () => {
  const drafts = [withTarget(NEW_DRAFT, 'S', '3'), batch, students, { ...students, message: ' ' }]
  expect(drafts.map((draft) => problemOf(draft)?.at)).toEqual(['batch', 'recipients', 'message', undefined])
})
