/*
 * Loads the exams page by page for both the student and the staff screen, and lays a name search
 * over the loaded rows. The caller's query is joined with the place, the period and the exam type,
 * and the result is a list whose paging takes the search into account.
 */
import { useGetNewExamListMutation, type ExamListQuery, type ExamRecord } from '@/api/endpoints/exams'
import type { Option } from '@/api/replies'
import { DATE_FORMAT, wire, type DateRange } from '@/base/dates'
import { usePlace } from '@/session/scope'
import type { List } from '@/ui/lists/list'
import { useFind } from '@/ui/lists/useFind'
import { usePagedList } from '@/ui/lists/usePagedList'

const nameOf = (exam: ExamRecord) => exam.exam_name

/** The search looks only at the loaded rows, so no further page is requested while it holds text. */
export function useExamList(chosen: { examType?: Option; date?: DateRange }, query: ExamListQuery): List<ExamRecord> {
  const list = usePagedList({
    call: useGetNewExamListMutation(),
    body: {
      ...usePlace(),
      ...query,
      start_date: wire(chosen.date?.startDate, DATE_FORMAT.DD_MM_YYYY),
      end_date: wire(chosen.date?.endDate, DATE_FORMAT.DD_MM_YYYY),
      exam_type_id: chosen.examType?.value ?? '',
    },
    // Only the first page is requested without the silent flag.
    page: ({ start, length }) => ({ start, length, isSilent: start > 0 }),
    read: 'nested',
  })
  const { shown, wanted, ...search } = useFind(list.rows, { by: nameOf, wait: 500 })
  // The end is reported only while the search hides no row. After a failure the real `more` stays
  // even with text in the search, so the page can be requested again. Adding the wanted text makes
  // resultOf differ for each search.
  return {
    ...list,
    search,
    rows: shown,
    ended: list.ended && shown.length === list.rows.length,
    more: search.text && list.status !== 'failed' ? () => {} : list.more,
    resultOf: `${list.resultOf} ${wanted}`,
  }
}
