/*
 * Books a credit or debit in a student's wallet and, if asked, saves the receipt as a PDF. The
 * form holds the typed values, while the student, the payment mode and the recipients of messages
 * are kept in state beside it; `send` joins them into one request. `useSaveOnce` guards that
 * request against double booking, reloads the opener and goes back. The receipt can be asked for
 * only after the save, since its id comes with the reply.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useMemo, useRef, useState } from 'react'
import { View } from 'react-native'
import type { Outcome } from '@/api/call'
import {
  useAddWalletMutation,
  useGenerateWalletReceiptMutation,
  useGetFeePermissionListMutation,
} from '@/api/endpoints/fees'
import { useLoad } from '@/api/useLoad'
import { wire } from '@/base/dates'
import { SEND_MSG_OPTIONS, WALLET_TYPE } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { showToaster, toasts } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { AppText } from '@/ui/controls/AppText'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ButtonRow } from '@/ui/controls/ButtonRow'
import { TickLine } from '@/ui/controls/CheckBox'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { savePdf } from '@/ui/files/savePdf'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useHeader } from '@/ui/hooks/useHeader'
import { Picker } from '@/ui/pickers/Picker'
import { modesAmong, paymentParts, paymentRows } from '../paymentFields'
import { walletFormSchema } from '../rules'
import { SearchStudent } from '../SearchStudent'
import { useSaveOnce } from '../useSaveOnce'

/**
 * Only 'create' lets the user choose the student. The wallet history opens the form with 'edit'
 * and a fixed student.
 */
type Params = { mode?: 'create' | 'edit'; updatePage?: () => void; stud_unique_id?: string; student_name?: string }
type Values = { type: string; amount: number | string; date: Date; note: string } & Record<string, unknown>

const CASH = 1

/** Whoever sees only that the receipt has failed would book the entry again, so its success stays in sight before. */
async function afterSuccess(receipt: PromiseLike<Outcome>) {
  const outcome = await receipt
  // Data that is not text means that no receipt came. The wait happens only while the success
  // message is showing; if it has already gone, there may be no further change to wait for.
  if (typeof outcome.data !== 'string' && toasts.get()?.type === 'S')
    await new Promise<void>((resolve) => {
      // The first change of the message ends the wait, and the watcher removes itself so that it
      // runs once.
      const stop = toasts.watch(() => {
        stop()
        resolve()
      })
    })
  return outcome
}

export default function WalletForm({ route }: StaticScreenProps<Params>) {
  const { mode: opening, updatePage, stud_unique_id, student_name = '' } = route.params
  const styles = useWalletFormStyle()
  const say = useSay()
  const place = usePlace()
  useHeader('wallet.cr_db_money')

  const permissions = useLoad(useGetFeePermissionListMutation(), { ...place, permission: true })
  const offered = modesAmong(permissions.data?.data?.payment_modes?.map(({ id }) => id))
  // This stays undefined until the user picks, so the default below can still follow the list of
  // modes once it has loaded.
  const [picked, setPicked] = useState<number>()
  // A pick wins. Otherwise cash is preselected, unless a list has come without it: with only 2 and
  // 3 on offer the mode is 0, which stands for no choice and is stopped in `send`. An empty list
  // leaves cash selected.
  const mode = picked ?? (offered.length && !offered.some(({ value }) => value === CASH) ? 0 : CASH)
  // A name without an id selects nobody, because the request identifies the student by id.
  const [student, setStudent] = useState(
    stud_unique_id ? { unique_id: stud_unique_id, full_name: student_name } : undefined,
  )
  const [sendTo, setSendTo] = useState({ father: false, mother: false, student: false })
  // The student is not among the form's values, so the rules are built again with each change:
  // with a student the field's rule is off, without one it is on. The date is passed as undefined,
  // which keeps the form's own date required.
  const rules = useMemo(() => walletFormSchema(undefined, student), [student])
  const form = useAppForm<Values>(rules, { type: '', amount: '', date: new Date(), note: '' })

  // This is a ref because `onDone` runs long after the press and must read which button was used,
  // without depending on a render in between.
  const prints = useRef(false)
  const [generateReceipt] = useGenerateWalletReceiptMutation()
  const [addWallet, isSaved] = useSaveOnce(useAddWalletMutation(), {
    ok: 'wallet.wallet_saved_success',
    reloadOpener: updatePage,
    onDone({ data }) {
      // A reply without a history entry gives no id. The save still counts, but no receipt is
      // requested.
      const { id, receipt_no = '' } = data?.history ?? {}
      if (prints.current && id)
        return savePdf(afterSuccess(generateReceipt({ ...place, receipt_no, wallet_history_id: id })), 'Wallet Receipt')
    },
  })

  async function send(values: Values, print: boolean) {
    // Mode 0 ends here, before anything is sent. The form's rules can't catch it, because the mode
    // is not one of the form's values.
    if (!mode) return showToaster(say('validations.pls_select_pay_mode'), 'E')
    prints.current = print
    // The body is a list of name and value pairs. Each recipient becomes a flag such as
    // `is_father_message`, and `paymentParts` adds the details that belong to the chosen mode.
    await addWallet([
      ['amount', values.amount],
      ['date', wire(values.date)],
      ['note', values.note],
      ['type', values.type],
      ['student_unique_id', student?.unique_id],
      ['payment_mode_id', mode],
      ...SEND_MSG_OPTIONS.map(({ value: who }) => [`is_${who}_message`, sendTo[who]] as const),
      ['academic_year_id', place.academic_year_id],
      ['branch_id', place.branch_id],
      ...paymentParts('wallet', mode, values),
    ])
  }

  // Saving waits for the payment modes, which say whether cash may be taken.
  const button = { form, disabled: isSaved || permissions.isLoading }
  // Both buttons share one state: they are off while the modes load, and stay off after a success
  // while the page closes.
  return (
    <FormPage
      footer={
        <ButtonRow>
          <SubmitButton {...button} label="save" send={(values) => send(values, false)} />
          <SubmitButton {...button} label="save_and_print" send={(values) => send(values, true)} />
        </ButtonRow>
      }
    >
      <FormRows
        form={form}
        rows={[
          field('student', SearchStudent, {
            selectedStudent: student,
            editable: opening === 'create',
            dropsOnTyping: true,
            onStudentSelect: ({ unique_id }, full_name) => setStudent({ unique_id, full_name }),
            // Clearing the student brings the rule back that one must be chosen.
            onClear: () => setStudent(undefined),
          }),
          field('type', Picker, { label: 'type', placeholder: 'select_type', items: WALLET_TYPE }),
          field('amount', AppTextInput, {
            label: 'expense.amt',
            placeholder: 'expense.add_amt',
            type: 'amount',
          }),
          field('date', DatePickerModal, { label: 'date' }),
        ]}
      />
      <ChoiceButtons label="payment_mode" items={offered} isLiteral value={mode} onChangeText={setPicked} />
      <FormRows
        form={form}
        rows={[
          ...paymentRows('wallet', mode),
          field('note', AppTextInput, { label: 'note', placeholder: 'enter_note', multiline: true }),
        ]}
      />
      <AppText fontWeight="medium">{say('exam.send_message_to')}</AppText>
      <View style={styles.recipients}>
        {SEND_MSG_OPTIONS.map(({ value: who }) => (
          <TickLine
            key={who}
            label={who}
            on={sendTo[who]}
            onPress={() => setSendTo({ ...sendTo, [who]: !sendTo[who] })}
          />
        ))}
      </View>
    </FormPage>
  )
}

const useWalletFormStyle = makeStyle(() => ({
  recipients: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
}))
