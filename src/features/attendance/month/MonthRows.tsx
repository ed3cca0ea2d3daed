/*
 * Draws the records under the attendance calendar: the month's totals, a row for each day, or a
 * block for each subject with its lectures by day. Both kinds of row share `DayLine` for the date
 * at the left and `fillOf` for the tint of the status. The components hold no state and are
 * memoised, so they are drawn again only when their data changes or, where they translate, the
 * language does.
 */
import { memo, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { AttendanceDayRow, SubjectAttendanceRow } from '@/api/endpoints/attendance'
import { showDate } from '@/base/dates'
import { capitalised } from '@/base/format'
import { ATTENDANCE_STATUS, type AttendanceStatus } from '@/base/tables'
import { addAlphaToHex, ATTENDANCE_COLORS, COLORS } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { StatTiles } from '@/ui/cards/StatTiles'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'

/**
 * The letters are the values of `Attendance` in a day's row and also the keys of the colour table.
 * Their order here is the order of the tiles.
 */
const TILES = [
  ['a', 'total_absent'],
  ['p', 'total_present'],
  ['l', 'total_leaves'],
] as const

/**
 * Until the month has loaded, `results` is undefined and the tiles count 0. Days marked a, p, p
 * and l give 1 absent, 2 present and 1 leave. A day with another letter is in none of the tiles.
 */
export const AttendanceKPIs = memo(function AttendanceKPIs({ results = [] }: { results?: AttendanceDayRow[] }) {
  const tiles = TILES.map(([letter, label]) => ({
    label,
    value: results.filter(({ Attendance }) => Attendance === letter).length,
    tint: ATTENDANCE_COLORS[letter].color,
  }))
  return (
    <Enter duration={1000} delay={200}>
      <StatTiles valueFirst tiles={tiles} />
    </Enter>
  )
})

// A letter that the app doesn't know gets a grey box.
const fillOf = (letter: AttendanceStatus) => ({
  backgroundColor: addAlphaToHex(ATTENDANCE_COLORS[letter]?.color ?? COLORS.gray, 0.2),
})

/**
 * The weekday stands above a two-digit day, so the fifth of a month reads 05. The children stack
 * in the space to the right, which lets several lectures share one date.
 */
const DayLine = ({ date, children }: { date: string; children: ReactNode }) => (
  <View style={styles.line}>
    <View style={styles.day}>
      <AppText size={12} color={COLORS.muted}>
        {showDate(date, 'ddd')}
      </AppText>
      <AppText size={16} fontWeight="semiBold" color={COLORS.black}>
        {showDate(date, 'DD')}
      </AppText>
    </View>
    <View style={styles.entries}>{children}</View>
  </View>
)

export const SingleAttendance = memo(function SingleAttendance({ data }: { data: AttendanceDayRow }) {
  const { t } = useTranslation()
  // A letter without an entry in the table gives undefined, and its box then stays empty, as there
  // is nothing to translate.
  const word = ATTENDANCE_STATUS[data.Attendance]
  return (
    <Enter by="right" delay={100}>
      <DayLine date={data.Date.date}>
        <View style={[styles.box, fillOf(data.Attendance)]}>
          <AppText fontWeight="medium" color={COLORS.black}>
            {word && t(word)}
          </AppText>
        </View>
      </DayLine>
    </Enter>
  )
})

/**
 * A subject with lectures on two days, two on the first and one on the second, gets one heading,
 * two day lines and three cards. Without `dates` only the heading is drawn. The positions serve as
 * keys, which is enough because the rows have no state that could end up on the wrong one.
 */
export const MultiAttendance = memo(function MultiAttendance({ data }: { data: SubjectAttendanceRow }) {
  return (
    <>
      <View style={styles.line}>
        <AppText role="heading" fontWeight="semiBold" color={COLORS.black} textTransform="uppercase">
          {data.subjectName}
        </AppText>
        <View style={styles.rule} />
      </View>
      {data.dates?.map(({ date, scheduleTime }, at) => (
        <DayLine key={at} date={date}>
          {scheduleTime.map((lecture, at) => (
            <Card key={at} style={styles.lecture}>
              <AppText color={COLORS.black} textTransform="capitalize">
                {showDate(lecture.Date?.date, 'hh mm a')}
              </AppText>
              <View style={[styles.chip, fillOf(lecture.Attendance)]}>
                <AppText size={12} fontWeight="medium" color={COLORS.black}>
                  {capitalised(ATTENDANCE_STATUS[lecture.Attendance])}
                </AppText>
              </View>
            </Card>
          ))}
        </DayLine>
      ))}
    </>
  )
})

/**
 * The fixed width of `day` keeps the entries of all lines starting at the same edge. `rule` takes
 * whatever width the subject's name leaves. The box and the chip have minimum heights, not fixed
 * ones, so they can grow with enlarged text.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  day: { width: 36, alignItems: 'center' },
  entries: { flex: 1, gap: 8 },
  box: { minHeight: 46, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 10 },
  rule: { flex: 1, height: 1, backgroundColor: COLORS.lightGray },
  lecture: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 10 },
  chip: { minWidth: 72, minHeight: 26, alignItems: 'center', justifyContent: 'center', borderRadius: 13 },
})
