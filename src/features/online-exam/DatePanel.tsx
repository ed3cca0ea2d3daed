/*
 * Draws the small panel with an exam's day above its start and end times. `panelTexts` first turns
 * the raw timestamps into finished strings, and the panel just lays them out.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { DATE_FORMAT } from '@/base/dates'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { dateOrDash } from './examTimes'

type Props = { date: string; startTime: string; endTime: string }

/**
 * The day comes from the start alone, so an exam that runs past midnight shows the day it began. A
 * time that gives no text becomes '-'.
 */
export const panelTexts = ({ start_time, end_time }: { start_time: string; end_time: string }): Props => ({
  date: dateOrDash(start_time, DATE_FORMAT.DD_MMM),
  startTime: dateOrDash(start_time, DATE_FORMAT.HH_MM_A),
  endTime: dateOrDash(end_time, DATE_FORMAT.HH_MM_A),
})

/**
 * `memo` compares props one by one, and strings compare by value, so fresh but equal texts don't
 * cause another render. Passing the exam object would lose that.
 */
export const DatePanel = memo(function DatePanel({ date, startTime, endTime }: Props) {
  const styles = useDatePanelStyle()
  const say = useSay()
  // The index serves as key because the three lines keep their places, and their texts can repeat,
  // as when both times are '-'.
  return (
    <View style={styles.panel}>
      <View style={styles.day}>
        <AppText fontWeight="medium" textTransform="capitalize">
          {date}
        </AppText>
      </View>
      <View style={styles.times}>
        {[startTime, say('to'), endTime].map((text, i) => (
          <AppText key={i} size={12} fontWeight="medium" textTransform="capitalize">
            {text}
          </AppText>
        ))}
      </View>
    </View>
  )
})

/**
 * `overflow: 'hidden'` clips the two coloured halves to the rounded corners.
 */
const useDatePanelStyle = makeStyle(({ colors }) => ({
  panel: { width: 76, alignSelf: 'flex-start', borderRadius: 10, overflow: 'hidden' },
  day: { alignItems: 'center', paddingVertical: 8, backgroundColor: colors.lightPrimary },
  times: { alignItems: 'center', paddingVertical: 8, backgroundColor: colors.culturedGray },
}))
