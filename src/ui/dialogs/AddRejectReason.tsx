import { MODALS } from '@/base/routes'
import type { Words } from '@/base/texts/words'
import { leaveRejectReasonFormSchema } from '../forms/rules/leave'
import { TextAskSheet } from './TextAskSheet'

export type AddRejectReasonParams = {
  title?: Words
  placeHolder?: Words
  onClose?: () => void
  onSavePress?: (reason: string) => void
}

export default function AddRejectReason({ modal }: { modal: { params: AddRejectReasonParams } }) {
  const { title, placeHolder, onClose, onSavePress } = modal.params
  return (
    <TextAskSheet
      dialog={MODALS.addRejectReason}
      title={title}
      fields={[{ name: 'reason', placeholder: placeHolder, multiline: true }]}
      rules={leaveRejectReasonFormSchema}
      onOutside={onClose}
      onSubmit={({ reason }) => onSavePress?.(reason)}
    />
  )
}
