/*
 * Draws the choices of a poll for the voter, and a box for their own words when the answer is a
 * custom one. It holds no answer itself: a press or a typed letter goes to selectAnswer as a whole
 * new Answer, and the parent passes it back in. The poll type decides which radio rows appear, and
 * isReadOnly turns the same layout into a plain display.
 */
import { View } from 'react-native'
import type { PollQuestion } from '@/api/endpoints/messages'
import { num, sameId } from '@/base/format'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { Touch } from '@/ui/controls/Touch'
import { BOTH, FREE, type Answer } from './polls'

type Props = { question: PollQuestion; answer: Answer; isReadOnly: boolean; selectAnswer: (answer: Answer) => void }

export function PollOptionList({ question, answer, isReadOnly, selectAnswer }: Props) {
  const styles = usePollOptionCardStyle()
  const type = num(question.Type)

  // For a fixed option, picked carries empty text, so typed words are lost when the voter moves
  // from Custom to an option. Pressing Custom while it is already chosen keeps the words, because
  // that row passes on answer.text.
  const choice = (label: string, isChosen: boolean, picked: Answer) => (
    <Touch
      key={picked.optionId}
      role="radio"
      aria-checked={isChosen}
      disabled={isReadOnly}
      style={styles.option}
      onPress={() => selectAnswer(picked)}
    >
      <AppText size={15} color={COLORS.black} style={styles.wording}>
        {label}
      </AppText>
      <AppIcon name={isChosen ? 'circleDotRegularIcon' : 'circleRegularIcon'} size={20} color={COLORS.primary} />
    </Touch>
  )

  // A FREE poll has no radio rows, so its text box depends on the parent starting with isCustom
  // set, as storedAnswer does.
  return (
    <View style={styles.list}>
      {type !== FREE &&
        question.Options?.map(({ id, ans }) =>
          choice(ans, sameId(id, answer.optionId), { optionId: id, isCustom: false, text: '' }),
        )}
      {type === BOTH && choice('Custom', answer.isCustom, { isCustom: true, text: answer.text })}
      {answer.isCustom &&
        (isReadOnly ? (
          <View style={styles.box}>
            <AppText color={COLORS.black}>{answer.text}</AppText>
          </View>
        ) : (
          <AppTextInput
            label="your_own_answer"
            placeholder="enter_answer"
            value={answer.text}
            onChangeText={(text) => selectAnswer({ isCustom: true, text })}
          />
        ))}
    </View>
  )
}

const usePollOptionCardStyle = makeStyle(({ colors }) => ({
  list: { gap: 10, marginVertical: 16 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 10,
    backgroundColor: colors.white,
    ...SHADOW.shadow1,
  },
  wording: { flex: 1 },
  box: {
    minHeight: 50,
    justifyContent: 'center',
    padding: 14,
    borderRadius: 8,
    backgroundColor: colors.inputFocusedBg,
  },
}))
