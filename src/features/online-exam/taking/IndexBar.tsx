import { memo, useEffect, useRef } from 'react'
import { ScrollView } from 'react-native'
import type { McqExamQuestion } from '@/api/endpoints/onlineExams'
import { num } from '@/base/format'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { pressedState, Touch } from '@/ui/controls/Touch'

/** A question takes this many milliseconds to slide in. */
export const SLIDE_TIME = 250

const STATE_COLORS = {
  answered: addAlphaToHex(COLORS.toastSuccess, 0.5),
  skipped: addAlphaToHex(COLORS.toastError, 0.5),
  'not visited': COLORS.markerYellow,
}

const stateOf = ({ answer, visited }: McqExamQuestion) =>
  num(answer) ? 'answered' : visited ? 'skipped' : 'not visited'

type Props = { data: McqExamQuestion[]; selectedIndex: number; onItemPress: (index: number) => void }

export const IndexBar = memo(function IndexBar({ data, selectedIndex, onItemPress }: Props) {
  const styles = useIndexBarStyle()
  const strip = useRef<ScrollView>(null)
  const shown = useRef(selectedIndex)
  useEffect(() => {
    if (shown.current === selectedIndex) return
    shown.current = selectedIndex
    strip.current?.scrollTo({ x: selectedIndex < 3 ? 0 : 25 * (selectedIndex - 1) })
    const atRest = setTimeout(() => strip.current?.scrollTo({ x: 100 }), 2 * SLIDE_TIME)
    return () => clearTimeout(atRest)
  }, [selectedIndex])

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

const useIndexBarStyle = makeStyle(({ colors }) => ({
  strip: { flexGrow: 0, flexShrink: 0, marginHorizontal: 64 },
  numbers: { flexGrow: 1, justifyContent: 'center', paddingVertical: 6 },
  number: {
    width: 34,
    height: 34,
    marginHorizontal: 2,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
  },
  shown: { borderWidth: 2, borderColor: colors.primary },
}))
