import { useState } from 'react'
import { useGetTemplateListMutation, useSaveTemplateMutation, type SmsTemplate } from '@/api/endpoints/messages'
import { useLoad } from '@/api/useLoad'
import { closeModal, openModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAuthState } from '@/session/useAuthState'
import { FieldWithButton } from '@/ui/forms/FieldWithButton'
import { AddButton } from '@/ui/lists/AddButton'
import { Picker } from '@/ui/pickers/Picker'

export function TemplateRow({ value, onPick }: { value: string; onPick: (template: SmsTemplate) => void }) {
  const say = useSay()
  const { branchId, userId } = useAuthState()
  const stored = useLoad(useGetTemplateListMutation(), { branchId })
  const [added, setAdded] = useState<SmsTemplate[]>([])
  const [refused, setRefused] = useState<SmsTemplate[]>([])
  // Each added template is sent, whereas `useAction` would drop one that is added during a slow save.
  const [save] = useSaveTemplateMutation()
  const all = [...(Array.isArray(stored.data) ? stored.data : []), ...added]
  // A template is known by its name. A newer one takes the older one's place, unless the server has refused it.
  const templates = new Map(
    [...all, ...all.filter((row) => !refused.includes(row))].map((row) => [row.templateName, row]),
  )

  const openAddTemplatePicker = () =>
    openModal(MODALS.addTemplate, {
      title: 'send_message.add_template',
      onClose: () => closeModal(MODALS.addTemplate),
      async onAddPress(templateName, template) {
        const row = { templateName, template }
        setAdded((rows) => [...rows, row])
        const reply = await save({ branchId, userId, ...row })
        if (reply.data?.status) return showToaster(say('send_message.template_added_success'), 'S')
        setRefused((rows) => [...rows, row])
        showToaster(say('send_message.template_is_not_added'), 'E')
      },
    })

  return (
    <FieldWithButton button={<AddButton onPress={openAddTemplatePicker} />}>
      <Picker
        label="send_message.select_template"
        placeholder="send_message.select_template"
        items={[...templates.keys()].map((name) => ({ value: name, label: name }))}
        // A template that was just added can be chosen even when the stored ones have failed.
        from={added.length && stored.failed ? undefined : stored}
        value={value}
        onChangeText={(name) => onPick(templates.get(name)!)}
      />
    </FieldWithButton>
  )
}
