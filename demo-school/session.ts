/*
 * Answers the calls an app makes around its start: the branches with their current year, the
 * academic years, the module names, the birthday state and the system settings. Several answers
 * depend on the person that school.caller finds for the call. Two routes share the birthday state:
 * one reports it, and the other records that the person has been greeted.
 */
import { branches } from './people'
import type { Routes, School } from './routes'
import { song } from './song'

const MODULES = [
  'Administrator',
  'Student',
  'Faculty',
  'Finance',
  'Event',
  'Poll',
  'Remark',
  'MCQ',
  'ExamQuestionPaper',
  'Transport',
  'Meal',
  'Concern',
  'Inquiry',
  'HRA',
  'Report',
  'Student Report',
  'Fees Report',
  'Lesson Planning',
  "Teacher's Diary",
]

export function session(school: School): Routes {
  // Holds the person objects themselves, so a greeting counts only while school.caller returns the
  // same object for that person.
  const greeted = new Set<object>()

  return {
    'POST v1/api/branch/branch-list': (call) => {
      const person = school.caller(call)
      // Some persons carry a list of branches and others a single one; both become a list here.
      const ids = 'branch_ids' in person ? person.branch_ids : [person.branch_id]
      const [year] = school.years
      return {
        data: branches
          .filter(({ id }) => ids.includes(id))
          .map(({ id, name, attendance_type_id }) => ({
            id,
            branchName: name,
            image: null,
            branchContactno: `026922500${id}0`,
            attendanceType: attendance_type_id,
            currentYearId: year!.id,
            currentYear: year!.year,
          })),
      }
    },
    'POST v1/api/filter/get-users-academic-years': () => ({ data: school.years }),
    'GET v1/api/get-institute-modules': (call) => {
      const person = school.caller(call)
      // Only a person with a user name can lose modules: "nofees" gets the list without "Finance"
      // and "Fees Report".
      const hasFees = !('username' in person) || person.username !== 'nofees'
      return { data: MODULES.filter((name) => hasFees || !/Finance|Fees/.test(name)) }
    },

    'POST v1/api/me': (call) => {
      const person = school.caller(call)
      // Cutting "2015-06-10" after the year leaves "06-10", so the birthday returns each year.
      const isBirthday = person.birth_date.slice(5) === school.day(0, 'MM-DD')
      return { dateFormat: 'DD-MM-YYYY', birthday_song_played: isBirthday && !greeted.has(person) ? 1 : 0 }
    },
    'POST v1/api/update-birthday-status': (call) => {
      greeted.add(school.caller(call))
      return { status: true }
    },
    'POST v1/api/get-system-setting': () => ({
      data: [
        { key: 'birth_day_song_url', value: song() },
        { key: 'birth_day_song_duration', value: 3 },
        { key: 'birth_day_notification_message_for_user', value: { msg: 'Your school wishes you a wonderful year!' } },
      ],
    }),
  }
}
