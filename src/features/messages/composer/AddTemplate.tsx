/*
 * Asks for a template's name and content in a sheet and hands both to the caller. Nothing is saved
 * here: the submitted values go to `onAddPress` from the modal's params, in the order name,
 * content, and the caller does the rest.
 */
import { MODALS } from '@/base/routes'
import type { Words } from '@/base/texts/words'
import { TextAskSheet } from '@/ui/dialogs/TextAskSheet'
import { addTemplateFormSchema } from '../rules'

type Params = { title?: Words; onClose?: () => void; onAddPress?: (name: string, content: string) => void }

export default function AddTemplate({ modal }: { modal: { params: Params } }) {
  const { title, onClose, onAddPress } = modal.params
  return (
    <TextAskSheet
      dialog={MODALS.addTemplate}
      title={title}
      fields={[
        { name: 'name', placeholder: 'send_message.template_title' },
        { name: 'content', placeholder: 'send_message.template_content', multiline: true },
      ]}
      rules={addTemplateFormSchema}
      submitLabel="send_message.add_template"
      onOutside={onClose}
      onSubmit={({ name, content }) => onAddPress?.(name, content)}
    />
  )
}
