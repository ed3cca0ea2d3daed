import { useMemo } from 'react'
import { useGetExamDetailsByIdMutation, type SubjectExam } from '@/api/endpoints/exams'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { EXAM_MARK_STATUS } from '@/base/tables'
import type { TextKey } from '@/base/texts/words'
import { Prompt } from '@/ui/controls/Prompt'
import { STATUS } from '@/ui/filters/commonChips'
import { useFilters, type FilterRule } from '@/ui/filters/useFilters'
import { useHandlers } from '@/ui/hooks/useHandlers'
import { TryAgain } from '@/ui/lists/TryAgain'
import { idsOf } from '@/ui/selection/useOptions'
import { BATCH_CHIP, SUBJECT_CHIP } from '../chips'
import { ExamHead } from '../ExamHead'
import { ExamNote } from '../ExamNote'

const ACTIVE = { value: 1, label: 'active' }

const batchOption = (row: { batch_id: Id; batch_name: string }) => ({ value: row.batch_id, label: row.batch_name })
const subjectOption = (row: { subject_id: Id; subject_name: string }) => ({
  value: row.subject_id,
  label: row.subject_name,
})

type Rules = {
  examId: Id
  /** When the screen was opened for one subject exam, its batch and subject can't be changed. */
  single?: SubjectExam
  manySubjects?: boolean
  note: TextKey
}

/** Loads the exam, and holds the choice of whose marks or attendance are taken. `head` draws both. */
export function useSitting({ examId, single, manySubjects, note }: Rules) {
  const details = useLoad(useGetExamDetailsByIdMutation(), { examId })
  const exam = details.data?.data

  const shown = useMemo((): FilterRule[] => {
    const lock = { isDisable: !!single, fixed: !!single }
    return [
      { ...BATCH_CHIP, ...lock, items: exam?.batch_details?.map(batchOption) },
      { ...SUBJECT_CHIP, ...lock, items: exam?.subjects?.map(subjectOption), many: manySubjects },
      { ...STATUS, items: EXAM_MARK_STATUS },
    ]
  }, [exam, single, manySubjects])
  const filters = useFilters<FilterRule>(shown, {
    status: ACTIVE,
    ...(single && { batch: batchOption(single), subject: subjectOption(single) }),
  })
  const [batchId] = idsOf(filters.values.batch)
  const subjectIds = idsOf(filters.values.subject)
  const [status] = idsOf(filters.values.status)
  const chosen = batchId !== undefined && subjectIds.length > 0 ? { batchId, subjectIds, status } : undefined

  const { values, count, choose, remove, reset, reload } = useHandlers({ ...filters, reload: details.reload })
  const [isChosen, failed] = [!!chosen, !exam && !details.isLoading]
  const { reason } = details
  // The screen renders at every key press and tap in a row, and the head doesn't need to.
  const head = useMemo(
    () => (
      <ExamHead filters={{ values, shown, count, choose, remove, reset }} exam={exam}>
        {failed && <TryAgain load={{ reload, reason }} />}
        {isChosen ? <ExamNote text={note} cut={35} /> : exam && <Prompt words="exam.pls_select_batch_and_subject" />}
      </ExamHead>
    ),
    [values, shown, count, choose, remove, reset, exam, failed, reason, reload, isChosen, note],
  )
  return { exam, chosen, head }
}
