/*
 * Keeps a screen's working date and draws the bar that moves it by a day or through a picker.
 * `useWorkingDate` owns the date and the check of the right, and its result is spread into
 * `MoveDatePicker` as props. The arrows and the picker both go through `onChangeDate`, so a
 * refused move leaves the date as it was and shows a toast.
 */
import dayjs, { type Dayjs } from 'dayjs'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { DateValue } from '@/base/dates'
import { say, useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { IconButton, Touch } from '@/ui/controls/Touch'
import { MomentPicker } from '@/ui/forms/MomentPicker'
import { useDay } from '@/ui/hooks/useDay'

type Props = { selectedDate: Dayjs; maxDate: Dayjs; onChangeDate: (date: Dayjs) => void }

/** Holds the date of the bar. Only a user with the right to past attendance may move it. */
export function useWorkingDate(first?: DateValue): Props {
  const { can } = useAccess()
  const [selectedDate, setDate] = useDay(first)
  // The right is checked on each move whatever its direction, so without it a step forward towards
  // today is refused as well.
  const onChangeDate = (date: Dayjs) =>
    can('studentTakePrevAttendance') ? setDate(date) : showToaster(say('you_dont_have_permission'), 'E')
  // `maxDate` is the current moment, taken anew on each render, so a screen left open past
  // midnight gets the new limit when it next renders.
  return { selectedDate, maxDate: dayjs(), onChangeDate }
}

/** The bar only proposes the previous, the next or a picked day. Its parent decides whether the date changes. */
export function MoveDatePicker({ selectedDate, maxDate, onChangeDate }: Props) {
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  const [isPicking, setPicking] = useState(false)
  const next = selectedDate.add(1, 'day')
  // Compares calendar days and ignores the time. If today is 5 March, a selected 4 March gives 5
  // March as next, which is allowed, while a selected 5 March gives 6 March and disables the
  // arrow.
  const isLast = next.isAfter(maxDate, 'day')

  // The picker closes first, so a call without a moment just dismisses it. A moment later than
  // `maxDate` is replaced by `maxDate`: picking today at 23:00 when it is 09:00 gives today at
  // 09:00, still the same day.
  function picked(moment?: Date) {
    setPicking(false)
    if (moment) onChangeDate(maxDate.isBefore(moment) ? maxDate : dayjs(moment))
  }

  return (
    <View style={styles.bar}>
      <IconButton
        icon="chevronLeftSolidIcon"
        label={say('prev_day')}
        style={styles.step}
        onPress={() => onChangeDate(selectedDate.subtract(1, 'day'))}
      />
      <Touch style={styles.date} onPress={() => setPicking(true)}>
        <AppIcon name="calendarDaysSolidIcon" color={COLORS.primary} />
        <AppText size={15} fontWeight="medium" color={COLORS.primary}>
          {selectedDate.format(DT_FORMAT)}
        </AppText>
      </Touch>
      <IconButton
        icon="chevronRightSolidIcon"
        label={say('next_day')}
        color={isLast ? COLORS.gray : COLORS.primary}
        disabled={isLast}
        style={styles.step}
        onPress={() => onChangeDate(next)}
      />
      {isPicking && (
        <MomentPicker
          title={say('select_date')}
          mode="date"
          value={selectedDate.toDate()}
          max={maxDate.toDate()}
          onDone={picked}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between', backgroundColor: COLORS.white },
  step: { width: 56, height: 48, alignItems: 'center', justifyContent: 'center' },
  date: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12 },
})
