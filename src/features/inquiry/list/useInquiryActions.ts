/*
 * Gives one handler that runs the chosen action on an inquiry. Some actions only open a screen or
 * a sheet, and others ask the user first and then call the server. Status changes and deletions
 * reload the list, edits and conversions hand that reload to the next screen, and a visibility
 * change patches just its own row. Messages also depend on a branch setting that is loaded
 * separately.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import {
  useDeleteInquiryNewMutation,
  useLazyGetBranchNotificationQuery,
  useSendInquiryMessageNewMutation,
  useUpdateInquiryPermissionMutation,
  useUpdateInquiryStatusMutation,
  type InquiryRecord,
} from '@/api/endpoints/inquiry'
import { DATE_FORMAT, wire } from '@/base/dates'
import { closeModal, openModal } from '@/base/dialogStack'
import { isSet, num } from '@/base/format'
import type { Id } from '@/base/people'
import { MODALS, ROUTES } from '@/base/routes'
import { INQUIRY_STATUS } from '@/base/tables'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { askReason, askRecipients, pickOne } from '@/ui/dialogs/questions'
import { useAction } from '@/ui/hooks/useAction'
import type { List } from '@/ui/lists/list'
import type { InquiryAction } from '../InquiryDetailsCard'
import { NOT_ENABLED, NOT_SENT } from '../messages'
import { HIDDEN, REJECTED, VISIBLE } from './actionsOf'

const bit = (isOn: boolean) => (isOn ? 1 : 0)

export function useInquiryActions(
  { reload: updatePage, patch, reply }: List<InquiryRecord>,
  onDeleted: (id: Id) => void,
) {
  const place = usePlace()
  const { navigate } = useNavigation()

  const [askSettings, settings] = useLazyGetBranchNotificationQuery()
  // The setting is asked for once the list has replied, and again after a new reply or a change of
  // branch. The void keeps the effect from returning a promise, which React would take for a
  // cleanup.
  useEffect(() => void (reply && askSettings({ branchId: place.branch_id })), [reply, askSettings, place.branch_id])
  // Messages are allowed until a setting that forbids them has loaded.
  const areMessagesOn = isSet(settings.data?.data?.inquiry_sms ?? true)

  const [setStatus] = useAction(useUpdateInquiryStatusMutation(), { onDone: updatePage })
  const [setVisibility] = useAction(useUpdateInquiryPermissionMutation(), {
    // This is_visible is the value about to be sent, not the current one, so VISIBLE asks about
    // turning the inquiry on.
    confirm: ({ is_visible }) => ({
      message: is_visible === VISIBLE ? 'inquiry.inquiry_toggle_on_message' : 'inquiry.inquiry_toggle_off_message',
      no: 'cancel',
    }),
    ok: 'inquiry.visibility_updated_suceess',
  })
  const [remove] = useAction(useDeleteInquiryNewMutation(), {
    confirm: 'sure_to_delete_inquiry',
    ok: 'inquiry_delete_success',
    onDone: updatePage,
  })
  const [send] = useAction(useSendInquiryMessageNewMutation(), {
    ok: 'send_message.message_send_success',
    refused: NOT_SENT,
  })

  // The Record type demands an entry for every InquiryAction, so a new action doesn't compile
  // until it is handled here.
  const actions: Record<InquiryAction, (item: InquiryRecord) => unknown> = {
    edit: (item) => navigate(ROUTES.addInquiryDetails, { item, mode: 'edit', updatePage }),
    view: ({ id }) => navigate(ROUTES.details, { inquiryId: id }),
    // The reload takes the button away, so that nobody is admitted twice.
    convert: (inquiry) => navigate(ROUTES.studentForm, { inquiry, mode: 'inquiry', updateStudDetail: updatePage }),
    followUps: (item) => navigate(ROUTES.inquiryFollowUp, { inquiry_id: item.id, item }),
    rejection: (item) =>
      openModal(MODALS.rejectionDetail, {
        item,
        title: 'inquiry.inquiry_reject_details',
        onClose: () => closeModal(MODALS.rejectionDetail),
      }),

    async delete({ id }) {
      // The tick goes only after a successful deletion, so an inquiry that stays in the list stays
      // selected too.
      if (await remove({ ...place, id })) onDeleted(id)
    },
    async visibility({ id, is_visible: now }) {
      // A 2 becomes 1, and any other value becomes 2. The row is then patched with the value that
      // was sent, so the card changes without a reload.
      const is_visible = num(now) === VISIBLE ? HIDDEN : VISIBLE
      if (await setVisibility({ ...place, is_visible, id })) patch(id, { is_visible })
    },
    async status({ id, status: now }) {
      const choice = await pickOne({ items: INQUIRY_STATUS, selected: num(now) })
      // A dismissed choice changes nothing. A rejection takes one more step, because it also
      // carries a reason and today's date. If the reason is dismissed or left empty, nothing is
      // sent and the old status stays.
      if (!choice) return
      const change = { ...place, status: choice.value, id }
      if (choice.value !== REJECTED) return setStatus(change)
      const reason = await askReason({ title: 'inquiry.reject_reason', placeholder: 'inquiry.enter_reason' })
      if (reason)
        await setStatus({
          ...change,
          date_for_rejection: wire(new Date(), DATE_FORMAT.DD_MM_YYYY),
          reason_for_rejection: reason,
        })
    },
    async message({ id }) {
      // This check comes before the question, so that nobody writes a note that can't be sent.
      if (!areMessagesOn) return showToaster(NOT_ENABLED, 'E')
      const to = await askRecipients({ title: 'exam.send_message_to', note: true, defaultSelected: true })
      if (!to) return
      const recipients = {
        send_for_father: bit(to.father),
        send_for_mother: bit(to.mother),
        send_for_student: bit(to.student),
      } as const
      await send({ ...place, ...recipients, message: to.note, inquiries: [id] })
    },
  }
  // The promise is dropped, so a card can't wait for an action to end.
  return (action: InquiryAction, item: InquiryRecord) => void actions[action](item)
}
