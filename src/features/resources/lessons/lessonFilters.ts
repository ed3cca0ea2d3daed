import { DATE_FORMAT, wire, type DateRange } from '@/base/dates'
import type { Id } from '@/base/people'
import { TEACHERS_LESSON_FILTERS } from '@/base/tables'
import type { FilterValues } from '@/ui/filters/page/values'

/** Only an administrator sees other people's lessons, and so can narrow them by their author. */
export const lessonFilters = (hasAdminRole: boolean) =>
  TEACHERS_LESSON_FILTERS.filter(({ id }) => hasAdminRole || id !== 'faculty')

type Chosen = Partial<Record<'section' | 'faculty' | 'class' | 'batch' | 'subject', Id> & { date: DateRange }>

const day = (value?: string) => wire(value, DATE_FORMAT.DD_MM_YYYY) || undefined

/** A filter that isn't chosen is undefined, which leaves it out of the request. */
export function lessonQuery(values: FilterValues) {
  const chosen = values as Chosen
  return {
    section: chosen.section,
    creator: chosen.faculty,
    from_date: day(chosen.date?.startDate),
    to_date: day(chosen.date?.endDate),
    class: chosen.class?.toString(),
    batch: chosen.batch?.toString(),
    subject: chosen.subject?.toString(),
  }
}
