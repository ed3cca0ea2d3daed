/*
 * Draws the payment half of the receipt: mode, the fields of that mode, next payment day, remark
 * and attachment. Text fields write straight to `form`, while mode, day and files go through
 * `choose`, so that a bad day or file can be refused before it replaces the current one. A new
 * mode comes back in `choices` and decides which rows `paymentRows` gives.
 */
import { memo } from 'react'
import type { UseFormReturn } from 'react-hook-form'
import type { FeeDetails, FeeReceiptEditData } from '@/api/endpoints/fees'
import { isNotStarted } from '@/base/dates'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FormRows } from '@/ui/forms/form'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { SelectDocument } from '@/ui/pickers/SelectDocument'
import type { LateOptions } from '@/ui/pickers/useLateItems'
import { modesAmong, paymentRows } from '../paymentFields'
import { refuse, storedFiles, type Choices, type Values } from './receipt'

/**
 * A file of exactly this size is still accepted. One larger file refuses the whole pick and leaves
 * the present files in place.
 */
const ONE_MB = 1048576

/**
 * The two flags only set the asterisks here; `lackOf` works out the same requirements again when
 * it looks for what is missing.
 */
type Props = Record<'isRemarksReq' | 'isAttchmentReq', boolean> & {
  form: UseFormReturn<Values>
  choices: Choices
  choose: (change: Partial<Choices>) => void
  details: FeeDetails
  editData?: FeeReceiptEditData
  banks: LateOptions
}

export const PaymentRows = memo(function PaymentRows(props: Props) {
  const { form, choices, choose, details, banks, editData, isRemarksReq, isAttchmentReq } = props
  const { mode } = choices
  // A new file replaces the stored one, which stays when the new one is removed again.
  const attach = (files: PickedFile[]) =>
    files.some(({ size }) => size > ONE_MB)
      ? refuse('fee.select_file_within_one_mb')
      : choose({ files: files.length ? files : storedFiles(editData) })
  // This row has a `FormRows` of its own on the same form, so that the day picker can stand
  // between it and the payment fields.
  const remarkRow = field('remark', AppTextInput, {
    label: 'remarks',
    placeholder: 'add_remarks',
    showAsterisk: isRemarksReq,
  })

  return (
    <>
      <ChoiceButtons
        label="payment_mode"
        showAsterisk
        items={modesAmong(details.permission?.payment_mode)}
        isLiteral
        value={mode}
        isDisabled={!!editData}
        onChangeText={(mode) => choose({ mode })}
      />
      <FormRows form={form} rows={paymentRows('fees', mode, banks)} />
      <DatePickerModal
        label="fee.pay_next_on"
        selectedDate={choices.nextDate}
        onChangeDate={(nextDate) =>
          isNotStarted(nextDate) ? choose({ nextDate }) : refuse('fee.pls_select_future_date')
        }
      />
      <FormRows form={form} rows={[remarkRow]} />
      <SelectDocument
        label="add_attachment"
        placeholder="form_labels.choose_files"
        showAsterisk={isAttchmentReq}
        documentOptions={{ accept: ['all'], allowMultiSelection: false }}
        files={choices.files}
        onSelect={attach}
      />
    </>
  )
})
