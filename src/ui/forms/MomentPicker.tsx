/*
 * Asks for a moment in a modal card. The answer is held as a draft that `MomentInput` updates, and
 * it leaves through `onDone` only on confirming. Cancelling, pressing beside the card and the
 * system's request to close all call `onDone` without a moment.
 */
import { useState } from 'react'
import { Modal, Pressable, StyleSheet, View } from 'react-native'
import { COLORS } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { SheetButtons } from '../dialogs/SheetButtons'
import { MomentInput } from './MomentInput'
import type { MomentPickerProps } from './moments'

/** Where the system offers only a date and time input, and no dialog, this puts the input in a dialog of our own. */
export function MomentPicker({ title, onDone, ...question }: MomentPickerProps) {
  // The draft is undefined while the input holds no valid moment; the input then gets the starting
  // value again, to complete a lone date or time from. The state is filled only at mounting, so
  // each question needs a newly mounted picker.
  const [moment, setMoment] = useState<Date | undefined>(question.value)
  const cancel = () => onDone()
  // Enter in the input also leads here, where the disabled button can't stop it.
  const confirm = () => moment && onDone(moment)
  return (
    <Modal transparent animationType="fade" onRequestClose={cancel} aria-label={title}>
      <View style={styles.screen}>
        <Pressable style={StyleSheet.absoluteFill} onPress={cancel} tabIndex={-1} aria-hidden />
        <View style={styles.card}>
          <AppText size={16} fontWeight="semiBold" color={COLORS.black} style={styles.title}>
            {title}
          </AppText>
          <MomentInput
            {...question}
            value={moment ?? question.value}
            label={title}
            onChange={setMoment}
            onEnter={confirm}
          />
          <SheetButtons onCancel={cancel} label="confirm" onPress={confirm} disabled={!moment} />
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 12, alignItems: 'center', justifyContent: 'center', backgroundColor: '#0009' },
  card: { width: '100%', maxWidth: 360, borderRadius: 16, backgroundColor: COLORS.white },
  title: { textAlign: 'center', padding: 16 },
})
