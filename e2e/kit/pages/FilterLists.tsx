import { useNavigation } from '@react-navigation/native'
import { ROUTES } from '@/base/routes'
import { TEACHERS_LESSON_FILTERS } from '@/base/tables'
import type { FilterTab, FilterValues } from '@/ui/filters/page/values'
import { Openers, useAnswers } from '../Openers'

const OTHERS: FilterTab[] = [
  { menuName: 'Batch', id: 'batch', parentOf: ['student'] },
  { menuName: 'Student', id: 'student' },
  { menuName: 'Exams', id: 'examName', type: 'single' },
  { menuName: 'Status', id: 'inquiryStatus' },
  { menuName: 'Type', id: 'attachmentType', type: 'single' },
  { menuName: 'Class', id: 'customFilter', type: 'single', data: ['1-A', '1-B'].map((name) => ({ id: name, name })) },
  { menuName: 'Date', id: 'date' },
]

/** Opens the filter screen with each of its panels, starting from its last answer. */
export function FilterLists() {
  const { navigate } = useNavigation()
  const [answers, onSelect] = useAnswers()
  const open = (FILTER_LIST: FilterTab[]) => () =>
    navigate(ROUTES.filters, { FILTER_LIST, selectedFilters: answers.at(-1) as FilterValues, onSelect })
  return <Openers openers={{ Lessons: open(TEACHERS_LESSON_FILTERS), Others: open(OTHERS) }} answers={answers} />
}
