/*
 * Starts a call or a WhatsApp message to an absent student's family. `WAYS` holds, per way, the
 * texts, the opener and the rule that picks numbers from the row; `reachFamily` drops the empty
 * ones, then shows a toast, opens the lone number or asks.
 */
import type { AbsentStudentRecord } from '@/api/endpoints/dashboards'
import { showToaster } from '@/base/toaster'
import { openPhone, openWhatsapp } from '@/device/links'
import { pickOne } from '@/ui/dialogs/questions'

type Numbers = Record<'Father' | 'Mother' | 'Student', string | false | null | undefined>

const WAYS = {
  call: {
    title: 'Make Call',
    none: 'Phone number not found',
    open: openPhone,
    numbers: (row: AbsentStudentRecord): Numbers => ({
      Father: row.father_number,
      Mother: row.mother_number,
      Student: row.phone_number,
    }),
  },
  whatsapp: {
    title: 'Send message on whatssapp',
    none: 'Whatsapp number not found',
    open: openWhatsapp,
    // `parent_whatsapp_no` tells whose number counts: 1 the father's, 2 the mother's, 3 both.
    // `String` makes the number 2 and the text '2' alike.
    numbers: (row: AbsentStudentRecord): Numbers => ({
      Father: ['1', '3'].includes(String(row.parent_whatsapp_no)) && row.father_number,
      Mother: ['2', '3'].includes(String(row.parent_whatsapp_no)) && row.mother_number,
      Student: row.student_whatsapp_no,
    }),
  },
}
type Way = keyof typeof WAYS

/** Calls or writes to a student's family, and asks which number to use when there are several. */
export async function reachFamily(row: AbsentStudentRecord, way: Way) {
  const { title, none, open, numbers } = WAYS[way]
  const items = Object.entries(numbers(row)).flatMap(([who, value]) =>
    value ? [{ label: `${who} - ${value}`, value }] : [],
  )
  if (!items.length) return showToaster(none, 'E')
  const chosen = items.length > 1 ? await pickOne({ title: { text: title }, items }) : items[0]
  // Without a chosen item nothing is opened, and no toast appears.
  if (chosen) await open(chosen.value)
}
