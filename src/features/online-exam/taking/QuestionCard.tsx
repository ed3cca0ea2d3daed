/*
 * Draws one multiple-choice question as a scrolling page, with its position in the exam, a "Clear"
 * control and a radio group of options. It keeps no answer of its own: the selected option is
 * derived from `row.answer`, and a press only calls `changeOption`, so the mark moves once the
 * parent passes a changed row. Answers are numbered from 1 while the list counts from 0, so the
 * comparison and the press handler must apply the same shift.
 */
import { memo } from 'react'
import { ScrollView, View } from 'react-native'
import type { McqExamQuestion } from '@/api/endpoints/onlineExams'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'

type Props = {
  row: McqExamQuestion
  /**
   * This counts from 0, so index 0 of 3 questions reads "Question 1/3".
   */
  currentIndex: number
  totalQuestion: number
  isLocked: boolean
  /**
   * A number is the place of the option counted from 1, so pressing the second one sends 2. `null`
   * takes the answer back.
   */
  changeOption: (questionId: Id, answer: number | null) => void
}

/**
 * `memo` compares the props shallowly, so a changed answer must come as a new `row` object, and a
 * `changeOption` recreated on each render would undo the saving.
 */
export const QuestionCard = memo(function QuestionCard(props: Props) {
  const { row, currentIndex, totalQuestion, isLocked, changeOption } = props
  const styles = useQuestionCardStyle()
  // Missing options give an empty group. `null` entries are dropped before the numbering, so ['a',
  // 'b', null] shows options 1 and 2.
  const options = (row.options ?? []).filter((option) => option !== null)
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.head}>
        <AppText color={COLORS.muted}>{`Question ${currentIndex + 1}/${totalQuestion}`}</AppText>
        <Touch
          disabled={isLocked}
          hitSlop={12}
          style={isLocked && styles.locked}
          onPress={() => changeOption(row.id, null)}
        >
          <AppText fontWeight="medium" color={COLORS.primary}>
            Clear
          </AppText>
        </Touch>
      </View>
      <AppText size={18} fontWeight="medium" color={COLORS.black}>
        {row.question}
      </AppText>
      <View role="radiogroup" style={styles.options}>
        {options.map((option, i) => (
          <AnsOption
            key={i}
            answerLabel={option}
            isSelected={num(row.answer) === i + 1}
            isLocked={isLocked}
            onOptionPress={() => changeOption(row.id, i + 1)}
          />
        ))}
      </View>
    </ScrollView>
  )
})

type OptionProps = { answerLabel: string; isSelected: boolean; isLocked: boolean; onOptionPress: () => void }

function AnsOption({ answerLabel, isSelected, isLocked, onOptionPress }: OptionProps) {
  const styles = useQuestionCardStyle()
  return (
    <Touch
      role="radio"
      aria-checked={isSelected}
      disabled={isLocked}
      style={[styles.option, isSelected && styles.selected, isLocked && styles.locked]}
      onPress={onOptionPress}
    >
      <AppIcon
        name={isSelected ? 'circleCheckSolidIcon' : 'circleRegularIcon'}
        size={22}
        color={isSelected ? COLORS.primary : COLORS.gray}
      />
      <AppText size={15} color={isSelected ? COLORS.primary : COLORS.black} style={styles.label}>
        {answerLabel}
      </AppText>
    </Touch>
  )
}

const useQuestionCardStyle = makeStyle(({ colors }) => ({
  page: { padding: 16, gap: 14 },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  options: { gap: 10 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 10,
    backgroundColor: colors.inputBg,
  },
  selected: { backgroundColor: colors.inputFocusedBg },
  locked: { opacity: 0.6 },
  label: { flex: 1 },
}))
