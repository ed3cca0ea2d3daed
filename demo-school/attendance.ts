import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import { presence } from './dashboards'
import { make } from './people'
import type { Routes } from './routes'

dayjs.extend(customParseFormat)

const COLORS = { p: '#34A758', a: '#F7393B', l: '#F7B53C' }

/** Attendance, day by day. */
export const attendance = (): Routes => ({
  'POST v1/api/student-attendance-details': ({ body }) => {
    const month = dayjs(body.month, 'MM-YYYY')
    const days = make(month.daysInMonth(), (i) => month.add(i, 'day')).filter(
      (day) => day.day() > 0 && !day.isAfter(dayjs()),
    )
    return {
      attendance: days.map((day) => {
        const date = day.format('YYYY-MM-DD')
        const letter = presence(Number(body.studentId), date) as keyof typeof COLORS
        return { Date: { date }, Attendance: letter, markedDates: { [date]: { dots: { color: COLORS[letter] } } } }
      }),
    }
  },
})
