/*
 * Lets the templates load ahead of time, so that the question about the SMS can open with them.
 * The returned function first waits for `loadTemplates`, then opens the dialog and hands on its
 * answer.
 */
import { useGetSmsTemplatesForNoticeMutation, type NoticeSmsOptions } from '@/api/endpoints/notices'
import { useLoad } from '@/api/useLoad'
import { NOTICE_SMS_TEMPLATE_IDS } from '@/base/constants'
import { closeModal, openModal } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { usePlace } from '@/session/scope'
import { answerOf } from '@/ui/dialogs/answer'
import { useLateItems } from '@/ui/pickers/useLateItems'

/** Loads the SMS templates when `isNeeded`, and returns a function that asks who gets an SMS about the notice. */
export function useSmsQuestion(isNeeded: boolean) {
  const place = usePlace()
  const wanted = { branch_id: place.branch_id, template_id: NOTICE_SMS_TEMPLATE_IDS, isSilent: true }
  // While no templates are needed, `undefined` takes the place of the request's body.
  const templates = useLoad(useGetSmsTemplatesForNoticeMutation(), isNeeded ? wanted : undefined)

  const loadTemplates = useLateItems(templates.data?.data, templates)

  return async () => {
    const template = await loadTemplates()
    // The dialog answers through `onItemPress`, while `onClose` only closes this one modal.
    return answerOf<NoticeSmsOptions>((onItemPress) => {
      const onClose = () => closeModal(MODALS.noticeSmsSetting)
      openModal(MODALS.noticeSmsSetting, { template, onItemPress, onClose })
    })
  }
}
