import { memo, useEffect, useEffectEvent, useRef, useState } from 'react'
import {
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type LayoutRectangle,
  type NativeScrollEvent,
  type StyleProp,
  type TextInput,
  type ViewStyle,
} from 'react-native'
import { useGetStudentListMutation, type StudentSearchRow } from '@/api/endpoints/fees'
import type { Id } from '@/base/people'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { usePlace } from '@/session/scope'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { IconButton, Touch } from '@/ui/controls/Touch'
import { useHandlers } from '@/ui/hooks/useHandlers'

const PAUSE = 500
/** So many more results are drawn whenever the end of the drawn ones is near. */
const STEP = 30

/** This label names a chosen student in the box and in file names. */
export const studentLabel = (name: string, className?: string | null, grNumber?: Id | null) =>
  `${name ?? ''} (${className ?? ''}) ${grNumber ? `(${grNumber})` : ''}`

/** The results of a search for this text. */
type Found = { text: string; rows: StudentSearchRow[] }

type Props = {
  /** `full_name` holds the student's label. */
  selectedStudent?: { full_name: string }
  onStudentSelect: (row: StudentSearchRow, label: string) => void
  onClear: () => void
  editable?: boolean
  /** When this is set, typing clears the chosen student. Otherwise the student stays, and is named under the box. */
  dropsOnTyping?: boolean
  /** The section narrows the search, and a change of it searches again at once. */
  sectionId?: Id
  maxHeight?: number
  error?: Words
  style?: StyleProp<ViewStyle>
}

/** The results float over what follows the box, so its parent has to be the page: Android can't scroll them outside. */
export function SearchStudent(props: Props) {
  const { selectedStudent, onStudentSelect, onClear, editable = true, dropsOnTyping, sectionId } = props
  const { maxHeight = 400, error, style } = props
  const styles = useSearchStudentStyle()
  const say = useSay()
  const place = usePlace()
  const [getStudentList] = useGetStudentListMutation()
  const label = selectedStudent?.full_name
  const [text, setText] = useState(label ?? '')
  const [found, setFound] = useState<Found>()
  const [box, setBox] = useState<LayoutRectangle>()
  const input = useRef<TextInput>(null)

  const [shownLabel, setShownLabel] = useState(label)
  if (label !== shownLabel) {
    setShownLabel(label)
    if (label !== undefined) setText(label)
  }

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const newest = useRef<unknown>(undefined)
  function stopSearching() {
    clearTimeout(timer.current)
    newest.current = undefined
  }
  useEffect(() => stopSearching, [])

  async function getStudents(wanted: string) {
    stopSearching()
    const request = getStudentList({ input: wanted, ...place, ...(!!sectionId && { section_id: sectionId }) })
    newest.current = request
    const { data } = await request
    if (newest.current === request && data?.status) setFound({ text: wanted, rows: data.data ?? [] })
  }

  const searchedSection = useRef(sectionId)
  const searchAgain = useEffectEvent(() => void getStudents(text))
  useEffect(() => {
    if (searchedSection.current !== sectionId) searchAgain()
    searchedSection.current = sectionId
  }, [sectionId])

  function type(typed: string) {
    setText(typed)
    if (dropsOnTyping && selectedStudent) onClear()
    clearTimeout(timer.current)
    timer.current = setTimeout(() => void getStudents(typed), PAUSE)
  }

  function close() {
    stopSearching()
    input.current?.blur()
    setFound(undefined)
  }

  function pick(row: StudentSearchRow) {
    const picked = studentLabel(row.full_name, row.batch?.[0]?.name, row.studentId)
    close()
    setText(picked)
    onStudentSelect(row, picked)
  }

  function clear() {
    stopSearching()
    input.current?.focus()
    setFound(undefined)
    setText('')
    onClear()
  }

  const on = useHandlers({ pick })
  const mayClear = editable && !!selectedStudent
  const showsLabel = !!label && label !== text
  // The results cover the margin under the box, but never the student's name.
  const under = box && { top: box.y + box.height - (showsLabel ? 0 : 8), left: box.x, width: box.width }
  return (
    <>
      <View style={[styles.box, style]} onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)}>
        <AppTextInput
          type="searchBox"
          showIcon
          label="form_labels.select-student"
          placeholder="search_student_here"
          value={text}
          editable={editable}
          error={error}
          inputRef={input}
          onChangeText={type}
          right={
            mayClear && <IconButton icon="xmark" label={say('clear')} size={16} style={styles.clear} onPress={clear} />
          }
        />
        {showsLabel && (
          <AppText fontWeight="semiBold" color={COLORS.primary}>
            {label}
          </AppText>
        )}
      </View>
      {!!found?.rows.length && (
        <>
          <Pressable testID="backdrop" style={styles.backdrop} onPress={close} tabIndex={-1} aria-hidden />
          <View style={[styles.results, { maxHeight }, under]}>
            <Results key={found.text} rows={found.rows} onPick={on.pick} />
          </View>
        </>
      )}
    </>
  )
}

/** This is a component of its own, so that typing doesn't render the results again. */
const Results = memo(function Results({
  rows,
  onPick,
}: {
  rows: StudentSearchRow[]
  onPick: (row: StudentSearchRow) => void
}) {
  const styles = useSearchStudentStyle()
  const [count, setCount] = useState(STEP)

  function drawMore({ contentOffset, layoutMeasurement, contentSize }: NativeScrollEvent) {
    if (contentOffset.y + 3 * layoutMeasurement.height > contentSize.height) setCount(count + STEP)
  }

  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      // With the keyboard open, the last results of a small phone lie behind it.
      keyboardDismissMode="on-drag"
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => drawMore(nativeEvent)}
    >
      {rows.slice(0, count).map((row) => (
        <Touch key={row.id ?? row.unique_id} style={styles.row} onPress={() => onPick(row)}>
          <AppText>{`${row.full_name ?? ''} (Class: ${row.batch?.[0]?.name ?? ''}) ( GR NO: ${row.studentId ?? ''})`}</AppText>
        </Touch>
      ))}
    </ScrollView>
  )
})

const useSearchStudentStyle = makeStyle(({ colors }) => ({
  clear: { width: 40, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  box: { zIndex: 2 },
  backdrop: { ...StyleSheet.absoluteFill, zIndex: 1 },
  results: { position: 'absolute', zIndex: 2, borderRadius: 10, backgroundColor: colors.white, ...SHADOW.shadow2 },
  row: { padding: 14, borderBottomWidth: 1, borderBottomColor: colors.antiFlashWhite },
}))
