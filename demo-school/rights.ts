import { roles } from './people'
import type { Call, Routes } from './routes'

/** Every right the school knows: the key of one is its group's name and its own. */
const STAFF = {
  administrator:
    'timetable assignment homework classwork syllabus notes videolink notice school_notice notice_for_employee notice_for_class assignment_status_and_remarks poll_management event_gallary calender event holiday teacher_achivement',
  student:
    'student attendance quick_attendance take_attendance_previous student_contact_number student_remark student_remark_title student_rank_list exam exam_attendance exam_marks exam_publish declare_result marks_publish marks_visiblity',
  faculty: 'faculty staff_attendance attendance_report lesson_planning teachers_diary',
  finance: 'fees collect_fees expense wallets',
  fees_report: 'dashboard_fees',
  student_report: 'student_gender_report',
  report: 'published_marksheet batchwise_monthly_report birthday_report',
  leave: 'student_leave faculty_leave',
  inquiry: 'inquiry inquiry_status follow_up',
  concern: 'concern concern_status concern_replies',
  online_exam: 'exam',
  lecture: 'lecture',
  transport: 'route',
  hra: 'access_list',
}
const STUDENT = {
  activity_resources:
    'homework assignment classwork syllabus notes video_link notice student_poll remarks assignment_status_and_remarks',
  academics: 'attendance timetable leaves',
  exam_and_report: 'exam online_exam exam_papers monthly_report marksheet student_of_the_month student_rank_list',
  routine_and_fees: 'transport_tracker meal_menu student_fees wallet',
  others: 'gallery faculty_details calendar general_notice class_overview',
  message_and_concern: 'concern',
}
const FLAGS = ['access', 'create', 'edit', 'update', 'delete', 'download', 'import']

const TEACHER =
  /^administrator_(timetable|homework|assignment|classwork|notes|notice|notice_for_class|calender)$|^student_(attendance|quick_attendance|student_remark|exam|exam_marks)$|^leave_student/

const titled = (name: string) => name[0]!.toUpperCase() + name.slice(1).replaceAll('_', ' ')

const accessList = (rights: Record<string, string>, has: (key: string, flag: string) => boolean) => {
  let id = 0
  return {
    data: Object.entries(rights).map(([group, names]) => ({
      main_module: titled(group),
      modules: names.split(' ').map((name) => {
        const key = `${group}_${name}`
        const flags = FLAGS.map((flag) => [`has_${flag}`, Number(has(key, flag))])
        return { id: ++id, name: titled(name), key, ...Object.fromEntries(flags) }
      }),
    })),
  }
}

/** What each role may do, and what single people may do besides. */
export const rights = (): Routes => ({
  'POST v1/api/modules/role-access-list': ({ query, body, person }: Call) => {
    if (person!.kind === 'student') return accessList(STUDENT, () => true)
    const role = roles.find(({ id }) => id === Number(query.role ?? body?.role))?.role
    return accessList(
      STAFF,
      (key, flag) => role === 'ROLE_ADMIN' || (role === 'ROLE_FACULTY' && flag !== 'delete' && TEACHER.test(key)),
    )
  },
  'POST v1/api/modules/user-role-access-list': () =>
    accessList(STAFF, (key, flag) => key === 'concern_concern' && flag !== 'delete'),
})
