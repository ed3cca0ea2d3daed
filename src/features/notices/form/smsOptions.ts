import type { NoticeSmsOptions, SmsNoticeTemplate } from '@/api/endpoints/notices'

export const NO_SMS: NoticeSmsOptions = { send_student_sms: 0 }
export const FOR_PARENTS = 'notice_for_parents'

export type Ticks = Record<'send_student' | 'send_father' | 'send_mother', 0 | 1>

/** A template of an unknown type switches the SMS off, and drops what the templates before it have added. */
export function smsOptions(ticks: Ticks, templates: SmsNoticeTemplate[]): NoticeSmsOptions {
  if (!Object.values(ticks).includes(1) || !templates.length) return NO_SMS
  return templates.reduce<NoticeSmsOptions>(
    (options, { id, type }) => {
      if (type === FOR_PARENTS) return { ...options, parent_sms_template_id: id, student_send_on_sms: 1 }
      if (type === 'notice_for_student') return { ...options, student_sms_template_id: id, student_send_on_sms: 1 }
      return NO_SMS
    },
    { send_student_sms: 1, ...ticks },
  )
}
