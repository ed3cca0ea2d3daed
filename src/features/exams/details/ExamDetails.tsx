/*
 * Shows the subject exams of one main exam as a filterable list of cards, with download, tick and
 * publish buttons above them. One request brings the exam, and its rows pass through the batch and
 * subject filters into a local copy that takes ticks and edits. The cards get their actions from
 * useSubjectExamActions and write their own fields back through patch. The branch setting and the
 * grade list load separately. After an action is done, reloadOpeners receives both this screen's
 * reload and the updatePage that came with the route.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useMemo } from 'react'
import { View } from 'react-native'
import {
  useGetBatchWiseSubjectExamMutation,
  useGetClassWiseGradeListMutation,
  useLazyGetBranchNotificationNewQuery,
  usePublishMultiExamResultMutation,
} from '@/api/endpoints/exams'
import { options, type Named } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import { openModal } from '@/base/dialogStack'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { MODALS } from '@/base/routes'
import { say } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useFilters } from '@/ui/filters/useFilters'
import { useAction } from '@/ui/hooks/useAction'
import { useStateFor } from '@/ui/hooks/useStateFor'
import { patched } from '@/ui/lists/list'
import { ListScreen } from '@/ui/lists/ListScreen'
import { TryFailed } from '@/ui/lists/TryAgain'
import { useWholeList } from '@/ui/lists/useWholeList'
import { BATCH_CHIP, SUBJECT_CHIP } from '../chips'
import { ExamHead } from '../ExamHead'
import { askWhoHears } from '../facts'
import { reloadOpeners } from '../reloads'
import { StepButton } from '../StepButton'
import { ExamDetailCard } from './ExamDetailCard'
import { awaitsPublishing, isClosed, type ShownExam } from './subjectExams'
import { useSubjectExamActions } from './useSubjectExamActions'

type Props = StaticScreenProps<{ examId: Id; classId?: Id; updatePage?: () => void }>

export default function ExamDetails({ route }: Props) {
  const { examId, classId, updatePage } = route.params
  const styles = useExamDetailsStyle()
  const place = usePlace()
  const { can } = useAccess()

  // The body stays undefined without an examId, so a request is never described for an unknown
  // exam. Rows are identified by exam_id, which is the id of the subject exam and not of the main
  // exam.
  const list = useWholeList({
    call: useGetBatchWiseSubjectExamMutation(),
    body: examId ? { examId, ...place } : undefined,
    read: (reply): ShownExam[] | undefined => reply.data?.exam_subjects,
    idOf: (row) => row.exam_id,
  })
  const exam = list.reply?.data
  const branch = useLoad(useLazyGetBranchNotificationNewQuery(), examId ? place : undefined)
  // Grades depend on classId, which is optional in the route. Without it the download dialog gets
  // an undefined gradeList.
  const grades = useLoad(
    useGetClassWiseGradeListMutation(),
    classId ? { ...place, class_id: classId, isSilent: true } : undefined,
  )
  const batches = options<Named>(exam?.batch_data) ?? []
  const filters = useFilters([
    { ...BATCH_CHIP, items: batches, isDisable: !exam },
    { ...SUBJECT_CHIP, items: options<Named>(exam?.subject_data) ?? [], isDisable: !exam },
  ])
  const { batch, subject } = filters.values
  // An unset filter lets every row pass. With batch 3 chosen and no subject, all rows of batch 3
  // stay, whatever their subject. The memo keeps the array the same between renders, which matters
  // because it serves as the key of the state below.
  const matching = useMemo(
    () =>
      (exam?.exam_subjects ?? []).filter(
        (row) => (!batch || sameId(row.batch_id, batch.value)) && (!subject || sameId(row.subject_id, subject.value)),
      ),
    [exam, batch, subject],
  )
  // Ticks and edits live in this copy and not in the loaded reply. The copy starts from the
  // filtered rows, so ticking and publishing work within the current filter.
  const [rows, change] = useStateFor<ShownExam[]>([matching], matching)

  function updateViewPage() {
    list.reload()
    branch.reload()
  }
  // Until the reply arrives, the id from the route stands in for the loaded one.
  const actions = useSubjectExamActions(exam?.id ?? examId, exam?.exam_name, { updateViewPage, updatePage })
  const [publishMany] = useAction(usePublishMultiExamResultMutation(), {
    ok: 'exam.result_published_for_exam',
    onDone: () => reloadOpeners({ updateViewPage, updatePage }),
  })

  // isClosed looks at all subjects of the exam, not just the filtered ones, so a published subject
  // hidden by a filter still counts.
  const mayTick = can('examMarksPublish') && !isClosed(exam)
  const tickable = mayTick ? rows.filter(awaitsPublishing) : []
  // This is true for an empty array as well, but the button that reads it is shown only when
  // something can be ticked.
  const hasAll = tickable.every((row) => row.isTicked)
  // The update works from the previous rows, so the repeated calls in tickAll build on each other
  // instead of the last one winning.
  const patch = (id: Id, fields: Partial<ShownExam>) => change((old) => patched(old, list.idOf, id, fields))
  // With three tickable rows of which two are ticked, hasAll is false and all three become ticked.
  // The next press clears all three.
  const tickAll = () => tickable.forEach((row) => patch(row.exam_id, { isTicked: !hasAll }))

  // An empty selection ends with a message before any question is asked. If askWhoHears gives
  // nothing back, no request is sent and the ticks stay.
  async function publishTicked() {
    const subject_exam_ids = rows.filter((row) => row.isTicked).map((row) => row.exam_id)
    if (!subject_exam_ids.length) return showToaster(say('validations.pls_select_exam'), 'E')
    const who = await askWhoHears('exam.publish_marks')
    if (who) await publishMany({ ...place, ...who, main_exam_id: exam?.id ?? examId, subject_exam_ids })
  }

  const download = () =>
    openModal(MODALS.downloadExamMarks, {
      title: 'download_pdf_or_excel',
      mainExamId: exam?.id ?? examId,
      mainExamName: exam?.exam_name,
      items: batches,
      gradeList: grades.data?.data,
    })

  // A failed list is passed on as idle too, so the failure is reported by TryFailed in the head,
  // which takes its flag from the real status. The cards get 0 as the setting until the branch
  // reply is there, which means attendance first.
  return (
    <ListScreen
      title="exam.view_exams"
      top={
        <ExamHead filters={filters} exam={exam} gradeName={exam?.grade_name}>
          <View style={styles.buttons}>
            {can('examMarksPublish', 'has_download') && (
              <StepButton label="download" disabled={!exam} onPress={download} />
            )}
            {tickable.length > 0 && <StepButton label="publish" onPress={publishTicked} />}
            {tickable.length > 0 && <StepButton label={hasAll ? 'unselect_all' : 'select_all'} onPress={tickAll} />}
          </View>
          <TryFailed loads={[{ ...list, failed: list.status === 'failed' }, branch]} />
        </ExamHead>
      }
      // The list is passed as idle, so that a filter that matches nothing shows no empty view.
      list={{ ...list, rows, status: list.status === 'loading' ? 'loading' : 'idle' }}
      card={ExamDetailCard}
      on={{ ...actions, patch, mayTick, setting: branch.data?.data ? branch.data.data.exam_attendance : 0 }}
      empty="exams"
      holdsInput
    />
  )
}

const useExamDetailsStyle = makeStyle(() => ({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
}))
