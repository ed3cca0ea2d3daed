/*
 * Shows the question numbers in a strip that scrolls sideways, coloured by how far each question
 * has got, and keeps the current one in the middle. Pressing a number reports its index to the
 * parent, which holds the selection.
 */
import { memo, useEffect, useRef } from 'react'
import { ScrollView } from 'react-native'
import type { McqExamQuestion } from '@/api/endpoints/onlineExams'
import { num } from '@/base/format'
import { addAlphaToHex, COLORS, makeStyle, useFrame } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { pressedState, Touch } from '@/ui/controls/Touch'

/**
 * Room on either side of the strip. The style and the scroll sum both use it, so they must change
 * together.
 */
const MARGIN = 64
const NUMBER_SIZE = 34
const GAP = 4

/**
 * These keys are also read out in each number's accessibility label, so they are words and not
 * codes.
 */
const STATE_COLORS = {
  answered: addAlphaToHex(COLORS.toastSuccess, 0.5),
  skipped: addAlphaToHex(COLORS.toastError, 0.5),
  'not visited': COLORS.markerYellow,
}

/**
 * An answer outranks a visit: only a question that was opened and has no answer counts as skipped.
 */
const stateOf = ({ answer, visited }: McqExamQuestion) =>
  num(answer) ? 'answered' : visited ? 'skipped' : 'not visited'

type Props = { data: McqExamQuestion[]; selectedIndex: number; onItemPress: (index: number) => void }

export const IndexBar = memo(function IndexBar({ data, selectedIndex, onItemPress }: Props) {
  const styles = useIndexBarStyle()
  const strip = useRef<ScrollView>(null)
  const { width } = useFrame()
  useEffect(() => {
    // Every number takes 34 + 4 = 38 points, so the middle of index 10 lies at 38 × 10.5 = 399. In
    // a frame 400 wide the strip is 272, and scrolling to 399 − 136 = 263 centres it. The first
    // few would give a negative offset, which is held at 0.
    const middle = (NUMBER_SIZE + GAP) * (selectedIndex + 0.5)
    strip.current?.scrollTo({ x: Math.max(0, middle - (width - 2 * MARGIN) / 2) })
  }, [selectedIndex, width])

  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.numbers}
    >
      {data.map((row, index) => (
        <StripNumber
          key={index}
          index={index}
          state={stateOf(row)}
          isShown={index === selectedIndex}
          onPress={onItemPress}
        />
      ))}
    </ScrollView>
  )
})

type NumberProps = { index: number; state: keyof typeof STATE_COLORS; isShown: boolean; onPress: Props['onItemPress'] }

/**
 * Gets the state as a word instead of the whole row, so after an answer only numbers whose state
 * or selection changed are drawn again. That works only while the parent passes the same
 * `onItemPress`.
 */
const StripNumber = memo(function StripNumber({ index, state, isShown, onPress }: NumberProps) {
  const styles = useIndexBarStyle()
  return (
    <Touch
      aria-label={`${index + 1}, ${state}`}
      {...pressedState(isShown)}
      style={[styles.number, { backgroundColor: STATE_COLORS[state] }, isShown && styles.shown]}
      onPress={() => onPress(index)}
    >
      <AppText size={13} fontWeight="semiBold" color={COLORS.white}>
        {index + 1}
      </AppText>
    </Touch>
  )
})

/**
 * Half the gap on each side of a number adds up to the full gap between two, which the scroll sum
 * counts on.
 */
const useIndexBarStyle = makeStyle(({ colors }) => ({
  strip: { flexGrow: 0, flexShrink: 0, marginHorizontal: MARGIN },
  numbers: { flexGrow: 1, justifyContent: 'center', paddingVertical: 6 },
  number: {
    width: NUMBER_SIZE,
    height: NUMBER_SIZE,
    marginHorizontal: GAP / 2,
    borderRadius: NUMBER_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  shown: { borderWidth: 2, borderColor: colors.primary },
}))
