/*
 * Loads the students of one batch for the current branch and academic year and offers them on a
 * `SelectionPage`. By default it is multiple choice with everyone ticked on arrival, so the user
 * unticks the exceptions.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useLazyFetchStuListByBatchQuery, type BatchStudent } from '@/api/endpoints/lookups'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { useAuthState } from '@/session/useAuthState'
import type { SelectionType } from './ListSelect'
import { SelectionPage, type Selected } from './SelectionPage'

export type SelectStudentRouteParams = {
  selectedItems?: Selected<BatchStudent>
  onStudentSelect?(choice: BatchStudent | BatchStudent[]): void
  batchId?: Id
  /** Any value other than "selectStudent" keeps `selectedItems` instead of ticking everyone. */
  fromScreen?: string
  /**
   * Left out, this becomes "multi" in `ListSelect`. With "single" nobody is ticked on arrival,
   * whatever `fromScreen` says.
   */
  selectionType?: SelectionType
}

export default function SelectStudents({ route }: StaticScreenProps<SelectStudentRouteParams | undefined>) {
  const {
    selectedItems = [],
    onStudentSelect,
    batchId,
    fromScreen = 'selectStudent',
    selectionType,
  } = route.params ?? {}
  const { branchId, academicYearId: academicYear } = useAuthState()
  const students = useLoad(useLazyFetchStuListByBatchQuery(), { batchId, academicYear, branchId })

  // The footer needs at least one student, so Apply and Cancel are absent during the first load
  // and for an empty batch.
  return (
    <SelectionPage
      title="form_labels.select-student"
      selectionType={selectionType}
      fromScreen={fromScreen}
      items={students.data}
      load={students}
      onRefresh={students.reload}
      selected={selectedItems}
      onApply={onStudentSelect}
      hasFooter={!!students.data?.length}
    />
  )
}
