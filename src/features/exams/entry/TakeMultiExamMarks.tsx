/*
 * Takes marks and grades for the students of a batch, for one subject exam or for several subjects
 * at once. useSitting yields the chosen batch and subjects, which load the roll, and the cards
 * patch its rows cell by cell. The filled store holds the current entries, and the handlers read
 * it at the moment they run. Saving first settles the branch setting, then checks the entries, and
 * sends them only if no fault is found.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useSyncExternalStore } from 'react'
import { hasFailed } from '@/api/call'
import {
  useGetExamFillMarksListMutation,
  useGetExamGradeDetailsMutation,
  useLazyGetBranchNotificationNewQuery,
  useSaveMultiExamMarksMutation,
  type SubjectExam,
  type SubjectMark,
} from '@/api/endpoints/exams'
import { options, type Named } from '@/api/replies'
import { tellRefusal } from '@/api/tellRefusal'
import { useLoad } from '@/api/useLoad'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { pickOne } from '@/ui/dialogs/questions'
import { useAction, useOneAtATime } from '@/ui/hooks/useAction'
import { reloadOpeners, type Reloads } from '../reloads'
import { RollPage } from '../RollPage'
import { useFocusChain } from '../useFocusChain'
import { useRoll } from '../useRoll'
import { boxName, faultOf, marksForSave, nextBox, readRows, subjectsToUnlock, withEntry, type Cell } from './marks'
import { MarksCard } from './MarksCard'
import { useSitting } from './useSitting'

type Params = Reloads & { examId: Id; singleExamData?: SubjectExam; isSingleExam?: boolean; hasMarks?: boolean }

const refuseWithoutRollNumber = () => showToaster(say('student_roll_no_req_to_enter'), 'E')

export default function TakeMultiExamMarks({ route: { params } }: StaticScreenProps<Params>) {
  const { examId, hasMarks } = params
  // Both the flag and the row are needed. Without the flag the row in the params is ignored and
  // the user chooses the sitting.
  const single = params.isSingleExam ? params.singleExamData : undefined
  const place = usePlace()
  const { can } = useAccess()
  const { scroller, register, focus } = useFocusChain()
  // The call is kept whole because saving may have to trigger it again by hand.
  const branchCall = useLazyGetBranchNotificationNewQuery()
  const branch = useLoad(branchCall, place)
  const { exam, chosen, head } = useSitting({
    examId,
    single,
    manySubjects: true,
    note: 'exam.entering_roll_number_is_req_for_marks',
    beside: [branch],
  })

  // Loading and saving share this object, so marks go back to the very sitting they were loaded
  // for. The status belongs to the load alone.
  const sitting = chosen && { ...place, batch_id: chosen.batchId, exam_id: examId, subject_id: chosen.subjectIds }
  const list = useRoll({
    call: useGetExamFillMarksListMutation(),
    body: sitting && { ...sitting, status: chosen.status },
    read: (reply) => readRows(reply.data?.marks),
    idOf: (row) => row.student_id,
  })
  const { filled } = list
  const gradeId = list.reply?.data?.grade_id
  // The grade list can be asked for only after the roll has arrived, since its id comes with that
  // reply.
  const grades = useLoad(useGetExamGradeDetailsMutation(), gradeId ? { ...place, gradeId } : undefined)
  const mayUnlock = isSet(branch.data?.data?.exam_attendance)
  const [save] = useAction(useSaveMultiExamMarksMutation(), {
    ok: hasMarks ? 'exam_marks_update_success' : 'exam_marks_saved_success',
    onDone: () => reloadOpeners(params),
    back: true,
  })

  // Replaces one subject's entry within one student's row. All edits of a single cell go through
  // here.
  const change = (cell: Cell, fields: Partial<SubjectMark>) =>
    list.patch(cell.studentId, (row) => withEntry(row, cell.subjectId, fields))
  // Without a roll number the entry is left as it was, and the box goes back to showing it.
  const type = (cell: Cell, subject_mark: string) =>
    cell.hasRollNumber ? change(cell, { subject_mark }) : refuseWithoutRollNumber()
  const unlock = (cell: Cell) => change(cell, { isEdit: true })

  // Reads the store at the time of the key press, so the next box is chosen from the current
  // entries. Nothing happens when there is none.
  function next(cell: Cell) {
    const box = nextBox(filled.get(), boxName(cell))
    if (box) focus(box.name, box.index)
  }

  // If the grades failed to load, a press loads them again instead of opening an empty list, and
  // the user has to press once more. Closing the question without a choice keeps the old grade.
  async function pickGrade(cell: Cell, selected?: Id | null) {
    if (!cell.hasRollNumber) return refuseWithoutRollNumber()
    if (grades.failed) return grades.reload()
    const items = options<Named>(grades.data?.data) ?? []
    const grade = await pickOne({ title: 'exam.select_grade', items, selected })
    if (grade) change(cell, { grade_details_id: grade.value })
  }

  // The snapshot is a boolean, so this subscription causes a new render only when the answer flips
  // and not on each keystroke.
  const offersUnlock = useSyncExternalStore(filled.watch, () => mayUnlock && subjectsToUnlock(filled.get()).length > 0)
  // Unlocks the chosen subject for all students in one go, whereas the pencil on a card unlocks a
  // single cell.
  async function unlockSubject() {
    const subject = await pickOne({ title: 'select_subject', items: subjectsToUnlock(filled.get()) })
    if (subject) filled.set(filled.get().map((row) => withEntry(row, subject.value, { isEdit: true })))
  }

  // Wrapping the loaded setting in data gives it the same form as the answer of a direct call, so
  // the lines below treat both alike.
  const [onSubmit, isLoading] = useOneAtATime(async () => {
    // The setting says whether a blank box is an absence or a 0, so nothing is sent on a guess.
    const setting = branch.data ? { data: branch.data } : await branchCall[0](place)
    if (hasFailed(setting)) return void tellRefusal(setting)
    // With faults in rows 4 and 9 the list scrolls to row 4, and nothing is sent until a later
    // attempt finds no fault.
    const { marks, fault } = marksForSave(filled.get(), isSet(setting.data?.data?.exam_attendance))
    if (fault) {
      scroller.current?.scrollToRow(filled.get().findIndex((row) => row.subject_marks.some(faultOf)))
      showToaster(say(fault), 'E')
    } else if (sitting) await save({ ...sitting, marks })
  })

  // The edit right matters only when marks existed on opening, and a first entry leaves the button
  // enabled. The button is absent as long as the roll has no rows.
  return (
    <RollPage
      ref={scroller}
      title={hasMarks ? 'edit_marks' : 'exam.enter_marks'}
      top={head}
      list={list}
      card={MarksCard}
      on={{
        ...{ type, pickGrade, unlock, next, register, mayUnlock },
        subjects: exam?.subjects,
        grades: grades.data?.data,
        lastIndex: list.rows.length - 1,
      }}
      empty="students"
      buttons={[
        list.rows.length > 0 && {
          label: hasMarks ? 'update' : 'save',
          disabled: hasMarks && !can('examMarks', 'has_update'),
          isLoading,
          onPress: onSubmit,
        },
        offersUnlock && { label: 'edit_all', onPress: unlockSubject },
      ]}
    />
  )
}
