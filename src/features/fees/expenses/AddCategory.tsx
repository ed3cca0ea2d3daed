import { MODALS } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { TextAskSheet } from '@/ui/dialogs/TextAskSheet'
import { addCategoryFormSchema } from '@/ui/forms/rules/money'

type Params = { title?: string; onClose?: () => void; onAddPress?: (name: string) => void }

export default function AddCategory({ modal }: { modal: { params: Params } }) {
  const { title, onClose, onAddPress } = modal.params
  const say = useSay()
  return (
    <TextAskSheet
      dialog={MODALS.addCategory}
      title={title}
      fields={[{ name: 'category', placeholder: say('expense.category_name') }]}
      rules={addCategoryFormSchema}
      onOutside={onClose}
      onSubmit={({ category }) => onAddPress?.(category)}
    >
      <AppText size={13} color={COLORS.muted} textTransform="capitalize">
        ex. Transporation, Meals, etc
      </AppText>
    </TextAskSheet>
  )
}
