/*
 * Asks for one mobile number in a sheet and hands it to the caller. `TextAskSheet` gets the field
 * and the rules, and its submitted `telephone` goes to `onAddPress` from the modal's params, if
 * one was given.
 */
import { MODALS } from '@/base/routes'
import type { Words } from '@/base/texts/words'
import { TextAskSheet } from '@/ui/dialogs/TextAskSheet'
import { addNumberFormSchema } from '../rules'

type Params = { title?: Words; onClose?: () => void; onAddPress?: (number: string) => void }

export default function AddMobileNumber({ modal }: { modal: { params: Params } }) {
  const { title, onClose, onAddPress } = modal.params
  return (
    <TextAskSheet
      dialog={MODALS.addMobileNumber}
      title={title}
      fields={[{ name: 'telephone', type: 'number', placeholder: 'send_message.mobile_number' }]}
      rules={addNumberFormSchema}
      submitLabel="add"
      onOutside={onClose}
      onSubmit={({ telephone }) => onAddPress?.(telephone)}
    />
  )
}
