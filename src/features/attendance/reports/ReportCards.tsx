/*
 * Draws the two kinds of card in a report: a pie chart of the overall shares, and a row that folds
 * open to show its figures. Both receive finished numbers from the report's row functions and only
 * format them. Whether a row is open is decided by the parent's flags, so a press just passes the
 * row's index to toggle.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { num } from '@/base/format'
import { ATTENDANCE_STATUS, ATTENDANCE_TITLE } from '@/base/tables'
import { ATTENDANCE_COLORS, COLORS } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { PieChart } from '@/ui/charts/PieChart'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { FoldArrow } from '@/ui/controls/FoldArrow'
import { Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'
import type { AttendanceReportRow, ReportEntry } from './rows'

/**
 * chartData must hold the present, absent and leave shares in that order, as sharesOf returns
 * them.
 */
export function AttendanceChartReport({ title, chartData }: { title?: string; chartData: number[] }) {
  const { t } = useTranslation()
  // Each letter takes its share by position, so [75, 25, 0] gives 'p' 75 and a label ending in
  // '75.00 %'.
  const slices = (['p', 'a', 'l'] as const).map((letter, at) => ({
    value: chartData[at],
    color: ATTENDANCE_COLORS[letter].lightColor,
    label: { text: `${t(ATTENDANCE_STATUS[letter])} - ${num(chartData[at]).toFixed(2)} %` },
  }))
  // The title serves as key, so choosing another batch or role mounts a new card and starts its
  // entrance again instead of updating the old one.
  return (
    <Enter key={title} duration={700} delay={100}>
      <Card>
        <AppText fontWeight="medium" color={COLORS.black} textTransform="capitalize" style={styles.title}>
          {title ? t('attendance_report_of', { title }) : t('my_attendance_report')}
        </AppText>
        <PieChart slices={slices} size={120} />
      </Card>
    </Enter>
  )
}

/**
 * These are the extra props that MonthReport passes to the cards through on.
 */
type On = { expand: boolean[]; toggle: (index: number) => void }

export function AttendanceListReport({ row, index, expand, toggle }: CardProps<AttendanceReportRow, On>) {
  // A row never toggled has no flag, and the double negation turns that undefined into false for
  // aria-expanded.
  const isOpen = !!expand[index]
  // The whole card is the press target, not just the arrow. The figures are mounted only while the
  // row is open. A row without a roll number, such as a staff row, shows the name alone.
  return (
    <Touch aria-expanded={isOpen} onPress={() => toggle(index)}>
      <Card>
        <View style={styles.line}>
          <AppText fontWeight="medium" color={COLORS.black} textTransform="capitalize" style={styles.name}>
            {`${row.rollNo ? `${row.rollNo} -` : ''}${row.name ?? ''}`}
          </AppText>
          <FoldArrow isOpen={isOpen} />
        </View>
        {isOpen && row.attendanceReportArray.map((entry, at) => <Figures key={at} {...entry} />)}
      </Card>
    </Touch>
  )
}

/**
 * Shows the figures of one entry. Staff entries have no subject, so their heading is left out.
 */
function Figures({ subjectName, present, absent, leave, total, percent }: ReportEntry) {
  const { t } = useTranslation()
  // The columns take these by position, so the order must match ATTENDANCE_TITLE. The percentage
  // passes through num because a staff figure comes straight from the reply and may be a text, on
  // which toFixed would fail.
  const values = [present, absent, leave, total, num(percent).toFixed(2)]
  return (
    <View style={styles.box}>
      {!!subjectName && (
        <AppText fontWeight="medium" color={COLORS.muted} textTransform="capitalize" style={styles.subject}>
          {subjectName}
        </AppText>
      )}
      <View style={styles.line}>
        {ATTENDANCE_TITLE.map(({ name, color }, at) => (
          <View key={name} style={styles.column}>
            <AppText size={12} fontWeight="medium" color={color} textTransform="capitalize">
              {t(name.toLowerCase())}
            </AppText>
            <AppText color={COLORS.black}>{values[at]}</AppText>
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * The name takes the free width, which pushes the arrow to the end of the line.
 */
const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  box: { gap: 8, padding: 10, borderRadius: 10, backgroundColor: COLORS.inputBg },
  subject: { paddingBottom: 6, borderBottomWidth: 1, borderColor: COLORS.lightGray },
  column: { flexGrow: 1, alignItems: 'center' },
})
