/*
 * Draws one period of a timetable as a card. It takes the common slot shape, whatever endpoint the
 * data came from, and leaves out each line whose fields are missing. Subjects taught in parallel
 * are appended to the main subject, teacher and room.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSet, sameId } from '@/base/format'
import { COLORS } from '@/base/theme'
import { Badge } from '@/ui/cards/Badge'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import type { CardProps } from '@/ui/lists/PagedList'
import type { Slot } from './slots'

/**
 * The slot's fields are passed as separate props, so memo compares them one by one: a slot rebuilt
 * with equal texts doesn't draw its card again, while a new `optional` array does.
 */
export const TimeTableSlotCard = memo(function TimeTableSlotCard(slot: Slot) {
  const { subjectName, batchName, time, isBreak, extra, proxy, facultyName, roomNo, proxyName } = slot
  // Joins one name from each parallel entry: with Art and Music as options, Maths becomes "Maths/
  // Art/ Music". An entry without that name still adds its slash, which keeps the entries in step
  // across subject, teacher and room.
  const others = (nameOf: (entry: NonNullable<Slot['optional']>[number]) => string | undefined) =>
    (slot.optional ?? []).map((entry) => `/ ${nameOf(entry) ?? ''}`).join('')
  // The conditions are made boolean with !! because React Native wants text inside a Text, and an
  // empty string before && would itself become a child of the View.
  return (
    <Card style={styles.card}>
      {!!(subjectName || batchName) && (
        <View style={styles.line}>
          <AppText size={15} fontWeight="semiBold" color={COLORS.black} style={styles.text}>
            {`${subjectName ?? ''}${others(({ subject }) => subject?.name)}`}
          </AppText>
          <AppText color={COLORS.muted}>{batchName}</AppText>
        </View>
      )}
      <View style={styles.line}>
        <AppText size={13} color={COLORS.muted} style={styles.text}>
          {time}{' '}
          <AppText size={13} color={COLORS.primary}>
            {[isSet(proxy) && '(Proxy)', isSet(extra) && '(Extra)'].filter(Boolean).join(' ')}
          </AppText>
        </AppText>
        {sameId(isBreak, 1) && (
          <AppText fontWeight="medium" color={COLORS.primary}>
            Break
          </AppText>
        )}
      </View>
      {!!facultyName && (
        <AppText size={13} color={COLORS.label} textTransform="capitalize">
          {`${facultyName} ${others(({ user }) => user?.full_name)}`}
        </AppText>
      )}
      {!!proxyName && <AppText size={13} color={COLORS.label}>{`Proxy : ${proxyName}`}</AppText>}
      {!!roomNo && (
        <View style={styles.room}>
          <Badge label={{ text: `${roomNo} ${others(({ room }) => room?.room?.name)}`.trim() }} />
        </View>
      )}
    </Card>
  )
})

/**
 * Lists hand over a whole row, which is spread here so that memo sees the slot's fields.
 */
export const SlotRow = ({ row }: CardProps<Slot>) => <TimeTableSlotCard {...row} />

const styles = StyleSheet.create({
  card: { gap: 4, paddingVertical: 12 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', alignItems: 'center', columnGap: 8 },
  text: { flexShrink: 1 },
  room: { alignSelf: 'flex-end', maxWidth: '100%' },
})
