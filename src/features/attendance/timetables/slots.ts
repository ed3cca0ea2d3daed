/*
 * Turns the differing replies of the timetable endpoints into one slot shape, so that a single
 * card can draw them all. The functions are pure and work on replies already loaded; those that
 * need a day get it as an argument.
 */
import type { Dayjs } from 'dayjs'
import type {
  FacultyTimetable,
  LegacyTimetableSlot,
  OptionalSubjectEntry,
  ProxyLecture,
  TimetableSlot,
} from '@/api/endpoints/attendance'
import { readDate, timeRange, WEEKDAYS } from '@/base/dates'
import { getFullName } from '@/base/format'
import type { Id } from '@/base/people'

/**
 * Every field is optional because no endpoint fills them all; the card leaves out what is missing.
 */
export type Slot = {
  subjectName?: string
  batchName?: string
  time?: string
  /**
   * A value of 1 marks a break.
   */
  isBreak?: Id
  extra?: unknown
  proxy?: unknown
  facultyName?: string
  proxyName?: string
  roomNo?: string | null
  optional?: OptionalSubjectEntry[]
}

/** The server keys its timetables by the English weekday, whatever the app's language. */
export const weekdayOf = (date: Dayjs) => WEEKDAYS[date.day()]!

/**
 * A period without a lecture, such as a break, keeps its time and flags, and the lecture's fields
 * stay undefined.
 */
export const classSlot = ({ time, is_break, extra, proxy, timetable: lecture }: TimetableSlot): Slot => ({
  time,
  isBreak: is_break,
  extra,
  proxy,
  facultyName: lecture?.user?.full_name,
  subjectName: lecture?.subject?.name,
  roomNo: lecture?.room?.room?.name,
  optional: lecture?.optional,
})

/** Gives a teacher's slots on one weekday, for each set of timings that includes this day. */
export const facultySets = ({ timings, timetable }: FacultyTimetable, weekday: string) =>
  (timings ?? []).flatMap(({ time_slot, value }) => {
    // The timings give the periods, and the lecture is looked up by weekday and then by the
    // period's time text, so both parts of the reply must write the time alike. The first lecture
    // found is used, and a free period still gives a slot.
    const slots = value?.[weekday]?.map(({ time, is_break }): Slot => {
      const lecture = timetable?.[weekday]?.[time]?.[0]
      return {
        time,
        isBreak: is_break,
        batchName: lecture?.batch?.name,
        subjectName: lecture?.subject?.name,
        roomNo: lecture?.room?.room?.name,
      }
    })
    // Returning an empty array makes flatMap drop a set that doesn't list this weekday.
    return slots ? [{ name: time_slot, slots }] : []
  })

export const legacySlot = (row: LegacyTimetableSlot): Slot => ({
  batchName: row.batch,
  subjectName: row.subjectName,
  facultyName: getFullName(row.firstName, row.lastName),
  time: timeRange(row.startTime, row.endTime),
  roomNo: row.roomNo,
})

/**
 * A row whose date is missing or can't be read is dropped with those of other days. Times come
 * without a date, so the row's own is put in front: 2025-03-05 and 13:00:00 give "2025-03-05
 * 13:00:00". An absent time is passed on without one.
 */
export const proxySlots = (rows: ProxyLecture[], day: Dayjs) =>
  rows
    .filter(({ date }) => readDate(date)?.isSame(day, 'day'))
    .map(({ date, lecture_timing: times, user, ...row }): Slot => ({
      batchName: row.batch?.name,
      subjectName: row.subject?.name,
      facultyName: getFullName(user?.first_name, user?.last_name),
      time: timeRange(
        times?.start_time && `${date} ${times.start_time}`,
        times?.end_time && `${date} ${times.end_time}`,
      ),
      roomNo: row.room?.name,
      proxyName: row.proxy?.full_name,
    }))
