/*
 * Lets the user pick chapters of one subject for an exam and hands the picked rows back through a
 * callback from the route.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useLazyChapterListBySubjectQuery, type McqChapter } from '@/api/endpoints/onlineExams'
import { useLoad } from '@/api/useLoad'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { usePlace } from '@/session/scope'
import { SelectionPage } from '@/ui/selection/SelectionPage'

type Props = StaticScreenProps<{
  subjectId: Id
  selectedItems?: McqChapter[]
  onChapterSelect?: (rows: McqChapter[]) => void
  type?: 'multi'
}>

export default function SelectChapterList({ route }: Props) {
  const { subjectId, selectedItems = [], onChapterSelect } = route.params
  const { branch_id } = usePlace()
  const chapters = useLoad(useLazyChapterListBySubjectQuery(), { branch_id, subjectId })
  const items = chapters.data?.data.subjectData ?? []
  // The chapters of a stored exam may lack their question counts, which the listed rows have.
  const listed = (row: McqChapter) => items.find(({ id }) => sameId(id, row.id)) ?? row

  return (
    <SelectionPage<McqChapter>
      title="online_exams.select_chapter"
      items={items}
      load={chapters}
      selected={selectedItems}
      onApply={(rows: McqChapter[]) => onChapterSelect?.(rows.map(listed))}
    />
  )
}
