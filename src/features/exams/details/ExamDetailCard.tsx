/*
 * Shows one subject exam with its details, its editing fields and the actions it offers. The card
 * has no state of its own: the draft and the tick live on the row and are changed through `patch`,
 * so they come back as new props. `subjectExamActions` decides from the row, the setting and the
 * user's rights which actions appear. Saving, marks, downloads and publishing are left to the
 * callbacks in `On`.
 */
import { View } from 'react-native'
import { showDate, timeRange } from '@/base/dates'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { actOn, useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { IconRow } from '@/ui/cards/IconRow'
import { InfoCard } from '@/ui/cards/InfoCard'
import { LabelRows } from '@/ui/cards/LabelRows'
import { TickBox } from '@/ui/controls/CheckBox'
import { Enter } from '@/ui/controls/Enter'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { TimePicker } from '@/ui/forms/TimePicker'
import type { CardProps } from '@/ui/lists/PagedList'
import { markRows } from '../facts'
import { StepButton } from '../StepButton'
import { awaitsPublishing, subjectExamActions, type Moments, type ShownExam } from './subjectExams'

/**
 * The six callbacks get the whole exam, including the draft in `editing`, which `save` needs.
 * `patch` gets just the id and the fields to change.
 */
type On = Record<'save' | 'attendance' | 'marks' | 'pdf' | 'excel' | 'publish', (exam: ShownExam) => void> & {
  setting: unknown
  mayTick: boolean
  patch: (id: Id, fields: Partial<ShownExam>) => void
}

/**
 * The rest parameter `on` gathers the callbacks, since the props used by the card itself are taken
 * out by name first.
 */
export function ExamDetailCard({ row, index, setting, mayTick, patch, ...on }: CardProps<ShownExam, On>) {
  const styles = useExamDetailCardStyle()
  const say = useSay()
  const { can, DT_FORMAT } = useAccess()
  // The card is in editing mode whenever `editing` is set. `start_time` holds the day as well as
  // the time: it is shown as the exam date and also fills the draft's `exam_date`.
  const { exam_id, editing, isTicked = false, start_time, end_time } = row
  const offers = subjectExamActions(row, setting, can)
  const isPublished = isSet(row.is_result_published)
  // Called without an argument, this sets `editing` to undefined, which drops the draft and leaves
  // the exam's real times as they were. That is how cancelling works.
  const edit = (editing?: Moments) => patch(exam_id, { editing })

  // The box needs both the page's permission and an exam that awaits publishing; otherwise the
  // badge is false. Its label names the subject and the batch, which tells apart the boxes of one
  // subject in several batches.
  const tick = mayTick && awaitsPublishing(row) && (
    <TickBox
      label={{ text: `${row.subject_name ?? ''}, ${row.batch_name ?? ''}` }}
      on={isTicked}
      onPress={() => patch(exam_id, { isTicked: !isTicked })}
    />
  )
  // While a draft exists, pickers replace the date and time rows. Each picker spreads the current
  // draft before setting its own field, so changing the end time keeps the date and start time
  // already chosen. The action bar and the remark appear only when `is_publish` is set.
  return (
    <Enter index={index} duration={800}>
      <InfoCard title={row.subject_name} badge={tick}>
        {editing && (
          <View>
            <DatePickerModal
              label="online_exams.exam_date"
              selectedDate={editing.exam_date ?? null}
              onChangeDate={(exam_date) => edit({ ...editing, exam_date })}
            />
            <View style={styles.pair}>
              {(['start_time', 'end_time'] as const).map((name) => (
                <TimePicker
                  key={name}
                  label={`exam.${name}`}
                  value={editing[name]}
                  style={styles.half}
                  onChangeDate={(time) => edit({ ...editing, [name]: time })}
                />
              ))}
            </View>
          </View>
        )}
        <LabelRows
          rows={[
            !editing && ['online_exams.exam_date', showDate(start_time, DT_FORMAT)],
            !editing && ['exam_time', timeRange(row.start_time, row.end_time)],
            ['batch', row.batch_name],
            ...markRows(row),
            row.exam_topic && ['syllabus', row.exam_topic],
          ]}
        />
        {isSet(row.is_publish) && (
          <>
            <View style={styles.actions}>
              <StepButton
                label={editing ? 'save' : 'edit'}
                onPress={() => (editing ? on.save(row) : edit({ exam_date: start_time, start_time, end_time }))}
              />
              <IconRow
                style={styles.icons}
                actions={[
                  editing && { icon: 'xmark', label: 'cancel', onPress: () => edit() },
                  offers.attendance && {
                    icon: 'bookmarkSolidIcon',
                    label: 'exam.exam_attendance',
                    // The arrow function passes the exam, not the press event that a bare callback
                    // could receive.
                    onPress: () => on.attendance(row),
                  },
                  offers.marks && {
                    icon: 'alignLeftSolidIcon',
                    label: isSet(row.is_marks_filled) ? 'edit_marks' : 'exam.enter_marks',
                    // Entering and editing marks share this callback. Only the label depends on
                    // whether marks are already filled.
                    onPress: () => on.marks(row),
                  },
                  offers.download && {
                    icon: 'filePdfSolidIcon',
                    label: actOn('download', 'PDF'),
                    onPress: () => on.pdf(row),
                  },
                  offers.download && {
                    icon: 'fileExcelSolidIcon',
                    label: actOn('download', 'Excel'),
                    // Both downloads hang on the same `offers.download`, so the PDF and Excel
                    // buttons come and go together.
                    onPress: () => on.excel(row),
                  },
                  offers.publish && {
                    icon: 'paperPlaneSolidIcon',
                    label: 'exam.publish_marks',
                    color: isPublished ? COLORS.text : undefined,
                    disabled: isPublished,
                    // If publishing is still offered for a published exam, the button stays
                    // visible but is disabled and takes the text colour.
                    onPress: () => on.publish(row),
                  },
                ]}
              />
            </View>
            <LabelRows rows={[['remarks', offers.remark && say(offers.remark)]]} />
          </>
        )}
      </InfoCard>
    </Enter>
  )
}

/**
 * Both time pickers use `half`, and equal flex values give them the same width. The icons fill the
 * space beside the edit button, aligned to the right, and wrap onto another row when they don't
 * fit.
 */
const useExamDetailCardStyle = makeStyle(({ colors }) => ({
  pair: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.antiFlashWhite,
  },
  icons: { flex: 1, flexWrap: 'wrap', justifyContent: 'flex-end', marginRight: -8 },
}))
