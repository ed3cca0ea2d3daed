/*
 * Shows one lecture of a teacher's day and offers what can be done with it. The card decides which
 * buttons to draw, while the parent supplies the right to edit and the handlers, which get the
 * whole row back. A cancelled lecture has a notice in place of its buttons.
 */
import { StyleSheet, View } from 'react-native'
import type { FacultyScheduleRow } from '@/api/endpoints/attendance'
import { timeRange } from '@/base/dates'
import { isSet } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppButton } from '@/ui/controls/AppButton'
import { AppText } from '@/ui/controls/AppText'
import type { CardProps } from '@/ui/lists/PagedList'

/**
 * The parent list passes these same values to its cards, so the handlers take the row as an
 * argument.
 */
type On = { mayEdit: boolean } & Record<'edit' | 'take', (row: FacultyScheduleRow) => void>

export function ScheduleSlotCard({ row, mayEdit, edit, take }: CardProps<FacultyScheduleRow, On>) {
  const say = useSay()
  // Once attendance has been taken, the lecture can no longer be edited from here, and the other
  // button changes its label but still calls `take`.
  const isTaken = isSet(row.hasAttendance)
  const button = { labelColor: COLORS.white, fontSize: 13, style: styles.button }
  return (
    <InfoCard
      title={<CapitalisedTitle>{row.subjectName}</CapitalisedTitle>}
      subtitle={row.scheduleTopic}
      badge={<AppText color={COLORS.muted}>{row.batchname}</AppText>}
    >
      <IconLine icon="clockrRegularIcon" text={timeRange(row.startTime?.date, row.endTime?.date)} />
      <IconLine icon="userSolidIcon" text={row.facultyName} />
      {isSet(row.isCancel) ? (
        <AppText fontWeight="medium" color={COLORS.errorLabel}>
          {say('this_lecture_is_cancelled')}
        </AppText>
      ) : (
        <View style={styles.buttons}>
          {mayEdit && !isTaken && <AppButton {...button} label="edit_schedule" onPress={() => edit(row)} />}
          <AppButton
            {...button}
            label={isTaken ? 'edit_view_attendance' : 'take_attendance'}
            onPress={() => take(row)}
          />
        </View>
      )}
    </InfoCard>
  )
}

/**
 * Both buttons have `flex: 1`, so two share the row equally and a single one fills it.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1, width: 'auto', height: 44, marginVertical: 0 },
})
