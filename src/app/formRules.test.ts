/*
 * Runs the form schemas of the feature modules through the yup resolver for React Hook Form,
 * without rendering a form. Each row of the table names a schema, the arguments that build it, the
 * values to submit, one field and the message expected for that field. A row judges only its own
 * field, so its values can leave the rest of the form out, and errors on other fields don't
 * matter. The last test covers the success side, where the resolver hands back the values that a
 * save would receive.
 */
import { yupResolver } from '@hookform/resolvers/yup'
import { get, type ResolverOptions } from 'react-hook-form'
import * as calendar from '@/features/calendar/rules'
import * as exams from '@/features/exams/rules'
import * as fees from '@/features/fees/rules'
import * as gallery from '@/features/gallery/rules'
import * as gate from '@/features/gate/rules'
import * as inquiry from '@/features/inquiry/rules'
import * as messages from '@/features/messages/rules'
import * as notices from '@/features/notices/rules'
import * as onlineExam from '@/features/online-exam/rules'
import * as resources from '@/features/resources/rules'
import * as signIn from '@/features/sign-in/rules'
import * as staff from '@/features/staff/rules'
import * as students from '@/features/students/rules'
import { fieldKey } from '@/ui/forms/rules'

/**
 * The spreads put the exports of all these modules into one flat object, so that a row can pick a
 * schema by its export name. If two modules exported the same name, the later spread would win,
 * and the earlier schema could no longer be reached from here.
 */
const RULE_SETS = {
  ...calendar,
  ...exams,
  ...fees,
  ...gallery,
  ...gate,
  ...inquiry,
  ...messages,
  ...notices,
  ...onlineExam,
  ...resources,
  ...signIn,
  ...staff,
  ...students,
}
/**
 * Derived from the object itself, so a row that names a renamed or removed schema is a type error.
 */
type Name = keyof typeof RULE_SETS

/**
 * Resolves to the resolver's result: `errors`, nested by field path, and `values`, which is empty
 * when validation fails. The resolver collects the errors of all fields, but keeps just the first
 * one for each field, so a row has one message to compare.
 */
const submit = (name: Name, args: unknown[], values: object) => {
  // The builders take different parameters, so no single call signature would fit them all. `any`
  // gives up the check of `args` against the chosen builder: a wrong argument shows up only in a
  // row's result.
  const rules: any = RULE_SETS[name]
  // The resolver looks up the input of each failing field in `fields`. There are no inputs here,
  // so the object is empty, and native validation is off because it would need them too.
  const options = { fields: {}, shouldUseNativeValidation: false } as ResolverOptions<any>
  // An entry is either a finished schema or a function that builds one. `args` matters only to a
  // function; a finished schema is used as it is.
  return yupResolver(typeof rules === 'function' ? rules(...args) : rules)(values, undefined, options)
}

/**
 * One day apart, so that rows can put an end just before its start.
 */
const [DAY, DAY_BEFORE] = ['2024-03-05', '2024-03-04']
/**
 * `fill` repeats one and the same object, so sizes are easy to add up. `files(2, 500_000)` comes
 * to 1,000,000 and is expected to be refused, though each file is well below that, while a single
 * file of 999,999 is expected to pass: the limit applies to the sum.
 */
const files = (count: number, size: number, ext = 'jpg') => Array(count).fill({ size, ext })
/**
 * Gives the inquiry schema's three arguments, the last of which describes a single field. `rest`
 * is spread last, so it overrides the defaults: `need('remark', { is_visible: 0 })` is required
 * but not visible, and its row expects an empty remark to pass.
 */
const need = (name: string, rest = {}) => [1, [], { [name]: { is_visible: 1, required: 1, ...rest } }]
/**
 * A date and time without a zone is read as local time. The seconds are optional, and the exam
 * rows use them: 10:00:40 to 10:00:05 is expected to pass, but 10:01 to 10:00 is not.
 */
const at = (time: string) => new Date(`${DAY}T${time}`)
/**
 * The end is nine hours before the start, but on the same day. Its row expects no error, so the
 * calendar's rule goes by the day and not by the time.
 */
const sameDay = { startDate: at('18:00'), endDate: at('09:00') }
/**
 * The rows with mode 0 expect the number to be checked, so seven digits fail. With mode 1 the same
 * seven digits are expected to pass.
 */
const cheque = (chequeNo: string, mode = 0) => ({ mode, chequeNo })
/**
 * Puts the arguments into the online exam schema's order, with `questions` last: `random(12, 1)`
 * becomes `['random', 1, 60, 0, 12]`. The 12 is also the maximum that the message about too many
 * questions quotes.
 */
const random = (questions: number, result = 0, negative = 0) => ['random', result, 60, negative, questions]

/**
 * As constants these keep their literal types, so the rows that use them still satisfy `Name`. A
 * `let` would widen them to `string`.
 */
const EXAM = 'createExamFormSchema'
const ONLINE = 'addOnlineExamFormSchema'
const INQUIRY = 'createInquiryFormSchema'
/**
 * Stands for the expected result of a field that must pass. The assertion falls back to it when
 * the field has no error.
 */
const FINE = ''

// Rows often sit on both sides of a limit: with 500 remaining, a payment of 500 passes and one of
// 501 doesn't. Others fix which rule speaks first when several are broken. The password `abc` is
// too short and also lacks a digit, and the message about the digit is expected, so reordering a
// schema's rules can fail a row. A path such as `documents[0].docType` points into a list.
test.each<[Name, unknown[], object, field: string, key: string]>([
  ['loginFormSchema', [], { slug: '' }, 'slug', 'app_slug_req'],
  ['adminLoginFormSchema', [], { email: '' }, 'email', 'required-email-or-phone'],
  ['adminLoginFormSchema', [], { email: 'a@school' }, 'email', 'invalid-email-and-phone'],
  ['adminLoginFormSchema', [], { email: '9876543210' }, 'email', FINE],
  ['sendOtpFormSchema', [], { phone: '987654321' }, 'phone', 'pls_enter_valid_number'],
  ['sendOtpFormSchema', [], { phone: 'asha1' }, 'phone', FINE],
  ['forgotPasswordFormSchema', ['signup'], { password: '' }, 'password', 'password_req'],
  ['forgotPasswordFormSchema', [], { password: 'abc' }, 'password', 'pass-must-one-num'],
  ['forgotPasswordFormSchema', [], { password: 'abc 1234' }, 'password', 'pass-not-include-spec-char'],
  ['forgotPasswordFormSchema', [], { password: 'abcdef1' }, 'password', 'min-password-length'],
  ['forgotPasswordFormSchema', [], { password: 'abcdefgh12345678' }, 'password', 'max-password-length'],
  ['forgotPasswordFormSchema', [], { password: 'a' }, 'confirmPassword', 'confirm-password-req'],
  ['changePasswordSchema', [], { newPassword: 'a', confirmPassword: '' }, 'confirmPassword', 'password-not-match'],
  ['changePasswordSchema', [], { newPassword: '', confirmPassword: '' }, 'confirmPassword', 'confirm-password-req'],
  [
    'changePasswordSchema',
    [],
    { currentPassword: 'pass@123', newPassword: 'pass@123' },
    'newPassword',
    'change-pass.not-as-current',
  ],
  ['editProfileFormSchemaNew', [], { phone: '' }, 'phone', 'this_field_req'],

  ['studentFormSchema', [], { fatherNumber: '98765 4321' }, 'fatherNumber', 'number_must_10_digit'],
  ['studentFormSchema', [], { motherNumber: null }, 'motherNumber', FINE],
  ['studentFormSchema', [], { parentEmail: 'a@b' }, 'parentEmail', 'pls_enter_valid_email'],
  ['studentFormSchema', [[{ field_name: 'a.b[0]', required: 1 }]], {}, fieldKey('a.b[0]'), 'custom_field_req'],
  [INQUIRY, [], { mother_number: '12345' }, 'mother_number', 'pls_enter_10_digits'],
  [INQUIRY, need('mother_number'), { mother_number: '12345' }, 'mother_number', FINE],
  [INQUIRY, need('remark'), { remark: '' }, 'remark', 'input-req'],
  [INQUIRY, need('remark', { is_visible: 0 }), { remark: '' }, 'remark', FINE],
  [INQUIRY, need('permanent_city'), { address_type: 0 }, 'permanent_city', 'input-req'],
  [INQUIRY, need('permanent_city'), { address_type: 1 }, 'permanent_city', FINE],
  [INQUIRY, need('adhaar_number'), { adhaar_number: '' }, 'adhaar_number', 'aadhar_req'],
  [
    INQUIRY,
    need('adhaar_number', { required: 0 }),
    { adhaar_number: '12345678901' },
    'adhaar_number',
    'aadhar_number_must_12_digit',
  ],
  [INQUIRY, [], { parent_mobile: 'abc' }, 'parent_mobile', 'pls_enter_proper_number'],
  [INQUIRY, [], { parent_mobile: '0123456789' }, 'parent_mobile', 'pls_enter_10_digits'],
  ['userFormSchema', ['create'], { sameNumber: 0, whatsappNumber: '' }, 'whatsappNumber', 'this_field_req'],
  ['userFormSchema', ['create'], { sameNumber: 1, whatsappNumber: '12' }, 'whatsappNumber', FINE],
  ['userFormSchema', ['create'], { isSuperAdmin: 0 }, 'role', 'role_is_req'],
  ['userFormSchema', ['create'], { documents: [{ docType: ' ' }] }, 'documents[0].docType', 'doc_type_is_req'],
  ['uploadStudentDocumentSchema', [[]], {}, 'file', 'pls-select-file'],
  ['uploadStudentDocumentSchema', [files(1, 999_999, 'JPG')], {}, 'file', FINE],
  ['uploadStudentDocumentSchema', [files(1, 1, 'gif')], {}, 'file', 'select-only-img-pdf'],
  ['uploadStudentDocumentSchema', [files(2, 500_000)], {}, 'file', 'file-size-1mb'],
  ['uploadStudentDocumentSchema', [[]], { name: 'Marks 👍' }, 'name', 'emoji_not_allow'],
  ['sendRemarksSchema', ['create'], { students: [] }, 'students', 'pls_select_atleast_one_stud'],
  ['sendRemarksSchema', ['edit', 2], { remark: '' }, 'remark', 'pls_enter_custom_remark'],

  [EXAM, [1], { starttime: '' }, 'starttime', 'enter_valid_time_slot'],
  [EXAM, [1], { starttime: at('10:00:40'), endtime: at('10:00:05') }, 'endtime', FINE],
  [EXAM, [1], { starttime: at('10:01'), endtime: at('10:00') }, 'starttime', 'start_time_less_than_end_time'],
  [EXAM, [1], { passingmarks: '' }, 'passingmarks', 'pls_enter_valid_passing_marks'],
  [EXAM, [1], { passingmarks: '9', totalmarks: '10' }, 'passingmarks', FINE],
  [EXAM, [1], { passingmarks: '40', totalmarks: '40' }, 'totalmarks', 'total_marks_more_than_passing_marks'],
  [EXAM, [3], { totalmarks: '' }, 'totalmarks', FINE],
  ['takeExamMarksFormSchema', [50.5], { mark: ['50.5', ''] }, 'mark[1]', 'pls_fill_mark_detail'],
  ['takeExamMarksFormSchema', [50.5], { mark: ['50.5', '51'] }, 'mark[1]', "Doesn't allow to enter greater than 50.5"],
  [ONLINE, ['manual', 0, -5, 0, 0], { starttime: at('10:00') }, 'starttime', 'start_time_less_than_end_time'],
  [ONLINE, random(12), { random: '13' }, 'random', 'You can add maximum 12 random questions'],
  [ONLINE, random(12), { random: '0' }, 'random', 'random_number_req'],
  [ONLINE, random(12, 1), { resultdate: null }, 'resultdate', 'result_date_req'],
  [ONLINE, random(12, 1, 1), { negativemark: '1.5' }, 'negativemark', 'pls_enter_number_between'],
  [ONLINE, random(12, 1, 1), { negativemark: '0.25' }, 'negativemark', FINE],

  ['payFeesSchema', [500], { amount: '500' }, 'amount', FINE],
  ['payFeesSchema', [500], { amount: '501' }, 'amount', 'pay_amt_not_more_than_remaining_amt'],
  ['payFeesSchema', [], cheque(''), 'chequeNo', 'cheque_no_req'],
  ['payFeesSchema', [], cheque('1234567'), 'chequeNo', 'cheque_no_six_digits'],
  ['payFeesSchema', [], cheque('1234567', 1), 'chequeNo', FINE],
  ['collectFeeFormSchema', [2], { chequeNo: '12345' }, 'chequeNo', 'pls_enter_six_digit_cheque_no'],
  ['collectFeeFormSchema', [3], { rrnNo: '' }, 'rrnNo', 'rrn_number_req'],
  ['walletFormSchema', [DAY, 7], { amount: '-1' }, 'amount', 'invalid_amount'],
  ['walletFormSchema', [DAY, 7], { amount: '12.345' }, 'amount', 'invalid_amount'],
  ['walletFormSchema', [DAY, 7], { amount: '.30' }, 'amount', FINE],
  ['addExpenseFormSchema', [], { amount: '' }, 'amount', 'pls_enter_amt'],
  ['addExpenseFormSchema', [], { amount: 'abc' }, 'amount', 'amt_must_number'],
  ['addExpenseFormSchema', [], { amount: 'Infinity' }, 'amount', 'amt_must_number'],
  ['addExpenseFormSchema', [], { amount: '1e3' }, 'amount', 'amt_must_number'],
  ['addExpenseFormSchema', [], { amount: '0.305' }, 'amount', 'amt_must_number'],

  ['resourceFormSchema', [[], 'videolink'], { link: '' }, 'link', 'pls-enter-link'],
  ['resourceFormSchema', [[], 'homework'], { link: 'javascript://a.b/%0aalert(1)' }, 'link', 'valid-link'],
  ['resourceFormSchema', [[], 'homework'], { link: 'https://youtu.be/x?t=1' }, 'link', FINE],
  [
    'resourceFormSchema',
    [],
    { workDate: DAY, submissionDate: DAY_BEFORE },
    'submissionDate',
    'submission_date_greater_equal_than_work_date',
  ],
  ['resourceFormSchema', [], { workDate: DAY, submissionDate: '' }, 'submissionDate', FINE],
  ['resourceFormSchema', [files(2, 4_000_000)], {}, 'files', 'file_must_less_eight_mb'],
  ['sendAttachmentsFormSchema', [files(1, 7_681_000)], {}, 'files', 'file_must_less_eight_mb'],
  ['noticeFormSchema', [[], 2], { role: [] }, 'role', 'pls-select-role'],
  ['createPollSchema', [0], { options: [{ ans: 'Yes' }, { ans: ' ' }] }, 'options[1].ans', 'pls_enter_option'],
  ['createPollSchema', [1, [{}]], { options: [{ ans: '' }], batch: [] }, 'options[0].ans', FINE],
  ['createPollSchema', [0], { startdate: DAY, enddate: DAY_BEFORE }, 'enddate', 'enddate_must_greater_than_startdate'],

  ['addLeaveFormSchema', [], { startDate: DAY, endDate: DAY_BEFORE }, 'endDate', 'enddate_greater_or_equal_startdate'],
  ['addFacultyLeaveFormSchema', [1], { leaveStatus: 2 }, 'rejectReason', 'pls-enter-reason'],
  ['addFacultyLeaveFormSchema', [3], { leaveStatus: 2 }, 'rejectReason', FINE],
  ['calendarEventFormSchema', [3], sameDay, 'endDate', FINE],
  ['calendarEventFormSchema', [3], { endDate: at('09:00') }, 'endDate', 'enddate_must_greater_than_startdate'],
  ['calendarEventFormSchema', [3, 'holiday'], {}, 'eventTitle', 'new_calendar.pls_enter_holiday_title'],
  ['calendarEventFormSchema', [3, 'holiday'], { referenceLink: '-' }, 'referenceLink', FINE],
  ['addEventGallerySchema', [1, files(21, 1)], {}, 'files', 'max_img_limit_20'],
  ['gateVisitorFormSchema', [[], 'create'], {}, 'attachment', 'attachment_req'],
  ['gateVisitorFormSchema', [[], 'edit'], { contact: '987654321' }, 'contact', 'number_must_10_digit'],
  ['gateVisitorFormSchema', [[], 'edit'], { contact: '+9876543210' }, 'contact', 'pls_enter_valid_number'],
])('%s(%j) with the values %j judges the field %s as %s', async (name, args, values, field, key) => {
  // Invalid values don't reject this promise, because the resolver turns yup's validation error
  // into `errors`. It throws other errors on, so a schema that crashes fails its row.
  const { errors } = await submit(name, args, values)
  // `errors` has the nested shape of the form's values, so `options[1].ans` has to be followed
  // step by step. `get` gives undefined if the path ends early.
  const error = get(errors, field) as { message: string } | undefined
  // Only the `validations.` prefix is dropped, to keep the table short. Other prefixes stay, as in
  // `new_calendar.pls_enter_holiday_title`, and messages that are whole sentences are compared in
  // full.
  expect(error?.message.replace('validations.', '') ?? FINE).toBe(key)
})

test('a save receives numbers as numbers, and everything else as typed', async () => {
  // The amount has a space between its thousands and must come out as the number 1250.5. The other
  // values are ones that a cast could easily change: an empty text, one with spaces around it, a
  // null and a list.
  const values = { student: '', amount: '1 250.50', type: 'cr', note: ' x ', date: null, extra: [1] }
  // The whole result is compared, so an unexpected error fails the test as well. `amount` comes
  // after the spread, to replace the typed text.
  expect(await submit('walletFormSchema', [DAY, 7], values)).toEqual({
    values: { ...values, amount: 1250.5 },
    errors: {},
  })
})
