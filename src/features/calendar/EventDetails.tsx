/*
 * Shows the details of an exam, an event or a holiday in a dialog. `linesOf` turns the entry into
 * lines of labelled fields, and the component draws each line as a row of equal columns.
 * Conditions inside those lists leave falsy gaps, which `present` removes before drawing. The
 * dialog closes itself on Cancel, while editing is handed to the `gotoEdit` callback of the screen
 * that opened it.
 */
import { ScrollView, View } from 'react-native'
import type { CalendarItem } from '@/api/endpoints/calendar'
import { showDate, showTime } from '@/base/dates'
import { closeModal } from '@/base/dialogStack'
import type { Id } from '@/base/people'
import { present, type Maybe } from '@/base/present'
import { MODALS } from '@/base/routes'
import { useSay, type TextKey } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { openLink } from '@/device/links'
import { useAccess } from '@/session/rights/useAccess'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText, type AppTextProps } from '@/ui/controls/AppText'
import { audienceOf, ENTRY_KINDS, isExam, kindOf } from './entryKinds'

type EventDetailsParams = { data: CalendarItem; gotoEdit?: () => void; from?: string }

/**
 * The label doubles as the React key within its line, so two fields of one line must not share a
 * label. `look` is spread last onto the value's text and overrides the default colour and weight.
 */
type Field = [label: TextKey, value: Maybe<Id>, look?: AppTextProps]

/**
 * Drops empty names and repeats while keeping the first order: A, B, A and null become 'A,B'.
 */
const distinct = (names: Maybe<string>[]) => [...new Set(names.filter(Boolean))].join(',')

/**
 * The outer array holds lines and the inner ones the fields that stand side by side. Either level
 * may contain a falsy gap, so a caller has to strip both.
 */
function linesOf(item: CalendarItem, pattern: string): Maybe<Maybe<Field>[]>[] {
  const kind = kindOf(item)
  const name = item.name || item.exam_name || item.event_name
  const hasTimes = kind !== 'holiday'
  // Shared by both layouts below. A holiday has no times, so its two lines hold a date each.
  const dates: Maybe<Field>[][] = [
    [['start_date', showDate(item.start_date, pattern)], hasTimes && ['exam.start_time', showTime(item.start_time)]],
    [['end_date', showDate(item.end_date, pattern)], hasTimes && ['exam.end_time', showTime(item.end_time)]],
  ]

  if (isExam(item)) {
    // Several batches can belong to one class, and `distinct` then names the class once: batches A
    // and B of class 5 give '5' and 'A,B'.
    const batches = item.batch ?? []
    return [
      [['online_exams.exam_title', name, { textTransform: 'capitalize' }]],
      [
        ['class', distinct(batches.map((batch) => batch.class?.name)), { numberOfLines: 2 }],
        ['batch', distinct(batches.map((batch) => batch.name)), { numberOfLines: 2 }],
      ],
      ...dates,
      [
        ['total_marks', item.total_mark || 0],
        ['passing_marks', item.passing_mark || 0],
      ],
      [['subject', item.subject_name]],
      [['syllabus', item.exam_topic]],
    ]
  }

  // Built for each event or holiday but applied only where a reference exists, so an empty one is
  // not drawn as a link. `void` marks the promise as deliberately not awaited.
  const link = { role: 'link', color: COLORS.linkcolor, onPress: () => void openLink(item.reference) } as const
  // The audience line is left out when `assignTo` is empty or 0. The description line stays even
  // without a text.
  return [
    [[ENTRY_KINDS[kind].title, name, { textTransform: 'capitalize' }]],
    !!item.assignTo && [[ENTRY_KINDS[kind].audience, audienceOf(item)]],
    ...dates,
    [['description', item.description]],
    kind === 'event' && [['new_calendar.referenceLink', item.reference, item.reference ? link : {}]],
  ]
}

export default function EventDetails({ modal }: { modal: { params: EventDetailsParams } }) {
  // An opener that does not name itself counts as 'other', the one value for which Edit can
  // appear. CalendarList passes 'list' and offers editing on its cards instead.
  const { data, gotoEdit, from = 'other' } = modal.params
  const styles = useEventDetailsStyle()
  const say = useSay()
  const { can, DT_FORMAT } = useAccess()
  const kind = ENTRY_KINDS[kindOf(data)]
  const title = say(isExam(data) ? 'exam_details' : kind.details)
  // An exam cannot be edited here, whatever rights the user has. Other entries need the edit right
  // of their own kind, so events and holidays are checked separately.
  const mayEdit = !isExam(data) && from === 'other' && can(kind.right, 'has_edit')
  const button = { labelColor: COLORS.white, style: styles.button }

  // Edit does not close the dialog. The callback has to do so, as the one in CalendarNewMain does
  // after navigating.
  return (
    <View role="dialog" aria-label={title} style={styles.card}>
      <AppText role="heading" size={18} fontWeight="semiBold" color={COLORS.black}>
        {title}
      </AppText>
      <ScrollView style={styles.fields}>
        {present(linesOf(data, DT_FORMAT)).map((line, at) => (
          <View key={at} style={styles.line}>
            {present(line).map(([label, value, look]) => (
              <View key={label} style={styles.field}>
                <AppText size={13} fontWeight="semiBold" color={COLORS.black}>
                  {say(label)}
                </AppText>
                <AppText fontWeight="medium" color={COLORS.muted} style={styles.value} {...look}>
                  {value}
                </AppText>
              </View>
            ))}
          </View>
        ))}
      </ScrollView>
      <View style={styles.buttons}>
        <AppButton {...button} label="cancel" onPress={() => closeModal(MODALS.eventDetails)} />
        {mayEdit && <AppButton {...button} label="edit" onPress={() => gotoEdit?.()} />}
      </View>
    </View>
  )
}

/**
 * Sizes follow the window: a height of 800 lets the fields take 536 points before they scroll,
 * which keeps the title and the buttons in view.
 */
const useEventDetailsStyle = makeStyle(({ colors, width, height }) => ({
  card: { width: width - 34, gap: 8, padding: 18, borderRadius: 18, backgroundColor: colors.white },
  fields: { maxHeight: height * 0.67 },
  line: { flexDirection: 'row', gap: 14 },
  field: { flex: 1, paddingTop: 8, paddingBottom: 4, borderBottomWidth: 1, borderColor: colors.primary },
  value: { minHeight: 21 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12, marginTop: 8 },
  button: { width: 'auto', minWidth: 100, height: 40, marginVertical: 0, paddingHorizontal: 12 },
}))
