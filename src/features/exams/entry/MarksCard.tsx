/*
 * Draws one student's card in the marks entry list, with a block for each subject that holds
 * either a number box or a grade picker. Nothing entered is kept here: each change goes out
 * through the shared callbacks together with a cell naming student and subject, and comes back as
 * a new entry. The marks boxes also register themselves by name, so that the keyboard's next key
 * can move from box to box across cards.
 */
import { memo, useState } from 'react'
import { TextInput, View } from 'react-native'
import type { ExamDetailSubject, MarksRow, SubjectMark } from '@/api/endpoints/exams'
import type { Named } from '@/api/replies'
import { DATE_FORMAT, showDate } from '@/base/dates'
import { num, sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, fieldText, FONTS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { Card } from '@/ui/cards/Card'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { IconButton, Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'
import { isBlank, readMark, takesMark } from '../facts'
import { useChainedBox, type Register } from '../useFocusChain'
import { boxName, faultOf, headingOf, isLocked, type Cell } from './marks'

/**
 * These props are the same for all cards. The callbacks take a cell instead of being bound to a
 * student, so the same functions can serve every block.
 */
type Shared = Record<'unlock' | 'next', (cell: Cell) => void> & {
  type: (cell: Cell, text: string) => void
  pickGrade: (cell: Cell, current?: Id | null) => void
  register: Register
  mayUnlock: boolean
  subjects?: ExamDetailSubject[]
  grades?: Named[]
}

/**
 * lastIndex is taken out here and turned into isLast, so a change in the list's length does not by
 * itself give every block a new prop. With 30 students and 3 subjects each, only the block at row
 * 29, entry 2 is the last.
 */
export function MarksCard({ row, index, lastIndex, ...shared }: CardProps<MarksRow, Shared & { lastIndex: number }>) {
  const styles = useMarksCardStyle()
  return (
    <Enter by="right" index={index} duration={600}>
      <Card style={styles.card}>
        <AppText fontWeight="semiBold" color={COLORS.black} style={styles.heading}>
          {headingOf(row)}
        </AppText>
        {row.subject_marks.map((entry, at) => (
          <Block
            key={at}
            {...shared}
            entry={entry}
            studentId={row.student_id}
            studentName={row.student_name ?? ''}
            hasRollNumber={!isBlank(row.roll_no)}
            isLast={index === lastIndex && at === row.subject_marks.length - 1}
          />
        ))}
      </Card>
    </Enter>
  )
}

type BlockProps = Shared & Omit<Cell, 'subjectId'> & { entry: SubjectMark; studentName: string; isLast: boolean }

/**
 * The memo compares props shallowly, so a keystroke redraws just the blocks whose props changed.
 * An entry must therefore be replaced and not altered in place, or its block would keep showing
 * the old value. The callbacks have to keep their identity for the same reason.
 */
const Block = memo(function Block(props: BlockProps) {
  const { entry, studentId, studentName, hasRollNumber, subjects, grades, mayUnlock } = props
  const styles = useMarksCardStyle()
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  // hasRollNumber travels with the cell, so the screen can refuse an entry without looking the
  // student up again.
  const cell = { studentId, subjectId: entry.subject_id, hasRollNumber }
  const subjectName = entry.subject_name ?? ''
  const label = `${studentName}, ${subjectName}`
  const locked = isLocked(entry)
  const isMark = takesMark(entry.exam_marking_type)
  // Type 1 reads as marks, any other type that takes marks as marks and grade, and the rest as
  // grade.
  const kind = say(!isMark ? 'grade' : num(entry.exam_marking_type) === 1 ? 'marks' : 'marks_and_grade')
  // The start date comes from the exam's subject list, which is optional, so the lookup may find
  // nothing.
  const subject = subjects?.find(({ subject_id }) => sameId(subject_id, entry.subject_id))
  const start = showDate(subject?.start_date, `(${DT_FORMAT} ${DATE_FORMAT.HH_MM_A}) `)
  // The word for grade stands in while nothing is picked, and also when the chosen id is not among
  // the loaded grades.
  const grade = grades?.find(({ id }) => sameId(id, entry.grade_details_id))?.name ?? say('grade')

  // A locked entry disables its box or picker, and the pencil appears only if the branch setting
  // allows unlocking. The fault message depends on the entry alone, so it can show while the user
  // is still typing.
  return (
    <View style={styles.block}>
      <AppText size={12} color={COLORS.black}>
        <AppText fontWeight="medium" color={COLORS.primary}>{`${subjectName}  `}</AppText>
        {`${start}(${kind.toUpperCase()})`}
      </AppText>
      <View style={styles.line}>
        <AppText size={13} color={COLORS.muted} style={styles.prompt}>
          {isMark
            ? `${say('exam.enter_marks')} (${entry.passing_mark ?? ''}/${entry.total_mark ?? ''}) : `
            : `${say('exam.select_grade')} : `}
        </AppText>
        {isMark ? (
          // The key drops the focus when the card is recycled, or the next digit would go to another student.
          <MarksBox key={boxName(cell)} {...props} cell={cell} label={label} />
        ) : (
          <Touch
            aria-label={`${label}, ${grade}`}
            disabled={locked}
            style={[styles.box, styles.grade, locked && styles.locked]}
            onPress={() => props.pickGrade(cell, entry.grade_details_id)}
          >
            <AppText
              size={13}
              numberOfLines={1}
              color={entry.grade_details_id ? COLORS.black : COLORS.text}
              style={styles.prompt}
            >
              {grade}
            </AppText>
            <AppIcon name="chevronDownSolidIcon" size={11} color={COLORS.text} />
          </Touch>
        )}
        {locked && mayUnlock && (
          <IconButton
            icon="penSolidIcon"
            size={16}
            label={`${say('edit')}, ${label}`}
            onPress={() => props.unlock(cell)}
          />
        )}
      </View>
      {faultOf(entry) && (
        <AppText role="alert" size={12} color={COLORS.toastError} style={styles.fault}>
          {say('exam.enter_valid_marks')}
        </AppText>
      )}
    </View>
  )
})

/**
 * The text comes from the entry and not from local state, so a change that the screen refuses
 * never stays in the box.
 */
function MarksBox({ entry, cell, label, isLast, type, next, register }: BlockProps & { cell: Cell; label: string }) {
  const styles = useMarksCardStyle()
  const say = useSay()
  // The name must match the one the screen builds from the same cell, as that is how the focus
  // finds this box.
  const box = useChainedBox(boxName(cell), register)
  // Needed just for the placeholder, which disappears as soon as the box has the focus.
  const [isFocused, setFocused] = useState(false)
  // With a passing mark of 35, a 20 is coloured as low, while 35 and 0 are not. Text that yields
  // no number fails both comparisons and stays plain as well.
  const mark = readMark(entry.subject_mark)
  const locked = isLocked(entry)
  // Submitting blurs the last box only. Elsewhere the keyboard stays open while the focus moves
  // on. An entry cleared to an empty string shows no placeholder, because that is tied to a null
  // or undefined mark.
  return (
    <TextInput
      ref={box}
      aria-label={label}
      allowFontScaling={false}
      keyboardType="numeric"
      editable={!locked}
      value={String(entry.subject_mark ?? '')}
      placeholder={entry.subject_mark == null && !isFocused ? say('marks') : ''}
      placeholderTextColor={COLORS.text}
      returnKeyType={isLast ? 'done' : 'next'}
      blurOnSubmit={isLast}
      style={[
        styles.box,
        styles.input,
        mark > 0 && mark < num(entry.passing_mark) && styles.low,
        locked && styles.locked,
      ]}
      onChangeText={(text) => type(cell, text)}
      onSubmitEditing={() => next(cell)}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
    />
  )
}

/**
 * low and locked set the same two colours. The box lists locked after low, so a locked box looks
 * locked even when its mark is below the passing mark.
 */
const useMarksCardStyle = makeStyle(({ colors }) => ({
  card: { padding: 0, gap: 0, overflow: 'hidden' },
  heading: { paddingHorizontal: 14, paddingVertical: 10, backgroundColor: addAlphaToHex(colors.lightPrimary, 0.3) },
  block: { gap: 4, paddingHorizontal: 14, paddingVertical: 10, borderTopWidth: 1, borderColor: colors.antiFlashWhite },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  prompt: { flex: 1 },
  box: { width: '30%', height: 40, borderRadius: 8, borderWidth: 1, borderColor: colors.gray },
  input: { padding: 0, textAlign: 'center', fontFamily: FONTS.medium, fontSize: fieldText(14), color: colors.black },
  grade: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  low: { borderColor: colors.errorLabel, backgroundColor: colors.lighterRed },
  locked: { borderColor: colors.disableInput, backgroundColor: colors.disableInput },
  fault: { textAlign: 'right' },
}))
