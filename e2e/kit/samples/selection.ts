import dayjs from 'dayjs'
import { hear, type Samples } from '../sample'

const FILTER_LIST = [
  { menuName: 'Section', id: 'section', type: 'single', parentOf: ['class', 'batch'] },
  { menuName: 'Date', id: 'date', type: 'period' },
  { menuName: 'Class', id: 'class', type: 'single', parentOf: ['batch'] },
  { menuName: 'Batch', id: 'batch', type: 'single' },
]

export const selection: Samples = {
  customCalendar: { as: 'admin@demo.school', params: { onDateSelect: hear }, shows: dayjs().format('D MMMM YYYY') },
  selectBatch: { as: 'admin@demo.school', params: { onBatchSelect: hear }, shows: '8-B' },
  selectStudent: {
    as: 'admin@demo.school',
    params: { batchId: 1, onStudentSelect: hear },
    shows: 'Aarav Vivaan Patel',
  },
  filters: {
    as: 'admin@demo.school',
    params: { FILTER_LIST, onSelect: hear },
    shows: 'Secondary',
  },
}
