/*
 * A sheet for writing a remark and marking it positive or negative, used both to add and to edit.
 * It saves nothing itself: the submitted values go to the `onAddPress` of whoever opened it, and
 * that caller sends the request. Cancelling or pressing outside closes it without passing any
 * values.
 */
import { ScrollView } from 'react-native'
import { MODALS } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { finish } from '@/ui/dialogs/answer'
import { SheetButtons } from '@/ui/dialogs/SheetButtons'
import { SheetFrame } from '@/ui/dialogs/SheetFrame'
import { field } from '@/ui/forms/field'
import { FormRows, useAppForm, useSubmit } from '@/ui/forms/form'
import { addRemarkSchema } from '../rules'
import { lookOf, NEGATIVE, POSITIVE } from './remarkTypes'

type Values = { remark: string; remarkType: number }
/**
 * The values are partial because an add opens the sheet without them.
 */
type AddRemarkParams = Partial<Values> & { mode: 'add' | 'edit'; onAddPress: (values: Values) => void }

/**
 * Labels come from `lookOf`, the same source the remark cards use, so the sheet and the cards name
 * a type alike.
 */
const TYPES = [POSITIVE, NEGATIVE].map((value) => ({ value, label: lookOf(value).label }))

export default function AddRemark({ modal }: { modal: { params: AddRemarkParams } }) {
  const { mode, remark, remarkType, onAddPress } = modal.params
  const { can } = useAccess()
  const isEdit = mode === 'edit'
  // Only an edit is held back here; for an add, the sheet makes no check of rights.
  const disabled = isEdit && !can('remarksTitle', 'has_update')
  // `??` replaces just null and undefined, so an empty remark or a type of 0 from the caller is
  // kept as it is.
  const form = useAppForm<Values>(addRemarkSchema, { remark: remark ?? '', remarkType: remarkType ?? POSITIVE })
  const [submit] = useSubmit(form, (values) => finish(MODALS.addRemark, onAddPress, values), { disabled })
  const close = () => finish(MODALS.addRemark)

  return (
    <SheetFrame
      title={isEdit ? 'edit_remark_title' : 'add_remark_title'}
      closeButton={false}
      onOutside={close}
      footer={<SheetButtons onCancel={close} label={isEdit ? 'save' : 'add'} disabled={disabled} onPress={submit} />}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={BODY}>
        <FormRows
          form={form}
          rows={[
            field('remarkType', ChoiceButtons, { label: null, look: 'radio', items: TYPES }),
            field('remark', AppTextInput, { label: null, placeholder: 'remark.enter_remark' }),
          ]}
        />
      </ScrollView>
    </SheetFrame>
  )
}

const BODY = { gap: 8, paddingHorizontal: 16 }
