/*
 * Adds an expense vendor for the current branch. The form values are renamed to the server's
 * fields on submit, and the opener's `getDropdownData` is given to `useSaveOnce` so that the
 * expense form can offer the new vendor.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useSaveExpenseVendorMutation } from '@/api/endpoints/fees'
import { useAuthState } from '@/session/useAuthState'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useHeader } from '@/ui/hooks/useHeader'
import { addVendorFormSchema } from '../rules'
import { useSaveOnce } from '../useSaveOnce'

/**
 * Also serves as the type of the form values through `typeof EMPTY`, so a field added here must be
 * added to `ROWS` and `send` as well.
 */
const EMPTY = { name: '', address: '', landmark: '', pincode: '', mobile: '', email: '' }

/**
 * The rows depend on no state or loaded data, so they are built once outside the component. The
 * first argument of each must match a key of `EMPTY`.
 */
const ROWS = [
  field('name', AppTextInput, { label: 'name', placeholder: 'enter_name' }),
  field('address', AppTextInput, { label: 'address', placeholder: 'enter_address', multiline: true }),
  field('landmark', AppTextInput, { label: 'landmark', placeholder: 'enter_landmark' }),
  field('pincode', AppTextInput, { label: 'pincode', placeholder: 'enter_pincode', type: 'number' }),
  field('mobile', AppTextInput, {
    label: 'send_message.mobile_number',
    placeholder: 'send_message.add_mobile_number',
    type: 'number',
  }),
  field('email', AppTextInput, { label: 'email', placeholder: 'enter_email', type: 'email' }),
]

export default function AddVendor({ route }: StaticScreenProps<{ getDropdownData?: () => void } | undefined>) {
  const { branchId } = useAuthState()
  useHeader('expense.add_vendor')
  const form = useAppForm<typeof EMPTY>(addVendorFormSchema, EMPTY)
  // The parameters may be absent altogether, hence the optional chaining; the vendor can then
  // still be saved, only without an opener to reload.
  const [save, isSaved] = useSaveOnce(useSaveExpenseVendorMutation(), {
    ok: 'expense.vendor_add_success',
    reloadOpener: route.params?.getDropdownData,
  })

  // Blank optional fields become null, so a vendor with only a name is sent with five nulls and
  // the branch. The name goes out as it is, and `mobile` is sent under `contactNo`.
  const send = ({ name, address, landmark, pincode, mobile, email }: typeof EMPTY) =>
    save({
      vendorName: name,
      address: address || null,
      landmark: landmark || null,
      pincode: pincode || null,
      contactNo: mobile || null,
      email: email || null,
      branchId,
    })

  return (
    <FormPage footer={<SubmitButton form={form} label="save" disabled={isSaved} send={send} />}>
      <FormRows form={form} rows={ROWS} />
    </FormPage>
  )
}
