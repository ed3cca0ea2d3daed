/*
 * Runs a table of notifications through `pushTarget`, once as a student and once as staff, and
 * compares the links that come out. The student's link is also expected for staff when a row has
 * no fourth entry. The rows after the blank line have an unknown title or incomplete data, and
 * must lead nowhere for both.
 */
import { toPath } from './links'
import { pushTarget } from './pushTargets'

/**
 * The metadata travels as a JSON string inside the data, so it is stringified here for
 * `pushTarget` to parse.
 */
const meta = (record: object) => ({ metadata: JSON.stringify(record) })
/**
 * The module, not the title, picks the route: `note('Notice')` under the title Homework gives
 * `Notice Show/12/notice`.
 */
const note = (module: string) => ({ module, ...meta({ note_id: 12 }) })
const date = '2024-03-05'
/**
 * Only the event's id is inside the metadata. The date and the audience are read from the data
 * itself, so a row can add `holiday_for: 0` and expect a link that ends in `/0`.
 */
const event = { ...meta({ event_data: { id: 4 } }), start_date: date }
const NOWHERE = undefined

// A case lists the title, the data, the student's link, and the staff's link if it differs.
const CASES: [string, object | undefined, string | undefined, string?][] = [
  ...['Homework', 'Assignment', 'Notes', 'Videolink', 'Syllabus', 'Classwork'].map((title): (typeof CASES)[0] => [
    title,
    note(title),
    `Resource View/12/${title.toLowerCase()}`,
  ]),
  ['Notice', note('Notice'), 'Notice Show/12/notice'],
  ['Homework', note('Notice'), 'Notice Show/12/notice'],
  ['Notice', { module: 'Notes', ...meta({ metadata: { note_id: 9 } }) }, 'Resource View/9/notes'],
  ['Notice', { module: 'Notice', ...meta({}) }, 'Notice Show//notice'],
  ['General Notice', undefined, 'General Notice'],
  ['Written Exam', { start_date: date }, `Upcoming Exam/${date}`],
  ['Single Attendance', { metadata: '05\\/03\\/2024' }, 'Attendance/05-03-2024', 'Home'],
  ['Attendance', { date }, `Attendance/${date}`, `Take Faculty's Attendance/${date}`],
  ['Student Attendance', { date, batch_id: 3 }, `Attendance/${date}`, `QuickAttendance/${date}/3`],
  ['Event Gallery', {}, 'Gallery'],
  ['Exam Report', { exam_id: 8 }, 'Result List/8'],
  ['Exam Report', { exam_id: 0 }, 'Result List'],
  ['Monthly Report', {}, 'Monthly Report'],
  ['Fees', {}, 'Fees Student'],
  ['Remaining Fees', {}, 'Fees Student'],
  ['Timetable', { date }, `Time Table/${date}`, `teacherTimeTable/${date}`],
  ['timetable', {}, 'Time Table', 'teacherTimeTable'],
  ['Chat Notification', { sender_id: 15, sender_name: 'Ira Shah', receiver_id: 7 }, 'Chat/15/Ira Shah/7'],
  ['Poll', {}, 'Manage Poll'],
  ['Remark', {}, 'StudentRemark'],
  ['Question Paper Upload', {}, 'Exam Papers'],
  ['MCQ Exam', { start_date: date }, `Online Exam/${date}`],
  ['Visitor Details', {}, 'Gate Management'],
  ['GPS', meta({ route_id: 2 }), 'Track Route/2'],
  ['Leave', {}, 'Leave', 'LeaveTab'],
  ['Calendar Events', { ...event, assignTo: 1 }, `Calendar/4/${date}/1`],
  ['Calendar Events', event, `Calendar/4/${date}`],
  ['Calendar Holiday', { ...event, holiday_for: 0 }, `Calendar/4/${date}/0`],
  ['View Assignments', meta({ view_assignment_data: [{ note_id: 6 }] }), 'Attachment Details/6'],
  ['Meal', {}, 'Meal Menu'],
  ['Exam', meta({ exam_id: 5 }), 'StudentExamDetails/5'],
  ['Complain', meta({ complain_id: 3 }), 'StudentComplain/3', 'Complain/3'],
  ['Dynamic inquiry form', {}, 'Inquiry Details'],

  ['TIMETABLE', { date }, NOWHERE],
  ['constructor', {}, NOWHERE],
  ['Homework', meta({ note_id: 12 }), NOWHERE],
  ['Homework', { module: 'Homework' }, NOWHERE],
  ['Exam', { metadata: 'no record' }, NOWHERE],
  ['Calendar Events', meta({}), NOWHERE],
  ['MCQ Exam', {}, NOWHERE],
]

test.each(CASES.map(([title, data, student, staff = student]) => ({ title, data, links: [student, staff] })))(
  'a tap on $title leads to $links',
  ({ title, data, links }) => {
    // The order must match `links`, which lists the student first.
    const targets = [true, false].map((isStudent) => pushTarget({ title, additionalData: data }, isStudent))
    // An undefined target passes through to match `NOWHERE`. Decoding lets the rows write a plain
    // space, as in `Chat/15/Ira Shah/7`.
    expect(targets.map((target) => target && decodeURIComponent(toPath(target.route, target.params)))).toEqual(links)
  },
)
