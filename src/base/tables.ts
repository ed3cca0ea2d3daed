/*
 * Holds the fixed options and status rows of the app, with two lookups for them. Small builders
 * expand pairs into rows of three shapes: `value` and `label`, `id` and `name`, or `title` and
 * `type`. `rowOf` compares codes as text, so 4 and '4' find the same row; its blank row has a
 * label but no colours, so those may be undefined. `noticeColors` goes by position instead, which
 * ties the order of the colours to the numbers of the notice types. Codes belong to their own
 * table: the same number can mean something else in a similar one.
 */
import { ATTENDANCE_COLORS, COLORS } from './theme'
import type { Id } from './people'
import type { KeyOrText } from './texts/words'

// Labels are translation keys. A label that isn't a known key is shown as it is, in every language.

const choices = <Value extends Id>(...rows: [Value, KeyOrText][]) => rows.map(([value, label]) => ({ value, label }))
/**
 * Takes the same pairs as `choices` but names the fields `id` and `name`. Such rows have no
 * `value`, so `rowOf` can't search them.
 */
const items = <Value extends Id>(...rows: [Value, KeyOrText][]) => rows.map(([id, name]) => ({ id, name }))
/**
 * Here the text comes first and the code second, the reverse of `choices` and `items`.
 */
const titles = (...rows: [string, string][]) => rows.map(([title, type]) => ({ title, type }))

/** Finds the row for a code that the server sent as a number or a string. An unknown code gives a blank row. */
export const rowOf = <Row extends { value: Id; label: string }>(table: Row[], code: unknown) =>
  table.find(({ value }) => String(value) === String(code)) ?? ({ label: '' } as Partial<Row> & { label: string })

// Common

export const CHOOSE_UPLOAD_OPTION = choices([1, 'files'], [2, 'camera'])
export const CHOOSE_IMAGE_UPLOAD_OPTION = choices([1, 'files'], [2, 'camera'], [3, 'View Image'])
export const USER_PROFILE_OPTION = choices([1, 'edit_profile'], [2, 'view_image'])
export const GENDER = choices(['m', 'Male'], ['f', 'Female'], ['o', 'Other'])
/**
 * The same array under a second name, so a change to one shows in both.
 */
export const GENDER_TYPES = GENDER
/**
 * 0 is a real answer here, as in the other yes/no tables. Test for a missing choice with `null` or
 * `undefined`, since a bare condition would take 'no' for no answer.
 */
export const SAME_ADDRESS = choices([1, 'yes'], [0, 'no'])
export const BLOOD_GROUP = ['O+', 'O-', 'A+', 'A-', 'B+', 'B-', 'AB+', 'AB-']
export const USER_TYPE = choices(['student', 'Student'], ['faculty', 'Faculty'])
/**
 * The order is the order of display, not of the codes: 'all' is 2 yet comes first, so an index
 * can't stand in for a value.
 */
export const READ_STATUS = choices([2, 'all'], [1, 'read'], [0, 'not_read'])
export const DOWNLOAD_TYPE = choices([1, 'PDF'], [2, 'Excel'])

// Attendance and timetables

export const ATTENDANCE_STATUS = { l: 'leave', a: 'absent', p: 'present' }
export type AttendanceStatus = keyof typeof ATTENDANCE_STATUS
/**
 * These are column titles without codes. The first three take their colours by the letters p, a
 * and l, the same letters that key `ATTENDANCE_STATUS`.
 */
export const ATTENDANCE_TITLE = [
  { name: 'Present', color: ATTENDANCE_COLORS.p.color },
  { name: 'Absent', color: ATTENDANCE_COLORS.a.color },
  { name: 'Leave', color: ATTENDANCE_COLORS.l.color },
  { name: 'Total', color: COLORS.linkcolor },
  { name: 'Percent', color: COLORS.sentMessage },
]
/**
 * Unlike `ATTENDANCE_SESSIONS`, this list includes exams as 3 and uses `id` and `name`; the two
 * sessions have the same numbers in both.
 */
export const ATTENDANCE__TYPES = items([1, 'Session 1'], [2, 'Session 2'], [3, 'Exams'])
export const ATTENDANCE_SESSIONS = choices([1, 'Session 1'], [2, 'Session 2'])
export const ATTENDANCE_SORT_OPTIONS = choices(['first_name', 'Name'], ['student_rollno', 'Roll Number'])
export const LECTURE_TYPE = choices(['subject', 'Subject'], ['class', 'Class'], ['proxy', 'Proxy'])

// Learning resources and lesson plans

export const ATTACHMENT_TYPES = choices(
  ['syllabus', 'Syllabus'],
  ['assignment', 'Assignment'],
  ['notes', 'Notes'],
  ['notice', 'Notice'],
  ['homework', 'Homework'],
  ['videolink', 'Video Link'],
  ['classwork', 'Classwork'],
)
export const RESOURCES_TYPE_FILTER = items(['assignment', 'Assignment'], ['homework', 'Homework'])
/**
 * 'Oral' is listed first but has the code 2, so reordering the rows must not renumber them.
 */
export const RESOURCES_SEND_TYPE = choices([2, 'Oral'], [1, 'Written'])
export const HOMEWORK_STATUS = choices([1, 'resources.pending'], [2, 'resources.submitted'])
export const HOMEWORK_REMARKS = choices(
  [1, 'resources.completed'],
  [2, 'resources.partially-completed'],
  [3, 'resources.incompleted'],
)
export const SUBMISSION_STATUS = [
  { value: 0, label: 'Remaining', bgColor: '#ffedef', labelColor: '#f9b2b7' },
  { value: 1, label: 'Completed', bgColor: '#b5f6d1', labelColor: '#61ab7d' },
]
/**
 * `parentOf`, `clear` and `preFilter` name other rows by their `id`, so renaming an id means
 * changing it in those lists too. 'class', for example, has 'batch' in `parentOf` and 'subject' in
 * `clear`. The date row is a period and has no links.
 */
export const TEACHERS_LESSON_FILTERS = [
  { menuName: 'Section', id: 'section', type: 'single', parentOf: ['class', 'batch', 'subject', 'faculty'] },
  { menuName: 'Faculty', id: 'faculty', type: 'single', parentOf: ['class', 'batch', 'subject'] },
  { menuName: 'Date', id: 'date', type: 'period' },
  { menuName: 'Class', id: 'class', type: 'single', parentOf: ['batch'], clear: 'subject' },
  { menuName: 'Batch', id: 'batch', type: 'single', parentOf: ['subject'] },
  { menuName: 'Subject', id: 'subject', type: 'single', preFilter: ['batch', 'class'] },
]

// Leave

export const LEAVE_STATUS = [
  { value: 0, label: 'awaiting', bgColor: '#f9f0cb', labelColor: '#c9ab53' },
  { value: 1, label: 'approved', bgColor: '#b5f6d1', labelColor: '#61ab7d' },
  { value: 2, label: 'declined', bgColor: '#ffedef', labelColor: '#f9b2b7' },
  { value: 3, label: 'cancelled', bgColor: '#ffedef', labelColor: '#f9b2b7' },
]
/**
 * Codes 0 to 2 stand for the same stages as in `LEAVE_STATUS`, with other labels and no colours.
 * There is no row for 3, so looking up a cancelled leave here gives a blank label.
 */
export const LEAVE_STATUS_2 = choices([0, 'Pending'], [1, 'Approved'], [2, 'Rejected'])
export const LEAVE_FOR = choices([1, 'student'], [2, 'employee'], [3, 'my_leave'])
export const LEAVE_DURATION = choices([1, 'full_day'], [2, 'first_half'], [3, 'second_half'])
export const TEMP_LEAVE_DURATION = choices([1, 'full_day'])

// Fees and wallet

export const PAYMENT_MODES = choices([0, 'Cheque'], [1, 'Cash'], [2, 'Card'], [3, 'NEFT'], [4, 'UPI'])
/**
 * The codes differ from `PAYMENT_MODES`: 2 is 'Card' there and 'Cheque' here, and only 'Cash' has
 * the same number, 1, in both. A stored code must be read with the table that it was chosen from.
 */
export const PAYMENT_MODES_NEW = choices([1, 'Cash'], [2, 'Cheque'], [3, 'POS'], [4, 'NEFT'], [5, 'UPI'], [6, 'Other'])
export const CHEQUE_STATUS = choices(['received', 'Received'], ['clear', 'Clear'])
export const CARD_TYPE = choices([1, 'Debit'], [2, 'Credit'], [3, 'QR'])
export const WALLET_TYPE = choices(['cr', 'Credit'], ['dr', 'Debit'])
/**
 * Each row carries both pairs of fields, so it fits code that expects `value` and `label` as well
 * as code that expects `id` and `name`. The two keys aren't interchangeable: an active wallet has
 * the value 'active' but the id '1'.
 */
export const WALLET_STATUS = [
  { value: 'active', label: 'active', id: '1', name: 'active' },
  { value: 'in_active', label: 'in_active', id: '0', name: 'in_active' },
]
export const SEND_MSG_OPTIONS = choices(['father', 'father'], ['mother', 'mother'], ['student', 'student'])

// Admissions inquiry

export const INQUIRY_STATUS = ['New', 'Qualified', 'In-Process', 'Confirm', 'Rejected'].map((label, value) => ({
  value,
  label,
  id: value + 1,
  name: label,
}))
/**
 * The second label borrows the translation key of the teacher menu's transport tile, so rewording
 * that text changes this option too.
 */
export const INQUIRY_FOR = choices([1, 'admission'], [2, 'teacher_menu.transport'], [3, 'hostel'])
export const TRANSPORT_REQUIRED = choices([1, 'yes'], [0, 'no'])
export const WHATSAPP_NUMBER = choices([1, 'fathers_number'], [2, 'mothers_number'])
export const INQUIRY_FOLLOWUP_TYPE = choices(
  [1, 'email'],
  [2, 'stud.phone'],
  [3, 'whatsapp'],
  [4, 'SMS'],
  [5, 'In Person'],
)
export const INQUIRY_DOWNLOAD_OPTIONS = choices(
  [1, 'inquiry.download-details'],
  [2, 'inquiry.download-logs'],
  [3, 'inquiry.download-followups'],
)

// Student and staff records

export const STUDENT_CATEGORIES = choices(
  [1, 'Open'],
  [2, 'OBC'],
  [3, 'SC'],
  [4, 'ST'],
  [5, 'S.E.B.C'],
  [6, 'LAGUMATI'],
  [7, 'Bhill S.T'],
  [8, 'Other'],
)
/**
 * The codes are strings here, so `=== 1` would never match. `rowOf` converts both sides and finds
 * the row for 1 as well as for '1'.
 */
export const STUDENT_STATUS = choices(['1', 'active'], ['0', 'in_active'])
export const RIGHT_TO_EDUCATION = choices(['1', 'yes'], ['0', 'no'])
export const OLD_NEW = choices(['0', 'old'], ['1', 'new'])
/**
 * Adds 'both' to the options of `WHATSAPP_NUMBER`; 1 and 2 mean the same in the two lists.
 */
export const WHATSAPP_NO_TYPE = choices([1, 'fathers_number'], [2, 'mothers_number'], [3, 'both'])
/**
 * The codes are 1 and 3 with no 2 between them, so they can't be worked out from the position in
 * the list.
 */
export const HEIGHT = choices([1, 'CM'], [3, 'FT'])
export const EWS = choices([1, 'Yes'], [0, 'No'])
export const STUDENTS_SORT_OPTIONS = choices(['firstName', 'Name'], ['rollNo', 'Roll Number'])
export const REMARKS_TYPES = choices([0, 'remark.negative'], [1, 'remark.positive'], [2, 'custom'])
/**
 * The codes are lower case, unlike the 'S', 'P' and 'B' of `MESSAGE_TO`, and a lookup doesn't
 * ignore case.
 */
export const SEND_BROADCAST_SMS_LIST = choices(['s', 'Student'], ['p', 'Parents'], ['b', 'Both'], ['n', 'None'])
export const MARITAL_STATUS = choices(
  ['single', 'Single'],
  ['married', 'Married'],
  ['widowed', 'Widowed'],
  ['divorced', 'Divorced'],
)
export const FACULTY_TYPE = choices(
  [1, 'Government'],
  [2, 'Private'],
  [3, 'B.Ed Student'],
  [4, 'Visiting'],
  [5, 'Trainee'],
  [6, 'Trainer'],
)
/**
 * Numbered from 0, so 'Is Admin' has a falsy code that is still a valid type.
 */
export const USER_TYPE_2 = choices(
  [0, 'Is Admin'],
  [1, 'Is Faculty'],
  [2, 'Is Administrator'],
  [3, 'Both'],
  [4, 'Is Driver'],
  [5, 'Is Warden'],
)

// Messages, polls and complaints

export const SEND_TO = titles(['Custom', 'C'], ['Student', 'S'], ['Faculty', 'F'])
export const MESSAGE_TO = titles(['Student', 'S'], ['Parents', 'P'], ['Both', 'B'])
export const MESSAGE_VIA_SMS = titles(['SMS', 'sms'])
export const MESSAGE_VIA_WP = titles(['Whatsapp', 'whatsapp'])
export const MESSAGE_VIA_BOTH = titles(['SMS', 'sms'], ['Whatsapp', 'whatsapp'], ['Both', 'both'])
export const POLL_IS_ACTIVE = choices([1, 'active'], [0, 'in_active'])
export const POLL_TYPE = choices([0, 'default'], [1, 'custom'], [2, 'both'])
export const POLL_RESULT_SHOW = choices([1, 'yes'], [0, 'no'])
/**
 * Numbered from 0, whereas `COMPLAIN_FOR` starts at 1 and puts the staff side first, so 1 means
 * faculty here and 'Employee' there.
 */
export const POLL_USERS = choices([0, 'student'], [1, 'faculty'], [2, 'both'])
export const COMPLAIN_FOR = choices([1, 'Employee'], [2, 'Student'])
export const COMPLAIN_PRIORITY = [
  { value: 1, label: 'Low', color: '#008000' },
  { value: 2, label: 'Normal', color: '#0084FE' },
  { value: 3, label: 'High', color: '#FE3737' },
]
/**
 * The text colour is called `color` in these rows but `labelColor` in `LEAVE_STATUS` and
 * `SUBMISSION_STATUS`, so code that draws a badge can't treat the tables alike.
 */
export const COMPLAIN_STATUS = [
  { value: 1, label: 'open', color: '#C78B09', bgColor: '#FFE1A0' },
  { value: 2, label: 'in_progress', color: '#3015CF', bgColor: '#C2B8FE' },
  { value: 3, label: 'closed', color: '#0B850B', bgColor: '#AEE9AE' },
  { value: 4, label: 'reopen', color: '#FFFFFF', bgColor: '#D10A60' },
]

// Exams and marks

export const EXAM_MARKING_TYPES = choices([1, 'normal'], [2, 'negative_mark'], [3, 'grade'])
/**
 * The numbers don't carry over from `EXAM_MARKING_TYPES`: 'grade' is 3 there and 2 here.
 */
export const EXAM_MARKING_TYPES_NEW = choices([1, 'marks'], [2, 'grade'], [3, 'marks_and_grade'])
export const EXAM_MARK_STATUS = choices(['1', 'active'], ['0', 'in_active'], ['2', 'both'])
export const STUDENT_RANK = choices([1, 'rank_wise'], [2, 'roll_wise'])
/**
 * The mode serves as both value and label, so renaming one for display would also change the value
 * that is chosen.
 */
export const LIST_OF_QUESTIONS = ['manual', 'random'].map((mode) => ({ value: mode, label: mode }))
export const HAS_NEGATIVE_MARKS = choices([0, 'no'], [1, 'yes'])
export const RESULT_TYPES = choices([0, 'on_the_spot'], [1, 'on_specific_date'])

// Notices

export const NOTICE_TYPES = choices([1, 'notices.school'], [2, 'notices.employee'], [3, 'notices.class'])

/**
 * The rows follow the codes of `NOTICE_TYPES`: type 1 takes index 0 and type 3 takes index 2, so
 * the two tables must keep the same order. A missing type gives index -1 or `NaN`, which finds
 * nothing and leads to the last row; a type added at the end would need that fallback index looked
 * at as well.
 */
export const NOTICE_TYPE_COLORS = [
  ['#E76F51', '#F4A261', '#E9C46A'],
  ['#468585', '#9CDBA6', '#DEF9C4'],
  ['#5356FF', '#378CE7', '#67C6E3'],
] as const
/** A notice of an unknown type gets the colours of a class notice. */
export const noticeColors = (type: Id | null | undefined) =>
  NOTICE_TYPE_COLORS[Number(type) - 1] ?? NOTICE_TYPE_COLORS[2]

// Calendar and gallery

export const EVENT_FOR = choices([1, 'all'], [2, 'batches'], [3, 'employee'])
/**
 * Employees are 2 in this list but 3 in `EVENT_FOR`, so the two codes can't be swapped.
 */
export const CALENDAR_EVENT_FOR = choices([1, 'student'], [2, 'employee'], [3, 'both'])
export const EVENT_OPTIONS = choices([1, 'add_event'], [2, 'event_list'])
export const HOLIDAY_OPTIONS = choices([1, 'add_holiday'], [2, 'holiday_list'])
