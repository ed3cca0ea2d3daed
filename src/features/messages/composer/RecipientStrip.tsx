/*
 * Shows the recipients of a draft as a scrolling row of chips, with a button that adds more. The
 * parent owns the entries: the strip only turns them into labels and reports a chip's position
 * through `onRemove`. Without `onRemove` the chips have no delete button.
 */
import { memo } from 'react'
import { ScrollView, View } from 'react-native'
import { actOn, useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { FieldFrame } from '@/ui/controls/FieldFrame'
import { IconButton } from '@/ui/controls/Touch'
import { useHandlers } from '@/ui/hooks/useHandlers'
import { AddButton } from '@/ui/lists/AddButton'
import type { SmsRecipient } from './draft'

type Props = { entries: SmsRecipient[]; error?: Words; onAdd: () => void; onRemove?: (index: number) => void }
type ChipProps = Pick<Props, 'onRemove'> & { label: string; index: number }

export function RecipientStrip({ entries, error, onAdd, onRemove }: Props) {
  const styles = useRecipientStripStyle()
  const say = useSay()
  // `SendMessage` passes a new arrow function at each render, and a memoised chip is drawn again
  // whenever a prop changes identity. That is why the handler goes through `useHandlers` and isn't
  // given to the chips directly.
  const handlers = useHandlers({ onRemove })
  // The chips get plain strings because the entries are rebuilt as new objects at each render,
  // which a shallow comparison would take for a change. An SMS entry for 71 reads "s: 71", a
  // WhatsApp one "w: 71". The same number may be listed twice, so a chip's key needs the index as
  // well as the label.
  const labels = entries.map(({ sendVia, mobileNumber }) => `${sendVia === 'sms' ? 's:' : 'w:'} ${mobileNumber}`)
  return (
    <FieldFrame label={null} error={error} style={styles.frame}>
      {() => (
        <View style={styles.strip}>
          <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.chips}>
            {!labels.length && <AppText color={COLORS.muted}>{say('send_message.no_number_added')}</AppText>}
            {labels.map((label, index) => (
              <RecipientChip key={`${index} ${label}`} label={label} index={index} {...handlers} />
            ))}
          </ScrollView>
          <AddButton onPress={onAdd} />
        </View>
      )}
    </FieldFrame>
  )
}

/** The strip is drawn anew at every key of the message, and may hold hundreds of chips, which a memo spares. */
const RecipientChip = memo(function RecipientChip({ label, index, onRemove }: ChipProps) {
  const styles = useRecipientStripStyle()
  const say = useSay()
  return (
    <View style={styles.chip}>
      <AppText size={13} color={COLORS.white}>
        {label}
      </AppText>
      {onRemove && (
        <IconButton
          icon="xmark"
          label={say(actOn('delete', label))}
          size={14}
          color={COLORS.white}
          onPress={() => onRemove(index)}
        />
      )}
    </View>
  )
})

const useRecipientStripStyle = makeStyle(({ colors }) => ({
  frame: { marginBottom: 12 },
  strip: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    borderRadius: 8,
    backgroundColor: colors.inputBg,
  },
  chips: { alignItems: 'center', gap: 6, paddingVertical: 8 },
  chip: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: colors.primary,
  },
}))
