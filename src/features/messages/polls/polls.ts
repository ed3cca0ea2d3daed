/*
 * Holds the rules of polls apart from any screen: their phase, who may do what, and the
 * conversions between server data and what the screens use. For the form, toValues reads a stored
 * poll and pollBody writes it back. For voting, storedAnswer reads the voter's answer and voteBody
 * writes a new one. The functions keep no state, though several results depend on the current day.
 */
import type {
  PollEditData,
  PollOption,
  PollQuestion,
  PollRecord,
  PollResultData,
  PollVote,
} from '@/api/endpoints/messages'
import type { Option } from '@/api/replies'
import { isBetween, isEnded, isNotStarted, wire } from '@/base/dates'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import type { TextKey, Words } from '@/base/texts/words'
import type { Scope } from '@/session/scope'

/** These are the kinds of poll. An answer, too, is of the kind `FIXED` or `FREE`. */
export const [FIXED, FREE, BOTH] = [0, 1, 2]

/**
 * The checks run in order, and a poll whose dates fit none of them shows a dash.
 */
export function phaseOf({ start_date, end_date }: PollRecord): Words {
  if (isNotStarted(start_date)) return 'not_started'
  if (isBetween(start_date, end_date)) return 'started'
  return isEnded(end_date) ? 'expired' : { text: '-' }
}

type Rights = { isAdmin: boolean; mayEdit: boolean; mayDelete: boolean }

/**
 * Voting depends on the dates alone, so a voter who has answered can still open the poll and see
 * their answer. The result needs both show_result and an answer, except for an admin. Editing ends
 * with the first vote: at total_votes 0 it is offered, at 1 it is gone.
 */
export function pollActions(poll: PollRecord, { isAdmin, mayEdit, mayDelete }: Rights) {
  const hasAnswered = !!(poll.user_answers?.length || poll.student_answers?.length)
  return {
    toggle: isAdmin && !isEnded(poll.end_date),
    vote: isBetween(poll.start_date, poll.end_date),
    details: isAdmin,
    result: isAdmin || (num(poll.show_result) === 1 && hasAnswered),
    edit: mayEdit && num(poll.total_votes) < 1,
    remove: mayDelete,
  }
}

export type PollValues = {
  title: string
  topic: string
  status: number
  type: number
  options: PollOption[]
  startdate: string
  enddate: string
  resultShow: number
  pollFor: number
  batch: Option[]
}

/**
 * The form and the editor share this one object for empty rows, so it must be copied, not changed
 * in place.
 */
export const NO_OPTION: PollOption = { ans: '', type: FIXED }

export const NEW_POLL: PollValues = {
  title: '',
  topic: '',
  status: 1,
  type: FIXED,
  options: [NO_OPTION],
  startdate: '',
  enddate: '',
  resultShow: 1,
  pollFor: 2,
  batch: [],
}

/**
 * The stored record is a tuple of poll, options and batches. A poll without options gets one blank
 * row, because the editor's add button sits on the first row. Batches arrive with their ids alone,
 * so their labels stay empty.
 */
export const toValues = ([poll, options, batches]: PollEditData): PollValues => ({
  title: poll.title ?? '',
  topic: poll.description ?? '',
  status: num(poll.status),
  type: num(poll.type),
  options: options?.length ? options : [NO_OPTION],
  startdate: wire(poll.start_date),
  enddate: wire(poll.end_date),
  resultShow: num(poll.show_result),
  pollFor: num(poll.poll_for),
  batch: (batches ?? []).map(({ pivot }) => ({ value: pivot.batch_id, label: '' })),
})

/** A poll of both kinds leaves its tenth place to the voter's own answer. */
export const mostOptions = (type: number) => (type === BOTH ? 9 : 10)

/**
 * A FREE poll is sent without options, even if the form still holds some from an earlier type. The
 * date is the day of sending, for an edit too, and the caller adds the id when editing.
 */
export const pollBody = (values: PollValues, { branch_id, user_id, academic_year_id }: Scope) => ({
  branch_id,
  user_id,
  academic_year_id,
  title: values.title,
  description: values.topic,
  type: values.type,
  status: values.status,
  options: values.type === FREE ? [] : values.options,
  show_result: values.resultShow,
  date: wire(new Date()),
  start_date: wire(values.startdate),
  end_date: wire(values.enddate),
  poll_for: values.pollFor,
  batches: values.batch.map(({ value }) => value),
})

/** An answer is a fixed option, or with `isCustom` the voter's own text. */
export type Answer = { optionId?: Id; isCustom: boolean; text: string }

/** Reads the answer that the server holds, which identifies a fixed option only by its text. */
export function storedAnswer({ Type, Options, 0: own }: PollQuestion): Answer {
  // In a poll of both kinds the type of the voter's own answer decides. Without an answer such a
  // poll starts on the fixed side with nothing chosen.
  const isCustom = num(Type) === FREE || (num(Type) === BOTH && num(own?.Type) === FREE)
  if (isCustom) return { isCustom, text: own?.Answer ?? '' }
  // If two options have the same text, the first one is marked.
  return { isCustom, text: '', optionId: Options?.find(({ ans }) => ans === own?.Answer)?.id }
}

/** Gives the vote to send, or the message that says what is missing. */
export function voteBody(
  { optionId, isCustom, text }: Answer,
  poll_id: Id,
  { academic_year_id: _year, ...voter }: Scope,
): PollVote | TextKey {
  // Blank text is refused, but other text is sent as typed, with its outer spaces.
  if (isCustom) return text.trim() ? { poll_id, ...voter, answer: { ans: text, type: 1 } } : 'please_enter_answer'
  return optionId === undefined ? 'please_select_answer' : { poll_id, ...voter, poll_details_id: optionId }
}

/**
 * An entry looks like Yes: 4, percentage: 100, so the option's text is itself a key and has to
 * come before percentage. From that entry the row is Yes with 100.
 */
export const resultRows = (answers: PollResultData['poll_answers']) =>
  Object.values(answers ?? {}).flatMap((entry) => {
    if (!entry || typeof entry !== 'object') return []
    const [option] = Object.keys(entry)
    // The comparison with null keeps an option at 0 percent, which a plain truth test would drop.
    return option && entry.percentage != null ? [{ option, percentage: entry.percentage }] : []
  })
