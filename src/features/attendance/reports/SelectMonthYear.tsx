/*
 * Asks for a month and a year in a sheet. The arrows change a year held only in the sheet, and
 * tapping a month hands both back to the caller and closes it. Leaving by a press outside reports
 * nothing, so the year stepped to is dropped.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { MONTHS } from '@/base/dates'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { IconButton, pressedState, Touch } from '@/ui/controls/Touch'
import { useOnce } from '@/ui/dialogs/answer'
import { SheetFrame } from '@/ui/dialogs/SheetFrame'

type Params = {
  /**
   * This has to be a full name as in MONTHS, because the highlighted month is found by exact
   * comparison.
   */
  selectedMonth: string
  selectedYear?: number
  /**
   * It receives the full month name, although the cells show three letters, so the caller can look
   * it up in MONTHS.
   */
  onItemPress: (month: string, year: number) => void
  onClose: () => void
}

export default function SelectMonthYear({ modal }: { modal: { params: Params } }) {
  const { selectedMonth, selectedYear, onItemPress, onClose } = modal.params
  const say = useSay()
  const once = useOnce()
  // The caller's year is only the starting point. The current year is used when none is given.
  const [year, setYear] = useState(() => selectedYear ?? new Date().getFullYear())

  // Closing and answering run together inside once, so that a quick second tap doesn't answer
  // again.
  const pick = (month: string) =>
    once(() => {
      // The sheet is told to close before the answer is given, so the caller's handler needn't do
      // it.
      onClose()
      onItemPress(month, year)
    })

  // The arrows and the year fill the first row of three, and the months follow three to a row.
  return (
    <SheetFrame closeButton={false} onOutside={onClose}>
      <View style={styles.grid}>
        <IconButton
          icon="chevronLeftSolidIcon"
          label={say('prev_year')}
          style={styles.cell}
          onPress={() => setYear(year - 1)}
        />
        <View style={styles.cell}>
          <AppText size={18} fontWeight="bold" color={COLORS.primary} aria-live="polite">
            {year}
          </AppText>
        </View>
        <IconButton
          icon="chevronRightSolidIcon"
          label={say('next_year')}
          style={styles.cell}
          onPress={() => setYear(year + 1)}
        />
        {MONTHS.map((month) => (
          <Touch key={month} {...pressedState(month === selectedMonth)} style={styles.cell} onPress={() => pick(month)}>
            <AppText size={15} fontWeight="medium" color={month === selectedMonth ? COLORS.primary : COLORS.black}>
              {month.slice(0, 3)}
            </AppText>
          </Touch>
        ))}
      </View>
    </SheetFrame>
  )
}

/**
 * Three cells of 33.3% make 99.9%, just under the full width, so the third doesn't wrap.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 12 },
  cell: { width: '33.3%', height: 52, alignItems: 'center', justifyContent: 'center' },
})
