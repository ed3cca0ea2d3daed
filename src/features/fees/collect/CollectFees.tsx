/*
 * Collects a student's fees, or changes a saved receipt when `editData` is given. The outer
 * component loads the permissions and the fee details, and mounts the form once the details are
 * there. The form's data lies in three places: the ledger store `held`, the `choices` such as mode
 * and date, and the fields of `form`. Sending asks for the reason of an edit, checks the dues and
 * then what is lacking, asks for the recipients, and builds one request from all three.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import {
  useCollectFeesMutation,
  useGetPermissionListMutation,
  useGetStudFeesDetailsMutation,
} from '@/api/endpoints/fees'
import type { FeeDetails, FeeReceiptEditData } from '@/api/endpoints/fees'
import { options } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import { getFullName, isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { AppButton } from '@/ui/controls/AppButton'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { askRecipients, confirm } from '@/ui/dialogs/questions'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FieldWithButton } from '@/ui/forms/FieldWithButton'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import { Picker } from '@/ui/pickers/Picker'
import type { LateOptions } from '@/ui/pickers/useLateItems'
import { askReceiptReason } from '../askReceiptReason'
import { collectFeeFormSchema } from '../rules'
import { useSaveOnce } from '../useSaveOnce'
import { DueRows } from './DueRows'
import { dues, open } from './ledger'
import { PaymentRows } from './PaymentRows'
import { lackOf, refuse, startChoices, startValues, toRequest, type Choices, type Values } from './receipt'
import { holdLedger, useLedger } from './useLedger'

type Params = { studentId: Id; updatePage?: () => void; editData?: FeeReceiptEditData }

export default function CollectFees({ route: { params } }: StaticScreenProps<Params>) {
  const { studentId } = params
  const place = usePlace()
  const { navigate } = useNavigation()
  const permissions = useLoad(useGetPermissionListMutation(), { ...place, permission: true })
  const details = useLoad(useGetStudFeesDetailsMutation(), { student_id: studentId, ...place })
  const openDetails = () => navigate(ROUTES.studentFeesDetails, { studentId })
  useHeader('teacher_menu.collect_fees', [{ icon: 'moneyCheckSolidIcon', label: 'fees_details', onPress: openDetails }])

  // Only the details hold the form back. The banks may arrive later, so their load is passed along
  // with the items.
  const banks = { items: options(permissions.data?.data?.bank_names), from: permissions }
  if (details.isLoading) return null
  // A reply without data ends here too, because the form can't open a ledger without it.
  if (!details.data?.data) return <TryAgain load={details} isAlone />
  return <FeeForm {...params} details={details.data.data} banks={banks} />
}

function FeeForm({
  details,
  banks,
  studentId,
  updatePage,
  editData,
}: Params & { details: FeeDetails; banks: LateOptions }) {
  const { user, branchId } = useAuthState()
  const { can, hasAdminRole } = useAccess()
  // The function runs on the first render only, so a later render with other `details` doesn't
  // replace the ledger and the amounts in it.
  const [held] = useState(() => holdLedger(open(details, new Date(), editData)))
  const [choices, setChoices] = useState(() => startChoices(editData))
  const { mode } = choices
  // The rules depend on the payment mode, and the memo keeps the same schema until the mode
  // changes.
  const rules = useMemo(() => collectFeeFormSchema(mode), [mode])
  const form = useAppForm<Values>(rules, startValues(editData))
  const [collectFees, isSaved] = useSaveOnce(useCollectFeesMutation(), { reloadOpener: updatePage })
  // Reads the store at the moment of the call, so the handlers work with the latest amounts and
  // not with those of the last render.
  const duesNow = () => dues(held.get(), hasAdminRole)
  // These four selectors pick only what the form's layout depends on, so an amount that changes
  // none of them need not render the whole form.
  const isRemarksReq = useLedger(held, (ledger) => dues(ledger, hasAdminRole).isRemarksReq)
  const isAttchmentReq = useLedger(held, (ledger) => dues(ledger, hasAdminRole).isAttchmentReq)
  const hasRows = useLedger(held, (ledger) => ledger.selectedFees.length + ledger.oneTimeFees.length > 0)
  const hasDiscounts = useLedger(held, (ledger) => ledger.discountEntries.length > 0)
  // A ref is enough, as the flag changes nothing on the screen. It is never set back, so one
  // consent also covers later attempts while the form is mounted.
  const isForced = useRef(false)

  // The change is merged into the newest choices, so two changes in a row don't undo each other.
  // The empty list keeps the function the same across renders.
  const choose = useCallback((change: Partial<Choices>) => setChoices((old) => ({ ...old, ...change })), [])

  // Without the admin role the dues end in a refusal. An admin can consent instead, but that only
  // sets the flag: the payment goes out when the form is submitted again.
  async function tellDues() {
    const { messageText } = duesNow()
    if (!hasAdminRole) return refuse(['pls_pay_fees_first', { messageText }])
    if (await confirm({ message: ['fees_pending_want_take_forcefully', { messageText }] })) isForced.current = true
  }
  // On opening, only dues from earlier years are told; the others come up when the form is sent.
  // The effect event reads current values although the effect runs just on mounting.
  const tellEarlierYears = useEffectEvent(() => void (duesNow().holdsBack && duesNow().owesEarlierYears && tellDues()))
  useEffect(() => tellEarlierYears(), [])

  async function send(values: Values) {
    // A new receipt skips the question and leaves `reason` undefined. An edit stops here if no
    // reason comes back.
    const reason = editData && (await askReceiptReason('edit', editData.other_data?.receipt_no))
    if (editData && !reason) return
    // The dues are worked out again, because the amounts may have changed since the form was
    // opened.
    if (duesNow().holdsBack && !isForced.current) return tellDues()
    // The check and the request get this same ledger, which isn't read anew after the question
    // about the recipients.
    const ledger = held.get()
    const lack = lackOf(ledger, values, choices, hasAdminRole)
    if (lack) return refuse(lack)
    const sendTo = await askRecipients({ title: 'send_message.send_message_to' })
    if (sendTo) await collectFees(toRequest(ledger, values, choices, { branchId, studentId, editData, reason, sendTo }))
  }

  // The typed amount reaches the ledger when the button is pressed, not while it is being typed.
  const adjust = () => held.act({ type: 'adjust', text: form.getValues('adjustAmount') })
  const adjustRow = field('adjustAmount', AppTextInput, {
    label: 'fee.adj_amt',
    placeholder: 'fee.enter_adj_amt',
    type: 'amount',
  })
  // The session's user is the only choice, and without a user id the list is empty.
  const discountByRow = field('discountBy', Picker, {
    label: 'fee.disc_by',
    placeholder: 'fee.select_disc_by',
    items: user?.id ? [{ value: user.id, label: user.full_name ?? getFullName(user.first_name, user.last_name) }] : [],
  })

  // The date picker takes a new date if `back_date` is set or if the form started without a date.
  // Otherwise the pick is refused and the old date stays. The submit button is disabled after a
  // save, and for an edit without the update right.
  return (
    <FormPage>
      <DatePickerModal
        label="payment_date"
        selectedDate={choices.paymentDate}
        maximumDate={new Date()}
        onChangeDate={(paymentDate) =>
          isSet(details.permission?.back_date) || startChoices(editData).paymentDate === ''
            ? choose({ paymentDate })
            : refuse('past_date_not_allow')
        }
      />
      {hasRows && (
        <FieldWithButton
          button={<AppButton label="fee.adjust" labelColor={COLORS.white} style={styles.adjust} onPress={adjust} />}
        >
          <FormRows form={form} rows={[adjustRow]} />
        </FieldWithButton>
      )}
      <DueRows held={held} />
      <FormRows form={form} rows={[hasDiscounts && discountByRow]} />
      <PaymentRows {...{ form, choices, choose, details, editData, banks, isRemarksReq, isAttchmentReq }} />
      <SubmitButton
        form={form}
        label={editData ? 'update' : 'save'}
        disabled={isSaved || (!!editData && !can('collectFees', 'has_update'))}
        send={send}
      />
    </FormPage>
  )
}

const styles = StyleSheet.create({
  adjust: { minWidth: 100, height: '100%', paddingHorizontal: 12, marginVertical: 0 },
})
