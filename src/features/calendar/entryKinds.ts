/*
 * Holds the settings that tell an event from a holiday, with small helpers that classify calendar
 * items and server replies. An item's numeric type leads through `kindOf` to a key of the table,
 * and that key gives the rights, texts, payload field and date pattern to use. The audience
 * numbers are shared by the form, the payload and the filters.
 */
import type { CalendarItem, Entry } from '@/api/endpoints/calendar'
import { EVENT_LIST_DATATABLE_COLUMNS, HOLIDAY_LIST_DATATABLE_COLUMNS } from '@/api/paged'
import type { ServerReply } from '@/api/replies'
import { DATE_FORMAT } from '@/base/dates'
import { num, sameId } from '@/base/format'
import { EVENT_OPTIONS, HOLIDAY_OPTIONS } from '@/base/tables'
import { say } from '@/base/texts/words'
import { COLORS } from '@/base/theme'

/** This table holds all that differs between an event and a holiday, except their endpoints. */
export const ENTRY_KINDS = {
  event: {
    type: 5,
    right: 'administratorEvent',
    menu: EVENT_OPTIONS,
    color: COLORS.dbAmount,
    columns: EVENT_LIST_DATATABLE_COLUMNS,
    field: 'events',
    pattern: 'YYYY-MM-DD[T]HH:mm:ss',
    list: 'event_list',
    details: 'event_detail',
    title: 'new_calendar.event_title',
    audience: 'event_for',
    add: 'add_event',
    edit: 'edit_event',
    added: 'event_create_success',
    updated: 'event_update_success',
  },
  holiday: {
    type: 2,
    right: 'administratorHoliday',
    menu: HOLIDAY_OPTIONS,
    color: COLORS.eye,
    columns: HOLIDAY_LIST_DATATABLE_COLUMNS,
    field: 'holidays',
    pattern: DATE_FORMAT.YYYY_MM_DD,
    list: 'holiday_list',
    details: 'new_calendar.holiday_details',
    title: 'new_calendar.holiday_title',
    audience: 'holiday_for',
    add: 'add_holiday',
    edit: 'edit_holiday',
    added: 'new_calendar.holiday_added_success',
    updated: 'new_calendar.holiday_updated_success',
  },
} as const

export type EntryKind = keyof typeof ENTRY_KINDS

export const AUDIENCE = { students: 1, employees: 2, both: 3 }

export const isExam = ({ type }: CalendarItem) => sameId(type, 1)

/**
 * Only type 2 is a holiday, so everything else becomes "event", an exam of type 1 included. Code
 * that treats exams differently has to ask `isExam` as well.
 */
export const kindOf = ({ type }: CalendarItem): EntryKind => (sameId(type, 2) ? 'holiday' : 'event')

/**
 * The numbers start at 1 and the array at 0, so 1 gives the student's name and 2 the employee's.
 * For 3 the index is 2, which is past the end, and both names are joined with a comma.
 */
export function audienceOf({ assignTo }: Entry) {
  const names = [say('student'), say('employee')]
  return names[num(assignTo) - 1] ?? names.join(', ')
}

// Some of the calendar's replies carry no `status` when all went well.
export const isAccepted = (reply: ServerReply | undefined) => !!reply && reply.status !== false
