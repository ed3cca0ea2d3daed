/*
 * Lets the user tick who should receive something and, if asked for, write a note with it. Ticks
 * and note live in local state, and the caller gets both only through a successful save. Cancel
 * finishes the dialog without handing over a callback.
 */
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { MODALS } from '@/base/routes'
import { SEND_MSG_OPTIONS } from '@/base/tables'
import { useSay, type Words } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { AppTextInput } from '../controls/AppTextInput'
import { TickLine } from '../controls/CheckBox'
import { finish } from './answer'
import { SheetButtons } from './SheetButtons'
import { SheetFrame } from './SheetFrame'

/**
 * The table sets the order of the tick boxes and also supplies the keys of `SendOptions`.
 */
const RECIPIENTS = SEND_MSG_OPTIONS.map(({ value }) => value)

export type SendOptions = Record<(typeof RECIPIENTS)[number], boolean>

export type SendOptionPickerParams = {
  title?: Words
  /** Adds a note field. The note and at least one recipient are then required. */
  showNote?: boolean
  /**
   * Ticks or clears all the boxes at the start. It is read once, so later changes by the user
   * stand.
   */
  defaultSelected?: boolean
  onClose?: () => void
  /**
   * Without `showNote` the note is an empty string, and the options may all be false.
   */
  onAddPress?: (options: SendOptions, note: string) => void
}

export default function SendOptionPicker({ modal }: { modal: { params: SendOptionPickerParams } }) {
  const { title, showNote, defaultSelected: all = false, onClose, onAddPress } = modal.params
  const styles = useSendOptionPickerStyle()
  const say = useSay()
  const [options, setOptions] = useState<SendOptions>({ father: all, mother: all, student: all })
  const [note, setNote] = useState('')
  // Holds back the note's error until the first save. From then on the error follows the field,
  // going away as soon as something is typed and returning if it is emptied.
  const [hasTried, setTried] = useState(false)

  // With `showNote`, a missing recipient is told by a toast and a missing note by the error under
  // the field. Setting the flag first means that both show when both are missing. With a recipient
  // but no note, neither branch runs and the dialog stays open. Without `showNote`, any choice is
  // accepted.
  function save() {
    setTried(true)
    if (showNote && !RECIPIENTS.some((who) => options[who])) showToaster(say('pls_select_father_mother_student'), 'E')
    else if (!showNote || note) finish(MODALS.sendOptionPicker, () => onAddPress?.(options, note))
  }

  return (
    <SheetFrame
      title={title}
      closeButton={false}
      onOutside={onClose}
      footer={<SheetButtons onCancel={() => finish(MODALS.sendOptionPicker)} label="save" onPress={save} />}
    >
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.body} contentContainerStyle={styles.content}>
        <View style={styles.choices}>
          {RECIPIENTS.map((who) => (
            <TickLine
              key={who}
              label={who}
              on={options[who]}
              style={styles.choice}
              onPress={() => setOptions((old) => ({ ...old, [who]: !old[who] }))}
            />
          ))}
        </View>
        {showNote && (
          <AppTextInput
            multiline
            label={null}
            placeholder="enter_note"
            value={note}
            onChangeText={setNote}
            error={hasTried && !note ? 'validations.pls_enter_note' : undefined}
            style={styles.note}
          />
        )}
      </ScrollView>
    </SheetFrame>
  )
}

/**
 * Three choices of at least 30% take up 90% of the row, and `space-between` spreads what is left
 * between them.
 */
const useSendOptionPickerStyle = makeStyle(({ colors }) => ({
  body: { marginTop: 8, borderTopWidth: 1, borderBottomWidth: 1, borderColor: colors.brightGray },
  content: { paddingHorizontal: 16, paddingVertical: 8 },
  choices: { flexDirection: 'row', justifyContent: 'space-between' },
  choice: { minWidth: '30%' },
  note: { marginVertical: 8 },
}))
