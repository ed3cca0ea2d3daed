/*
 * Records one expense through a form whose payment modes, categories and vendors come from a
 * single dropdown request for the branch. Categories are added in a modal and vendors on a screen
 * of their own, and both routes end in `getDropdownData`, which loads those lists again so that
 * the new entry can be picked. A save turns the form values into the server's shape and hands the
 * opener's `onRefresh` to `useSaveOnce`.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import {
  useGetExpenseDropdownMutation,
  useSaveExpenseCategoryMutation,
  useSaveExpenseDetailMutation,
} from '@/api/endpoints/fees'
import { useLoad } from '@/api/useLoad'
import { DATE_FORMAT, wire } from '@/base/dates'
import { closeModal, openModal } from '@/base/dialogStack'
import type { Id } from '@/base/people'
import { MODALS, ROUTES } from '@/base/routes'
import type { Words } from '@/base/texts/words'
import { useAuthState } from '@/session/useAuthState'
import { IconRow } from '@/ui/cards/IconRow'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FieldWithButton } from '@/ui/forms/FieldWithButton'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import { Picker } from '@/ui/pickers/Picker'
import { addExpenseFormSchema } from '../rules'
import { useSaveOnce } from '../useSaveOnce'

type Values = { date: Date; description: string; amount: string; mode: Id; category: Id; vendor: Id; note: string }

/**
 * The date is left out on purpose: this object is built once, when the module loads, so a date in
 * it would go stale in an app that stays open overnight. The component adds today's date itself.
 */
const EMPTY = { description: '', amount: '', mode: '', category: '', vendor: '', note: '' }

/**
 * The label serves as the text of an add button beside a picker, and the handler decides whether a
 * modal or a screen opens.
 */
const plus = (label: Words, onPress: () => void) => <IconRow actions={[{ icon: 'addSolidIcon', label, onPress }]} />

export default function AddExpense({ route }: StaticScreenProps<{ onRefresh?: () => void } | undefined>) {
  const { branchId, academicYearId } = useAuthState()
  const { navigate } = useNavigation()
  useHeader('expense.add_expense')
  // One load feeds three pickers. They also receive `lists` itself as `from`, so they work from
  // the same load state as the `TryAgain` row.
  const lists = useLoad(useGetExpenseDropdownMutation(), { branchId })
  const form = useAppForm<Values>(addExpenseFormSchema, { ...EMPTY, date: new Date() })
  // Wrapped so that it can be called with no arguments from the category save and from the vendor
  // screen alike.
  const getDropdownData = () => lists.reload()
  // Reloading in `onDone` brings the new category into the picker. The form keeps its own values,
  // so what the user has already typed does not depend on this reload.
  const [saveCategory] = useAction(useSaveExpenseCategoryMutation(), {
    ok: 'expense.category_add_success',
    onDone: getDropdownData,
  })
  // `isSaved` disables the submit button, so one visit to the screen does not record the same
  // expense twice.
  const [save, isSaved] = useSaveOnce(useSaveExpenseDetailMutation(), {
    ok: 'expense.exp_saved_success',
    reloadOpener: route.params?.onRefresh,
  })

  const addCategory = () =>
    openModal(MODALS.addCategory, {
      title: 'expense.add_category',
      // The modal hands back only a name, so the branch is added here. `void` drops the promise,
      // as the outcome is dealt with by the options given to `useAction`.
      onAddPress: (categoryName: string) => void saveCategory({ categoryName, branchId }),
      onClose: () => closeModal(MODALS.addCategory),
    })
  // The reload function travels as a route parameter, and the vendor screen passes it on as its
  // `reloadOpener`.
  const addVendor = () => navigate(ROUTES.addVendor, { getDropdownData })
  // Empty optional fields go out as null rather than as empty strings. The vendor is compared with
  // '' instead of being tested for truth, so an id of 0 would still be sent. Mode and category
  // become strings, so a picked id of 3 leaves as "3", while the vendor id keeps its type.
  const send = (values: Values) =>
    save({
      branchId,
      academicYear: academicYearId,
      expenseDate: wire(values.date, DATE_FORMAT.DD_MM_YYYY),
      expenseDescription: values.description,
      // The form's rules convert the amount to a number, but the server takes it as it was typed.
      expenseAmount: form.getValues('amount'),
      paymentModeId: String(values.mode),
      expenseCategoryId: String(values.category),
      vendorId: values.vendor === '' ? null : values.vendor,
      note: values.note || null,
    })

  // Each list is mapped to the `value` and `label` pairs that `Picker` takes. Until the reply is
  // there, or if it lacks a list, the result is undefined rather than an empty array.
  const modes = lists.data?.paymentMode?.map(({ id, mode }) => ({ value: id, label: mode }))
  const categories = lists.data?.categories?.map(({ id, categoryName }) => ({ value: id, label: categoryName }))
  const vendors = lists.data?.vendors?.map(({ id, vendorName }) => ({ value: id, label: vendorName }))
  return (
    <FormPage footer={<SubmitButton form={form} label="save" disabled={isSaved} send={send} />}>
      {lists.failed && <TryAgain load={lists} />}
      <FormRows
        form={form}
        rows={[
          field('date', DatePickerModal, { label: 'date', maximumDate: new Date() }),
          field('description', AppTextInput, { label: 'description', placeholder: 'enter_desc' }),
          field('amount', AppTextInput, {
            label: 'expense.amt',
            placeholder: 'expense.add_amt',
            type: 'amount',
          }),
          field('mode', Picker, {
            label: 'payment_mode',
            placeholder: 'expense.select_mode',
            items: modes,
            from: lists,
          }),
        ]}
      />
      <FieldWithButton button={plus('expense.add_category', addCategory)}>
        <FormRows
          form={form}
          rows={[
            field('category', Picker, {
              label: 'category',
              placeholder: 'form_labels.select_category',
              items: categories,
              from: lists,
            }),
          ]}
        />
      </FieldWithButton>
      <FieldWithButton button={plus('expense.add_vendor', addVendor)}>
        <FormRows
          form={form}
          rows={[
            field('vendor', Picker, {
              label: 'expense.vendor',
              placeholder: 'expense.select_vendor',
              items: vendors,
              from: lists,
            }),
          ]}
        />
      </FieldWithButton>
      <FormRows
        form={form}
        rows={[field('note', AppTextInput, { label: 'note', placeholder: 'add_notes', multiline: true })]}
      />
    </FormPage>
  )
}
