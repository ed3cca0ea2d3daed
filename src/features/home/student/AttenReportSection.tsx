/*
 * Draws the attendance report as one stacked bar per month, with a legend of totals below. The
 * reply's months become arrays of three counts in the order of `SEGMENTS`, and that shared order
 * ties counts, colours and labels together. The section finds the month with the most counted days
 * and scales each `Bar` by it, so months can be compared. A report without a counted day is passed
 * on as empty.
 */
import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'
import { useDashboardStudentAttenReportMutation } from '@/api/endpoints/dashboards'
import { num } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { ATTENDANCE_COLORS, COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { listOf } from '../lines'
import { CardText } from '../pieces'
import { useSectionLoad } from '../useSectionLoad'
import { useCardStyle } from './CardHead'
import type { SectionProps } from './slots'
import { StudentSection } from './StudentSection'

/** The segments are listed from the bottom of a bar upwards. */
const SEGMENTS = [
  { kind: 'present', color: ATTENDANCE_COLORS.p.color },
  { kind: 'leave', color: ATTENDANCE_COLORS.l.color },
  { kind: 'absent', color: ATTENDANCE_COLORS.a.color },
] as const
const HEIGHT = 230
/**
 * Kept free above the tallest bar, which is scaled to 230 - 10 = 220. Segments raised to `LABEL`
 * can grow into it: with 25 days a day is 8.8 high, so 24 present and 1 absent take 211.2 + 13 =
 * 224.2.
 */
const HEADROOM = 10
/** A segment is at least this tall, so that its count fits. */
const LABEL = 13
const GRID_LINES = 5

/**
 * `days` holds one count per entry of `SEGMENTS`, at the same index.
 */
type Month = { name: string; days: number[] }

export function AttenReportSection({ refreshCount }: SectionProps) {
  const styles = useAttenReportSectionStyle()
  const { frame } = useCardStyle()
  const say = useSay()
  const { navigate } = useNavigation()
  const load = useSectionLoad(useDashboardStudentAttenReportMutation(), (place) => place, refreshCount)

  const { data, total_present, total_days, total_leave, total_absent } = load.data ?? {}
  const months = listOf(data).map(({ name, attendance }) => ({
    name: name ?? '',
    days: SEGMENTS.map(({ kind }) => num(attendance?.[kind])),
  }))
  // The leading 0 covers an empty list, where `Math.max()` alone would give -Infinity, which is
  // truthy and would make `isEmpty` false. `reduce` can do without a start value because `days`
  // has three entries. With no days counted `dayHeight` becomes Infinity, but `Bar` then has no
  // segment to apply it to.
  const tallest = Math.max(0, ...months.map(({ days }) => days.reduce((total, count) => total + count)))
  // The legend gives present days out of all days, as in 20/25, and the other two as plain counts.
  const totals = { present: `${total_present ?? 0}/${total_days ?? 0}`, leave: total_leave, absent: total_absent }
  const onViewAll = () => navigate(ROUTES.attendance, { date: new Date() })

  return (
    <StudentSection
      heading={{ title: say('teacher_menu.attendance_report'), onViewAll }}
      optional={{ load, isEmpty: !tallest }}
      delay={10}
    >
      <View style={[frame, styles.card]}>
        <View style={styles.chart}>
          <View style={styles.grid}>
            {Array.from({ length: GRID_LINES }, (_, i) => (
              <View key={i} style={styles.gridLine} />
            ))}
          </View>
          {months.map((month, i) => (
            <Bar key={i} {...month} dayHeight={(HEIGHT - HEADROOM) / tallest} />
          ))}
        </View>
        <View style={styles.legend}>
          {SEGMENTS.map(({ kind, color }) => (
            <View key={kind} style={styles.key}>
              <View style={[styles.square, { backgroundColor: color }]} />
              <View>
                <CardText>{say(kind)}</CardText>
                <CardText fontWeight="bold">{totals[kind] ?? 0}</CardText>
              </View>
            </View>
          ))}
        </View>
      </View>
    </StudentSection>
  )
}

function Bar({ name, days, dayHeight }: Month & { dayHeight: number }) {
  const styles = useAttenReportSectionStyle()
  const say = useSay()
  // Counts are matched by index before the zeros go, as filtering first would shift them: [20, 0,
  // 2] gives present 20 and absent 2. Without the filter a zero would still take up `LABEL` in
  // height.
  const segments = SEGMENTS.map((segment, i) => ({ ...segment, count: days[i]! })).filter(({ count }) => count > 0)
  // Spoken as one image with the full month name, since the text under the bar is cut to three
  // letters.
  const told = [name, ...segments.map(({ kind, count }) => `${say(kind)} ${count}`)].join(', ')
  return (
    <View accessible role="img" aria-label={told} style={styles.month}>
      <View style={styles.bar}>
        {segments.map(({ kind, color, count }) => (
          <View key={kind} style={[styles.segment, { height: count * dayHeight, backgroundColor: color }]}>
            <AppText size={11} fontWeight="bold" color={COLORS.white} style={styles.count}>
              {count}
            </AppText>
          </View>
        ))}
      </View>
      <AppText size={11} color={COLORS.black} style={styles.name}>
        {name.slice(0, 3)}
      </AppText>
    </View>
  )
}

/**
 * The grid starts below the headroom and ends at the foot of the bars, so its top line marks the
 * height the tallest month is scaled to, and the month names stay outside it.
 */
const useAttenReportSectionStyle = makeStyle(({ colors }) => ({
  card: { padding: 12, paddingBottom: 16, gap: 20 },
  chart: { flexDirection: 'row' },
  grid: {
    position: 'absolute',
    top: HEADROOM,
    left: 0,
    right: 0,
    height: HEIGHT - HEADROOM,
    justifyContent: 'space-between',
  },
  gridLine: { height: 1, backgroundColor: colors.brightGray },
  month: { flex: 1, alignItems: 'center', gap: 10 },
  bar: { width: '70%', height: HEIGHT, flexDirection: 'column-reverse' },
  segment: { minHeight: LABEL, alignItems: 'center', justifyContent: 'center' },
  count: { lineHeight: LABEL, includeFontPadding: false },
  name: { width: 36, maxWidth: 36, textAlign: 'center' },
  legend: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
  key: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  square: { width: 18, height: 18, borderRadius: 3 },
}))
