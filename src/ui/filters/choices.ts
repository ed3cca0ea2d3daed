import type { DateRange } from '@/base/dates'
import type { PickerOption } from '../pickers/options'

/** A choice that is a string is a day. */
export type Choice = PickerOption | PickerOption[] | DateRange | string

/** A list screen's choices are keyed by filter id. */
export type ChipFilters = { [id: string]: Choice | null | undefined }

export const isChosen = (choice?: Choice | null) => (Array.isArray(choice) ? choice.length > 0 : !!choice)

export const isPeriod = (choice: Exclude<Choice, string>): choice is DateRange =>
  'startDate' in choice && !('value' in choice)

/** Gives the part of a choice that shows it was made: a list's length, a row's value or a period's first day. */
export function valueOf(choice: Choice | null | undefined) {
  if (!choice || typeof choice === 'string') return choice || undefined
  return Array.isArray(choice) ? choice.length : isPeriod(choice) ? choice.startDate : choice.value
}

/** "Exam Type", "Exam-Type" and "examType" all give "exam type". */
export const lowerWords = (text: string) =>
  text
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .replace(/[\s!-/:-@[-`{-~]+/g, ' ')
    .trim()
    .toLowerCase()
