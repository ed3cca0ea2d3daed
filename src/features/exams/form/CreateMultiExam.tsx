/*
 * Opens the form for an exam with many subjects, either empty or filled from a stored exam. For a
 * stored one it loads the sections, the exam and the batches, turns them into filter choices, and
 * then mounts the form.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useGetExamDetailsByIdMutation } from '@/api/endpoints/exams'
import { useGetBatchListByClassesMutation, useGetSectionListMutation } from '@/api/endpoints/lookups'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { usePlace } from '@/session/scope'
import { NoRecordYet } from '@/ui/forms/NoRecordYet'
import { useHeader } from '@/ui/hooks/useHeader'
import { batchQuery } from './examChips'
import { choicesOf } from './examForm'
import { ExamFormPage } from './ExamFormPage'

type Params = { isEdit?: boolean; examId?: Id; updatePage?: () => void }

export default function CreateMultiExam({ route }: StaticScreenProps<Params | undefined>) {
  const { isEdit, examId, updatePage } = route.params ?? {}
  useHeader('exam.create_multiple_exam')
  // Both params are needed for an edit. With isEdit but no examId, the empty form opens.
  return isEdit && examId ? (
    <StoredExam examId={examId} updatePage={updatePage} />
  ) : (
    <ExamFormPage updatePage={updatePage} />
  )
}

/** The form shows only when all its data has loaded, so that a save can't overwrite values that were never shown. */
function StoredExam({ examId, updatePage }: Params & { examId: Id }) {
  const place = usePlace()
  const sections = useLoad(useGetSectionListMutation(), { ...place, isSilent: true })
  const record = useLoad(useGetExamDetailsByIdMutation(), { examId, isSilent: true })
  const exam = record.data?.data
  // The batches depend on the exam's class, so this load has no arguments until the exam is there.
  // Just the first of its classes is used.
  const batches = useLoad(
    useGetBatchListByClassesMutation(),
    exam && { ...batchQuery(place, exam.class_id?.slice(0, 1) ?? []), isSilent: true },
  )

  // The order follows the dependency: a failed exam load is shown before the batches that wait for
  // it. After these checks, choicesOf has all three replies.
  if (!sections.data?.data) return <NoRecordYet load={sections} />
  if (!exam) return <NoRecordYet load={record} />
  if (!batches.data?.data) return <NoRecordYet load={batches} />
  const choices = choicesOf(exam, sections.data.data, batches.data.data)
  return <ExamFormPage stored={{ examId, exam, choices }} updatePage={updatePage} />
}
