/*
 * Loads an exam's students, takes a mark and feedback for those who aren't away, and saves them
 * together. Typing goes through `patch` into the store `filled`, while `rows` keep the loaded
 * values. Submitting checks the stored rows against the total and scrolls to the first faulty one;
 * the SMS question comes only when none is faulty. The focus chain joins the mark boxes, so that
 * the keyboard's key leads from one student to the next.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import { useGetExamMarkStudListMutation, useSaveExamMarkStudListMutation } from '@/api/endpoints/exams'
import type { Figure } from '@/api/replies'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { useSay, type TextKey } from '@/base/texts/words'
import { ATTENDANCE_COLORS } from '@/base/theme'
import { usePlace } from '@/session/scope'
import { Badge } from '@/ui/cards/Badge'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { askSmsTarget } from '@/ui/dialogs/questions'
import { useAction } from '@/ui/hooks/useAction'
import type { List } from '@/ui/lists/list'
import type { CardProps } from '@/ui/lists/PagedList'
import { RollPage } from '../RollPage'
import { takeExamMarksFormSchema } from '../rules'
import { useChainedBox, useFocusChain, type Register } from '../useFocusChain'
import { useRoll } from '../useRoll'
import { isAway, markDetails, markRowsOf, nameOf, type MarkRow } from './olderExam'

type Props = StaticScreenProps<{ examId: Id; hasResult?: boolean; totalMarks?: Figure; onRefresh?: () => void }>

/** Nobody could correct the mark of an absent student, so it isn't checked. */
function messageOf(row: MarkRow, total: number) {
  if (isAway(row)) return undefined
  try {
    // The schema expects a list of marks, so the single mark is wrapped in one. A broken rule
    // throws, and the exception carries the message: with a total of 50, a mark of '51' ends in
    // the catch.
    takeExamMarksFormSchema(total).validateSync({ mark: [row.mark] })
    return undefined
  } catch (failure) {
    return (failure as { message: TextKey }).message
  }
}

export default function TakeExamMarks({ route }: Props) {
  const { examId, hasResult, totalMarks, onRefresh } = route.params
  const total = num(totalMarks)
  const branchId = usePlace().branch_id
  const { scroller, register, focus } = useFocusChain()
  const [isChecked, setChecked] = useState(false)
  const list = useRoll({
    call: useGetExamMarkStudListMutation(),
    // The server reads this flag as "is still to be entered".
    body: { branchId, examId, hasResult: !hasResult },
    read: (reply) => markRowsOf(reply.students),
    idOf: (row) => row.id,
  })
  const { rows, patch } = list
  const [save, isLoading] = useAction(useSaveExamMarkStudListMutation(), {
    ok: hasResult ? 'exam_marks_update_success' : 'exam_marks_saved_success',
    refused: 'exam_marks_not_saved',
    onDone: () => onRefresh?.(),
    back: true,
  })

  function next(from: number) {
    // With the statuses p, a, p, a call with 0 finds index 2, because the absent student has no
    // box to focus. After the last present student nothing is found and the focus stays. The
    // loaded `rows` suffice here, as no card on this screen changes a status.
    const index = rows.findIndex((row, at) => at > from && row.status === 'p')
    // The name has to equal the one the card registers, `String(row.id)`. The index lets the chain
    // scroll to a card that isn't drawn yet, whose box takes the focus once it registers.
    if (index >= 0) focus(String(rows[index]!.id), index)
  }

  async function onSubmit() {
    // From now on the cards show their own errors, and each error is worked out again as its mark
    // is corrected.
    setChecked(true)
    const marked = list.filled.get()
    // A row without a message is in order, as undefined counts as false. `filled` starts as the
    // list's own rows, so the index found here also serves for scrolling.
    const faulty = marked.findIndex((row) => messageOf(row, total))
    if (faulty >= 0) return scroller.current?.scrollToRow(faulty)
    const category = await askSmsTarget()
    if (category) await save({ branchId, examId, category, studentDetails: markDetails(marked) })
  }

  return (
    <RollPage
      ref={scroller}
      title={hasResult ? 'edit_marks' : 'take_marks'}
      list={list}
      card={StudentCard}
      on={{ patch, next, register, total, isChecked, lastIndex: rows.length - 1 }}
      empty="records"
      buttons={[rows.length > 0 && { label: 'save', isLoading, onPress: onSubmit }]}
    />
  )
}

/**
 * The page hands these to the cards through `on`. `total` and `isChecked` decide the error, and
 * `lastIndex` decides whether the keyboard's key moves on or finishes.
 */
type On = Pick<List<MarkRow>, 'patch'> & {
  next: (from: number) => void
  register: Register
  total: number
  isChecked: boolean
  lastIndex: number
}

function StudentCard({ row, index, patch, next, register, total, isChecked, lastIndex }: CardProps<MarkRow, On>) {
  const say = useSay()
  // The card of an away student draws no box, so the ref stays empty and nothing is registered.
  const box = useChainedBox(String(row.id), register)
  const error = isChecked ? messageOf(row, total) : undefined
  const badge = <Badge label={{ text: row.status.toUpperCase() }} tint={ATTENDANCE_COLORS[row.status]?.color} />
  return (
    <InfoCard title={nameOf(row)} badge={badge}>
      {!isAway(row) && (
        // The key drops the focus when the card is recycled, or the next digit would go to another student.
        <View key={row.id}>
          <AppTextInput
            inputRef={box}
            type="number"
            label="marks"
            aria-label={`${say('marks')}, ${nameOf(row)}`}
            placeholder="add_mark"
            returnKeyType={index === lastIndex ? 'done' : 'next'}
            blurOnSubmit={index === lastIndex}
            value={row.mark}
            error={error}
            onChangeText={(mark) => patch(row.id, { mark })}
            onSubmitEditing={() => next(index)}
          />
          <AppTextInput
            label="feedback"
            aria-label={`${say('feedback')}, ${nameOf(row)}`}
            placeholder="add_feedback"
            value={row.feedback}
            onChangeText={(feedback) => patch(row.id, { feedback })}
          />
        </View>
      )}
    </InfoCard>
  )
}
