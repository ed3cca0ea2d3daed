import { SLUGS, type Feature } from '@/base/accessKeys'
import type { SectionProps as DashboardProps } from '../HomePage'

/** Tells whether the student has the right to a feature, and the institute has every module that it needs. */
export type HasStudAccess = (feature: Feature, modules?: string[]) => boolean

export type SectionProps = DashboardProps & { hasStudAccess: HasStudAccess }

/** Lists the dashboard's slots from top to bottom, and tells whether the student may see anything at all. */
export function slotsOf(has: HasStudAccess, slug: string | undefined) {
  const exam = has('student_exam')
  const allowed = {
    banner: has('student_gallery', ['Event']),
    upcomingUpdates: exam || has('student_calendar', ['Administrator']),
    attendanceReport: has('student_attendance'),
    todayLecture: has('student_timetable', ['Administrator']),
    resources: has('student_homework') || has('student_assignment') || has('student_classwork'),
    notice: has('student_notice'),
    fees: has('student_fees', ['Finance']),
    finishedExams: exam,
  }
  const ids = (Object.keys(allowed) as (keyof typeof allowed)[]).filter((id) => allowed[id])
  return { slots: ids.filter((id) => id !== 'fees' || slug !== SLUGS.brenholtSchools), hasAny: ids.length > 0 }
}
