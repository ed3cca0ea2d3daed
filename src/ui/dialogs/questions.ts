import type { Named } from '@/api/replies'
import type { DateRange } from '@/base/dates'
import type { DialogName } from '@/base/dialogStack'
import { closeModal, modalController, openModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { SEND_BROADCAST_SMS_LIST } from '@/base/tables'
import { say, type TextKey, type Words } from '@/base/texts/words'
import type { ActionSheetParams } from '../pickers/ActionSheet'
import type { ActionSheetMultiParams } from '../pickers/ActionSheetMulti'
import type { PickerOption } from '../pickers/options'
import type { DatePickResult } from '../selection/DatePickerCustomModal'
import { answerOf } from './answer'
import type { SendOptions } from './SendOptionPicker'

/**
 * Opens a sheet and resolves once it has closed. It gives undefined when the sheet was dismissed or is open already.
 */
const ask = <Answer>(name: DialogName, params: object, answeredBy = 'onItemPress') =>
  answerOf<Answer>((give) => openModal(name, { ...params, [answeredBy]: give, onClose: () => closeModal(name) }))

type Questions<Params, Item, Selected> = Omit<Params, 'items' | 'selectedItem' | 'onClose' | 'onItemPress'> & {
  items: Item[]
  selected?: Selected
}

export const pickOne = <Item extends PickerOption>({
  selected,
  ...params
}: Questions<ActionSheetParams, Item, PickerOption['value'] | null>) =>
  ask<Item>(MODALS.actionSheet, { ...params, selectedItem: selected })

export const pickMany = <Item extends PickerOption>({
  selected,
  ...params
}: Questions<ActionSheetMultiParams, Item, PickerOption[]>) =>
  ask<Item[]>(MODALS.actionSheetMulti, { ...params, selectedItem: selected })

/** Shows pictures full screen until the close button is pressed or, with `back`, the phone's back button. */
export function viewImages(images: (string | null | undefined)[], inx = 0, { back = true } = {}) {
  const onClose = () => closeModal(MODALS.imageViewer)
  openModal(MODALS.imageViewer, {
    images: images.map((url) => ({ url: url ?? '' })),
    inx,
    onClose,
    onBack: back ? onClose : undefined,
  })
}

export const pickBranches = <Branch extends Named>({ items, selected }: { items: Branch[]; selected: Branch[] }) =>
  ask<Branch[]>(
    MODALS.branchPicker,
    { items, selectedItem: selected, title: 'gl_search.select-all-branch' },
    'onSelectItem',
  )

/** Days are "YYYY-MM-DD". Today is marked when `selected` is undefined, and no day when it is null. */
type DateQuestion<Selected> = { selected?: Selected | null; min?: string; max?: string; title?: Words }

async function askDate<Answer>(type: 'multi-dot' | 'period', { selected, min, max, title }: DateQuestion<unknown>) {
  const params = { type, title: title ?? 'select_date', selectedDate: selected, minDate: min, maxDate: max }
  return (await ask<DatePickResult<Answer>>(MODALS.datePickerCustomModal, params))?.date
}

export const pickDay = (question: DateQuestion<string> = {}) => askDate<string>('multi-dot', question)

/** Gives null when Apply was pressed with no day marked, and undefined when the sheet was dismissed. */
export const pickPeriod = (question: DateQuestion<DateRange> = {}) => askDate<DateRange | null>('period', question)

type Confirmation = { message: Words; yes?: Words; no?: Words }

export const confirm = async ({ message, yes = 'yes', no = 'no' }: Confirmation) =>
  !!(await answerOf<true>((give) =>
    modalController.open(MODALS.alertMessage, {
      title: 'confirm',
      message,
      successLabel: yes,
      dismissLabel: no,
      callback: () => give(true),
    }),
  ))

/** Asks for the reason of a rejection, cancellation or change. The answer is never an empty text. */
export const askReason = ({ title, placeholder }: { title?: Words; placeholder?: Words } = {}) =>
  ask<string>(MODALS.addRejectReason, { title, placeHolder: placeholder }, 'onSavePress')

/** `act` names what the reason is for, such as a cancellation. */
export const askReasonFor = (act: TextKey, title: Words) =>
  askReason({ title, placeholder: ['fee.enter_reason_for', { reason: say(act) }] })

type RecipientsQuestion = { title?: Words; note?: boolean; defaultSelected?: boolean }

/** Asks who gets a message, which may be nobody. With `note`, a text and at least one recipient are required. */
export const askRecipients = ({ note: showNote, ...params }: RecipientsQuestion = {}) =>
  answerOf<SendOptions & { note: string }>((give) =>
    openModal(MODALS.sendOptionPicker, {
      ...params,
      showNote,
      onAddPress: (options, note) => give({ ...options, note }),
      onClose: () => closeModal(MODALS.sendOptionPicker),
    }),
  )

/** Asks whether the student, the parents, both or nobody get an SMS about a save. */
export async function askSmsTarget(title: Words = 'send_broadcast_sms') {
  const items = SEND_BROADCAST_SMS_LIST.map(({ value, label }) => ({ value, label: label.toLowerCase() }))
  return (await pickOne({ title, items }))?.value
}

export const pickColor = (value?: string | null) =>
  answerOf<string>((onChange) => openModal(MODALS.colorPickerModal, { value, onChange }))
