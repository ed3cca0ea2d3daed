/*
 * Pairs each picker with an account, its params and a text that proves it rendered. Wherever a
 * picker wants a callback it gets `hear`, and the calendar's expected text is today's date, taken
 * once at load.
 */
import dayjs from 'dayjs'
import { TEACHERS_LESSON_FILTERS } from '@/base/tables'
import { hear, type Samples } from '../sample'

export const selection = {
  customCalendar: { as: 'admin@demo.school', params: { onDateSelect: hear }, shows: dayjs().format('D MMMM YYYY') },
  selectBatch: { as: 'admin@demo.school', params: { onBatchSelect: hear }, shows: '8-B' },
  selectStudent: {
    as: 'admin@demo.school',
    params: { batchId: 1, onStudentSelect: hear },
    shows: 'Aarav Vivaan Patel',
  },
  filters: {
    as: 'admin@demo.school',
    params: { FILTER_LIST: TEACHERS_LESSON_FILTERS, onSelect: hear },
    shows: 'Secondary',
  },
} satisfies Samples
