/*
 * Decides from an inquiry's status and the user's rights which buttons it gets and whether its
 * status may still change.
 */
import type { InquiryRecord } from '@/api/endpoints/inquiry'
import { isSet, num } from '@/base/format'
import { present } from '@/base/present'
import type { Access } from '@/session/rights/access'

const CONFIRMED = 3
export const REJECTED = 4
export const HIDDEN = 1
export const VISIBLE = 2

export type Button = 'edit' | 'delete' | 'view' | 'message' | 'convert' | 'followUps' | 'rejection'

/**
 * A confirmed inquiry (3) without a student id gets 'convert' and keeps its status. A rejected one
 * (4) loses 'edit' but can still be deleted.
 */
export function actionsOf(row: Partial<InquiryRecord>, can: Access['can']) {
  const status = num(row.status)
  return {
    mayChangeStatus: can('inquiryStatus') && status !== CONFIRMED && status !== REJECTED,
    buttons: present<Button>([
      can('inquiryDetails', 'has_edit') && status !== REJECTED && 'edit',
      can('inquiryDetails', 'has_delete') && 'delete',
      'view',
      'message',
      status === CONFIRMED && !isSet(row.student_id) && 'convert',
      can('inquiryFollowup') && 'followUps',
      !!row.reason_for_rejection && 'rejection',
    ]),
  }
}
