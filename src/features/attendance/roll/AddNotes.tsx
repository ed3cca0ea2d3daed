/*
 * Asks for a note in a text sheet, starting from the existing one, and passes the entered text to
 * the caller's onSavePress. A press outside only calls onClose.
 */
import { MODALS } from '@/base/routes'
import type { Words } from '@/base/texts/words'
import { TextAskSheet } from '@/ui/dialogs/TextAskSheet'

/**
 * Without onSavePress the submitted text is simply dropped.
 */
type Params = { notes?: string; title?: Words; onSavePress?: (notes: string) => void; onClose: () => void }

export default function AddNotes({ modal }: { modal: { params: Params } }) {
  const { notes, title, onSavePress, onClose } = modal.params
  // The field's name is also the key under which its text comes back, so the two must change
  // together.
  return (
    <TextAskSheet
      dialog={MODALS.addNotes}
      title={title}
      fields={[{ name: 'notes', initial: notes, placeholder: 'notes', multiline: true }]}
      onOutside={onClose}
      onSubmit={(texts) => onSavePress?.(texts.notes)}
    />
  )
}
