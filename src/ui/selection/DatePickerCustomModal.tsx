/*
 * Shows a calendar in a sheet and returns either one day or a period. `firstChoice` turns the
 * caller's value into the starting state, taps change that state, and `answer` sends the result
 * and then closes the sheet. For a single day the tap itself is the answer, whereas a period is
 * built up tap by tap until Apply.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { wire, type DateRange } from '@/base/dates'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'
import { useOnce } from '../dialogs/answer'
import { SheetFrame } from '../dialogs/SheetFrame'
import { MonthCalendar } from './MonthCalendar'
import { dayMarks, periodMarks, tapPeriod, type Days } from './period'

export type DatePickResult<Date = string | DateRange | null> = { date: Date }

export type DatePickerCustomModalParams = {
  onClose?: () => void
  onItemPress?: (result: DatePickResult) => void
  title?: Words
  /** "multi-dot" picks a single day. */
  type?: 'multi-dot' | 'period'
  minDate?: string
  maxDate?: string
  /** Undefined marks today, and null marks nothing. */
  selectedDate?: Days | DatePickResult
}

/** The sheet stays this many milliseconds after a tap, so that the user sees the day marked. */
const LINGERS = 300

/**
 * Unwraps an earlier result, so `{ date: "2025-03-12" }` gives "2025-03-12", while a plain day or
 * a range passes through as it is. The checks before `in` are needed because that operator throws
 * on text and on null.
 */
function firstChoice({ selectedDate, type }: DatePickerCustomModalParams): Days {
  const today = wire(dayjs())
  if (selectedDate === undefined) return type === 'period' ? { startDate: today, endDate: today } : today
  return selectedDate && typeof selectedDate === 'object' && 'date' in selectedDate ? selectedDate.date : selectedDate
}

/** A single day is returned on a tap, and a period on Apply. */
export default function DatePickerCustomModal({ modal }: { modal: { params: DatePickerCustomModalParams } }) {
  const { onClose, onItemPress, title, type, minDate, maxDate } = modal.params
  const styles = useDatePickerCustomModalStyle()
  const say = useSay()
  // The initialiser runs on the first render only, so new params don't overwrite what the user has
  // chosen since.
  const [chosen, setChosen] = useState(() => firstChoice(modal.params))
  // The answer and the press outside share this one guard, so that a press outside during the wait
  // after a tap doesn't count as a second way out.
  const once = useOnce()
  const isPeriod = type === 'period'

  const answer = (date: Days) =>
    once(() => {
      // This marks the tapped day before the sheet goes. For a period it changes nothing, because
      // `date` is already `chosen`.
      setChosen(date)
      onItemPress?.({ date } as DatePickResult)
      // The caller has the result by now in both modes, and only the closing of a single-day sheet
      // is delayed.
      if (isPeriod) onClose?.()
      else setTimeout(() => onClose?.(), LINGERS)
    })

  // Reset clears the local choice without telling the caller or closing the sheet. Apply straight
  // after it returns `{ date: null }`.
  const buttons = (
    <View style={styles.buttons}>
      <Touch style={styles.button} onPress={() => setChosen(null)}>
        <AppText fontWeight="medium" color={COLORS.text}>
          {say('reset')}
        </AppText>
      </Touch>
      <Touch style={styles.button} onPress={() => answer(chosen)}>
        <AppText fontWeight="medium" color={COLORS.primary}>
          {say('apply_btn')}
        </AppText>
      </Touch>
    </View>
  )

  return (
    <SheetFrame
      title={title}
      closeButton={false}
      onOutside={() => once(() => onClose?.())}
      footer={isPeriod && buttons}
    >
      <ScrollView contentContainerStyle={styles.calendar}>
        <MonthCalendar
          marks={isPeriod ? periodMarks(chosen) : dayMarks(chosen)}
          minDate={minDate}
          maxDate={maxDate}
          onDayPress={isPeriod ? (day) => setChosen(tapPeriod(chosen, day)) : answer}
        />
      </ScrollView>
    </SheetFrame>
  )
}

const useDatePickerCustomModalStyle = makeStyle(({ hp }) => ({
  // A month of six weeks fits, so the sheet keeps its height, and the arrows their place, when the month is turned.
  calendar: { minHeight: Math.max(hp(376), 336), paddingHorizontal: 16, paddingVertical: 8 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  button: { minWidth: 70, height: 40, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
}))
