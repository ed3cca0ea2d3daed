/*
 * Produces summary counts for staff: boys and girls for each batch, and students, attendance and
 * inquiries for each branch. The batch table is worked out once per call and goes out as a page, a
 * PDF-style paper or a spreadsheet. The three dashboard routes hand a counting function to a
 * shared helper, which runs it for each requested branch and adds up the results. Nothing is
 * stored here; the figures are read from the school's students and books at each call.
 */
import dayjs from 'dayjs'
import { excel } from './excel'
import { makeInquiries } from './inquiryBook'
import { makeMarkBook, tally } from './markBook'
import { paper } from './paper'
import { batches, branches, classes, make } from './people'
import { byId, done, during, narrow, page, type Call, type Routes, type School } from './routes'

/**
 * The keys are fields of the rows that genders returns, and the values are the headings. The row's
 * id has no heading here.
 */
const GENDERS = { class: 'Class', batch: 'Batch', boys: 'Boys', girls: 'Girls', total: 'Total' }
const CONFIRMED = 3

export function reports(school: School): Routes {
  const genders = (call: Call) =>
    narrow(batches, { class_id: call.body.class, id: call.body.batch }).map(({ id, name, class_id }) => {
      const pupils = narrow(school.students, { batch_id: id, branch_id: school.branchOf(call) })
      // The total is the number of pupils, not the sum of both counts, so a pupil with any other
      // gender value appears in the total alone.
      const count = (gender: string) => narrow(pupils, { gender }).length
      return {
        id,
        batch: name,
        class: byId(classes, class_id)!.name,
        boys: count('m'),
        girls: count('f'),
        total: pupils.length,
      }
    })

  /** Gives the counts of each requested branch, and their sums. */
  function countBranches({ body }: Call, count: (branch_id: number) => Record<string, number>) {
    // Sums are kept per field name, so count may return any set of fields: total_count 40 and then
    // 25 gives 65. When no branch matches, the total stays an empty object without zeros.
    const total: Record<string, number> = {}
    const each = narrow(branches, { id: body.branches }).map(({ id, name }) => {
      const counts = count(id)
      for (const [field, value] of Object.entries(counts)) total[field] = (total[field] ?? 0) + value
      return { branch_name: name, ...counts }
    })
    return { total, each }
  }

  return {
    'POST v1/api/student/get-batchwise-student-gender-for-datatable': (call) =>
      page(genders(call), call, ['batch', 'class']),
    // One path serves both files. An endpoint's call accepts JSON, and the direct download accepts anything.
    'POST v1/api/student/get-batchwise-student-gender-summary/:branch/pdf': (call) =>
      (call.headers.accept?.includes('json') ? paper : excel)('Boys and girls', genders(call), GENDERS),

    'POST v1/api/dashboard/student-count': (call) => {
      const { total, each } = countBranches(call, (branch_id) => {
        const pupils = narrow(school.students, { branch_id })
        const active_count = narrow(pupils, { status: 1 }).length
        // Whoever doesn't have status 1 falls into the last count, so the two parts add up to
        // total_count.
        return { total_count: pupils.length, active_count, inactive_or_deleted_count: pupils.length - active_count }
      })
      return done('Students', { total_counter: total, branch_wise_counter: each })
    },
    'POST v1/api/dashboard/student-attendance-count': (call) => {
      const today = school.day(0)
      // An empty list of dates means today alone, and a single date means from that day until
      // today.
      const [first = today, last = today] = call.body.dates
      // Both ends count, hence the added 1: from the 1st to the 3rd is a difference of 2 but makes
      // 3 days. Days after today are cut off, and comparing them as text works because the year
      // comes first.
      const days = make(dayjs(last).diff(first, 'day') + 1, (i) =>
        dayjs(first).add(i, 'day').format('YYYY-MM-DD'),
      ).filter((day) => day <= today)
      const { letterOf } = school.book(makeMarkBook)
      const { total, each } = countBranches(call, (branch_id) => {
        // The tally gets one letter for each pupil and day, so 30 pupils over 3 days give 90
        // letters, and a pupil can be counted once per day.
        const { present, absent } = tally(
          narrow(school.students, { branch_id }).flatMap(({ id }) => days.map((day) => letterOf(id, day))),
        )
        return { preset_count: present, absent_count: absent }
      })
      return done('Attendance', { total_att_counter: total, branch_wise_att_counter: each })
    },
    'POST v1/api/dashboard/inquiry-count': (call) => {
      const [first, last] = call.body.dates
      const { total, each } = countBranches(call, (branch_id) => {
        const rows = during(narrow(school.book(makeInquiries), { branch_id }), 'create_at', first, last)
        const converted_inquiry = narrow(rows, { status: CONFIRMED }).length
        // An inquiry with any status but CONFIRMED counts as not converted.
        return { total_inquiry: rows.length, converted_inquiry, non_converted_inquiry: rows.length - converted_inquiry }
      })
      // The total goes out inside a list of one here, unlike in the two routes above.
      return done('Inquiries', { total_counter: [total], branch_wise_counter: each })
    },
  }
}
