/*
 * Lays out the head of an exam page: the filter chips, then a card with the exam's details, then
 * whatever children the page adds. The card appears only once `exam` is given, so the chips can be
 * used before that.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { ExamDetail } from '@/api/endpoints/exams'
import { makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { Card } from '@/ui/cards/Card'
import { LabelRows } from '@/ui/cards/LabelRows'
import { FilterRow } from '@/ui/filters/FilterPanel'
import type { Filters } from '@/ui/filters/useFilters'
import { examPeriod } from './facts'

/**
 * Four fields of the exam are enough, so a caller needn't have the full details. Without a
 * `gradeName` the row for the grade type is left out.
 */
type Props = {
  filters: Filters
  exam?: Pick<ExamDetail, 'exam_name' | 'exam_type_name' | 'start_date' | 'end_date'>
  gradeName?: string | null
  children?: ReactNode
}

/** Shows the chips and the exam's details above its subject exams or its students. */
export function ExamHead({ filters, exam, gradeName, children }: Props) {
  const styles = useExamHeadStyle()
  const { DT_FORMAT } = useAccess()
  return (
    <View style={styles.head}>
      <View style={styles.chips}>
        <FilterRow filters={filters} />
      </View>
      {exam && (
        <Card>
          <LabelRows
            rows={[
              ['exam_name', exam.exam_name],
              ['exam.exam_type', exam.exam_type_name],
              gradeName && ['exam.grade_type', gradeName],
              ['online_exams.exam_date', examPeriod(exam, DT_FORMAT)],
            ]}
          />
        </Card>
      )}
      {children}
    </View>
  )
}

/**
 * `makeStyle` gives a hook, so it has to be called inside the component, before anything is
 * returned.
 */
const useExamHeadStyle = makeStyle(() => ({
  head: { gap: 12 },
  // The row of chips brings its own padding, which would double the list's.
  chips: { marginHorizontal: -16, marginVertical: -12 },
}))
