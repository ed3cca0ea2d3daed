/*
 * Asks for a reason in a one-field text sheet and passes the entered text to `onSavePress`.
 */
import { MODALS } from '@/base/routes'
import type { Words } from '@/base/texts/words'
import { req, ruleSet } from '../forms/rules'
import { TextAskSheet } from './TextAskSheet'

export type AddRejectReasonParams = {
  title?: Words
  placeHolder?: Words
  onClose?: () => void
  onSavePress?: (reason: string) => void
}

/**
 * The key must equal the field's `name` below, since it ties the rule to the input. Built once
 * here, the rules stay the same object across renders.
 */
const RULES = ruleSet({ reason: req('validations.pls-enter-reason') })

export default function AddRejectReason({ modal }: { modal: { params: AddRejectReasonParams } }) {
  const { title, placeHolder, onClose, onSavePress } = modal.params
  return (
    <TextAskSheet
      dialog={MODALS.addRejectReason}
      title={title}
      fields={[{ name: 'reason', placeholder: placeHolder, multiline: true }]}
      rules={RULES}
      onOutside={onClose}
      onSubmit={({ reason }) => onSavePress?.(reason)}
    />
  )
}
