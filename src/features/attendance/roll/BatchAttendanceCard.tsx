/*
 * Draws one batch of an attendance list as a pressable card. Whether `taken` is set decides both
 * the colour of the strip and whether the counts appear, so a batch without attendance shows its
 * name alone beside the error colour. A press hands the row's batch to the `open` callback that
 * comes in with the props.
 */
import { StyleSheet, View } from 'react-native'
import type { BatchAttendanceSummary } from '@/api/endpoints/attendance'
import { isSet } from '@/base/format'
import { ATTENDANCE_COLORS, COLORS } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'

/**
 * Ties the letter in a circle to the summary field printed beside it and to the circle's colour.
 * `as const` keeps the field names as literal types, which `row[field]` needs to type-check. The
 * letter is also the React key, so it must stay unique.
 */
const COUNTERS = [
  ['T', 'total_students', COLORS.googleBlue500],
  ['P', 'total_present', ATTENDANCE_COLORS.p.color],
  ['A', 'total_absent', ATTENDANCE_COLORS.a.color],
  ['L', 'total_leave', ATTENDANCE_COLORS.l.color],
] as const

type Props = CardProps<BatchAttendanceSummary, { open: (batch: BatchAttendanceSummary['batch']) => void }>

/**
 * A row may lack its batch. The card then has no name and its touch is disabled, so `open` can
 * count on a batch to read an id from.
 */
export function BatchAttendanceCard({ row, index, open }: Props) {
  const isTaken = isSet(row.taken)
  return (
    <Enter by="right" duration={400} index={index} step={50}>
      <Touch disabled={!row.batch} onPress={() => open(row.batch)}>
        <Card style={styles.card}>
          <View style={[styles.strip, { backgroundColor: isTaken ? COLORS.toastSuccess : COLORS.toastError }]} />
          <AppText size={16} fontWeight="semiBold" color={COLORS.black}>
            {row.batch?.name}
          </AppText>
          {isTaken && (
            <View style={styles.counters}>
              {COUNTERS.map(([letter, field, backgroundColor]) => (
                <View key={letter} style={styles.counter}>
                  <View style={[styles.circle, { backgroundColor }]}>
                    <AppText size={12} fontWeight="semiBold" color={COLORS.white}>
                      {letter}
                    </AppText>
                  </View>
                  <AppText color={COLORS.black}>{row[field]}</AppText>
                </View>
              ))}
            </View>
          )}
        </Card>
      </Touch>
    </Enter>
  )
}

const styles = StyleSheet.create({
  card: { minHeight: 76, justifyContent: 'center', gap: 4, paddingVertical: 10, paddingLeft: 20, overflow: 'hidden' },
  strip: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 6 },
  counters: { flexDirection: 'row' },
  counter: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  circle: { width: 22, height: 22, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
})
