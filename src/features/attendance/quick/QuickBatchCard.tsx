/*
 * Shows one batch as a card with a tick box in its head and the fields to fill in below. It holds
 * no state: each change goes out through edit with the batch's id, and the merged row comes back
 * as new props. The tick also decides whether the fields can be changed.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { CheckBox } from '@/ui/controls/CheckBox'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'
import { Picker } from '@/ui/pickers/Picker'
import type { QuickAttendanceBatch } from './batches'

/**
 * The batch's fields arrive as separate props, and edit takes just the fields that change.
 */
type Props = QuickAttendanceBatch & { index: number; edit: (id: Id, change: Partial<QuickAttendanceBatch>) => void }

/**
 * Because the row is spread into props, memo compares field by field. Typing in one card therefore
 * leaves the others alone, as long as edit keeps its identity, which useEdits ensures with
 * useCallback.
 */
export const QuickBatchCard = memo(function QuickBatchCard({ id, index, isTakeAttendance, edit, ...batch }: Props) {
  const say = useSay()
  // Unticking locks the absent numbers and the faculty but doesn't clear them, so ticking again
  // brings them back. The leave numbers can't be edited here, and show a dash when there are none.
  // The faculty options come from an object of users, and a missing one gives an empty list.
  return (
    <Enter by="pulse" index={index}>
      <Card style={styles.card}>
        <Touch
          role="checkbox"
          aria-checked={isTakeAttendance}
          style={styles.head}
          onPress={() => edit(id, { isTakeAttendance: !isTakeAttendance })}
        >
          <AppText fontWeight="semiBold" color={COLORS.black} style={styles.half}>
            {`${say('batch')} : ${batch.name ?? ''}`}
          </AppText>
          <CheckBox on={isTakeAttendance} size={22} />
        </Touch>
        <View style={styles.fields}>
          <View style={styles.pair}>
            <AppTextInput
              label="absent_roll_no"
              placeholder="enter_absent_no"
              value={batch.absentStudents ?? ''}
              editable={isTakeAttendance}
              style={styles.wider}
              onChangeText={(absentStudents) => edit(id, { absentStudents })}
            />
            <AppTextInput
              label="leave_roll_no"
              value={batch.leave_students || '-'}
              editable={false}
              style={styles.half}
            />
          </View>
          <Picker
            label="taken_by"
            placeholder="form_labels.select-faculty"
            items={Object.values(batch.user ?? {}).map((user) => ({ value: user.id, label: user.full_name }))}
            value={batch.selectedFaculty}
            isDisabled={!isTakeAttendance}
            onChangeText={(selectedFaculty: Id) => edit(id, { selectedFaculty })}
          />
        </View>
      </Card>
    </Enter>
  )
})

/**
 * Hiding the overflow clips the tinted head to the card's outline. The absent field gets 1.2 parts
 * to the leave field's 1, about 55% of the width they share.
 */
const styles = StyleSheet.create({
  card: { padding: 0, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12, backgroundColor: COLORS.inputFocusedBg },
  fields: { paddingHorizontal: 12 },
  pair: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  half: { flex: 1 },
  wider: { flex: 1.2 },
})
