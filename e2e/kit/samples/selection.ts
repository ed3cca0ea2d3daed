import { TEACHERS_LESSON_FILTERS } from '@/base/tables'
import { hear, type Samples } from '../sample'

export const selection: Samples = {
  customCalendar: { as: 'admin@demo.school', params: { onDateSelect: hear } },
  selectBatch: { as: 'admin@demo.school', params: { onBatchSelect: hear } },
  selectStudent: { as: 'admin@demo.school', params: { batchId: 1, onStudentSelect: hear } },
  filters: { as: 'admin@demo.school', params: { FILTER_LIST: TEACHERS_LESSON_FILTERS, onSelect: hear } },
}
