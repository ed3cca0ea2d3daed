/*
 * Turns the counters of one record into up to three rows of figures. `Pills` draws the status and
 * remark rows, which both need `statusRemarkAccess`, and the remarks also need a task. The row of
 * icons depends on `isTask` alone, so a record that isn't a task may show nothing at all.
 */
import { StyleSheet, View } from 'react-native'
import type { ResourceRecord } from '@/api/endpoints/resources'
import { num } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { Badge } from '@/ui/cards/Badge'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'

/**
 * The colours are matched by position with `status` and `remarks`, so reordering either list
 * changes which figure gets which colour, and a fourth text would have no tint.
 */
const TINTS = [COLORS.green, COLORS.toastError, COLORS.totalLabel]

type Props = { item: ResourceRecord; isTask: boolean; statusRemarkAccess?: boolean }

/** Shows how many students have handed a resource in, got each remark, and opened it. */
export function ResourceCounters({ item, isTask, statusRemarkAccess }: Props) {
  const say = useSay()
  // The total is derived from the two counters: 4 pending and 6 completed give 10. With 7 openings
  // the last icon then shows 10 - 7 = 3.
  const total = num(item.pending) + num(item.completed)
  const opened = num(item.student_status_count)
  const status = [
    `${say('resources.submitted')} : ${num(item.completed)}`,
    `${say('resources.pending')} : ${num(item.pending)}`,
    `${say('total')} : ${total}`,
  ]
  const remarks = [
    `${say('resources.completed')}: ${num(item.remark_complete)}`,
    `${say('resources.incompleted')}: ${num(item.remark_incomplte)}`,
    `${say('resources.partially-completed')}: ${num(item.remark_partially_complete)}`,
  ]
  // The icon name is also the React key, so it must differ between entries. `as const` keeps each
  // entry a tuple with its literal icon name.
  const readers = [
    ['userSolidIcon', say('students'), total],
    ['showEye', say('read'), opened],
    ['hideEye', say('not_read'), total - opened],
  ] as const

  return (
    <>
      {statusRemarkAccess && <Pills label={say('status')} texts={status} />}
      {statusRemarkAccess && isTask && <Pills label={say('remarks')} texts={remarks} />}
      {isTask && (
        <View style={styles.readers}>
          {readers.map(([icon, label, count]) => (
            <View key={icon} accessible role="img" aria-label={`${label} ${count}`} style={styles.row}>
              <AppIcon name={icon} size={14} color={COLORS.muted} />
              <AppText size={13} fontWeight="medium">
                {count}
              </AppText>
            </View>
          ))}
        </View>
      )}
    </>
  )
}

/**
 * The position can serve as key because both lists have a fixed length and order.
 */
const Pills = ({ label, texts }: { label: string; texts: string[] }) => (
  <View style={styles.pills}>
    <AppText size={12} color={COLORS.muted}>{`${label} : `}</AppText>
    <View style={styles.row}>
      {texts.map((text, at) => (
        <Badge key={at} label={{ text }} tint={TINTS[at]} />
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  pills: { gap: 4 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  readers: { flexDirection: 'row', gap: 24 },
})
