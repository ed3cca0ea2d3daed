/*
 * Draws an editable amount with its label, an optional remove button and an optional note, and
 * also the card that groups such lines. A line holds no state: it shows `value` and reports edits
 * with its id, so the owner has to pass the new value back.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Figure } from '@/api/replies'
import { actOn, useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { IconButton } from '@/ui/controls/Touch'

type Props = {
  /** The handlers receive this id, which tells them the line. */
  id: string
  /**
   * It also names the box and the remove button for screen readers, as the box has no label of its
   * own.
   */
  label: string
  /**
   * Null and undefined give an empty box, while 0 is passed on as a figure.
   */
  value?: Figure | null
  /**
   * An empty text draws no note.
   */
  note?: string
  /**
   * This changes only the note's colour, so it has no effect without a note.
   */
  isError?: boolean
  onChange: (id: string, text: string) => void
  /**
   * The remove button is drawn only when this is given.
   */
  onRemove?: (id: string) => void
}

export function AmountLine({ id, label, value, note, isError, onChange, onRemove }: Props) {
  const styles = useAmountLineStyle()
  const say = useSay()
  return (
    <View>
      <View style={styles.line}>
        <AppText textTransform="capitalize" style={styles.label}>
          {label}
        </AppText>
        <AppTextInput
          label={null}
          aria-label={label}
          placeholder={{ text: '0' }}
          type="amount"
          value={value ?? ''}
          style={styles.amount}
          onChangeText={(text) => onChange(id, text)}
        />
        {onRemove && (
          <IconButton
            icon="circleMinusSolidIcon"
            label={say(actOn('delete', label))}
            size={20}
            color={COLORS.toastError}
            hitSlop={6}
            style={styles.remove}
            onPress={() => onRemove(id)}
          />
        )}
      </View>
      {!!note && (
        <AppText size={12} color={isError ? COLORS.errorLabel : COLORS.green}>
          {note}
        </AppText>
      )}
    </View>
  )
}

export function AmountCard({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <Card style={useAmountLineStyle().card}>
      {!!title && (
        <AppText size={16} fontWeight="semiBold" color={COLORS.primary}>
          {title}
        </AppText>
      )}
      {children}
    </Card>
  )
}

/**
 * The label takes the width that the fixed parts leave.
 */
const useAmountLineStyle = makeStyle(() => ({
  card: { gap: 6, marginBottom: 14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1 },
  amount: { width: 120 },
  remove: { width: 30, height: 40, alignItems: 'center', justifyContent: 'center' },
}))
