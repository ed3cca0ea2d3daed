/**
 * Describes the requests and replies of the server's paged tables, and builds the column lists
 * that such requests carry. A request gives the page in `start` and `length`, and its `order`
 * points at a column by its position in `columns`, so the sequence of entries in the lists below
 * matters.
 */
export type DataTablesColumn = {
  data: string | number
  name: string | null
  searchable?: boolean
  orderable?: boolean
  search?: { value: string | null; regex: false }
}

/** Every paged list's request has these fields, and each list adds its own filters. */
export type DataTablesQuery = {
  start?: number
  length?: number
  draw?: number
  search?: { value: string; regex: false } | ''
  order?: { column: number; dir: 'asc' | 'desc' }[]
  columns?: DataTablesColumn[]
  branch_id?: number | string
  academic_year_id?: number | string
  isSilent?: boolean
  activity_log?: 1
}

export type DataTablesReply<Row> = { data?: Row[]; recordsTotal?: number; recordsFiltered?: number }

/** Some endpoints wrap the page in `data.original`. */
export type NestedReply<Row> = { data?: { original?: DataTablesReply<Row> } }

/**
 * `on` switches searching and ordering together. A caller that needs only one of them off
 * overrides that field afterwards.
 */
const column = (data: string | number, name: string | null, value: string | null, on = true): DataTablesColumn => ({
  data,
  name,
  searchable: on,
  orderable: on,
  search: { value, regex: false },
})

/**
 * `orderable` is spread in last, so it replaces the value from `column`, and the fields stay
 * searchable either way.
 */
export const columnsOf = (fields: string[], orderable = true) =>
  fields.map((field) => ({ ...column(field, '', ''), orderable }))

export const STUDENT_TABLE_COLUMNS = [
  column('rollno', 'rollno', ''),
  column('full_name', 'full_name', ''),
  ...['studentId', 'cast', 'phone_number', 'username', 'password', 'unique_id'].map((field) => ({
    ...column(field, field, ''),
    orderable: false,
  })),
]

/**
 * The last column's `data` is its own position: seven columns precede it, numbered 0 to 6. Adding
 * or removing one means changing that number too.
 */
export const EVENT_LIST_DATATABLE_COLUMNS = [
  column('assignTo', null, null),
  column('function', 'event_name', null),
  ...['start_date', 'end_date', 'start_time', 'end_time', 'event_type.name'].map((field) => column(field, null, null)),
  column(7, null, null, false),
]

/**
 * Four columns precede the last one, hence its 4.
 */
export const HOLIDAY_LIST_DATATABLE_COLUMNS = [
  column('assignTo', null, null),
  column('function', 'name', null),
  column('start_date', null, null),
  column('end_date', null, null),
  column(4, null, null, false),
]

export const STUDENT_GENDER_REPORT_DATATABLE = [column('batch', 'batch', ''), column('class', 'class', '')]
