/*
 * Draws one subject of the exam form as a card with a tick box, date, marking type, times, marks
 * and syllabus. It keeps no form values of its own: every change goes up through setData with the
 * entry's id, and the new entry comes back as a prop. When an error in this card stops a save, the
 * card asks the page to bring it into view.
 */
import { memo, use, useEffect, useRef } from 'react'
import { View } from 'react-native'
import type { Id } from '@/base/people'
import { EXAM_MARKING_TYPES_NEW } from '@/base/tables'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { CheckBox } from '@/ui/controls/CheckBox'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { Reveal } from '@/ui/forms/FormPage'
import { TimePicker } from '@/ui/forms/TimePicker'
import { Picker } from '@/ui/pickers/Picker'
import { takesMark } from '../facts'
import type { ExamSubjectEntry } from './examForm'

type Props = {
  entry: ExamSubjectEntry
  index: number
  setData: (id: Id, name: keyof ExamSubjectEntry, value: unknown) => void
  /** This is a new object each time an error in this card stops a save. The page then scrolls to the card. */
  stopped?: object
}

/**
 * The page draws a card for every subject, and memo spares the others when one is edited. This
 * works as long as setData stays the same function and an unchanged entry stays the same object.
 */
export const CreateMultiExamCard = memo(function CreateMultiExamCard({ entry, index, setData, stopped }: Props) {
  const styles = useCreateMultiExamCardStyle()
  const reveal = use(Reveal)
  const card = useRef<View>(null)
  // The effect runs when `stopped` changes identity. A second failed save on the same card brings
  // a new object and scrolls again, which a plain `true` wouldn't do.
  useEffect(() => {
    if (stopped && card.current) reveal(card.current)
  }, [stopped, reveal])

  const { isSubmit, error } = entry
  // Gives the change handler for one field, so set('exam_date') can be passed straight to a
  // picker. The value is untyped here, so the compiler won't notice a picker that hands over the
  // wrong kind.
  const set = (name: keyof ExamSubjectEntry) => (value: unknown) => setData(entry.id, name, value)
  // The pickers share these props. An unticked subject has its fields disabled but still shows
  // their values, and the title row stays active so that it can be ticked again.
  const half = { isDisabled: !isSubmit, style: styles.half, textStyle: styles.text }

  // collapsable={false} keeps the outer View as a native view on Android, where a View that only
  // groups others may be removed and leave the ref nothing to scroll to. The mark inputs depend on
  // the marking type, so a subject that takes just a grade doesn't show them.
  return (
    <View ref={card} collapsable={false} role="group" aria-label={entry.sub_name}>
      <Enter index={index} step={50} duration={400}>
        <Card style={styles.card}>
          <Touch
            role="checkbox"
            aria-checked={isSubmit}
            style={styles.title}
            onPress={() => set('isSubmit')(!isSubmit)}
          >
            <AppText size={16} fontWeight="semiBold" color={COLORS.primary} style={styles.half}>
              {entry.sub_name}
            </AppText>
            <CheckBox on={isSubmit} size={24} />
          </Touch>
          <View style={styles.pair}>
            <DatePickerModal
              {...half}
              label="date"
              selectedDate={entry.exam_date}
              error={error.exam_date}
              onChangeDate={set('exam_date')}
            />
            <Picker
              {...half}
              label="exam.mark_type"
              placeholder="select_type"
              items={EXAM_MARKING_TYPES_NEW}
              value={entry.mark_type}
              onChangeText={set('mark_type')}
            />
          </View>
          <View style={styles.pair}>
            {(['start_time', 'end_time'] as const).map((name) => (
              <TimePicker key={name} {...half} label={`exam.${name}`} value={entry[name]} onChangeDate={set(name)} />
            ))}
          </View>
          {takesMark(entry.mark_type) && (
            <View style={styles.pair}>
              {(['total_marks', 'passing_marks'] as const).map((name) => (
                <AppTextInput
                  key={name}
                  type="number"
                  label={name}
                  placeholder="exam.enter_marks"
                  editable={isSubmit}
                  value={entry[name]}
                  error={error[name]}
                  style={styles.half}
                  onChangeText={set(name)}
                />
              ))}
            </View>
          )}
          <AppTextInput
            label="syllabus"
            placeholder="enter_detail"
            editable={isSubmit}
            value={entry.exam_details}
            onChangeText={set('exam_details')}
          />
        </Card>
      </Enter>
    </View>
  )
})

/**
 * `half` gives two fields in a pair equal widths. In the title row, the same style lets the name
 * fill the space and pushes the tick box to the end.
 */
const useCreateMultiExamCardStyle = makeStyle(() => ({
  card: { gap: 0, paddingVertical: 4 },
  title: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 10 },
  pair: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  text: { fontSize: 13 },
}))
