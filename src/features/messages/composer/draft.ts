/*
 * Holds the rules of the message composer as pure functions over a `Draft`. The `with...`
 * functions return a changed copy and leave the given draft alone. `buildRecipients` derives the
 * entries from a draft; the chips, the removal of a chip, the ticked colleagues and the check
 * before sending all rest on its result and its order.
 */
import type { BatchStudent } from '@/api/endpoints/lookups'
import type { FacultyContact } from '@/api/endpoints/messages'
import type { Named } from '@/api/replies'
import { getFullName, sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { MESSAGE_VIA_BOTH, MESSAGE_VIA_SMS, MESSAGE_VIA_WP } from '@/base/tables'
import type { TextKey } from '@/base/texts/words'

type Via = 'sms' | 'whatsapp'
/**
 * Entries for typed numbers have no id or name and an empty status. The others carry "S", "P" or
 * "F" for student, parent or faculty.
 */
export type SmsRecipient = {
  id?: Id
  name?: string
  userName?: string
  status: string
  mobileNumber: string
  sendVia: Via
}

/** A draft holds all that was entered in the composer. The recipients are derived from it and never stored. */
export type Draft = {
  /** The message goes to typed numbers ("C"), students ("S") or faculty ("F"). */
  target: string
  /** The message goes to the students ("S"), their parents ("P") or both ("B"). */
  audience: string
  /**
   * One of "sms", "whatsapp" or "both". An empty text means no channel, and then nobody is
   * reached.
   */
  channel: string
  /** These settings decide which channels are offered for students and for faculty. */
  studentSetting?: string
  facultySetting?: string
  /**
   * Typed numbers outlive a change of target, as `CLEARED` doesn't list them. Repeated ones are
   * kept.
   */
  numbers: string[]
  batch?: Named
  students: BatchStudent[]
  faculty: FacultyContact[]
  /** These chips were removed from colleagues who still have their other chip. */
  removed: SmsRecipient[]
  template: string
  message: string
}

/**
 * Looked up by the setting as text. An unknown setting gives undefined, so that callers can fall
 * back, whereas "0" is a known setting that offers no channel.
 */
const SETTINGS: Record<string, { choices: typeof MESSAGE_VIA_BOTH; channel: string } | undefined> = {
  0: { choices: [], channel: '' },
  1: { choices: MESSAGE_VIA_SMS, channel: 'sms' },
  2: { choices: MESSAGE_VIA_WP, channel: 'whatsapp' },
  3: { choices: MESSAGE_VIA_BOTH, channel: 'both' },
}

/**
 * `batch` is spelled out as undefined because spreading this over a draft must overwrite the old
 * batch, which a missing key wouldn't do.
 */
const CLEARED = {
  audience: 'S',
  channel: 'whatsapp',
  batch: undefined,
  students: [],
  faculty: [],
  removed: [],
  template: '',
  message: '',
}

export const NEW_DRAFT: Draft = { ...CLEARED, target: 'C', numbers: [] }

/**
 * Setting "0" gives faculty an empty list. An empty array is truthy, so `||` keeps it and falls
 * back to WhatsApp only for an unknown setting or for typed numbers.
 */
export function channelChoices({ target, studentSetting = '', facultySetting = '' }: Draft) {
  if (target === 'S') return SETTINGS[studentSetting]?.choices ?? []
  return (target === 'F' && SETTINGS[facultySetting]?.choices) || MESSAGE_VIA_WP
}

/**
 * `??` keeps the empty channel of setting "0", which `||` would turn into WhatsApp. For faculty,
 * "3" gives "both"; the other targets start with WhatsApp.
 */
export function withTarget(draft: Draft, target: string, branchSetting: string): Draft {
  const channel = (target === 'F' ? SETTINGS[branchSetting]?.channel : undefined) ?? 'whatsapp'
  return { ...draft, ...CLEARED, target, channel, facultySetting: branchSetting }
}

/**
 * A new batch also drops the students, template and message. `batch` must come after `CLEARED`,
 * whose undefined would otherwise win.
 */
export const withBatch = (draft: Draft, batch: Named): Draft => ({ ...draft, ...CLEARED, batch })

/**
 * The first student's setting counts for the whole selection. An empty selection gives the text
 * "undefined", which has no entry in `SETTINGS`, so the earlier setting and channel stay.
 */
export function withStudents(draft: Draft, students: BatchStudent[]): Draft {
  const studentSetting = String(students[0]?.notificationSettings)
  const setting = SETTINGS[studentSetting]
  return { ...draft, students, ...(setting && { studentSetting, channel: setting.channel }) }
}

/** A colleague who is ticked again gets both chips back. */
export function withFaculty(draft: Draft, faculty: FacultyContact[], branchSetting: string): Draft {
  const ticked = tickedFaculty(draft)
  // A removed chip stays removed only if its colleague was still ticked before and is selected
  // now. With Asha's SMS chip gone, applying again keeps it away; with both gone she was unticked,
  // so selecting her restores both.
  const removed = draft.removed.filter((entry) => isAmong(ticked, entry) && isAmong(faculty, entry))
  return { ...draft, faculty, removed, ...(branchSetting === '0' && { channel: '', facultySetting: '0' }) }
}

const isAmong = (rows: { id?: Id }[], { id }: { id?: Id }) => rows.some((row) => sameId(row.id, id))

/** A colleague whose chips were all removed is unticked, or the next "Apply" would bring them back. */
export function tickedFaculty(draft: Draft) {
  // A colleague without removed chips stays ticked even if the current channel gives them no
  // entry, for instance because they have no WhatsApp number.
  const entries = buildRecipients(draft)
  return draft.faculty.filter((member) => !isAmong(draft.removed, member) || isAmong(entries, member))
}

export function withoutEntry(draft: Draft, index: number): Draft {
  if (draft.target === 'C') return { ...draft, numbers: draft.numbers.filter((_number, i) => i !== index) }
  const entries = buildRecipients(draft)
  // `slice` yields one entry, or none when the index is out of range, so no undefined gets into
  // `removed`.
  const next = { ...draft, removed: [...draft.removed, ...entries.slice(index, index + 1)] }
  return { ...next, faculty: tickedFaculty(next), numbers: entries.length > 1 ? draft.numbers : [] }
}

export function buildRecipients({
  target,
  audience,
  channel,
  numbers,
  students,
  faculty,
  removed,
}: Draft): SmsRecipient[] {
  // "both" passes both channels, SMS first, and an empty channel passes none, which empties the
  // whole result.
  const channels = (['sms', 'whatsapp'] as const).filter((via) => channel === via || channel === 'both')
  const entriesOf = (id: Id, name: string, status: string, reach: Record<Via, string | false | null | undefined>) =>
    channels.flatMap((sendVia) => {
      // A missing, empty or false number yields no entry, so a person gets from zero to two
      // entries.
      const mobileNumber = reach[sendVia]
      return mobileNumber ? [{ id, name, userName: name, status, mobileNumber, sendVia }] : []
    })

  if (target === 'C')
    return numbers.flatMap((mobileNumber) => channels.map((sendVia) => ({ mobileNumber, status: '', sendVia })))
  if (target === 'F')
    return faculty
      .flatMap((row) =>
        entriesOf(row.id, getFullName(row.firstName, row.lastName), 'F', {
          sms: row.phoneNumber,
          whatsapp: row.whatsupNumber,
        }),
      )
      .filter(({ id, sendVia }) => !removed.some((gone) => sameId(gone.id, id) && gone.sendVia === sendVia))

  // A guardian is reached on a channel only if their `reletion` is strictly equal to the student's
  // choice for it. With SMS 1 and WhatsApp 2, the guardian of relation 1 gets the SMS and that of
  // relation 2 the WhatsApp message; a relation of "1" as text matches neither.
  const parents = students.flatMap(({ guardianDetails, parentSmsNumber, parentWhatsappNo }) =>
    Object.values(guardianDetails ?? {}).flatMap(
      ({ guardianId, guardianFirstName, guardinLastName, mobileNumber, reletion }) =>
        entriesOf(guardianId, getFullName(guardianFirstName, guardinLastName), 'P', {
          sms: parentSmsNumber === reletion && mobileNumber,
          whatsapp: parentWhatsappNo === reletion && mobileNumber,
        }),
    ),
  )
  // The field is `whatsappNumber` for students but `whatsupNumber` for faculty.
  const own = students.flatMap((row) =>
    entriesOf(row.studentId, getFullName(row.firstName, row.lastName), 'S', {
      sms: row.phoneNumber,
      whatsapp: row.whatsappNumber,
    }),
  )
  return [...(audience === 'S' ? [] : parents), ...(audience === 'P' ? [] : own)]
}

export type Problem = { at: 'batch' | 'recipients' | 'message'; text: TextKey }

/**
 * `problemOf` looks up the target here without a fallback, so a new target needs its own line.
 */
const NOBODY: Record<string, TextKey> = {
  C: 'send_message.pls_add_atleast_one_number',
  S: 'send_message.pls_add_atleast_one_stud',
  F: 'send_message.pls_add_atleast_one_faculty',
}

/** Gives the first problem that stops the message from being sent. */
export function problemOf(draft: Draft): Problem | undefined {
  // The batch comes first because without one there are no students either, and the user would be
  // told to add some before being able to.
  if (draft.target === 'S' && !draft.batch) return { at: 'batch', text: 'send_message.pls_select_batch_name' }
  if (!buildRecipients(draft).length) return { at: 'recipients', text: NOBODY[draft.target]! }
  return draft.message ? undefined : { at: 'message', text: 'send_message.pls_enter_msg_content' }
}

export function greetingOf({ target, audience }: Draft): TextKey[] {
  if (target !== 'S') return target === 'F' ? ['send_message.dear_faculty'] : []
  const both: TextKey[] = ['send_message.dear_student', 'send_message.dear_parent']
  // "S" takes slice(0, 1), the student; "P" takes slice(1, 2), the parent; "B" takes slice(0, 2),
  // both.
  return both.slice(audience === 'P' ? 1 : 0, audience === 'S' ? 1 : 2)
}
