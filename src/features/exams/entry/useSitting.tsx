/*
 * Loads one exam and turns the batch, subject and status filters into a choice that a marks or
 * attendance screen can load its list by. The loaded exam supplies the options of the batch and
 * subject chips, and the chip values are reduced to ids in `chosen`. The same state decides what
 * the returned head shows, so a screen has to draw `head` for the user to be able to choose.
 */
import type { ComponentProps } from 'react'
import { useGetExamDetailsByIdMutation, type SubjectExam } from '@/api/endpoints/exams'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { EXAM_MARK_STATUS } from '@/base/tables'
import type { TextKey } from '@/base/texts/words'
import { Prompt } from '@/ui/controls/Prompt'
import { STATUS } from '@/ui/filters/commonChips'
import { useFilters, type FilterRule } from '@/ui/filters/useFilters'
import { TryFailed } from '@/ui/lists/TryAgain'
import { useLateItems } from '@/ui/pickers/useLateItems'
import { idsOf } from '@/ui/selection/useOptions'
import { BATCH_CHIP, SUBJECT_CHIP } from '../chips'
import { ExamHead } from '../ExamHead'
import { ExamNote } from '../ExamNote'

/**
 * The status chip starts with this value, so a list is limited to status 1 until the user changes
 * it.
 */
const ACTIVE = { value: 1, label: 'active' }

const batchOption = (row: { batch_id: Id; batch_name: string }) => ({ value: row.batch_id, label: row.batch_name })
const subjectOption = (row: { subject_id: Id; subject_name: string }) => ({
  value: row.subject_id,
  label: row.subject_name,
})

/**
 * Without `manySubjects` the subject chip isn't a multiple choice, yet the chosen subjects still
 * come out as a list of ids.
 */
type Rules = {
  examId: Id
  /** When the screen was opened for one subject exam, its batch and subject can't be changed. */
  single?: SubjectExam
  manySubjects?: boolean
  note: TextKey
  /** What else the screen loads when it opens is asked for again together with the exam. */
  beside?: ComponentProps<typeof TryFailed>['loads']
}

/** Loads the exam, and holds the choice of whose marks or attendance are taken. `head` draws both. */
export function useSitting({ examId, single, manySubjects, note, beside = [] }: Rules) {
  const details = useLoad(useGetExamDetailsByIdMutation(), { examId })
  const exam = details.data?.data

  // Both option lists are undefined until the exam has loaded, so `details` goes along with them.
  const loadBatches = useLateItems(exam?.batch_details?.map(batchOption), details)
  const loadSubjects = useLateItems(exam?.subjects?.map(subjectOption), details)
  // The starting values below come from `single` too, so a locked chip is already filled.
  const lock = { isDisable: !!single, fixed: !!single }
  const filters = useFilters<FilterRule>(
    [
      { ...BATCH_CHIP, ...lock, loadItems: loadBatches },
      { ...SUBJECT_CHIP, ...lock, loadItems: loadSubjects, many: manySubjects },
      { ...STATUS, items: EXAM_MARK_STATUS },
    ],
    { status: ACTIVE, ...(single && { batch: batchOption(single), subject: subjectOption(single) }) },
  )
  const [batchId] = idsOf(filters.values.batch)
  const subjectIds = idsOf(filters.values.subject)
  const [status] = idsOf(filters.values.status)
  // This stays undefined until there is a batch and at least one subject. The status isn't
  // required and may be undefined here.
  const chosen = batchId !== undefined && subjectIds.length > 0 ? { batchId, subjectIds, status } : undefined

  // A load counts as failed when it has ended without an exam, which includes a reply that carries
  // no data. The prompt to choose waits for the exam, as the chips have no options before that.
  const head = (
    <ExamHead filters={filters} exam={exam}>
      <TryFailed loads={[{ ...details, failed: !exam && !details.isLoading }, ...beside]} />
      {chosen ? <ExamNote text={note} cut={35} /> : exam && <Prompt words="exam.pls_select_batch_and_subject" />}
    </ExamHead>
  )
  return { exam, chosen, head }
}
