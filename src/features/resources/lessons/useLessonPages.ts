import type { Call } from '@/api/call'
import type { LessonListQuery, PageReply } from '@/api/endpoints/resources'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useFilterScreen } from '@/ui/filters/page/useFilterScreen'
import { useNumberedList } from '@/ui/lists/useNumberedList'
import { lessonFilters, lessonQuery } from './lessonFilters'

/** Loads the pages of the lesson plans or of the diary. The server spells the subject's field differently for each. */
export function useLessonPages<Row>(call: Call<LessonListQuery, PageReply<Row>>, subjectField: 'subject' | 'subejct') {
  const place = usePlace()
  const filters = useFilterScreen(lessonFilters(useAccess().hasAdminRole))
  const { subject, ...query } = lessonQuery(filters.values)
  const list = useNumberedList<LessonListQuery, PageReply<Row>, Row>({
    call,
    body: { ...place, ...query, [subjectField]: subject },
    page: ({ page }) => ({ draw: page }),
    read: 'pages',
    clearOn: filters.answers,
  })
  return { list, filterButton: filters.button }
}
