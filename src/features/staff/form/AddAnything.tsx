/*
 * Asks for a single text in a sheet and hands it to whoever opened the modal. The opener's
 * parameters supply the title, the rule and the callbacks.
 */
import { MODALS } from '@/base/routes'
import type { KeyOrText, Words } from '@/base/texts/words'
import { TextAskSheet } from '@/ui/dialogs/TextAskSheet'
import { req, ruleSet, when } from '@/ui/forms/rules'

type Params = {
  title?: Words
  /**
   * Left out, this counts as `false`, and an empty text can then be submitted.
   */
  mandatory?: boolean
  /**
   * This matters only together with `mandatory`, as the rule that carries it is conditional on
   * that.
   */
  errorMessage?: KeyOrText
  onClose?: () => void
  /** This receives the text exactly as it was typed, once the sheet has closed. */
  onSavePress?: (text: string) => void
}

export default function AddAnything({ modal }: { modal: { params: Params } }) {
  const { title, mandatory = false, errorMessage, onClose, onSavePress } = modal.params
  return (
    <TextAskSheet
      dialog={MODALS.addAnything}
      title={title}
      fields={[{ name: 'text' }]}
      rules={ruleSet({ text: when(mandatory, req(errorMessage)) })}
      onOutside={onClose}
      onSubmit={({ text }) => onSavePress?.(text)}
    />
  )
}
