import { useTranslation } from 'react-i18next'
import { MODALS } from '@/base/routes'
import { TextAskSheet } from '@/ui/dialogs/TextAskSheet'

type Params = { notes?: string; title?: string; onSavePress?: (notes: string) => void; onClose: () => void }

export default function AddNotes({ modal }: { modal: { params: Params } }) {
  const { notes, title, onSavePress, onClose } = modal.params
  const { t } = useTranslation()
  return (
    <TextAskSheet
      dialog={MODALS.addNotes}
      title={title}
      fields={[{ name: 'notes', initial: notes, placeholder: t('notes'), multiline: true }]}
      onOutside={onClose}
      onSubmit={(texts) => onSavePress?.(texts.notes)}
    />
  )
}
