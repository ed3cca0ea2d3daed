/*
 * Asks for the name of a new expense category in a bottom text sheet. It stores nothing itself:
 * the typed name goes to the opener's `onAddPress` once the sheet submits, and a press outside
 * runs the opener's `onClose`.
 */
import { MODALS } from '@/base/routes'
import type { Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { TextAskSheet } from '@/ui/dialogs/TextAskSheet'
import { addCategoryFormSchema } from '../rules'

/**
 * `onAddPress` gets the bare text of the `category` field; without it a submit does nothing.
 */
type Params = { title?: Words; onClose?: () => void; onAddPress?: (name: string) => void }

export default function AddCategory({ modal }: { modal: { params: Params } }) {
  const { title, onClose, onAddPress } = modal.params
  return (
    <TextAskSheet
      dialog={MODALS.addCategory}
      title={title}
      fields={[{ name: 'category', placeholder: 'expense.category_name' }]}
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
