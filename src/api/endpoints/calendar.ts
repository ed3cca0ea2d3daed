/*
 * Adds the endpoints that list, create, change and delete calendar events and holidays to the
 * shared `rootApi`. Two generations stand side by side: the newer ones, mostly named with "New",
 * and an older set that reaches the same calendar. Both sets can call a server method of the same
 * name, so the endpoint name, the options and the argument type tell them apart. No reply is
 * reshaped here, so the types describe the data as the callers receive it.
 */
import type { Id } from '@/base/people'
import type { DataTablesQuery, DataTablesReply } from '../paged'
import type { BranchYearScope, HtmlReply, Named, ServerReply } from '../replies'
import { mutation, query, rootApi } from '../rootApi'

/**
 * Apart from the id, a field may be missing or null. The title can be in `name` or in
 * `event_name`, so a reader should be ready for both.
 */
export type Entry = {
  id: Id
  name?: string | null
  event_name?: string | null
  start_date?: string | null
  end_date?: string | null
  start_time?: string | null
  end_time?: string | null
  color?: string | null
  /** The entry is for students (1), employees (2) or both (3). */
  assignTo?: number | null
  description?: string | null
  reference?: string | null
  /** The server sends only the ids of the batches and users. */
  batches?: Id[] | null
  users?: Id[] | null
}
/**
 * One list mixes exams, holidays and events, so `type` has to be checked before the exam fields
 * are used. `batch` holds objects with names, whereas the inherited `batches` holds ids.
 */
export type CalendarItem = Entry & {
  /** The type is 1 for an exam, 2 for a holiday, and anything else for an event. */
  type: Id
  exam_name?: string | null
  batch?: { name: string; class?: { name?: string } | null }[] | null
  total_mark?: Id | null
  passing_mark?: Id | null
  subject_name?: string | null
  exam_topic?: string | null
}
export type CalendarEntryRow = Entry & { event_type?: { name?: string } | null }
export type HolidayRow = Pick<Entry, 'id' | 'event_name' | 'start_date' | 'end_date' | 'assignTo' | 'description'>

type CalendarQuery = BranchYearScope & { batch_id: Id[]; calendar_data_type: Id[]; event_for: Id[] }
/**
 * The year and branch are in camel case here, beside whatever names `DataTablesQuery` brings.
 */
type EntryListQuery = DataTablesQuery & { academicYear?: Id; branchId?: Id }
type EventCardsQuery = {
  branchId?: Id
  academic_year_id?: Id
  start_date?: string
  end_date?: string
  start?: number
  length?: number
}
type EventType = Named & { color?: string | null }

/**
 * The same shape serves for creating and updating, which is why `id` is optional. Unlike in
 * `Entry`, the dates and texts are required and cannot be null, so a form has to fill the gaps
 * before saving.
 */
type SavedEntry = {
  id?: Id
  name: string
  assignTo: number
  batches?: Id[]
  users?: Id[]
  event_type_id?: Id
  color: string
  start_date: string
  end_date: string
  description: string
  reference: string
}
/**
 * The entry travels in a list of exactly one. Both keys are optional, so the compiler does not
 * notice a payload that has neither events nor holidays.
 */
export type CalendarEntryPayload = BranchYearScope & { events?: [SavedEntry]; holidays?: [SavedEntry] }

/**
 * Endpoint names are shared across the whole `rootApi`, so the newer endpoints need names of their
 * own even where the server method is the same.
 */
const calendarApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    getNewViewCalendarData: mutation<ServerReply<CalendarItem[]>, CalendarQuery>(b, 'getNewViewCalendarData', {
      version: 'v2',
      silent: 'asked',
    }),
    getNewEventTypesList: query<ServerReply<Named[]>, BranchYearScope>(b, 'getNewEventTypesList', {
      version: 'v2',
      tail: ({ branch_id }) => [branch_id],
      silent: 'asked',
    }),
    getNewCalendarEventList: mutation<DataTablesReply<CalendarEntryRow>, EntryListQuery>(b, 'getCalendarEventList', {
      version: 'v2',
      tail: ({ branch_id }) => [branch_id],
      silent: 'asked',
    }),
    getNewHolidayList: mutation<DataTablesReply<CalendarEntryRow>, EntryListQuery>(b, 'getNewHolidayList', {
      silent: 'asked',
    }),
    newCreateCalendarEvent: mutation<ServerReply, CalendarEntryPayload>(b, 'createCalendarEvent', {
      version: 'v2',
      silent: 'asked',
    }),
    newUpdateCalendarEvent: mutation<ServerReply, CalendarEntryPayload>(b, 'updateCalendarEvent', {
      version: 'v2',
      silent: 'asked',
    }),
    newHolidayCreate: mutation<ServerReply, CalendarEntryPayload>(b, 'newHolidayCreate', { silent: 'asked' }),
    newHolidayUpdate: mutation<ServerReply, CalendarEntryPayload>(b, 'newHolidayUpdate', { silent: 'asked' }),
    deleteNewCalendarEvent: mutation<ServerReply, BranchYearScope & { id: Id }>(b, 'deleteNewCalendarEvent', {
      version: 'v2',
      tail: ({ id }) => [id],
      silent: 'asked',
    }),
    deleteNewHoliday: mutation<ServerReply, BranchYearScope & { id: Id }>(b, 'deleteNewHoliday', {
      tail: ({ id }) => [id],
      silent: 'asked',
    }),
    newDownloadCalendarMontlyReport: mutation<HtmlReply, CalendarQuery & { month: string; year: string }>(
      b,
      'newDownloadCalendarMontlyReport',
      { version: 'v2', silent: 'asked' },
    ),

    // These endpoints reach the same calendar through the older API.
    getCalendarEventList: query<DataTablesReply<CalendarEntryRow>, EventCardsQuery>(b, 'getCalendarEventList', {
      method: 'POST',
      // These two queries call the same method with the same kind of argument. RTK Query caches by
      // endpoint name and argument, so the filtered list and the plain one do not overwrite each
      // other.
      tail: ({ branchId }) => [branchId],
    }),
    getFilteredCalendarEvents: query<DataTablesReply<CalendarEntryRow>, EventCardsQuery>(b, 'getCalendarEventList', {
      method: 'POST',
      tail: ({ branchId }) => [branchId],
    }),
    createCalendarEvent: mutation<ServerReply, object>(b, 'createCalendarEvent'),
    editCalendarEvent: query<ServerReply<{ event_type_id?: Id }[]>, { eventId: Id; branch_id?: Id; branchId?: Id }>(
      b,
      'editCalendarEvent',
      { tail: ({ eventId }) => [eventId] },
    ),
    updateCalendarEvent: mutation<ServerReply, { eventId: Id }>(b, 'updateCalendarEvent', {
      tail: ({ eventId }) => [eventId],
    }),
    deleteCalendarEvent: mutation<ServerReply, { eventId: Id; branchId?: Id }>(b, 'deleteCalendarEvent', {
      tail: ({ eventId }) => [eventId],
      send: 'query',
      // The body is cut down to the branch, since `tail` already takes the event's id from the
      // argument.
      body: ({ branchId }) => ({ branchId }),
    }),
    getEventTypeList: mutation<ServerReply<EventType[]>, { branchId?: Id }>(b, 'getEventTypeList', {
      // With `send` set to "nothing", the branch id is passed on through `tail`.
      tail: ({ branchId }) => [branchId],
      send: 'nothing',
    }),
    getHolidays: mutation<{ data?: { data?: HolidayRow[] }; recordsTotal?: number }, BranchYearScope>(b, 'getHolidays'),
    downloadCalendarReportPdf: mutation<HtmlReply, object>(b, 'downloadCalendarReportPdf', { version: 'v2' }),
  }),
})

export default calendarApi
/**
 * A query has a "useLazy…Query" hook here and a mutation a "use…Mutation" hook, so changing an
 * endpoint's kind also changes the name in this list.
 */
export const {
  useGetNewViewCalendarDataMutation,
  useLazyGetNewEventTypesListQuery,
  useGetNewCalendarEventListMutation,
  useGetNewHolidayListMutation,
  useNewCreateCalendarEventMutation,
  useNewUpdateCalendarEventMutation,
  useNewHolidayCreateMutation,
  useNewHolidayUpdateMutation,
  useDeleteNewCalendarEventMutation,
  useDeleteNewHolidayMutation,
  useNewDownloadCalendarMontlyReportMutation,
  useLazyGetCalendarEventListQuery,
  useLazyGetFilteredCalendarEventsQuery,
  useCreateCalendarEventMutation,
  useLazyEditCalendarEventQuery,
  useUpdateCalendarEventMutation,
  useDeleteCalendarEventMutation,
  useGetEventTypeListMutation,
  useGetHolidaysMutation,
  useDownloadCalendarReportPdfMutation,
} = calendarApi
