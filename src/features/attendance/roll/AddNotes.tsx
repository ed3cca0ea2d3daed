import { MODALS } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { TextAskSheet } from '@/ui/dialogs/TextAskSheet'

type Params = { notes?: string; title?: string; onSavePress?: (notes: string) => void; onClose: () => void }

export default function AddNotes({ modal }: { modal: { params: Params } }) {
  const { notes, title, onSavePress, onClose } = modal.params
  const say = useSay()
  return (
    <TextAskSheet
      dialog={MODALS.addNotes}
      title={title}
      fields={[{ name: 'notes', initial: notes, placeholder: say('notes'), multiline: true }]}
      onOutside={onClose}
      onSubmit={(texts) => onSavePress?.(texts.notes)}
    />
  )
}
